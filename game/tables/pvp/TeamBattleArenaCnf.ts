import type { Int } from '../kinds';
import type { Places } from '../shared';

/** The matches of teams from all servers. */
export interface TeamBattleArenaCnf {
  /** The matches of a day that cost nothing, and how many the count line speaks of. */
  MCount: Int;
  MCountMax: Int;
  /** So many more a team can buy on a day, and each of its players. */
  BuyTeamMax: Int;
  BuyPerMax: Int;
  /** What one costs, in diamonds. */
  MCountCost: Int;
  /** What the places of the teams bring each player at the end of a season. */
  Places: Places[];
}

export type Table = TeamBattleArenaCnf;
