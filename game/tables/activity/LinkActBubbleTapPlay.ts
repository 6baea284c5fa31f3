import type { ById, Id, Int } from '../kinds';

/** From the smallest to the greatest, both included. */
type Span = [Int, Int];

/** Notes that come together. */
export interface NoteGroup {
  /** How many there are; one alone is always a good one. */
  RandomCnt: Span;
  /** What the good and the bad ones are worth. */
  AddScope: Span;
  ReduceScope: Span;
  /** In hundredths. */
  BombRate: Int;
  DoubleRate: Int;
  /** So the others are shared out between good and bad ones. */
  AddWeight: Int;
  ReduceWeight: Int;
}

/** A round of the music game. */
export interface LinkActBubbleTapPlay {
  /** In seconds. */
  GameTime: Int;
  /** Milliseconds between two groups. */
  GroupCd: Int;
  GroupNo: NoteGroup[];
  /** At most so many in a round. */
  BombCnt: Int;
  DoubleCnt: Int;
  /** How its notes look and fall. */
  Bubble: Id<'LinkActBubbleTapBubble'>;
}

export type Table = ById<LinkActBubbleTapPlay>;
