import type { ById, Id } from '../kinds';

/** What a player of the peak championship says to a great gift. */
export interface PlatformWarVoice {
  Text: string;
  SoundNo: Id<'MusicCnfs'>;
  /** The item that brings it. */
  ItemNo?: Id<'ItemData'>;
}

export type Table = ById<PlatformWarVoice>;
