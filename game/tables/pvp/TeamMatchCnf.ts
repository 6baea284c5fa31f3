import type { Int } from '../kinds';

/** The matches of teams of one server. */
export interface TeamMatchCnf {
  /** What one more match costs, in diamonds. */
  BuyMatchAmount: Int;
  /** So many seconds lie between two looks for other players to invite. */
  CDNum: Int;
}

export type Table = TeamMatchCnf;
