/*
 * Draws a burst in two movements that overlap. Needles shrink towards the middle until 0.34, while
 * a crown of rays from 0.22 and a ring from 0.3 grow outwards and fade at 1. A glow lies beneath
 * it all and a white flash on top, as the order of the list decides.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Effect, flash, type Piece } from '../figures/ways';
import { oval, range } from '../Pen';

/** Strength that gathers in somebody, and breaks out of him. */
export const surge: Effect = {
  frames: 16,
  colour: '#ffb02e',
  draw(pen) {
    const line = pen.flat('M0 -96L-5 -58L0 -40L5 -58Z', '#fff6c8');
    // The outer end is notched: the middle reaches only 0.88 of `far`, 102 for a ray of 116.
    const ray = (wide: number, far: number) => pen.flat(`M0 -16L${-wide} ${-far}L0 ${-far * 0.88}L${wide} ${-far}Z`, pen.blend(-90, '#fff6c8', '#ffb02e/0.9', '#ff5a24/0'));
    // Long and short rays alternate, which needs an even count; 12 steps of 30 degrees close the
    // circle.
    const crown = range(12).map((i) => pen.at(0, 0, ray(i % 2 ? 12 : 17, i % 2 ? 84 : 116), i * 30)).join('');
    const ring = pen.stroke(oval(0, 0, 60), '#e2441c', 10) + pen.stroke(oval(0, 0, 60), '#ffe27a', 5);
    return [
      flash(pen.halo(0, 0, 104, '#ff8a24', 1), 0.5, 1.3, 0, 1, 0.5),
      { art: crown, way: [[0.22, { alpha: 0, size: 0.2, turn: 0 }, EASE_OUT], [0.5, { alpha: 1, size: 1, turn: 12 }, LINE], [0.75, { alpha: 1, size: 1.08, turn: 18 }, EASE_IN], [1, { alpha: 0, size: 1.35, turn: 24 }]] },
      { art: ring, way: [[0.3, { alpha: 0, size: 0.2 }, EASE_OUT], [0.5, { alpha: 1, size: 0.9 }, SMOOTH], [1, { alpha: 0, size: 1.8 }]] },
      ...range(10).map((i): Piece => ({ art: pen.at(0, 0, line, i * 36 + 12), way: [[0, { alpha: 0, size: 1.5 }, EASE_IN], [0.1, { alpha: 1 }, EASE_IN], [0.34, { alpha: 0, size: 0.2 }]] })),
      flash(pen.flat(oval(0, 0, 34), '#ffffff'), 0.2, 1.3, 0.2, 0.7),
    ];
  },
};
