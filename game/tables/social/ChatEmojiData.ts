import type { ById, ByName, Int } from '../kinds';

/** A face that can be sent in the chat. */
export interface ChatEmojiData {
  Photo: Int;
}

/** By group, and by the three signs that stand for it. */
export type Table = ById<ByName<ChatEmojiData>>;
