import type { Id, Int } from '../kinds';

/** Settings of the star maps. */
export interface GodStarBase {
  /** What unlocks their stars. */
  RpNeedItems: Id<'ItemData'>[];
  /** So often a lit star flares up, in ms. */
  RandLightTime: Int;
  HelpID: Id<'RuleData'>;
  /** Diamonds for a reset. */
  ResetNeeYuan: Int;
}

export type Table = GodStarBase;
