import type { Id, Int } from '../kinds';
import type { Places } from '../shared';

/** A season of the matches of teams of one server. */
export interface TeamMatchTemp {
  /** So many matches for nothing there can be at once. */
  MCountMax: Int;
  /** What so many matches of a season bring. */
  Goals: { Count: Int; RewardNo: Id<'RewardData'> }[];
  /** What the places bring at its end. */
  Places: Places[];
}

export type Table = TeamMatchTemp;
