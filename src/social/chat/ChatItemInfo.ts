/** A line in a chat. */
export interface ChatItemInfo {
  /** 1 a time between others, 2 of the system, 3 of a player. */
  ChatType: number;
  /** 1 and 3 a line of the system, 4 one with a ground of its own, 2 of a player. */
  MsgType: number;
  /** As styled text. */
  Message: string;
  Time: number;
  Uid?: number;
  Name?: string;
  Photo?: number;
  ServerName?: string;
  guessGrade?: number;
  /** In the contest of the own server nobody needs the server's name. */
  isPaiwei?: boolean;
}
