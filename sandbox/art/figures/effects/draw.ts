/*
 * Builds the moving art for three kinds of event draw: a capsule machine, a wishing star, and
 * slots that glow or give a prize. The machine is drawn in layers from shared parts, once at rest
 * and once in motion, and a separate effect shows the capsule coming out and opening. Makers that
 * take a colour give the variants for each grade of prize, and the exported table ties names to
 * finished effects.
 */
import { EASE_IN, EASE_OUT, LINE, PAST, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import { box, oval, type Pen, range, star } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

const TONES = ['#e2506a', '#4a9ad8', '#f0b43a', '#6fc06a', '#a86ae0', '#ff8a4a'] as const;
/**
 * The resting and the turning machine share this size and the same middle, so the glass and the
 * handle stay in place when one follows the other.
 */
const MACHINE = [460, 640] as const;
const still = (art: string): Piece => ({ art, way: [[0, {}], [1, {}]] });

/**
 * Moves the form by half of 100 units, scaled, so that its point (50, 50) lies on the origin. At
 * size 0.6 the shift is -30. Without it the capsules would swing around a corner when they turn.
 */
const capsule = (pen: Pen, tone: Colour, size: number) =>
  pen.at(-50 * size, -50 * size, formOf('capsule')(pen, { tone, accent: '#fff4dc', metal: GOLD, rank: 2 }), 0, size);

/** Where capsules lie in the glass. */
const heap = range(17).map((i) => {
  // Rows hold 6, 5, 4 and 2 from the bottom up, 17 in sum, so the count of the range and both
  // lists must change together. For i = 12 the row is 2 and the place 1 of 4: x is (1 - 1.5) * 50
  // = -25 and y is -30 - 88 = -118.
  const row = i < 6 ? 0 : i < 11 ? 1 : i < 15 ? 2 : 3, place = i - [0, 6, 11, 15][row]!, count = [6, 5, 4, 2][row]!;
  return { x: (place - (count - 1) / 2) * 50, y: -30 - row * 44 } as const;
});

const glassBack = (pen: Pen) => pen.solid(oval(0, -110, 186, 176), '#24406c', { line: 6, edge: 0, paint: pen.blend(90, '#5a8ac8/0.75', '#1d3158/0.9') });
const glassFront = (pen: Pen) =>
  pen.flat(oval(0, -110, 180, 170), pen.bloom(0.4, 0.3, 0.75, '#ffffff/0.26', '#9fd4f0/0.08/0.6', '#ffffff/0.2')) +
  pen.stroke('M-138 -150Q-120 -232 -44 -256', '#ffffff', 12, 0.75) + pen.stroke('M-148 -116L-147 -104', '#ffffff', 12, 0.6) +
  pen.solid(oval(0, -290, 40, 16), GOLD, { edge: 4 }) + pen.ball(0, -312, 17, '#e2506a');

const body = (pen: Pen) =>
  pen.solid('M-190 20H190L206 262Q206 290 176 290H-176Q-206 290 -206 262Z', '#d8483c', { line: 6, edge: 8, paint: pen.blend(90, '#f0705a', '#c23a34', '#8c2430') }) +
  pen.solid(box(-206, 8, 412, 34, 16), GOLD, { line: 5, edge: 5 }) + pen.solid(box(-150, 64, 124, 100, 16), '#fff0cf', { edge: 4 }) +
  pen.solid(star(-88, 114, 40, 0.5, 5), '#f0b43a', { line: 3, edge: 4 }) +
  pen.solid(box(-76, 184, 152, 88, 22), GOLD, { line: 5, edge: 5 }) + pen.flat(box(-62, 198, 124, 66, 14), '#3a1420') +
  [-176, 176].map((x) => pen.gem(x, 262, 10, '#ffd65a', { sides: 6, line: 2.4 })).join('');

/**
 * Drawn about its own middle, so that a key can turn it on the spot; KNOB then puts it on the
 * machine.
 */
const handle = (pen: Pen) =>
  pen.solid(oval(0, 0, 44), GOLD, { line: 5, edge: 5 }) + pen.solid(box(-48, -12, 96, 24, 12), '#fff0cf', { line: 4, edge: 3 }) + pen.ball(0, 0, 9, '#d8483c');

const KNOB = { x: 84, y: 114 } as const;

const waiting: Effect = {
  frames: 180, colour: GOLD, size: MACHINE,
  // The order is the depth: back of the glass, capsules, then the front with its shine and the
  // body, which hides the lower edge of the glass. Each capsule ends in the pose it began with.
  draw: (pen) => [
    still(glassBack(pen)),
    ...heap.map(({ x, y }, i): Piece => ({
      art: capsule(pen, TONES[i % TONES.length]!, 0.6),
      way: [[0, { x, y, turn: (i * 67) % 360 }, SMOOTH], [0.5, { y: y - 3 - (i % 3) * 2, turn: ((i * 67) % 360) + 6 }, SMOOTH], [1, { y, turn: (i * 67) % 360 }]],
    })),
    still(glassFront(pen) + body(pen)), { art: handle(pen), way: [[0, KNOB], [1, KNOB]] },
  ],
};

/** The handle turns, and the capsules fly about in the glass. */
const turning: Effect = {
  frames: 66, colour: GOLD, size: MACHINE,
  // Only the capsules, the front of the glass and the handle are drawn here; the back and the body
  // are not part of this effect. The handle completes its turn at 0.9 and then holds.
  draw: (pen) => [
    ...range(9).map((i): Piece => {
      // Each capsule keeps to its own ellipse around the middle of the glass at y -110. The radii
      // reach 128 at most, within the 180 by 170 of the glass. Steps of 2.4 radians, about 137
      // degrees, keep neighbours in the list far apart at the start.
      const a = i * 2.4, at = (k: number) => ({ x: Math.cos(a + k) * (60 + (i % 3) * 34), y: -110 + Math.sin(a + k) * (50 + (i % 4) * 26), turn: k * 120 });
      return { art: capsule(pen, TONES[i % TONES.length]!, 0.6), way: [[0, { alpha: 0, ...at(0) }, LINE], ...range(5).map((k) => [0.1 + k * 0.2, { alpha: 1, ...at(k * 1.7) }, SMOOTH] as const), [1, { alpha: 0 }]] };
    }),
    still(glassFront(pen)),
    { art: handle(pen), way: [[0, { ...KNOB, turn: 0 }, SMOOTH], [0.45, { turn: 180 }, SMOOTH], [0.9, { turn: 360 }], [1, { turn: 360 }]] },
  ],
};

/** A capsule rolls out, comes near and opens. */
const opening = (tone: Colour): Effect => ({
  frames: 84, colour: tone, size: [620, 620],
  // The light is made around the origin, but the capsule opens at y -250, so each key of the light
  // is moved up by that much; a key without a y counts as 0. The halo starts at 0.56 and the rest
  // at 0.62, while the capsule is still fading until 0.68, so there is no empty moment between
  // them. Moving the place of opening means changing both numbers.
  draw: (pen) => [
    { art: capsule(pen, tone, 1), way: [[0, { alpha: 0, y: -30, size: 0.5, turn: -60 }, EASE_IN], [0.1, { alpha: 1, y: 0 }, PAST], [0.24, { y: 6, size: 0.7, turn: 0 }, EASE_OUT], [0.5, { y: -250, size: 2.1, turn: 20 }, SMOOTH], [0.56, { turn: -12 }], [0.62, { turn: 10, size: 2.3, alpha: 1 }, EASE_OUT], [0.68, { alpha: 0, size: 3 }]] },
    ...[flash(pen.halo(0, 0, 90, tone, 1), 0.6, 4.6, 0.56, 1), flash(ring(pen, 90, tone), 0.4, 3, 0.62, 0.94), ...spray(16, (i) => (i % 2 ? pen.spark(0, 0, 24, lit(tone, 0.6)) : pen.flat(star(0, 0, 13, 0.5, 5), '#fff0b8')), 260, 0.62, 1)]
      .map((piece): Piece => ({ ...piece, glow: true, way: piece.way.map(([at, state, how]) => [at, { ...state, y: (state.y ?? 0) - 250 }, how] as const) })),
  ],
});

const bigStar = (pen: Pen) =>
  pen.solid(star(0, 0, 118, 0.5, 5), '#ffc93c', { line: 7, edge: 9, paint: pen.blend(90, '#fff2a8', '#ffc93c', '#f08a2a') }) +
  pen.flat(oval(-26, -6, 8, 12), '#5a2c0c') + pen.flat(oval(26, -6, 8, 12), '#5a2c0c') + pen.stroke('M-16 20Q0 36 16 20', '#5a2c0c', 6) +
  pen.flat(oval(-44, 16, 12, 7), '#ff8a6a', 0.7) + pen.flat(oval(44, 16, 12, 7), '#ff8a6a', 0.7);

/** The star that wishes are made to. */
const wishStar: Effect = {
  frames: 150, colour: GOLD, size: [620, 620],
  draw: (pen) => [
    { art: pen.halo(0, 0, 150, '#ffe27a', 0.85), glow: true, way: [[0, { size: 1.3, alpha: 0.6 }, SMOOTH], [0.5, { size: 1.6, alpha: 0.95 }, SMOOTH], [1, { size: 1.3, alpha: 0.6 }]] },
    { art: ring(pen, 170, GOLD), glow: true, way: [[0, { alpha: 0.5, size: 0.96 }, SMOOTH], [0.5, { alpha: 0.9, size: 1.04 }, SMOOTH], [1, { alpha: 0.5, size: 0.96 }]] },
    { art: bigStar(pen), way: [[0, { y: 0, turn: -4 }, SMOOTH], [0.5, { y: -14, turn: 4 }, SMOOTH], [1, { y: 0, turn: -4 }]] },
    ...range(7).map((i): Piece => {
      // Starts stay below 0.7, which leaves the 0.28 a spark needs to come and go: the sixth
      // begins at 0.65 and ends at 0.93.
      const a = (i / 7) * 2 * Math.PI, x = Math.cos(a) * 190, y = Math.sin(a) * 180, begin = (i * 0.13) % 0.7;
      return { art: pen.spark(0, 0, 18, '#fff6d0'), glow: true, way: [[0, { alpha: 0, x, y, size: 0.4 }, LINE], [begin, { alpha: 0, size: 0.4 }, SMOOTH], [begin + 0.13, { alpha: 1, size: 1 }, SMOOTH], [begin + 0.28, { alpha: 0, size: 0.4 }]] };
    }),
  ],
};

/** It grants one. */
const granting: Effect = {
  frames: 80, colour: GOLD, size: [700, 700],
  // Three rings set out at 0.1, 0.26 and 0.42, and the big halo and the sparks join as the third
  // one leaves. The last step marks the whole list as glowing.
  draw: (pen) => [
    ...range(3).map((i) => flash(ring(pen, 110, i % 2 ? '#fff2b8' : GOLD), 0.3, 3.4, 0.1 + i * 0.16, 0.6 + i * 0.16)),
    flash(pen.halo(0, 0, 110, '#fff2b8', 1), 0.6, 5.4, 0.4, 1), ...spray(18, () => pen.spark(0, 0, 28, '#ffe9a8'), 320, 0.42, 1),
  ].map((piece) => ({ ...piece, glow: true })),
};

/** A slot gives what it holds. */
const giving = (tone: Colour, sparks: number): Effect => ({
  frames: 70, colour: tone, size: [360, 360],
  draw: (pen) => [
    flash(pen.halo(0, 0, 80, tone, 1), 0.5, 2, 0, 0.7), flash(ring(pen, 70, tone), 0.6, 2.2, 0, 0.6),
    ...spray(sparks, () => pen.spark(0, 0, 20, lit(tone, 0.6)), 160, 0.05, 1),
  ].map((piece) => ({ ...piece, glow: true })),
});

/** Light around a big prize. */
const shining: Effect = {
  frames: 120, colour: GOLD, size: [150, 150],
  draw: (pen) => [
    { art: pen.stroke(box(-49, -49, 98, 98, 14), '#ffe27a', 8, 0.4) + pen.stroke(box(-48, -48, 96, 96, 13), '#fff6c8', 3), glow: true, way: [[0, { alpha: 0.3 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.3 }]] },
    { art: pen.spark(0, 0, 16), glow: true, way: [[0, { alpha: 0, x: 36, y: -38, size: 0.3 }, SMOOTH], [0.3, { alpha: 1, size: 1.2 }, SMOOTH], [0.6, { alpha: 0, size: 0.3 }], [1, { alpha: 0 }]] },
  ],
};

/** Light around a slot, in the colour of what it holds: a rim on its paper, a glow beyond it, and sparks that run along. */
const rimLight = (tone: Colour): Effect => ({
  frames: 120, colour: tone, size: [230, 230],
  // Four faint strokes of shrinking width lie on one line, so the glow is soft at its edge and
  // densest in the middle, where 0.16 four times over adds up to about 0.5. The two sparks start
  // in opposite corners and take a quarter of the time for each side, which keeps them opposite
  // all the way round.
  draw: (pen) => [
    { art: [36, 28, 20, 12].map((width) => pen.stroke(box(-74, -74, 148, 148, 20), tone, width, 0.16)).join(''), glow: true, way: [[0, { alpha: 0.4 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.4 }]] },
    { art: pen.stroke(box(-68, -68, 136, 136, 17), tone, 11) + pen.stroke(box(-68, -68, 136, 136, 17), lit(tone, 0.55), 3), way: [[0, { alpha: 0.75 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.75 }]] },
    ...[1, -1].map((side): Piece => ({
      art: pen.spark(0, 0, 20, lit(tone, 0.8)), glow: true,
      way: [[0, { x: -68 * side, y: -68 * side }, LINE], [0.25, { x: 68 * side, y: -68 * side }, LINE], [0.5, { x: 68 * side, y: 68 * side }, LINE], [0.75, { x: -68 * side, y: 68 * side }, LINE], [1, { x: -68 * side, y: -68 * side }]],
    })),
  ],
});

const effects: Readonly<Record<string, Effect>> = {
  xingyunniudan_ji: waiting, xingyunniudan_chou: turning, xingyunniudan_dajiangzhanshiguang: shining,
  xingyunniudan_zi: opening('#a86ae0'), xingyunniudan_cheng: opening('#ff9a3a'), xingyunniudan_hong: opening('#f0504a'),
  qijihuanbao_1: wishStar, qijihuanbao_4: granting,
  xinglutanbao_dajiang: giving(GOLD, 16), xinglutanbao_xiaojiang: giving('#8fc4ff', 9),
  xinglutanbao_hongjiangli: rimLight('#f0504a'), xinglutanbao_chengjiangli: rimLight('#ff9a3a'), xinglutanbao_zijiangli: rimLight('#b470f0'),
};

/** What moves in the draws of events. */
export default effects;
