/*
 * Draws the round notes, the spoilt note, the bomb and the stage of a music game. The pieces share
 * one square size, and both kinds of note are the same bubble with a quaver inside. The stage is
 * built on the column measures LEFT and COLUMN, so its beams, lines and lamps move together when
 * these change.
 */
import { type Colour, dim, GOLD, lit } from '../colours';
import { oval, type Pen, polygon, range } from '../Pen';
import { type Rule, sketch } from '../sketch';

/**
 * Five columns of 144 that start at 50 end at 770, which leaves the same 50 free on the right. A
 * change to the width, LEFT or COLUMN has to keep that sum.
 */
const [WIDTH, HEIGHT] = [820, 1640] as const;
const SIZE = 128;
const MIDDLE = SIZE / 2;
/** Where the field begins in the picture, and how wide a column is. */
const [LEFT, COLUMN] = [50, 144] as const;
/** By what a note is worth; the last one doubles the score. */
const BALLS: readonly Colour[] = ['#4fc46a', '#3f9bf0', '#a866ec', '#f59a2c', '#f0505a', '#ffc93c'];

/** A quaver; `size` 1 is 60 high. */
const quaver = (pen: Pen, x: number, y: number, size: number, colour: Colour, see = 1) =>
  pen.at(x, y, pen.flat(oval(-8, 22, 11, 8), colour, see) + pen.flat('M1 22V-28H6Q8 -14 20 -8Q26 0 20 12Q20 0 6 -6V22Z', colour, see), 0, size);

/** A bubble with light in it, in which something floats. */
const bubble = (pen: Pen, colour: Colour, inside: string) =>
  pen.halo(MIDDLE, MIDDLE, 63, colour, 0.55) +
  pen.solid(oval(MIDDLE, MIDDLE, 50), colour, { line: 3, ink: dim(colour, 0.62), edge: 5, paint: pen.bloom(0.4, 0.32, 0.75, lit(colour, 0.62), colour, dim(colour, 0.38)), inside }) +
  pen.stroke('M26 54Q30 30 54 24', '#ffffff', 7, 0.85) + pen.flat(oval(29, 66, 3.6, 4.4), '#ffffff', 0.8);

const ball = (no: number) => (pen: Pen) => {
  // Numbers start at 1. A digit without a colour, such as 0 or 7, gets the first one.
  const colour = BALLS[no - 1] ?? BALLS[0]!;
  // The stars go to whichever note is last in BALLS, now number 6. A colour added at the end would
  // take them over.
  const stars = no === BALLS.length ? [[100, 26, 14], [22, 98, 11], [106, 92, 8]].map(([x, y, size]) => pen.spark(x!, y!, size!, '#fff6c8')).join('') : '';
  return bubble(pen, colour, quaver(pen, MIDDLE + 1, MIDDLE + 2, 1.15, '#ffffff', 0.26)) + stars;
};

/** A note out of tune. */
const grey = (pen: Pen) => bubble(pen, '#77718f', quaver(pen, MIDDLE + 1, MIDDLE + 2, 1.15, '#1d1830', 0.3) + pen.stroke('M78 16L68 38L82 50L72 70', '#1d1830', 3, 0.55));

/**
 * Painted from back to front: glow, fuse and spark, neck, then the body over the neck's lower end,
 * and the face and gleam on top. The whole is shrunk to 0.97 and shifted a little.
 */
const bomb = (pen: Pen) => pen.at(-3, 2, (
  pen.halo(MIDDLE, MIDDLE + 4, 62, '#ff5a2a', 0.6) + pen.tube('M84 34Q98 14 110 26', '#c9a06a', 5, 2.4) + pen.halo(111, 26, 20, '#ffd23c', 1) + pen.spark(111, 26, 16, '#fff2a0') +
  pen.solid(polygon([[72, 24], [94, 38], [84, 52], [62, 38]]), '#5d5878', { line: 3, edge: 3 }) +
  pen.solid(oval(MIDDLE - 4, MIDDLE + 10, 45), '#35304e', { line: 3, ink: '#120e20', edge: 5, paint: pen.bloom(0.36, 0.3, 0.8, '#8a84ac', '#3a3556', '#17132a') }) +
  pen.flat(oval(46, 70, 7, 9), '#ff6a3a') + pen.flat(oval(76, 70, 7, 9), '#ff6a3a') + pen.stroke('M36 56L52 62M86 56L70 62', '#120e20', 5) +
  pen.stroke('M48 92Q61 84 74 92', '#ff6a3a', 4.5) + pen.stroke('M26 62Q30 44 46 38', '#ffffff', 5, 0.6)
), 0, 0.97);

