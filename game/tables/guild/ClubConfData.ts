import type { Art, Int } from '../kinds';

/** The rules of guilds. */
export interface ClubConfData {
  /** What a new guild costs in diamonds, and the emblems that it can have: pictures, and the frames behind them. */
  CreateCast: Int;
  Photo_First: Art<'icon/avatar/guild/guildHead_{}.png'>[];
  Photo_Last: Art<'icon/avatar/guild/guildBtm_{}.png'>[];
  /** What a new name costs, and how long it may be. */
  ClubNameAmount: Int;
  ClubNameLenMax: Int;
  /** How long a notice may be, by width. */
  NoticeMax: Int;
  /** The player's level that it takes to change the notice, or name and emblem. */
  NoticeGrade: Int;
  ClubNameGrade: Int;
  /** The guild's grade from which on letters go to all, and how many a day. */
  MailLimit: Int;
  MailCnt: Int;
  /** A guild is gone so many seconds after it was disbanded; who has left one waits so long for the next. */
  DisbandTime: Int;
  TimeMax: Int;
  /** The grade from which on a guild plays with those of other servers. */
  CrossGrade: Int;
  /** The grade that expeditions want. */
  ExpedGrade: Int;
}

export type Table = ClubConfData;
