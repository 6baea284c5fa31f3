import type { BitmapLabel } from '../../../engine';

/** How a number or a word looks and moves. */
export interface Manner {
  readonly font: BitmapLabel['font'];
  /** How high a line of it is. */
  readonly high: number;
  readonly ms: number;
  /** How far it goes up, and aside: away from whom the fighter looks at. */
  readonly up: number;
  readonly aside: number;
  /** It begins so much larger than it is. */
  readonly pop: number;
  /** It hops on its way. */
  readonly hop?: number;
  /** It keeps to the feet of the fighter. */
  readonly atFeet?: boolean;
}

const font = (size: number, colour: number, edgeColour = 0x2a1a20) => ({ size, colour, bold: true, edge: 3, edgeColour });
const common = { ms: 620, up: 50, aside: 26, pop: 1.5 };

/** Each kind differs in colour, size and way of moving. */
export const manners = {
  hurt: { ...common, font: font(28, 0xffffff), high: 28 },
  crit: { ...common, font: font(42, 0xffb02e, 0x7a1a08), high: 40, ms: 800, up: 60, pop: 1.7, hop: 14 },
  shared: { ...common, font: font(22, 0xc4d0f4), high: 22, up: 40, aside: 44, pop: 1 },
  interval: { ...common, font: font(22, 0xe09cff, 0x3a1450), high: 22, up: 24, aside: 10, pop: 1, atFeet: true },
  heal: { ...common, font: font(28, 0x86ff72, 0x12401c), high: 28, ms: 850, up: 78, aside: 0, pop: 0.6 },
  word: { ...common, font: font(24, 0xffe492), high: 26, pop: 1.2 },
  absorbed: { ...common, font: font(24, 0x9fdcff, 0x143a5c), high: 26, up: 44, aside: 0, pop: 1.6 },
  dodged: { ...common, font: font(26, 0xe8f4ff, 0x38506c), high: 27, up: 24, aside: 70, pop: 1 },
  kill: { ...common, font: font(32, 0xff6a4c, 0x4a0c10), high: 34, ms: 950, aside: 0, pop: 2.2 },
} satisfies Record<string, Manner>;
