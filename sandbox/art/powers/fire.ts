/*
 * Gives the fire camp its six drawings out of layered flames, with the hotter colours nearer the
 * heart. One tongue of flame is the mass, and smaller copies of it make up the cut and the wheel.
 */
import { oval, type Pen, range, star } from '../Pen';
import type { Power } from './Power';

const [RED, DEEP, ORANGE, YELLOW] = ['#f2481c', '#a3160c', '#ff8a24', '#ffe46a'];

/**
 * Three flames inside each other with tips at -88, -46 and -22. They all end close to zero, so the
 * tongue can be scaled and turned about its foot.
 */
const tongue = (pen: Pen) =>
  pen.solid('M0 -88C8 -62 34 -46 30 -16C28 0 14 4 0 4C-16 4 -30 -2 -30 -20C-30 -40 -16 -44 -16 -64C-8 -56 -2 -70 0 -88Z', RED, { line: 2.2, ink: DEEP, edge: 0, paint: pen.blend(90, RED, ORANGE, YELLOW) }) +
  pen.flat('M2 -46C6 -30 18 -24 16 -9C14 0 6 2 0 2C-10 2 -16 -3 -16 -12C-16 -24 -4 -28 2 -46Z', YELLOW) + pen.flat('M0 -22C3 -14 8 -10 7 -4C6 0 3 1 0 1C-5 1 -7 -2 -7 -6C-7 -12 -2 -14 0 -22Z', '#ffffff');

/** Flames and embers. */
export const fire: Power = {
  colour: ORANGE,
  bit: (pen) => pen.flat('M0 -13C3 -6 8 -2 7 4C6 8 3 9 0 9C-4 9 -7 7 -7 3C-7 -3 -2 -4 0 -13Z', RED) + pen.flat('M0 -4C2 0 4 2 3 5C2 7 -3 7 -3 4C-3 1 0 1 0 -4Z', YELLOW),
  mass: tongue,
  // The tail fades out to the left, behind the flight, and the cracked core is laid over its thick
  // end.
  ball: (pen) =>
    pen.flat('M-92 -6Q-54 -8 -62 -20Q-34 -12 -30 -28Q-10 -20 6 -24V24Q-20 28 -34 18Q-36 10 -58 14Q-50 4 -92 -6Z', pen.blend(0, `${RED}/0.1`, RED, ORANGE)) +
    pen.flat('M-52 -2Q-24 -6 -26 -14Q-10 -12 6 -16V16Q-16 18 -28 10Q-30 4 -52 -2Z', YELLOW) +
    pen.solid(oval(6, 0, 20), '#7a2a1c', { line: 2.2, ink: DEEP, edge: 3, inside: pen.stroke('M-8 -6L2 0L0 10M2 0L14 -4L18 -14', YELLOW, 3.4) }),
  // The stars have 14, 12, 11 and 10 points, so their tips do not line up. Flattening to 0.3 makes
  // the pool 148 wide but only about 44 high, as seen from the side.
  ground: (pen) =>
    pen.at(0, 0, pen.flat(star(0, 0, 74, 0.72, 14), `${DEEP}`, 0.7) + pen.flat(star(0, 0, 62, 0.7, 12, 9), RED) + pen.flat(star(0, 0, 48, 0.7, 11), ORANGE) + pen.flat(star(0, 0, 30, 0.7, 10), YELLOW), 0, [1, 0.3]),
  // The bands are painted after the tongues and cover their feet, so the flames seem to rise from
  // the blade's path.
  cut: (pen) =>
    [[-62, -36, -52, 0.42], [-36, -46, -34, 0.55], [-6, -46, -16, 0.62], [24, -32, 4, 0.6], [50, -8, 18, 0.5], [72, 18, 30, 0.34]]
      .map(([x, y, turn, size]) => pen.at(x!, y! + 10, tongue(pen), turn, size)).join('') +
    pen.flat('M-88 -28Q6 -76 88 42Q14 -16 -88 -28Z', pen.blend(25, `${RED}/0.4`, ORANGE, YELLOW)) + pen.flat('M-50 -32Q14 -40 68 22Q12 -16 -50 -32Z', '#ffffff'),
  // Ten tongues at 36 degrees with their feet about 40 out; the glow and both rings come
  // afterwards and bind them together.
  wheel: (pen) =>
    range(10).map((i) => pen.at(0, 0, pen.at(0, -42, tongue(pen), 0, 0.44), i * 36)).join('') + pen.stroke(oval(0, 0, 46), ORANGE, 8) + pen.stroke(oval(0, 0, 46), YELLOW, 3.4) +
    pen.halo(0, 0, 40, YELLOW, 0.7),
};
