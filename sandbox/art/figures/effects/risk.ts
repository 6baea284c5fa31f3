/*
 * One effect that plays through once in 48 frames: a flash and a ring open it, seven puffs of
 * smoke swell and drift apart, and sparks fly out over them from 0.2 on.
 */
import { EASE_OUT } from '../../../../src/engine/anim/SkeletonData';
import { dim } from '../../colours';
import { oval, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

/** Violet smoke springs up, and something stands in it. */
const smoke = (pen: Pen): Piece[] => {
  const puff = (colour: string) => pen.flat(oval(0, 0, 34, 28), pen.bloom(0.4, 0.35, 0.7, '#ffffff/0.9', `${colour}/0.9`, `${dim(colour, 0.3)}/0`));
  const clouds = range(7).map((i): Piece => {
    // The places are worked out from the number, so they never vary. Each puff starts near the
    // middle at a fifth of its x, and its height steps through -20, -46 and -72.
    const x = Math.cos(i * 0.9) * 62, y = -20 - (i % 3) * 26;
    return { art: puff(i % 2 ? '#b48af0' : '#8a6ad8'), way: [[0, { alpha: 0, size: 0.3, x: x * 0.2, y: 20 }, EASE_OUT], [0.25, { alpha: 1, size: 1.1, x: x * 0.8, y }, EASE_OUT], [0.95, { alpha: 0, size: 1.7, x, y: y - 40 }]] };
  });
  return [flash(pen.halo(0, 0, 110, '#c8a0ff', 1), 0.2, 1.3, 0, 0.7), flash(ring(pen, 70, '#d8b8ff', 0.5), 0.2, 1.6, 0.05, 0.8), ...clouds, ...spray(9, () => pen.spark(0, 0, 13, '#f0e0ff'), 110, 0.2, 0.95)];
};

/** What plays on the guild's island of adventures. */
export default { lingshanmijingtx: { frames: 48, size: [320, 320], colour: '#b48af0', draw: smoke } } satisfies Record<string, Effect>;
