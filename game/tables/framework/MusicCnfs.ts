import type { Int } from '../kinds';

/** Music and sounds by number. */
export interface MusicCnfs {
  /** The part before "_" says how it is played. */
  Res: string;
  /** 1: it is there from the start. */
  PreLoad?: Int;
}
