import type { ById, Id, Int } from '../kinds';

/** What a level of an exclusive item costs. */
export interface ExlusiveForge {
  /** The star rank that its hero needs. */
  HeroRare: Int;
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
  /** So many other copies of the hero, of that star rank. */
  CostRare?: Int;
  CostNum?: Int;
  /** Diamonds for setting it back from there. */
  Reset: Int;
  /** In the sky crack, where it has a level of its own: what it adds to the hero's power, the stars that open the level, and its price. */
  SkyExlScore: Int;
  SkyStar: Int;
  SkyCost: Int;
}

/** By way of forging, then by the level that it has then; 0 is the one that it wakes up with. */
export type Table = ById<ById<ExlusiveForge>>;
