import { Conf } from '../../../framework/config/Conf';
import { AttrUtil } from '../../../records/AttrUtil';
import type { Attrs } from '../../../records/HeroItemInfo';

/** A strange fire that the relic force wears. */
export interface Fire {
  ItemNo: number;
  /** Its stars. */
  Streng?: number;
}

/** So many fires make a suit. */
export const SUIT = 3;
export const SUITS = [1, 2];

const slots = () => Object.entries(Conf.MagicElfBaseData.Slots);
const subKindOf = ({ ItemNo }: Fire) => Conf.ItemData[ItemNo]?.SubKind;
const starsOf = (fires: readonly Fire[], belong: number) =>
  slots().flatMap(([, { SubKind, Belong }]) => (Belong === belong ? fires.filter((one) => subKindOf(one) === SubKind) : []))
    .map(({ Streng = 0 }) => Streng);

/** The place for fires of a kind; 0 for what is none. */
export const slotOf = (subKind?: number): number => Number(slots().find(([, { SubKind }]) => SubKind === subKind)?.[0] ?? 0);

/** How many fires of a suit have so many stars. */
export const countAt = (fires: readonly Fire[], belong: number, star: number): number =>
  starsOf(fires, belong).filter((one) => one >= star).length;

/** The stars that all fires of a suit have; nothing while one is missing. */
export function suitStar(fires: readonly Fire[], belong: number): number | undefined {
  const stars = starsOf(fires, belong);
  return stars.length >= SUIT ? Math.min(...stars) : undefined;
}

/** How much more heroes have of magic wares, in 1/10000: "HeroAckRate". */
export const suitRates = (fires: readonly Fire[]): Attrs =>
  AttrUtil.combineAttrObjs(...SUITS.map((belong) => Conf.MagicElfSuit[belong]?.[suitStar(fires, belong) ?? -1]?.Attrs ?? {}));

/** The points that suits give. */
export const lightOf = (fires: readonly Fire[]): number =>
  SUITS.flatMap((belong) => Object.entries(Conf.MagicElfSuit[belong]!).map(([star, { Light }]) => {
    return Number(star) <= (suitStar(fires, belong) ?? -1) ? Light : 0;
  })).reduce((sum, light) => sum + light, 0);

/** What fires and skills add to every hero. */
export const forceAttrs = (fires: readonly Fire[], skills: readonly number[]): Attrs =>
  AttrUtil.combineAttrObjs(
    ...fires.map(({ ItemNo, Streng }) => AttrUtil.getEquipAttrs(ItemNo, Streng)),
    ...skills.map((id) => Conf.MagicBlessSkills[id]?.Attrs ?? {}),
  );

/** Relic coins for the next level; nothing at the highest. */
export function gradeCost(grade: number): number | undefined {
  const { MaxGrade, GradeCost, GradeCostMore } = Conf.MagicElfBaseData;
  return grade < MaxGrade ? GradeCost + GradeCostMore * (grade - 1) : undefined;
}
