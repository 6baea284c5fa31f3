import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemKind, ItemSubKind } from '../../records/itemKinds';
import { type Growth, GrowthType, wornOf } from './StrongerItemBase';

/** What a hero wears on each way to grow, and in how many places. */
const PLACES = [
  { type: GrowthType.equip, kinds: [301, 302, 303, 304], places: 4 },
  { type: GrowthType.holy, kinds: [ItemSubKind.HOLY], places: 1 },
  { type: GrowthType.potential, kinds: [ItemKind.POTENTIAL], places: 4 },
  { type: GrowthType.soulJade, kinds: [ItemKind.SOUL_JADE], places: 4 },
] as const;

/** How far a hero has grown on each way, and how far he can. */
export function growthsOf({ Id, Grade, Rare, config }: HeroItemInfo): Growth[] {
  const most = HeroConfigsHelper.getUpRareCnf(Rare, config?.Camp ?? 0)?.GradeMax ?? Grade;
  const worn = PLACES.map(({ type, kinds, places }) => ({ type, leftData: wornOf(Id, kinds).length, rightData: places }));
  return [{ type: GrowthType.level, leftData: Grade, rightData: most }, ...worn];
}
