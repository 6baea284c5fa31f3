import type { Int } from '../kinds';

/** The stellar tower, which stands on the map of the sky crack. */
export interface SkyCrackTowerCnf {
  /** After so many layers it shows itself, and opens. */
  PreviewLv: Int;
  OpenLevel: Int;
  /** After so many floors battles can be left out, and are fought at once. */
  skipLayer: Int;
  FastBattleLv: Int;
  /** The final floor. */
  MaxLevel: Int;
}

export type Table = SkyCrackTowerCnf;