/** A stage in the night sky: a beam for each column, and music in the air. */
function drawStage(pen: Pen) {
  // The left edge of column i, so far(0) is 50 and far(5) is the right edge of the last column,
  // 770.
  const { dice } = pen, far = (i: number) => LEFT + COLUMN * i;
  // Each star takes four throws: x, y, radius and opacity. No star's centre lies below 900.
  const stars = range(70).map(() => pen.flat(oval(dice.between(0, WIDTH), dice.between(0, 900), dice.between(0.8, 2.6)), '#fff4d0', dice.between(0.3, 0.9))).join('');
  // A beam widens on its way down: 34 in from each column line at the top leaves 76, and 4 in at
  // the foot leaves 136.
  const beams = range(5).map((i) => pen.flat(polygon([[far(i) + 34, 0], [far(i + 1) - 34, 0], [far(i + 1) - 4, HEIGHT], [far(i) + 4, HEIGHT]]),
    pen.blend(90, `${i % 2 ? '#8fa4ff' : '#ffb8e8'}/0.3`, `${i % 2 ? '#7088f0' : '#e08ad8'}/0.12`, `${i % 2 ? '#8fa4ff' : '#ffb8e8'}/0.2`))).join('');
  // Five columns need six lines, one for each edge.
  const lines = range(6).map((i) => pen.stroke(`M${far(i)} 0V${HEIGHT}`, '#cdd4ff', 2, 0.2)).join('');
  // The five lines lie 26 apart at both ends, but their third point moves by only 22, so they draw
  // closer on the right of the bend.
  const staff = range(5).map((i) => pen.stroke(`M-20 ${560 + i * 26}C220 ${420 + i * 26} 520 ${760 + i * 22} ${WIDTH + 20} ${520 + i * 26}`, '#ffe6b0', 2.4, 0.2)).join('');
  const notes = [[110, 520, 1.5], [300, 588, 1.1], [486, 668, 1.7], [690, 590, 1.3]].map(([x, y, size]) => quaver(pen, x!, y!, size!, '#ffe6b0', 0.24)).join('');
  const lamp = (x: number, i: number) => pen.halo(x, 1512, 90, i % 2 ? '#8fa4ff' : '#ff9ad0', 0.65) +
    pen.solid(`M${x - 26} 1540L${x - 18} 1506H${x + 18}L${x + 26} 1540Z`, '#4a4068', { line: 3, edge: 3 }) + pen.solid(oval(x, 1506, 18, 7), i % 2 ? '#c8d4ff' : '#ffd0ea', { line: 2, edge: 1 });
  // The order matters: the floor comes after beams and lines and hides their lower ends, and the
  // lamps come last, on the floor's edge, each in the middle of its column, the first at x 122.
  return pen.flat(`M0 0H${WIDTH}V${HEIGHT}H0Z`, pen.blend(90, '#171440', '#2b2168', '#6a3a86', '#c86a76')) + stars +
    pen.halo(WIDTH / 2, 1500, 640, '#ffb45a', 0.4) + staff + notes + beams + lines +
    pen.solid(`M-40 1560Q${WIDTH / 2} 1470 ${WIDTH + 40} 1560V${HEIGHT + 40}H-40Z`, '#5a3424', { line: 4, edge: 6, paint: pen.blend(90, '#8a5434', '#4a2a20') }) +
    pen.stroke(`M-40 1560Q${WIDTH / 2} 1470 ${WIDTH + 40} 1560`, GOLD, 6, 0.8) + range(5).map((i) => lamp(far(i) + COLUMN / 2, i)).join('');
}

/** The notes of the music game, and where they fall. */
export default [
  [/music_game_ball_gray/, (w) => sketch(w, SIZE, SIZE, grey)],
  [/music_game_ball(\d)/, (w) => sketch(w, SIZE, SIZE, ball(Number(w.caught[0])))],
  [/music_game_bomb/, (w) => sketch(w, SIZE, SIZE, bomb)],
  [/music_game_main_bg/, (w) => sketch({ ...w, hints: {} }, WIDTH, HEIGHT, drawStage, 1)],
] satisfies readonly Rule[];
