import type { ById, Int } from '../kinds';

/** Whose best power is so high need not fight the officer of a room. */
export interface KinsFightInstantKill {
  Score: Int;
}

/** By the average day of the servers, and by room. */
export type Table = ById<ById<KinsFightInstantKill>>;
