import type { Id, Int } from '../kinds';

/** The rules of the guild's adventure. */
export interface ClubriskBaseData {
  /** Steps at the beginning, those that come with each hour, and how many are kept. */
  FirstPoints: Int;
  HourPoints: Int;
  MostPoints: Int;
  /** Coins an hour at the beginning; they pile up for so many hours. */
  FirstOut: Int;
  MostHours: Int;
  /** Steps that a trap takes, and a battle with the boss. */
  TrapPoints: Int;
  BossPoints: Int;
  /** What each step brings. */
  StepReward: Id<'RewardData'>;
}

export type Table = ClubriskBaseData;
