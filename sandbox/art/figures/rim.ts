/*
 * Draws lights that chase each other round the edge of a frame, in a colour picked by the frame's
 * name. A place on the edge is a share of the way round, from 0 at the top left corner clockwise
 * to 1, and a light gets key frames where it meets a corner, so that straight lines between them
 * follow the edge.
 */
import { LINE } from '../../../src/engine/anim/SkeletonData';
import { type Colour, lit } from '../colours';
import { type Pen, range } from '../Pen';
import type { Piece } from './ways';

const TAIL = 8;

/** What a rank says in the names of its frames. */
const TONES: readonly (readonly [RegExp, Colour])[] = [
  [/banshen/, '#ffd84a'], [/shenhua|hong$/, '#ff6a4a'], [/honghuang|fen$/, '#ff7ac8'], [/huancai|cai2?$/, '#a88aff'],
  [/shen$|jin$/, '#fff0a0'], [/cheng$/, '#ffab3c'],
];

/**
 * The first match wins: banshen also ends in shen, and keeps its own colour because its row stands
 * earlier.
 */
export const toneOf = (name: string): Colour => TONES.find(([word]) => word.test(name))?.[1] ?? '#ffd84a';

/** Lights that run round a frame about the middle. */
export function rim(pen: Pen, colour: Colour, width: number, height: number): Piece[] {
  const [x, y] = [width / 2, height / 2];
  const around = 2 * (width + height);
  const corners = [0, width, width + height, 2 * width + height].map((way) => way / around);
  const at = (share: number) => {
    const way = (((share % 1) + 1) % 1) * around;
    if (way < width) return { x: way - x, y: -y };
    if (way < width + height) return { x, y: way - width - y };
    if (way < 2 * width + height) return { x: x - (way - width - height), y };
    return { x: -x, y: y - (way - 2 * width - height) };
  };
  /** From corner to corner; `behind` is its place in a tail. */
  const runner = (begin: number, behind: number): Piece => {
    const from = begin - behind * 0.014;
    // Corner times count from the runner's own start; filter drops a 0, which the list already
    // holds. At 100 by 50 and from 0 they are 0, 1/3, 1/2, 5/6 and 1.
    const times = [0, ...corners.map((corner) => (((corner - from) % 1) + 1) % 1).filter(Boolean).sort((a, b) => a - b), 1];
    const art = behind ? pen.halo(0, 0, 15 - behind * 1.4, lit(colour, 0.3), 0.9) : pen.halo(0, 0, 18, colour, 1) + pen.spark(0, 0, 13);
    return { art, way: times.map((time) => [time, { ...at(from + time), alpha: 1 - behind / (TAIL + 1) }, LINE] as const) };
  };
  // Reversed, so that the head follows its tail in the list.
  return [0, 0.5].flatMap((begin) => range(TAIL).reverse().map((behind) => runner(begin, behind)));
}
