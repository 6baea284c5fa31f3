import type { Partner } from './ChatPlayerInfo';

/** What the chat window can be opened with. */
export interface ChatParams {
  /** Whom the player talks to. */
  PlayerInfo?: Partner;
  /** The kind of the words that fly over the screen behind the window, and whether the player's fly there too. */
  BulletInsType?: number;
  bulletParams?: { publish?: boolean; ebChatType: number };
  /** Goes out with each message. */
  sign?: number;
  /** What the player could say; unless he may `edit` it, it goes when he begins to type. */
  textParams?: { textInfo: string; edit?: boolean };
}
