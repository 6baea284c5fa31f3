import type { Id, Int } from '../kinds';

/** A moment of each week; 1 is Monday, 7 Sunday. */
interface Moment {
  wday: Int;
  hour: Int;
  min: Int;
}

/** The king fight. */
export interface KingsFightCnf {
  /** When its season begins and ends. */
  StarDate: Moment;
  EndDate: Moment;
  HelpID: Id<'RuleData'>;
  /** The most power that a friend's hero may have, in percent of the player's best one. */
  AllyLimit: Int;
}

export type Table = KingsFightCnf;
