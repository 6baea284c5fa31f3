import type { Label, Scroller } from '../../engine';

const ROOM = 26;

/** A list ends above the words at its foot, however many lines they take. */
export function endAbove(scroll: Scroller, words: Label): void {
  scroll.bottom = words.textHeight + ROOM;
}
