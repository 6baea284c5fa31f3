import type { ById, Int } from '../kinds';

/** How notes of the music game look and fall. */
export interface LinkActBubbleTapBubble {
  /** Pairs: what colour a score has. */
  Color?: [Int, Int][];
  /** Pairs: how many pixels a score falls a frame. */
  Speed: [Int, Int][];
}

/** By look, and then by kind of note: 1 good, 2 bad, 3 bomb, 4 doubles the score. */
export type Table = ById<ById<LinkActBubbleTapBubble>>;
