/*
 * Paints the parts of the towers: a round gate in the light of its kind, the niche of a floor and
 * the door before it. The two exported functions read the first catch of the wish, one as a number
 * and one as a name, and give `sketch` the size together with the painter. The painters count on
 * just that size, so both must change together. A name other than `door` gives the niche.
 */
import { dim, GOLD, lit } from '../colours';
import { box, oval, type Pen } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';
import { drawSign } from '../skills/signs';

/**
 * Taken from the second parameter of `drawSign`, so a sign it doesn't accept in the table below
 * fails to compile.
 */
type Sign = Parameters<typeof drawSign>[1];

/** The towers by their kind: the light of their gates, and their sign. */
const GATES: readonly (readonly [colour: string, sign: Sign])[] = [
  ['#e8643a', 'fire'], ['#4aa6e8', 'wave'], ['#58b84a', 'wind'], ['#d8a030', 'rock'], ['#9a62e0', 'sun'],
];

/** A round gate, 128 across. */
function gate(pen: Pen, kind: number): string {
  // Kinds count from 1. A kind of 0 or 6, or NaN from a missing or wordy catch, finds no entry and
  // takes the last one.
  const [colour, sign] = GATES[kind - 1] ?? GATES[4]!;
  const studs = Array.from({ length: 8 }, (_, i) => {
    // Eighths of a turn at a radius of 53, midway between the gold ring at 46 and the rim at 60:
    // the second stud lies at 101.5, 101.5.
    const turn = (i * Math.PI) / 4;
    return pen.ball(64 + Math.cos(turn) * 53, 64 + Math.sin(turn) * 53, 4, lit(colour, 0.5), 1.4);
  });
  return pen.flat(oval(64, 68, 61, 58), '#120c2c', 0.35) +
    pen.solid(oval(64, 64, 60, 60), '#4a3a70', { line: 3, ink: '#1c1236', edge: 3 }) + pen.stroke(oval(64, 64, 46, 46), GOLD, 4) +
    pen.flat(oval(64, 64, 44, 44), pen.bloom(0.5, 0.45, 0.75, lit(colour, 0.55), colour, dim(colour, 0.45))) + studs.join('') +
    pen.at(32, 32, drawSign(pen, sign, lit(colour, 0.75)), 0, 0.64);
}

/** The niche in which a floor is fought for, 204 by 320. */
function floor(pen: Pen): string {
  const arch = 'M28 250V118Q28 62 102 50Q176 62 176 118V250Z';
  const bricks = [70, 104, 138, 172, 206].map((y, i) => {
    // Odd rows move 4 to the left on both sides, so the bricks don't form a straight edge.
    return pen.flat(box(i % 2 ? 6 : 10, y, 14, 20, 3), '#8a7ab8', 0.35) + pen.flat(box(i % 2 ? 180 : 184, y, 14, 20, 3), '#8a7ab8', 0.35);
  });
  // The sill from 250 to 290 follows the arch and covers the lower half of its outline, so the
  // niche seems to stand on it.
  return pen.solid(box(3, 26, 198, 262, 14), '#5a4a8a', { line: 3, ink: '#1c1236', edge: 3 }) + bricks.join('') +
    pen.solid(arch, '#2a2150', { line: 4, ink: '#e9c27a', edge: 0, paint: pen.blend(90, '#3c2f74', '#6a4aa0/1/0.7', '#8a5ab0') }) +
    pen.halo(102, 170, 74, '#ffce8a', 0.4) + pen.flat('M28 250L52 216H152L176 250Z', '#c9a8d8', 0.35) +
    pen.solid(box(0, 250, 204, 40, 8), '#7a68ae', { line: 3, ink: '#1c1236', edge: 3 }) + pen.flat(box(8, 254, 188, 4, 2), '#ffffff', 0.3) +
    pen.ball(20, 52, 7, '#ffb04a', 2) + pen.ball(184, 52, 7, '#ffb04a', 2);
}

/** The door that closes it, 148 by 200. */
function door(pen: Pen): string {
  const leaf = 'M3 198V70Q3 14 74 3Q145 14 145 70V198Z';
  const bands = [74, 148].map((y) => pen.flat(box(6, y, 136, 9), GOLD, 0.85) + pen.flat(box(6, y + 9, 136, 3), '#1c1236', 0.35));
  // The seam runs down the middle at 74 and comes before the knob and its gem, which therefore sit
  // across both halves.
  return pen.solid(leaf, '#6a4630', { line: 3, ink: '#241430', edge: 3, paint: pen.blend(90, '#8a5e40', '#4a2c22') }) + bands.join('') +
    pen.stroke('M74 6V197', '#241430', 3) + pen.ball(74, 116, 17, '#e9b04a', 2.4) + pen.gem(74, 116, 8, '#d2463c', { sides: 6, line: 1.6 });
}

export const towerGate = (wish: Wish): Sketch => sketch(wish, 128, 128, (pen) => gate(pen, Number(wish.caught[0])));

export const towerPiece = (wish: Wish): Sketch =>
  wish.caught[0] === 'door' ? sketch(wish, 148, 200, door) : sketch(wish, 204, 320, floor);
