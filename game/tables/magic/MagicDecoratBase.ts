import type { Int } from '../kinds';

/** The lines of magic wares. */
export interface MagicDecoratBase {
  /** The star from which a ware has them. */
  MagicDecoratMinStarLv: Int;
}

export type Table = MagicDecoratBase;
