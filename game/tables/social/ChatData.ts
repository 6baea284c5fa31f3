import type { Int } from '../kinds';

/** The rules of the chats. */
export interface ChatData {
  /** Between two messages of a player in the chats of contests, in seconds. */
  ChampionChatTime: Int;
  /** How many messages those chats keep. */
  ChampionChatNun: Int;
  /** How many players one may report a day. */
  sjieldNum: Int;
  /** The level from which a player talks to all servers. */
  CrossGrade: Int;
  /** Between two lists of battles in the world and for all servers; in the guild and of a match. In seconds. */
  TeamShareWorld: Int;
  TeamShareUn: Int;
  /** 1 where nobody says where he lives. */
  IsShieldSame?: Int;
  /** Stands for the place of who has not named one. */
  sameProDec: string;
  /** So many partners of private conversations are kept. */
  PirvatNun: Int;
  /** In which a chat rolls to its end, in milliseconds. */
  RollTime: Int;
  /** Between two messages of a player to all servers, and to those of his province; in seconds. */
  CrossTime: Int;
  ProvinciaTime: Int;
  /** The same in the world: 3 from that level on, else 1 below that VIP grade, else 2. */
  CommTimeGrade3: Int;
  CommTimeVip1: Int;
  CommTimeMax1: Int;
  CommTimeMax2: Int;
  CommTimeMax3: Int;
  /** Among so many of the last messages a ready phrase stands once. */
  FastSendFilterCnt: Int;
  /** The colour of a name with a privilege. */
  PrivatNameColor: Int;
}

export type Table = ChatData;
