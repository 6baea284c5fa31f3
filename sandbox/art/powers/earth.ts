/*
 * Gives the earth camp its six drawings out of rock, cracks and dust. The spike is both the mass
 * and the teeth of the cut; the pebble is both the bit and the rubble on the ground.
 */
import { box, oval, type Pen, polygon, range } from '../Pen';
import type { Power } from './Power';

const [BROWN, DEEP, SAND, MOSS] = ['#a8703a', '#4e2f1a', '#ecc98a', '#7fa648'];
/**
 * Shared by the solid rocks; the pebble overrides line and edge, which would be too heavy at its
 * 21 across.
 */
const stone = { line: 2.6, ink: DEEP, edge: 3, relief: 0.8 };

/**
 * The dark half runs out to x 40, past the rock's edge at 28, and so counts on being kept within
 * the outline.
 */
const spike = (pen: Pen) =>
  pen.solid('M-26 4L-22 -34L-8 -60L2 -88L14 -56L24 -28L28 4Z', BROWN, {
    ...stone, paint: pen.blend(0, SAND, BROWN, '#6a4226'),
    inside: pen.flat('M2 -90L-4 -46L6 -20L0 8H40V-90Z', DEEP, 0.42) + pen.stroke('M-22 -30L-6 -40M-18 -6L0 -18', DEEP, 2.4, 0.7),
  });

const pebble = (pen: Pen) => pen.solid('M-10 5L-7 -7L3 -10L11 -1L7 9L-4 10Z', BROWN, { ...stone, line: 1.8, edge: 2, paint: pen.blend(50, SAND, BROWN) });

/** Rocks that break out of the ground, and dust. */
export const earth: Power = {
  colour: BROWN,
  bit: pebble,
  mass: spike,
  // The puffs grow from 8 to 17 towards the rock and trail to its left, because a ball flies to
  // the right.
  ball: (pen) =>
    [[-64, 4, 8], [-46, -12, 11], [-40, 12, 12], [-24, 0, 17]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), SAND, 0.75)).join('') +
    pen.solid('M-22 8L-18 -16L-2 -27L20 -20L31 0L22 20L2 27L-14 22Z', BROWN, {
      ...stone, paint: pen.blend(50, SAND, BROWN, '#6a4226'),
      inside: pen.flat('M-22 8L-18 -16L-2 -27L4 -8L-6 12Z', SAND, 0.6) + pen.stroke('M4 -8L20 -20M4 -8L24 4M4 -8L-6 12L2 27', DEEP, 2.4, 0.7),
    }),
  ground: (pen) =>
    pen.flat(polygon([[-72, 2], [-50, -14], [-18, -20], [14, -17], [44, -18], [72, -4], [60, 12], [22, 20], [-14, 17], [-46, 18]]), BROWN, 0.75) +
    pen.flat('M0 -4L-20 -12L-36 -8L-64 -12L-38 -3L-22 -5L-12 2L-40 11L-8 7L12 15L40 13L20 8L18 3L40 3L62 9L44 -1L24 -3L40 -14L16 -7Z', DEEP) +
    pen.flat('M0 -1L-20 -8L-30 -6L-12 -1L-4 4L14 9L12 2L30 0L14 -3Z', '#ffb84a') +
    [[-52, 8, 0.9], [54, -9, 0.8], [-14, -17, 0.7], [34, 17, 1]].map(([x, y, size]) => pen.at(x!, y!, pebble(pen), 0, size)).join(''),
  // The band comes first and the spikes stand on it, smallest at both ends. The row 20, -28, 6,
  // 0.54 puts a foot at y -16 and a tip some 47 above it.
  cut: (pen) =>
    pen.flat('M-88 -22Q0 -62 90 46Q8 -4 -88 -22Z', pen.blend(25, `${SAND}/0.3`, SAND, '#fff4d8')) +
    [[-70, -34, -60, 0.34], [-44, -42, -36, 0.46], [-12, -42, -14, 0.56], [20, -28, 6, 0.54], [48, -4, 24, 0.46], [70, 22, 36, 0.34]]
      .map(([x, y, turn, size]) => pen.at(x!, y! + 12, spike(pen), turn, size)).join(''),
  // Eight stones at 45 degrees reach from 41 to 66, about 132 across. Their number must stay even
  // for the two colours of the marks to alternate all the way round.
  wheel: (pen) =>
    range(8).map((i) => pen.at(0, 0, pen.solid(box(-17, -66, 34, 25, 5), BROWN, { ...stone, paint: pen.blend(60, SAND, BROWN), inside: pen.stroke('M-7 -54H7M0 -60V-47', i % 2 ? MOSS : '#ffd25a', 4) }), i * 45)).join('') +
    pen.flat(oval(0, 0, 38), pen.bloom(0.5, 0.5, 0.5, `${SAND}/0.6`, `${SAND}/0.2`)),
};
