/*
 * Draws a crab and a shark and says how each moves, strikes and falls. Each `draw` first sets up
 * its bones, `hip` under `root` and the others under `hip`, then hangs art on them from the far
 * side to the near one. Joints and art share one field of coordinates in which up is negative, so
 * a part that is moved needs its bone moved too. The poses in `strike` and `fall` name these
 * bones, and a renamed bone must be renamed there as well.
 */
import { dim, INK, lit } from '../colours';
import { oval, range } from '../Pen';
import { type Beast, BITE, eyes, fall, solid } from './beast';

/** Beasts of the sea. */
export const swimming = {
  crab: {
    size: [140, 100],
    face: [4, -52, 130],
    coat: '#d8583a',
    gait: 'step',
    strike: {
      back: { hip: { x: -10, y: 4 }, armFar: -40, armNear: 30 },
      hit: { hip: { x: 30, y: -4 }, armFar: 30, armNear: -60 },
    },
    fall: fall({ hip: { turn: -174, x: 0, y: -30 }, legFar: 24, legNear: -24 }),
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -26);
      figure.bone('legFar', 'hip', 30, -22);
      figure.bone('legNear', 'hip', -30, -22);
      figure.bone('armFar', 'hip', 42, -44);
      figure.bone('armNear', 'hip', -38, -42);
      figure.bone('head', 'hip', 4, -60);
      // `m` is 1 or -1 and mirrors the three legs of a side. For `m` = 1 the second leg runs from
      // 33,-26 over its knee at 59,-28 to its foot at 60,0.
      const legs = (m: number) => [0, 1, 2].map((i) => pen.tube(`M${m * (26 + i * 7)} -26L${m * (48 + i * 11)} ${-34 + i * 6}L${m * (48 + i * 12)} ${-2 + (i % 2) * 2}`, dim(main, 0.25), 6, 2.2)).join('');
      // `m` chooses the side and `k` the size of the pincer alone; the arm keeps its thickness.
      // The near claw, at 1.14, is larger than the far one, at 0.92.
      const claw = (m: number, k: number) => pen.tube(`M${m * 38} -42L${m * 58} -58`, main, 10, 2.4) + pen.at(m * 62, -66, s('M-16 10C-24 -14 -14 -38 6 -44Q-2 -30 4 -20Q10 -34 26 -32C34 -10 16 16 -4 18Z', lit(main, 0.08), range(3).map((i) => pen.flat(oval(-6 + i * 7, 4 - i * 4, 2.4), second)).join('')), 12, [m * k, k]);
      figure.slot('legFar', 'legFar', legs(1));
      figure.slot('legNear', 'legNear', legs(-1));
      figure.slot('armFar', 'armFar', claw(1, 0.92));
      // The stalks start at -64, just inside the upper rim of the shell, so that no gap shows
      // between them. Their tops at -80 carry the eyes, which use the same x of -12 and 22.
      figure.slot('stalks', 'head', [-12, 22].map((x) => pen.tube(`M${x} -64V-80`, main, 6, 2.2)).join(''));
      figure.slot('body', 'hip', s('M-54 -44C-46 -74 54 -76 60 -44C54 -18 34 -10 4 -10C-28 -10 -48 -18 -54 -44Z', main, pen.flat('M-60 -30Q4 -12 66 -30V0H-60Z', belly) + [[-30, -54, 5], [34, -56, 5], [4, -64, 4]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), lit(second, 0.3), 0.9)).join('')) + pen.stroke('M-10 -36Q4 -28 18 -36', INK, 3) + pen.flat(oval(-24, -38, 6, 4), '#ff9a7a', 0.7) + pen.flat(oval(32, -38, 6, 4), '#ff9a7a', 0.7));
      figure.slot('eyes', 'head', eyes(pen, power, [-12, -84, 7.5], [22, -84, 7]));
      figure.slot('armNear', 'armNear', claw(-1, 1.14));
    },
  },
  shark: {
    size: [170, 120],
    face: [44, -74, 130],
    coat: '#6a88a8',
    gait: 'fly',
    strike: BITE,
    fall: fall({ hip: { turn: -170, x: 0, y: 24 }, jaw: 14 }, { hip: { turn: -30, x: -4, y: 0 }, jaw: 16 }),
    draw(figure, { main, belly, power }) {
      const { pen } = figure;
      const s = solid(pen);
      // With `m` = 1 the point hangs 10 below `y`, for the upper row; with -1 it stands 10 above,
      // for the lower one.
      const tooth = (x: number, y: number, m: number) => pen.flat(`M${x - 5} ${y}L${x} ${y + 10 * m}L${x + 5} ${y}Z`, '#ffffff');
      figure.bone('hip', 'root', 0, -66);
      figure.bone('tail', 'hip', -56, -72, 0.2);
      // The fins go by the names of wings, as on the birds, whose gait is `fly` too.
      figure.bone('wingFar', 'hip', 20, -52);
      figure.bone('jaw', 'hip', 18, -58);
      figure.bone('wingNear', 'hip', 0, -50);
      figure.bone('head', 'hip', 44, -80);
      figure.slot('tail', 'tail', s('M-48 -84C-66 -80 -78 -92 -98 -122C-104 -100 -96 -84 -86 -72C-96 -62 -100 -50 -94 -36C-82 -52 -66 -62 -46 -62Z', main));
      figure.slot('wingFar', 'wingFar', s('M14 -56Q30 -34 56 -28Q50 -50 34 -62Z', dim(main, 0.3)));
      // The lower teeth belong to this slot so that they swing with the jaw; the upper row is part
      // of the body and stays with `hip`.
      figure.slot('jaw', 'jaw', s('M-50 -64C-30 -36 10 -30 40 -34C58 -36 72 -42 78 -52L20 -60Z', belly) + pen.flat('M22 -58L76 -54L70 -47Q46 -42 26 -50Z', '#7a2038') + range(5).map((i) => tooth(32 + i * 9, -48 + i * 0.4, -1)).join(''));
      figure.slot('fin', 'hip', s('M-18 -100C-16 -122 -26 -136 -36 -144C-8 -142 14 -122 20 -100Z', dim(main, 0.08)));
      figure.slot('body', 'hip', s('M-60 -72C-40 -104 10 -114 50 -104C76 -98 92 -84 98 -70L76 -60L26 -62C-10 -56 -40 -60 -60 -72Z', main, pen.flat('M-70 -72Q20 -56 106 -74V-50H-70Z', belly, 0.55) + [0, 1, 2].map((i) => pen.stroke(`M${14 - i * 8} -86Q${8 - i * 8} -76 ${14 - i * 8} -66`, dim(main, 0.45), 2.4)).join('') + pen.stroke('M66 -102L58 -94M74 -98L64 -90', dim(main, 0.5), 2)) + range(6).map((i) => tooth(32 + i * 9.4, -62 + i * 0.3, 1)).join('') + pen.stroke('M38 -98L54 -90', INK, 4));
      // Only the eye hangs on `head`. Snout and brow are drawn into the body, so a large turn of
      // `head` would pull the eye away from them.
      figure.slot('eyes', 'head', eyes(pen, power, [50, -82, 6]));
      figure.slot('wingNear', 'wingNear', s('M-6 -58C-10 -32 -26 -18 -44 -12C-46 -36 -36 -52 -22 -62Z', main));
    },
  },
} satisfies Record<string, Beast>;
