import type { Art, ById, ByName, Int } from '../kinds';

/** A face that can be sent in the chat. */
export interface ChatEmojiData {
  Photo: Art<'icon/chat/emoji/chat_emoji_{}.png'>;
  /** 1: only for those to whom it was given. */
  Lock?: Int;
}

/** By group, and by the three signs that stand for it. */
export type Table = ById<ByName<ChatEmojiData>>;
