import type { Label } from '../../engine';
import { clamp } from '../../engine';

/** Ranks of goods and heroes in steps: green, blue, purple, orange, red, pink, gold. */
const onPaper = [0x2f7a2b, 0x1f66b0, 0x8a3cc0, 0xa85a00, 0xc42a1e, 0xb02a78, 0x8a6400];
const onInk = [0x7fcf7a, 0x6fb4f5, 0xc98cf2, 0xf6ac42, 0xff7a6a, 0xff8ad8, 0xfdc44a];

/** A hero's rank stays orange and red for one longer. */
const heroStep = (rare: number) => (rare < 8 ? rare >> 1 : rare < 9 ? 3 : rare < 12 ? 4 : 5);

/** The colours of texts: those named NEW stand on paper, those named DARK on ink. */
export class ColorUtil {
  static readonly NEW_COMMON_DARK = 0x5a4534;
  static readonly NEW_COMMON_WORD2 = 0x7a6347;
  static readonly NEW_COMMON_GRAY1 = 0x6e5a42;
  static readonly NEW_COMMON_GREEN = 0x1e7e03;
  static readonly NEW_COMMON_RED = 0xc4161c;
  /** On pictures and buttons. */
  static readonly NEW_COMMON_WHITE = 0xfff9ec;
  /** What stands out on a picture, with an outline of `NEW_STROKE_COLOR`. */
  static readonly NEW_COMMON_24 = 0xffe492;
  static readonly NEW_STROKE_COLOR = 0x3a2418;
  /** What is not reached yet. */
  static readonly NEW_COMMON_25 = 0x8a7457;
  /** Numbers that stand out in a text. */
  static readonly NEW_TIPS_COLOR = 0xa85a00;

  static readonly DARK_COMMON_WHITE = 0xfff9ec;
  static readonly DARK_COMMON_GREEN = 0x55e52d;
  static readonly DARK_COMMON_RED = 0xff5c5c;
  static readonly DARK_COMMON_YELLOW = 0xfdc44a;

  /** The colour of a name, by the rarity of a thing or a hero; `isDark` on a dark ground. */
  static getColorByQuality(rare: number, isHero = false, isDark = false): number {
    const colours = isDark ? onInk : onPaper;
    const step = isHero ? heroStep(rare) : rare >> 1;
    return colours[clamp(step, 0, colours.length - 1)]!;
  }

  static setColorByQuality(label: Label, rare: number, isHero = false, isDark = false): void {
    label.colour = ColorUtil.getColorByQuality(rare, isHero, isDark);
  }
}
