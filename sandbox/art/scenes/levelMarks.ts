/*
 * Draws stone marks for the states of a level, plus a pin and a pair of crossed swords. A wish's
 * first captured text picks a drawer, which runs in a 96 by 96 field, while the pin and the swords
 * take a pen directly. Helpers return strings of markup, and whatever is joined later is painted
 * over what came before.
 */
import { dim, GOLD, lit } from '../colours';
import { oval, type Pen, star } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';
import { drawSign } from '../skills/signs';

/** A round stone that lies on the meadow; its middle is the foot of whatever stands there. */
const stone = (pen: Pen, x: number, y: number, r: number, rim: string, face: string) =>
  pen.flat(oval(x, y + 8, r + 4, r * 0.46 + 4), '#2a1440', 0.3) +
  pen.solid(oval(x, y + 5, r, r * 0.46), dim(rim, 0.45), { line: 2.4, edge: 0 }) + pen.solid(oval(x, y, r, r * 0.46), rim, { line: 0, edge: 2 }) +
  pen.flat(oval(x, y, r - 7, (r - 7) * 0.46), pen.bloom(0.4, 0.3, 0.8, lit(face, 0.5), face, dim(face, 0.35)));

/**
 * Here x and y are the foot of the pole. At 44, 74 the knob is centred at 18 and the cloth reaches
 * x 84, so both stay inside 96.
 */
const pennant = (pen: Pen, x: number, y: number, colour: string) =>
  pen.tube(`M${x} ${y}V${y - 54}`, '#b5784a', 5, 2) + pen.ball(x, y - 56, 4, GOLD, 1.6) +
  pen.solid(`M${x + 3} ${y - 52}Q${x + 18} ${y - 58} ${x + 40} ${y - 48}L${x + 30} ${y - 37}L${x + 40} ${y - 26}Q${x + 18} ${y - 32} ${x + 3} ${y - 26}Z`, colour, {
    line: 2.2, edge: 2, inside: pen.flat(star(x + 17, y - 40, 8, 0.45), '#fff3c0'),
  });

/**
 * Treats the sign as 100 units wide and moves it by half its size, so x and y become its middle.
 */
const sign = (pen: Pen, x: number, y: number, size: number, name: Parameters<typeof drawSign>[1], colour: string) =>
  pen.at(x - size / 2, y - size / 2, drawSign(pen, name, colour), 0, size / 100);

/** 96 by 96; the middle of the stone lies at 48, 74. */
const marks: Readonly<Record<string, (pen: Pen) => string>> = {
  won: (pen) => stone(pen, 48, 74, 34, '#8fc06a', '#5a9a4a') + pennant(pen, 44, 74, '#4fa04a'),
  now: (pen) => pen.halo(48, 70, 46, '#ffd25a', 0.8) + stone(pen, 48, 74, 38, '#ffd66a', '#f08a32'),
  coming: (pen) => stone(pen, 48, 74, 34, '#b9b3c8', '#7d7896') + pen.gem(48, 60, 11, '#8fa0d8', { sides: 6, tall: 1.3 }),
  // The glow follows the stone and so tints it, but stays behind the skull, which spans 17 to 79
  // across.
  boss: (pen) => stone(pen, 48, 74, 42, '#d8574a', '#6a2038') + pen.halo(48, 42, 40, '#ff6a4a', 0.5) + sign(pen, 48, 40, 62, 'skull', '#f0e0d0'),
  bossWon: (pen) => stone(pen, 48, 74, 42, '#ffd66a', '#c8862c') + pennant(pen, 44, 74, '#d8433a'),
};

export const levelMark = (wish: Wish): Sketch | null => {
  // A missing or unknown name finds no drawer and ends as null.
  const draw = marks[wish.caught[0]!];
  return draw ? sketch(wish, 96, 96, draw) : null;
};

/** Where the player is: his head fits into the round window. */
export const drawPin = (pen: Pen) =>
  pen.solid('M44 108Q36 88 18 74A42 42 0 1 1 70 74Q52 88 44 108Z', '#e2483a', { line: 3, edge: 3 }) +
  pen.stroke(oval(44, 44, 34), GOLD, 5) + pen.flat(oval(44, 44, 31), '#2b3160');

/** Two swords that cross where a fight waits. */
export const drawSwords = (pen: Pen) => {
  // The sword is drawn around 0, 0, between its tip and its grip, so that it can turn about that
  // point.
  const sword = pen.solid('M-5 12L-5 -24L0 -32L5 -24L5 12Z', '#dfe8f4', { line: 2.2, edge: 2 }) +
    pen.solid('M-13 10H13V16H-13Z', GOLD, { line: 2, edge: 1 }) + pen.tube('M0 18V29', '#8f4a2a', 6, 2);
  return pen.halo(36, 36, 35, '#ffd25a', 0.7) + pen.at(36, 38, sword, 45) + pen.at(36, 38, sword, -45);
};
