import type { Id } from '../kinds';

/** Settings of the star maps. */
export interface GodStarBase {
  /** What unlocks their stars. */
  RpNeedItems: Id<'ItemData'>[];
}

export type Table = GodStarBase;
