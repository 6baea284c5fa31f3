import type { sent } from '../../build/types/messages';
import { DRESS_KINDS } from '../../src/bag/bagConstants';
import { GODEQUIP_KINDS } from '../../src/framework/util/constants';
import { SOULJADE_NAME_INDEX } from '../../src/hero/souljade/constants';
import { ItemSubKind } from '../../src/records/itemKinds';
import { tables } from '../data';

/** The places for what heroes learn. */
const ARTS = [601, 602, 603, 604];
/** From these star ranks on heroes of others wear pieces of the next rarity. */
const RISES = [4, 7, 10];
/** So many places does the ranking of a hero have at most that others see. */
const RANKED = 200;

/** The star ranks that bring the last two skills of the canon, and where these stand. */
const GOD_SKILLS = [[20, 5], [21, 6]] as const;

/** What a hero has chosen in his canon at a star rank. */
export const canonAt = (rare: number): sent.hero.CanonInfo[] =>
  GOD_SKILLS.flatMap(([from, magic_pos]) => (rare >= from ? [{ magic_pos, skill_index: 1 }] : []));

/** The best piece for a place that is no rarer than that. */
function bestFor(subKind: number, most: number): number | undefined {
  const pieces = Object.entries(tables.ItemData).filter(([, { SubKind, Rare }]) => SubKind === subKind && Rare <= most);
  return pieces.length ? Number(pieces.sort(([, a], [, b]) => b.Rare - a.Rare)[0]![0]) : undefined;
}

/** A made-up hero as others see him: with what he wears, which is the better the further he has come. */
export function dressed(hero: sent.hero.HeroInfo): sent.hero.HeroInfo {
  const { Id, HeroNo, Rare, Grade } = hero, most = 2 * (1 + RISES.filter((from) => Rare >= from).length);
  const worn = [...DRESS_KINDS, ItemSubKind.HOLY, ...ARTS, ...SOULJADE_NAME_INDEX, ...GODEQUIP_KINDS].flatMap((subKind, i) => {
    const ItemNo = bestFor(subKind, most), Streng = Math.floor(Grade / 20);
    return ItemNo ? { Id: i + 1, ItemNo, Amount: 1, WearId: `${Id}`, Streng, ...(ARTS.includes(subKind) && { Pos: subKind }) } : [];
  });
  const hasRune = Rare >= (tables.LifeRuneUnlock[HeroNo]?.Rare ?? Infinity);
  const rune = hasRune && Object.entries(tables.LifeRuneData).find(([, row]) => row.HeroNo === HeroNo);
  const life_info = rune && { rune_no: Number(rune[0]), grade: 1 };
  return { ...hero, Rank: 1 + (Id % RANKED), worn, magic_info: canonAt(Rare), ...(life_info && { life_info }) };
}
