import type { Art, Int } from '../kinds';

/** Music and sounds by number. */
export interface MusicCnfs {
  /** The part before "_" says how it is played. */
  Res: Art<'sound/{}.mp3', string>;
  /** 1: it is there from the start. */
  PreLoad?: Int;
}
