/*
 * Draws the fire, the glow, the steam, the splash and the outburst of a guild feast, each as a
 * function that returns its pieces from back to front. The first three end in the state they began
 * in or fade out before the end, while the last two are single bursts. The table gives each its
 * length, canvas and colour.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { lit } from '../../colours';
import { oval, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

const tongue = (pen: Pen, tone: string) =>
  pen.flat('M0 -78C10 -50 40 -34 36 4C33 28 14 36 0 36C-14 36 -34 28 -36 4C-38 -18 -22 -26 -18 -46C-10 -36 -4 -54 0 -78Z', pen.blend(90, `${lit(tone, 0.2)}/0.3`, `${tone}/0.95`, '#ffe27a/0.95')) +
  pen.flat('M0 -26C5 -12 18 -4 16 12C14 25 6 28 0 28C-8 28 -17 22 -16 10C-15 -2 -4 -10 0 -26Z', '#fff2b8', 0.95);

/** Logs with flames that never stand still. */
const fire = (pen: Pen): Piece[] => {
  const log = (turn: number) => pen.at(0, 0, pen.solid('M-104 -11H104Q114 0 104 11H-104Q-114 0 -104 -11Z', '#6a3d24', { line: 3, edge: 3 }) + pen.solid(oval(104, 0, 7, 11), '#d8a066', { line: 2, edge: 1 }), turn);
  const flames = range(9).map((i): Piece => {
    // Remainders make the nine flames differ the same way on each drawing. Heights run from 0.86
    // to 1.26, and at from 0 to 0.7, which keeps the shifted keys in order: the second falls at
    // 0.15 to 0.325, before 0.5, and the fourth at 0.6 to 0.83, before 1.
    const x = -128 + i * 32, high = 0.86 + ((i * 7) % 5) * 0.1, at = ((i * 3) % 8) / 10;
    const size = (high: number, lean: number, wide = 1) => ({ x: x + lean, y: 8, high, wide });
    return { art: tongue(pen, i % 2 ? '#ff7a2a' : '#ff9a3a'), way: [[0, size(high, 0), SMOOTH], [0.15 + at / 4, size(high * 1.28, 4, 0.9), SMOOTH], [0.5, size(high * 0.84, -3, 1.08), SMOOTH], [0.6 + at / 3, size(high * 1.18, -5, 0.94), SMOOTH], [1, size(high, 0)]] };
  });
  const still: Piece['way'] = [[0, { y: 34 }], [1, { y: 34 }]];
  return [{ art: pen.halo(0, 0, 190, '#ff7a2a', 0.7), way: [[0, { size: 1, alpha: 0.7 }, SMOOTH], [0.4, { size: 1.08, alpha: 1 }, SMOOTH], [1, { size: 1, alpha: 0.7 }]] }, { art: log(7) + log(-7), way: still }, ...flames, ...stream(10, (i) => pen.flat(oval(0, 0, 2.4 + (i % 3)), i % 2 ? '#ffe27a' : '#ff9a3a'), 0, -190, 320)];
};

/** Light behind the pot. */
const glow = (pen: Pen): Piece[] => {
  const rays = range(14).map((i) => pen.at(0, 0, pen.flat('M0 0L-22 -300L22 -300Z', pen.blend(-90, '#ffc860/0.34', '#ffc860/0')), (i * 360) / 14)).join('');
  // The fourteen rays are alike, so a turn by one gap, about 25.7 degrees, puts each where its
  // neighbour was and the last picture matches the first. The angle must follow the number of
  // rays.
  return [{ art: pen.halo(0, 0, 280, '#ffa040', 0.75), way: [[0, { size: 1 }, SMOOTH], [0.5, { size: 1.06 }, SMOOTH], [1, { size: 1 }]] }, { art: rays, way: [[0, { turn: 0 }, LINE], [1, { turn: 360 / 14 }]] }];
};

/** Bubbles on the soup, and steam. */
const steam = (pen: Pen): Piece[] => [
  ...range(7).map((i): Piece => {
    // Scatters the bubbles over the soup by remainders. The fifth lies at x -92, y 6 and starts at
    // 0.52; it is full at 0.64 and has burst by 0.67. The latest start is 0.78, so its end at 0.93
    // still fits.
    const x = -120 + ((i * 67) % 240), y = -8 + ((i * 23) % 26), at = (i * 0.13) % 0.8;
    return { art: pen.flat(oval(0, 0, 9), '#ffd890', 0.75) + pen.stroke(oval(0, 0, 9), '#fff4d0', 2, 0.9), way: [[0, { x, y, size: 0, alpha: 0 }], [at, { x, y, size: 0.2, alpha: 0 }, SMOOTH], [at + 0.12, { y: y - 4, size: 1.1, alpha: 1 }, SMOOTH], [at + 0.15, { size: 1.5, alpha: 0 }]] };
  }),
  ...stream(6, () => pen.halo(0, 0, 54, '#fff4e4', 0.34), -10, -190, 210, 0.5),
];

const drops = (pen: Pen): Piece[] => [
  flash(ring(pen, 74, '#ffd890', 0.32), 0.4, 1.6, 0, 0.8), flash(pen.halo(0, -10, 90, '#ffd890', 0.7), 0.4, 1.2, 0, 0.7),
  ...spray(14, (i) => pen.solid(oval(0, 0, 7 + (i % 3) * 3), i % 2 ? '#ffc860' : '#ff8a3a', { line: 1.6, edge: 1.6 }), 124, 0, 0.95, 30),
];

/**
 * Odd pieces are sparks and even ones scraps of colour. Since even numbers divided by three leave
 * 0, 2 and 1 in turn, the scraps still use the three colours equally.
 */
const rise = (pen: Pen): Piece[] => [
  flash(pen.halo(0, 0, 260, '#ffd84a', 0.9), 0.3, 1.3, 0, 0.8), flash(ring(pen, 170, '#ffd84a'), 0.2, 1.5, 0.04, 0.7),
  ...spray(18, (i) => (i % 2 ? pen.spark(0, 0, 18 + (i % 3) * 6, '#ffe9a0') : pen.flat(oval(0, 0, 13, 7), ['#e8483c', '#f0b23a', '#6fb36b'][i % 3]!)), 280, 0.05, 1, 80),
];

const effects: Readonly<Record<string, Effect>> = {
  feast_fire: { frames: 72, size: [460, 300], colour: '#ff7a2a', draw: fire },
  feast_glow: { frames: 300, size: [620, 620], colour: '#ffa040', draw: glow },
  feast_steam: { frames: 210, size: [400, 300], colour: '#fff4e4', draw: steam },
  feast_splash: { frames: 34, size: [260, 220], colour: '#ffc860', draw: drops },
  feast_rise: { frames: 66, size: [620, 620], colour: '#ffd84a', draw: rise },
};

/** What plays at the feasts of guilds. */
export default effects;
