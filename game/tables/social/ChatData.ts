import type { Int } from '../kinds';

/** The rules of the chats. */
export interface ChatData {
  /** Between two messages of a player in the chats of contests, in seconds. */
  ChampionChatTime: Int;
  /** How many messages those chats keep. */
  ChampionChatNun: Int;
  /** How many players one may report a day. */
  sjieldNum: Int;
}

export type Table = ChatData;
