/*
 * Draws a phoenix and an owl, which share one wing and one way to fall. The wing is drawn about
 * its own joint at 0,0 and then placed, scaled and, for the far side, mirrored by each bird;
 * bodies and heads are drawn directly in the coordinates of the figure. Each `draw` sets up its
 * bones first and then hangs art on them, from the far wing to the near one.
 */
import { dim, GOLD, INK, lit, mix } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Beast, BITE, eyes, fall, solid, SPIT } from './beast';

/**
 * Both birds fall by these poses, so each must have bones named `hip`, `wingFar` and `wingNear`.
 * The wings change the direction of their turn between the two poses.
 */
const tumble = fall({ hip: { turn: -150, x: 0, y: 44 }, wingFar: 40, wingNear: -30 }, { hip: { turn: -40, x: -4, y: 6 }, wingFar: -34, wingNear: 36 });

/** A wing of long quills, spread to the upper left of its joint. */
const wing = (pen: Pen, main: string, tip: string) => {
  const s = solid(pen);
  // A quill is drawn upright and then turned about its root. Its coloured tip begins at 0.66 of
  // the length and reaches 6 past the point, while the shaft ends 12 short of it: for 78 the tip
  // starts at about -51 and the shaft stops at -66.
  const quill = (length: number, turn: number, x: number) => pen.at(x, -4 - x * 0.1, s(`M-4 2C-12 ${-length * 0.4} -10 ${-length * 0.8} 2 ${-length}C11 ${-length * 0.7} 9 ${-length * 0.3} 5 2Z`, main, pen.flat(`M-20 ${-length * 0.66}H20V${-length - 6}H-20Z`, tip) + pen.stroke(`M1 0V${-length + 12}`, dim(main, 0.3), 1.6), 2.4), turn);
  // Each row holds length, turn and x. At -122 degrees the first quill points left and a little
  // down, and the last, at -32, points up. The short covert comes after them because it hides
  // their roots.
  return [[44, -122, -2], [56, -104, -5], [68, -86, -8], [76, -68, -11], [78, -50, -14], [70, -32, -15]].map(([l, t, x]) => quill(l!, t!, x!)).join('') + s('M6 6C-14 10 -34 -12 -34 -34Q-26 -40 -18 -30Q-6 -16 10 -8Z', lit(main, 0.25), '', 2.2);
};

