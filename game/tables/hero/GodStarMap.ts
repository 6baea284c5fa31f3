import type { ById, Id, Int } from '../kinds';

/** A star map of a hero beyond the star ranks. */
export interface GodStarMap {
  /** So many of his rune pages must be full before it opens. */
  NeedGodGrain?: Int;
  /** The picture of its title. */
  MapName: string;
  /** They are unlocked in their order. */
  Stars: ById<GodStar>;
}

export interface GodStar {
  /** Which heroes it costs. */
  HeroEatNo: Id<'GodStarHeroNeed'>;
  NeedItems: { ItemNo: Id<'ItemData'>; ItemCnt: Int }[];
  AttrNo: Id<'GodStarAttr'>;
}

/** By the set that a hero has, then by map. */
export type Table = ById<ById<GodStarMap>>;
