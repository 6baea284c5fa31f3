/*
 * Turns a wish into a sketch of a heart or of a story tab, where the first thing the wish caught
 * decides between the empty and the full heart, or names the tab whose word and sign are drawn.
 */
import { dim, lit } from './colours';
import { fit } from './fit';
import { drawFunction } from './functions';
import type { Pen } from './Pen';
import { type Sketch, sketch, type Wish } from './sketch';

/** In a field of 132 by 120. */
const HEART = 'M66 114C26 84 6 62 6 37C6 17 21 6 37 6C50 6 60 14 66 26C72 14 82 6 95 6C111 6 126 17 126 37C126 62 106 84 66 114Z';
const RED = '#f0506e';

/**
 * The white gleam comes last so that it lies over the heart.
 */
export const heartArt = (pen: Pen, colour = RED): string =>
  pen.solid(HEART, colour, { line: 5, edge: 5, paint: pen.blend(90, lit(colour, 0.28), colour, dim(colour, 0.25)) }) +
  pen.flat('M22 40C22 28 30 20 41 20C46 20 46 26 40 27C33 28 30 34 29 42C28 48 22 48 22 40Z', '#ffffff', 0.75);

/** What heroes feel: full, or the empty glass below it. */
export const favourHeart = (wish: Wish): Sketch =>
  sketch(wish, 132, 120, (pen) => wish.caught[0]
    ? pen.flat(HEART, '#2a1630', 0.78) + pen.stroke(HEART, '#1a0e20', 7) + pen.stroke(HEART, '#c88a9c', 3)
    : heartArt(pen));

const tabs: Readonly<Record<string, readonly [string, string]>> = { wangshi: ['往事', 'book'], yuying: ['语音', 'chat'], yulan: ['预览', 'eye'] };

/** A tab of a hero's story: a sign and its word. */
export function storyTab(wish: Wish): Sketch | null {
  // A name missing from the table falls back to an empty list, so both stay undefined and no tab
  // is drawn.
  const [text, sign] = tabs[wish.caught[0] ?? ''] ?? [];
  if (!text || !sign) return null;
  return sketch(wish, 120, 44, (pen) =>
    pen.at(4, 4, fit(pen, drawFunction(pen, sign)), 0, 0.36) + pen.words(text, 80, 32, 26, { colour: '#fff6e0', ink: '#2a1610', line: 2.6 }));
}
