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
}

export type Table = ChatData;
