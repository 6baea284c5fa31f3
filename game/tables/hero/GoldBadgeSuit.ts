import type { Art, ByName, Int } from '../kinds';

/** Badges that are stronger together. */
export interface GoldBadgeSuit {
  Name: string;
  SuitPic: Art<'{}_ysz_png' | '{}an_ysz_png', string>;
  /** What it brings once all of them have so many stars. */
  Bonus: SuitBonus[];
}

export interface SuitBonus {
  Star: Int;
  /** A styled text with a place for its colour. */
  Info: string;
  Attrs: ByName<Int>;
}

export type Table = GoldBadgeSuit[];