/** Birds that one remembers. */
export const winged = {
  phoenix: {
    size: [130, 150],
    face: [20, -112, 108],
    coat: '#e0502f',
    gait: 'fly',
    strike: SPIT,
    fall: tumble,
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const gold = mix(GOLD, power, 0.3);
      figure.bone('hip', 'root', 0, -74);
      figure.bone('wingFar', 'hip', 14, -92);
      figure.bone('wingNear', 'hip', -12, -90);
      figure.bone('head', 'hip', 10, -100);
      // All three plumes hang from one joint, so `x` does not place them; it only makes them a
      // little smaller, 0.906 for -34. With 8 added they turn by 50, 26 and 2 degrees. Each has a
      // bone of its own and can move apart from the others.
      [[-34, 42], [-18, 18], [-6, -6]].forEach(([x, turn], i) => {
        figure.bone(`plume${i}`, 'hip', -14, -64, 0.4);
        figure.slot(`plume${i}`, `plume${i}`, pen.at(-14, -64, s('M-4 0C-16 18 -14 40 -8 58C-18 66 -14 82 0 84C14 82 18 66 8 58C12 40 10 18 6 0Z', i % 2 ? gold : main, pen.flat(oval(0, 70, 9, 10), gold) + pen.flat(oval(0, 70, 5.5, 6.5), mix('#2f8fc8', power, 0.2)) + pen.flat(oval(0, 70, 2.4, 3), INK) + pen.stroke('M0 4V56', lit(main, 0.5), 2), 2.4), turn! + 8, 0.94 + x! * 0.001));
      });
      // The negative width mirrors the wing to the right. Its origin is put exactly on the joint
      // of `wingFar`, so that the wing turns about its root.
      figure.slot('wingFar', 'wingFar', pen.at(14, -92, wing(pen, dim(main, 0.2), dim(gold, 0.1)), 0, [-0.92, 0.95]));
      // Each foot is stroked twice along the same path, dark and broad, then golden and thin,
      // which leaves a dark rim. Change both paths together.
      figure.slot('body', 'hip', pen.halo(2, -80, 62, power, 0.4) + s('M-28 -66C-30 -88 -10 -98 4 -112L28 -104C36 -84 32 -62 14 -54C-4 -48 -24 -52 -28 -66Z', main, pen.flat(oval(20, -68, 20, 26), gold) + range(3).map((i) => pen.stroke(`M${6 + i * 8} ${-72 + i * 3}q4 6 8 0`, dim(gold, 0.35), 2)).join('')) + [2, 14].map((x) => pen.tube(`M${x} -56L${x + 3} -42`, gold, 3.6, 1.8) + pen.stroke(`M${x + 3} -42l8 4M${x + 3} -42l1 8M${x + 3} -42l-6 5`, INK, 4.6) + pen.stroke(`M${x + 3} -42l8 4M${x + 3} -42l1 8M${x + 3} -42l-6 5`, gold, 2.2)).join(''));
      // The crest is drawn before the skull, which covers the roots of its three feathers.
      figure.slot('head', 'head', [-44, -20, 4].map((turn, i) => pen.at(6, -128, s('M-3 0C-10 -14 -8 -28 0 -38C8 -28 8 -12 4 0Z', i % 2 ? gold : second, pen.ball(0, -30, 3, gold, 0), 2), turn)).join('') + s(oval(18, -116, 21, 19), main, pen.flat(oval(30, -108, 12, 10), lit(main, 0.4), 0.9)) + s('M34 -122Q52 -122 58 -106Q50 -106 47 -100Q38 -102 32 -110Z', gold, pen.stroke('M34 -112Q46 -110 58 -106', dim(gold, 0.5), 1.8), 2.2) + pen.stroke('M12 -128L26 -123', INK, 3));
      figure.slot('eyes', 'head', eyes(pen, power, [21, -117, 6]));
      figure.slot('wingNear', 'wingNear', pen.at(-12, -90, wing(pen, main, gold)));
    },
  },
  owl: {
    size: [110, 118],
    face: [2, -80, 110],
    coat: '#8a6a4e',
    gait: 'fly',
    strike: BITE,
    fall: tumble,
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -62);
      figure.bone('wingFar', 'hip', 26, -74);
      figure.bone('wingNear', 'hip', -24, -74);
      figure.bone('head', 'hip', 2, -80);
      figure.slot('wingFar', 'wingFar', pen.at(26, -76, wing(pen, dim(main, 0.25), dim(second, 0.1)), -6, [-0.7, 0.72]));
      // The toes begin at -34, 4 above the lower edge of the body that is drawn after them, so no
      // gap shows.
      figure.slot('feet', 'hip', [-10, 12].map((x) => [-5, 0, 5].map((t) => s(`M${x + t - 3} -34L${x + t} -22L${x + t + 3} -34Z`, '#f0a030', '', 1)).join('')).join(''));
      // Every second row of feathers is shifted by 4, about half their spacing of 9, so that they
      // lie like scales.
      figure.slot('body', 'hip', s('M-34 -62C-36 -96 40 -98 40 -62C40 -42 24 -30 2 -30C-20 -30 -34 -42 -34 -62Z', main, pen.flat(oval(6, -46, 26, 24), belly) + range(3).map((row) => range(5).map((i) => pen.stroke(`M${-14 + i * 9 + (row % 2) * 4} ${-56 + row * 8}q3.5 5 7 0`, dim(belly, 0.35), 1.8)).join('')).join('')));
      // Eight short strokes, 45 degrees apart, ring each eye. Their centres and those of the discs
      // must move together, and the eyes in the next slot with them.
      figure.slot('head', 'head', [-1, 1].map((m) => pen.at(4 + m * 24, -112, s('M-12 12L-14 -22L12 4Z', main, '', 2), 0, [-m, 1])).join('') + s('M-32 -86C-34 -122 42 -124 42 -86C40 -70 24 -64 4 -64C-16 -64 -30 -70 -32 -86Z', main) + s(oval(-10, -88, 17, 17), belly, range(8).map((i) => pen.at(-10, -88, pen.stroke('M0 -12V-17', dim(belly, 0.35), 1.8), i * 45)).join(''), 2) + s(oval(24, -88, 16, 17), belly, range(8).map((i) => pen.at(24, -88, pen.stroke('M0 -12V-17', dim(belly, 0.35), 1.8), i * 45)).join(''), 2) + s('M2 -86L14 -86L9 -70Z', '#f4a82c', '', 1.6) + pen.stroke('M-26 -106L0 -98M42 -106L14 -98', dim(main, 0.5), 4.4));
      figure.slot('eyes', 'head', eyes(pen, power, [-9, -88, 9.5], [24, -88, 9]));
      figure.slot('wingNear', 'wingNear', pen.at(-26, -74, wing(pen, main, second), -8, 0.76));
    },
  },
} satisfies Record<string, Beast>;
