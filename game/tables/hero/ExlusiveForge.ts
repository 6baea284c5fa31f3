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
  /** What it adds to the hero's power in the sky crack. */
  SkyExlScore: Int;
}

/** By way of forging, then by the level that it has then. */
export type Table = ById<ById<ExlusiveForge>>;
