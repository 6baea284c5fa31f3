import type { Id, Int } from '../kinds';

/** Heroes whom players lend to each other. */
export interface MercenaryCnf {
  /** So many applications may wait at once. */
  RequestCount: Int;
  /** The rules. */
  Tips: Id<'RuleData'>;
}

export type Table = MercenaryCnf;
