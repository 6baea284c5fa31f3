import type { ById, Id } from '../kinds';

/** What a soul piece melts to. */
export interface GodSoulSmelt {
  RewardNo: Id<'RewardData'>;
}

/** By item. */
export type Table = ById<GodSoulSmelt>;
