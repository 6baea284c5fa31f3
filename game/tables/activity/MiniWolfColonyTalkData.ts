import type { ById, Id } from '../kinds';

/** A line of a dialogue of the wolf colony: who says it, and what. */
export interface MiniWolfColonyTalkData {
  name: string;
  photo: Id<'HeroData'>;
  text: string;
}

/** By dialogue. */
export type Table = ById<MiniWolfColonyTalkData[]>;
