/*
 * Draws three slow, wide scenes for the guild's hall and one small sign for a battle in progress.
 * Each scene is a function from the pen to its pieces, and the table adds frames, size and colour.
 * Places and starting times come from the index by modulo sums, so nothing is random and a scene
 * looks the same at every drawing.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { oval, type Pen, range } from '../../Pen';
import type { Effect, Piece } from '../ways';

/**
 * Shared by the three scenes, whose coordinates count from the middle, so the sides lie at -720
 * and 720.
 */
const SIZE = [1440, 1100] as const;

/** Thin clouds that cross the sky behind the islands. */
const clouds = (pen: Pen): Piece[] =>
  range(5).map((i) => {
    // Four halos are joined into one string, so a cloud moves as one piece. Cloud 1 starts at y
    // -240 and x -820 + 310 = -510.
    const y = -430 + i * 190, from = -820 + ((i * 310) % 640), art = range(4).map((j) => pen.halo(j * 66 - 100, (j % 2) * 14, 92 - j * 8, '#ffffff', 0.34)).join('');
    // The cloud is invisible at both ends, which hides the jump back by 720 when the effect
    // repeats.
    return { art, way: [[0, { x: from, y, alpha: 0 }, LINE], [0.2, { alpha: 0.7 }, LINE], [0.8, { alpha: 0.7 }, LINE], [1, { x: from + 720, y, alpha: 0 }]] };
  });

/** Lanterns that rise between the buildings. */
const lanterns = (pen: Pen): Piece[] =>
  range(9).map((i) => {
    // The starts run out of step: lantern 1 gets 0.27, lantern 2 gets 0.54 % 0.5 = 0.04. The
    // modulo keeps them below 0.5, so the last key at + 0.48 stays below 1.
    const x = -560 + i * 138, y = 420 - (i % 3) * 120, at = (i * 0.27) % 0.5;
    const art = pen.halo(0, 0, 34, '#ffb84a', 0.8) + pen.solid('M-9 -12H9L11 10H-11Z', '#ff8a3a', { line: 1.6, edge: 1.4 });
    return {
      art, way: [[0, { x, y, alpha: 0 }, SMOOTH], [at + 0.05, { alpha: 1, size: 1 }, SMOOTH], [at + 0.3, { x: x + 26, y: y - 210, alpha: 1 }, SMOOTH], [at + 0.48, { x: x + 8, y: y - 360, alpha: 0, size: 0.6 }]],
    };
  });

/** Petals in the wind before them. */
const petals = (pen: Pen): Piece[] =>
  range(14).map((i) => {
    // Petals start between the right edge and x -200, since they blow 420 to the left and 520
    // down. Keeping the start below 0.45 leaves room for the last key at + 0.54.
    const x = 700 - ((i * 103) % 900), y = -480 + ((i * 71) % 420), at = (i * 0.17) % 0.45;
    const art = pen.flat('M0 -6C6 -6 8 2 0 8C-8 2 -6 -6 0 -6Z', i % 3 ? '#ffb3c8' : '#ffe3ec', 0.95);
    return { art, way: [[0, { x, y, alpha: 0, turn: 0 }, LINE], [at + 0.02, { alpha: 1 }, LINE], [at + 0.48, { alpha: 1 }, LINE], [at + 0.54, { x: x - 420, y: y + 520, alpha: 0, turn: 540 }]] };
  });

/** The battle for a boss is under way: swords' light around a red banner. */
const underWay = (pen: Pen): Piece[] => [
  { art: pen.halo(0, 0, 52, '#ff6a3a', 0.8), way: [[0, { size: 0.9, alpha: 0.6 }, SMOOTH], [0.5, { size: 1.15, alpha: 1 }, SMOOTH], [1, { size: 0.9, alpha: 0.6 }]] },
  { art: pen.solid('M-62 -18H62L52 0L62 18H-62L-52 0Z', '#c8433a', { line: 2.4, edge: 2 }) + pen.words('进行中', 0, 10, 26, { colour: '#fff0c0', ink: '#4a1010', line: 1.6 }), way: [[0, {}], [1, {}]] },
  { art: pen.flat(oval(0, 0, 3), '#ffffff') + pen.spark(0, 0, 12), way: [[0, { x: -60, y: -18, alpha: 0 }, LINE], [0.1, { alpha: 1 }, LINE], [0.6, { x: 60, y: -18, alpha: 1 }, LINE], [0.7, { alpha: 0 }]] },
];

const effects: Readonly<Record<string, Effect>> = {
  zhanmengbeijing_yun1: { frames: 900, size: SIZE, colour: '#ffffff', draw: clouds },
  zhanmengbeijing_zhucheng2: { frames: 600, size: SIZE, colour: '#ffb84a', draw: lanterns },
  zhanmengbeijing_zhucheng1: { frames: 480, size: SIZE, colour: '#ffb3c8', draw: petals },
  jinxingzhong: { frames: 60, colour: '#ff6a3a', draw: underWay },
};

/** What plays in the guild's hall. */
export default effects;
