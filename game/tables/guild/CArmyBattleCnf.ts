import type { Int } from '../kinds';

/** The rules of the legion war. */
export interface CArmyBattleCnf {
  /** In these hours nobody fights. */
  UnableDate: { StarHour: Int; EndHour: Int };
  /** So many days it lasts, each from that hour on. */
  BattleDayCnt: Int;
  ActFreTime: Int;
  /** So many seconds pass before the teams can be set again. */
  AlterTeamTime: Int;
}

export type Table = CArmyBattleCnf;
