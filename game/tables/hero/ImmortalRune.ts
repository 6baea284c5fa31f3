import type { ById, ByName, Id, Int } from '../kinds';

/** A slot of a rune page: what lights it, and what it adds to the hero. */
export interface ImmortalRune {
  /** Copies of the hero, of that star rank. */
  NeedHero?: { Rare: Int; Cnt: Int };
  NeedItems?: { ItemNo: Id<'ItemData'>; ItemCnt: Int }[];
  Attrs: ByName<number>;
}

/** By set of runes, page and slot. */
export type Table = ById<ById<ById<ImmortalRune>>>;
