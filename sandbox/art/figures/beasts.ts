/*
 * Holds the monsters as a table: size, portrait, way of moving, poses for striking and falling,
 * and a draw function for each. A draw function first sets up bones, parents before children, then
 * fills slots from back to front, so the order of the slot calls decides what covers what. Bones
 * and art share one space, with the ground at y 0 and up negative, so a joint must lie where the
 * art seems to hinge. The poses reach bones and slots by name, and BITE, SPIT and fall are shared
 * between kinds, so names have to match across them.
 */
import { dim, INK, lit, mix, WOOD } from '../colours';
import { box, oval, range, star } from '../Pen';
import { type Beast, BITE, eyes, fall, solid, SPIT } from './beast';

/** The first and commonest kinds. */
export const beasts = {
  slime: {
    size: [96, 80],
    face: [0, -44, 112],
    gait: 'hop',
    strike: {
      back: { hip: { x: -12, scaleX: 1.18, scaleY: 0.78 } },
      hit: { hip: { x: 40, y: -14, scaleX: 1.12, scaleY: 0.98, turn: 10 } },
    },
    fall: fall({ hip: { scaleX: 1.42, scaleY: 0.34, y: 0 } }, { hip: { turn: -24, x: -4, y: -14, scaleX: 0.9, scaleY: 1.12 } }),
    // The hip sits on the ground at 0, so squashing it in the strike and the fall flattens the
    // drop towards its base instead of lifting it. The head hangs on the hip, which makes the face
    // squash along.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      figure.bone('hip', 'root', 0, 0);
      figure.bone('head', 'hip', 0, -30);
      const drop = 'M0 -86C10 -70 46 -62 48 -26C50 -6 38 0 0 0C-38 0 -50 -6 -48 -26C-46 -58 -12 -66 0 -86Z';
      // A bubble is a pale disc with a white glint 1 up and 1 left at 0.4 of its radius; the
      // first, of radius 6, gets a glint of 2.4 at -27 -21.
      const bubbles = [[-26, -20, 6], [-14, -44, 4], [30, -14, 5], [34, -40, 3.4]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), lit(main, 0.7), 0.5) + pen.flat(oval(x! - 1, y! - 1, r! * 0.4), '#ffffff', 0.8)).join('');
      // The glow, the gem and the bubbles go inside the drop, while the two shines are added after
      // it and so lie on its surface.
      figure.slot('body', 'hip', pen.solid(drop, main, { line: 2.6, edge: 5, relief: 0.7, paint: pen.bloom(0.4, 0.35, 0.8, lit(main, 0.6), main, dim(main, 0.35)), inside: pen.halo(-2, -14, 26, power, 0.7) + pen.gem(-6, -15, 8, second, { sides: 6, line: 0 }) + bubbles }) + pen.shine(-20, -52, 9, 5) + pen.shine(-30, -38, 3.5, 2.5));
      figure.slot('face', 'head', pen.flat(oval(-5, -26, 6, 3.5), '#ff7a8a', 0.5) + pen.flat(oval(39, -26, 5, 3.5), '#ff7a8a', 0.5) + pen.solid('M10 -27Q19 -30 28 -27Q26 -15 19 -15Q12 -16 10 -27Z', '#8a2440', { line: 2, edge: 0, paint: '#8a2440', inside: pen.flat(oval(19, -14, 7, 5), '#ff8a90') }));
      // eyes gives three drawings: open, shut and pressed shut. The fall poses ask for number 2,
      // counted from 0, so a knocked down slime gets the last. The second eye is smaller because
      // the face is turned to the right.
      figure.slot('eyes', 'head', eyes(pen, mix(power, '#3a2450', 0.6), [5, -38, 7], [32, -38, 6]));
    },
  },
  bat: {
    size: [130, 124],
    face: [0, -68, 112],
    coat: '#5e4a74',
    gait: 'fly',
    strike: BITE,
    fall: fall({ hip: { turn: -150, x: 0, y: 44 }, wingFar: 40, wingNear: -30 }, { hip: { turn: -40, x: -4, y: 6 }, wingFar: -34, wingNear: 36 }),
    // The hip floats at -70 because this one flies. The head bone carries only the face and eyes;
    // skull and ears belong to the body on the hip, so a nod shifts the features across a fur ball
    // that stays still.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -70);
      figure.bone('wingFar', 'hip', 18, -80);
      figure.bone('wingNear', 'hip', -18, -78);
      figure.bone('head', 'hip', 0, -74);
      // One outline serves both wings. It is drawn for the near side, with its root by the near
      // joint at -18 -78.
      const wing = 'M-14 -76C-26 -112 -52 -122 -80 -114Q-70 -102 -76 -88Q-64 -90 -62 -76Q-50 -80 -44 -64Q-32 -72 -16 -60Z';
      const bones = pen.stroke('M-16 -74Q-44 -104 -78 -112M-18 -72Q-46 -90 -75 -88M-18 -68Q-40 -76 -62 -76', dim(second, 0.45), 2.4);
      // Mirrored at 0.9 and shifted by 4, the root at x -14 lands at 16.6, close to the far joint
      // at 18. Change the shift or the scale and the wing beats from a point beside its root.
      figure.slot('wingFar', 'wingFar', pen.at(4, -4, s(wing, dim(second, 0.25), bones), 0, [-0.9, 1]));
      figure.slot('feet', 'hip', [-9, 8].map((x) => s(`M${x - 5} -44L${x + 6} -44L${x + 7} -34L${x + 1} -38L${x - 3} -33Z`, second, '', 1.5)).join(''));
      // m is 1 for the right ear and -1 for the left; it picks the place, the lean of 16 outwards
      // and the mirroring. The ears come before the body in the same slot, so the head covers
      // their feet.
      const ear = (m: number) => pen.at(m > 0 ? 20 : -18, -96, s('M-12 8Q-14 -24 -2 -36Q12 -18 13 4Z', main, pen.flat('M-7 8Q-8 -14 -1 -24Q7 -12 8 4Z', '#f0a0a0')), m * 16, [m, 1]);
      figure.slot('body', 'hip', ear(-1) + ear(1) + s('M-32 -72C-34 -104 34 -108 36 -72C36 -50 20 -40 2 -40C-18 -40 -32 -50 -32 -72Z', main, pen.flat(oval(4, -46, 20, 18), belly) + range(5).map((i) => pen.stroke(`M${-22 + i * 9} -99L${-19 + i * 9} -93`, dim(main, 0.4), 2)).join('')));
      figure.slot('face', 'head', pen.solid('M2 -66Q15 -70 28 -66Q26 -52 15 -52Q4 -53 2 -66Z', '#6a1c34', { line: 2, edge: 0, paint: '#6a1c34', inside: pen.flat(oval(15, -50, 8, 6), '#f07a86') }) + pen.flat('M5 -67L8 -58L12 -68Z', '#ffffff') + pen.flat('M19 -68L23 -58L26 -67Z', '#ffffff'));
      figure.slot('eyes', 'head', eyes(pen, power, [1, -80, 7.5], [27, -80, 6.5]));
      figure.slot('wingNear', 'wingNear', s(wing, second, bones));
    },
  },
  golem: {
    size: [130, 148],
    face: [8, -116, 112],
    coat: '#a39a8e',
    gait: 'step',
    strike: {
      back: { hip: { x: -8, turn: -8 }, head: 6, armFar: -130, armNear: -150 },
      hit: { hip: { x: 22, y: 6, turn: 14 }, head: -8, armFar: -34, armNear: -44, legFar: -20 },
    },
    fall: fall({ hip: { turn: -84, x: -20, y: 26 }, armFar: 40, armNear: 10, head: -12 }),
    // The name chooses the material and the ornament in two separate tests, so one name can pass
    // both and give a wooden body with crystals.
    draw(figure, { main, second, power, name }) {
      const { pen } = figure;
      // The brackets match any one of the characters, not the word they form. A match gives a
      // fixed wood colour and leaves main out altogether.
      const stone = /[木偶]/.test(name) ? '#b98550' : mix(main, '#8d8a94', 0.16);
      // One of these characters anywhere in the name, such as those for ice or fire, puts crystals
      // on the shoulder; without them, moss grows on the shoulder and the head.
      const crystals = /[冰晶熔焰火傀]/.test(name);
      // A crack is stroked twice, a wide faint line beneath a thin bright one, so that it seems to
      // glow.
      const crack = (d: string) => pen.stroke(d, power, 4, 0.55) + pen.stroke(d, lit(power, 0.6), 1.8);
      const s = solid(pen);
      // Widths follow w but heights are fixed, so a wider patch gets longer, not thicker. With w
      // 18 it reaches 18 to either side of x.
      const moss = (x: number, y: number, w: number) => s(`M${x - w} ${y}Q${x - w * 0.6} ${y - 10} ${x} ${y - 8}Q${x + w * 0.7} ${y - 10} ${x + w} ${y}Q${x + w * 0.6} ${y + 9} ${x + w * 0.3} ${y + 3}Q${x} ${y + 12} ${x - w * 0.3} ${y + 4}Q${x - w * 0.6} ${y + 8} ${x - w} ${y}Z`, mix(second, '#5a9a4a', 0.6), '', 2);
      figure.bone('hip', 'root', 0, -38);
      figure.bone('legFar', 'hip', 18, -36);
      figure.bone('legNear', 'hip', -18, -36);
      figure.bone('armFar', 'hip', 36, -96);
      figure.bone('armNear', 'hip', -36, -94);
      figure.bone('head', 'hip', 8, -108);
      const leg = (x: number, c: string) => s(`M${x - 14} -38L${x + 13} -38L${x + 17} -4L${x + 12} 0L${x - 14} 0L${x - 17} -6Z`, c, pen.stroke(`M${x - 18} -16L${x + 18} -20`, dim(c, 0.4), 2));
      // Upper arm and fist form one piece with no elbow; the whole arm turns at the shoulder. m
      // mirrors it about x: for the near arm, with x -38 and m -1, the shoulder runs from -28 to
      // -48 and the fist reaches out to -66.
      const arm = (x: number, m: number, c: string) => s(`M${x - 10 * m} -104L${x + 10 * m} -100L${x + 16 * m} -70L${x - 4 * m} -66Z`, c) + s(`M${x - 8 * m} -70L${x + 20 * m} -74L${x + 28 * m} -46L${x + 14 * m} -32L${x - 8 * m} -38L${x - 14 * m} -54Z`, c, crack(`M${x - 2 * m} -66L${x + 6 * m} -54L${x + 2 * m} -42`));
      figure.slot('armFar', 'armFar', arm(38, 1, dim(stone, 0.25)));
      figure.slot('legFar', 'legFar', leg(18, dim(stone, 0.25)));
      figure.slot('legNear', 'legNear', leg(-18, stone));
      // The triples hold place, turn and scale of the crystals, which are drawn standing on the
      // origin and then set on the shoulder line at -106.
      figure.slot('body', 'hip', s('M-40 -92L-24 -112L18 -116L42 -98L40 -62L26 -36L-22 -34L-38 -56Z', stone, crack('M-6 -110L2 -92L-8 -78L6 -62L0 -42') + crack('M2 -92L22 -86') + pen.stroke('M-40 -74L-20 -66', dim(stone, 0.4), 2)) + pen.halo(6, -76, 22, power, 0.8) + pen.gem(6, -76, 10, power, { sides: 6, line: 2 }) + (crystals ? [[-34, -26, 1], [-20, -6, 1.3], [-8, 12, 0.9]].map(([x, turn, k]) => pen.at(x!, -106, pen.gem(0, -8, 9, power, { sides: 6, tall: 1.9, line: 2 }), turn, k)).join('') : moss(-24, -106, 18)));
      figure.slot('head', 'head', s('M-14 -112L-16 -136L0 -148L28 -146L38 -130L34 -108L10 -102Z', lit(stone, 0.08), pen.flat('M-10 -133H44V-116H-10Z', dim(stone, 0.7))) + (crystals ? '' : moss(8, -146, 14)));
      // Drawn by hand instead of with eyes, because these are lights in stone, but the order has
      // to be the same: glowing, a flat line for shut, and crosses for the blow, which the fall
      // shows as number 2.
      figure.slot('eyes', 'head', [
        [4, 25].map((x) => pen.halo(x, -124, 11, power, 0.9) + pen.flat(oval(x, -124, 5, 4.4), lit(power, 0.6))).join(''),
        [4, 25].map((x) => pen.stroke(`M${x - 5} -124H${x + 5}`, power, 2.4)).join(''),
        [4, 25].map((x) => pen.stroke(`M${x - 4} -128L${x + 4} -120M${x + 4} -128L${x - 4} -120`, power, 2.4)).join(''),
      ]);
      // Last, so that the near arm passes in front of chest and head when it is swung up for the
      // strike.
      figure.slot('armNear', 'armNear', arm(-38, -1, stone));
    },
  },
  plant: {
    size: [104, 140],
    face: [6, -98, 108],
    gait: 'hop',
    strike: {
      back: { stem: -16, head: -22, jaw: 26, armFar: -30, armNear: 30, hip: { x: -6 } },
      hit: { stem: 36, head: 6, jaw: 0, armFar: 26, armNear: -20, hip: { x: 12 } },
    },
    fall: fall({ hip: { scaleY: 0.9 }, stem: -70, head: -30, jaw: 16, armFar: 40, armNear: -30 }, { hip: { turn: -26, x: -4, y: -10 }, stem: -12, head: -10, jaw: 20 }),
    // The bones form a chain from hip to stem to head to jaw, so bending the stem by -70 in the
    // fall carries the whole flower down. The leaves use the arm names, which is how the poses
    // wave them.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const leaf = mix('#58a84c', main, 0.25);
      figure.bone('hip', 'root', 0, 0);
      figure.bone('armFar', 'hip', 14, -30);
      figure.bone('armNear', 'hip', -14, -30);
      figure.bone('stem', 'hip', 0, -30);
      figure.bone('head', 'stem', 4, -76);
      // The hinge lies at the back of the mouth, and the jaw hangs on the head, so it opens
      // relative to the head however far the stem leans.
      figure.bone('jaw', 'head', -4, -86);
      // m is 1 for the far leaf and -1 for the near one. The vein takes its colour from leaf and
      // not from c, so it is the same on both.
      const blade = (m: number, c: string) => s(`M${10 * m} -30C${24 * m} -60 ${50 * m} -62 ${66 * m} -46Q${56 * m} -42 ${54 * m} -32Q${30 * m} -20 ${10 * m} -30Z`, c, pen.stroke(`M${12 * m} -30Q${34 * m} -48 ${62 * m} -46`, dim(leaf, 0.4), 2.2));
      figure.slot('armFar', 'armFar', blade(1, dim(leaf, 0.2)));
      figure.slot('stem', 'stem', pen.tube('M0 -24Q-12 -52 4 -78', leaf, 13, 2.4) + s('M-4 -58L-18 -64L-8 -50Z', leaf, '', 1.4));
      // Painted after the stem, whose lower end at y -24 lies within the root ball and stays
      // hidden while the stem swings.
      figure.slot('root', 'hip', s('M-30 -20C-30 -40 30 -42 32 -20Q44 -8 40 0L26 -5L16 1L2 -4L-12 1L-24 -5L-40 0Q-40 -12 -30 -20Z', mix(WOOD, main, 0.2), pen.stroke('M-16 -34Q-20 -16 -14 -4M8 -36Q12 -18 8 -4', dim(WOOD, 0.4), 2)));
      // Nine petals 40 apart close the circle. Nine is odd, so the first and the last, which are
      // neighbours, both get the lighter shade.
      const petals = range(9).map((i) => pen.at(8, -100, s('M-11 -24Q-14 -46 0 -52Q14 -46 11 -24Z', i % 2 ? second : lit(second, 0.25), '', 2.4), i * 40)).join('');
      // The petals go first, so the disc covers their inner ends. The mouth slopes upwards to the
      // right, and the upper teeth follow it: their roots climb 2 for every 10 across, from -95.5
      // to -99.5.
      figure.slot('head', 'head', petals + s(oval(8, -100, 32, 30), main, pen.flat(oval(-10, -116, 5), belly, 0.8) + pen.flat(oval(-16, -100, 3.4), belly, 0.8) + pen.flat(oval(4, -124, 3.4), belly, 0.8) + pen.flat('M-8 -92L60 -104L60 -70L0 -74Z', '#5a1830')) + [0, 1, 2].map((i) => pen.flat(`M${8 + i * 10} ${-95.5 - i * 2}L${13 + i * 10} ${-84 - i * 2}L${17 + i * 10} ${-97 - i * 2}Z`, '#fff6e0')).join(''));
      // The lower lip lies over the dark mouth, and its teeth point up into it. They belong to the
      // jaw, so they drop away from the upper row as it opens.
      figure.slot('jaw', 'jaw', s('M-10 -90Q10 -78 42 -86Q40 -68 14 -66Q-12 -70 -10 -90Z', lit(main, 0.1), '', 2.6) + [0, 1, 2].map((i) => pen.flat(`M${10 + i * 10} ${-82.5 - i}L${14 + i * 10} ${-92 - i}L${18 + i * 10} ${-83.5 - i}Z`, '#fff6e0')).join(''));
      figure.slot('eyes', 'head', eyes(pen, power, [6, -110, 6.5], [27, -112, 5.5]));
      figure.slot('armNear', 'armNear', blade(-1, leaf));
    },
  },
  ghost: {
    size: [90, 140],
    face: [8, -86, 104],
    coat: '#8aa0e0',
    gait: 'fly',
    strike: SPIT,
    fall: fall({ hip: { y: 40, scaleX: 1.25, scaleY: 0.5, turn: -14 }, body: { alpha: 0.5 } }, { hip: { turn: -30, x: -4, y: -4 }, armFar: -50, armNear: 50 }),
    // A ghost has no legs; below the hem it ends in a wisp with a bone of its own. The lantern
    // hangs on the far arm and follows it wherever the poses send it.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      // Whatever the coat, the sheet itself comes out pale; the full colour shows only in tints
      // and at the hem.
      const cloth = mix(lit(main, 0.7), '#dfe6ff', 0.4);
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -66);
      figure.bone('armFar', 'hip', 26, -78);
      figure.bone('lantern', 'armFar', 48, -76, 0.7);
      figure.bone('armNear', 'hip', -24, -76);
      figure.bone('head', 'hip', 4, -90);
      figure.bone('wisp', 'hip', -6, -44, 0.5);
      // The wisp comes first and its top edge at -58 reaches up behind the body, whose hem ends
      // between -52 and -42, so no gap opens when the wisp sways.
      figure.slot('wisp', 'wisp', s('M-30 -58L30 -58C30 -34 8 -26 -6 -14Q-18 -6 -30 -10Q-20 -18 -22 -28Q-32 -40 -30 -58Z', cloth, pen.flat('M-40 -30H40V0H-40Z', dim(main, 0.1), 0.35)));
      figure.slot('armFar', 'armFar', s('M20 -88Q38 -92 52 -82Q54 -72 46 -70Q30 -68 22 -70Z', dim(cloth, 0.15)));
      figure.slot('lantern', 'lantern', pen.halo(50, -54, 30, power, 0.8) + pen.stroke('M48 -76L50 -66', INK, 2.4) + s(box(39, -66, 22, 6, 2), second, '', 1.4) + s(oval(50, -52, 11, 10), mix(power, '#ff8a4a', 0.3), pen.flat(oval(50, -50, 6, 7), '#fff6c0'), 2) + s(box(42, -43, 16, 5, 2), second, '', 1.4) + pen.stroke('M50 -38V-28', second, 3));
      // The fallen pose fades this slot by its name, body, to an alpha of 0.5. The arms, face and
      // wisp are slots of their own and are not named there.
      figure.slot('body', 'hip', s('M-34 -86C-36 -140 40 -142 40 -88C42 -66 40 -56 36 -44L24 -52L12 -42L0 -52L-12 -42L-24 -52L-36 -42C-34 -58 -34 -70 -34 -86Z', cloth, pen.flat('M-40 -58H44V-30H-40Z', main, 0.3) + pen.stroke('M-20 -70Q-24 -58 -22 -50M22 -68Q26 -58 24 -50', dim(cloth, 0.3), 2)));
      // The paper strip belongs to the face, so it turns with the head. It ends at -108, just
      // above the eyes, which are painted later.
      figure.slot('face', 'head', pen.flat(oval(16, -82, 6, 8), '#3a2450') + pen.solid('M12 -79Q18 -82 22 -78L23 -66Q18 -60 14 -66Z', '#f0708a', { line: 1.6, edge: 1 }) + pen.solid('M-10 -130L22 -134L26 -112L-4 -108Z', '#f4dc8a', { line: 2, edge: 1.6, inside: pen.stroke('M2 -128L8 -112M-2 -120L20 -122M14 -130L16 -114', '#c43a2c', 2.4) }));
      figure.slot('eyes', 'head', eyes(pen, power, [3, -98, 6.5], [28, -99, 5.5]));
      figure.slot('armNear', 'armNear', s('M-18 -86Q-38 -84 -48 -68Q-46 -60 -38 -60Q-24 -62 -16 -68Z', cloth));
    },
  },
  turtle: {
    size: [124, 96],
    face: [36, -60, 112],
    coat: '#86a050',
    gait: 'step',
    strike: SPIT,
    fall: fall({ hip: { turn: -176, x: 0, y: -22 }, head: 16, legFar: 12, legNear: -14, hindFar: -12, hindNear: 16 }),
    // The fall turns the hip by -176, which lays the turtle on its shell. Its four legs have
    // separate bones, so that they can stick out at different angles while it lies there.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const skin = mix(main, '#8fb05a', 0.3);
      figure.bone('hip', 'root', -4, -30);
      figure.bone('tail', 'hip', -48, -22);
      figure.bone('hindFar', 'hip', -22, -18);
      figure.bone('legFar', 'hip', 24, -18);
      figure.bone('hindNear', 'hip', -36, -18);
      figure.bone('legNear', 'hip', 12, -18);
      figure.bone('head', 'hip', 30, -36);
      // x is the middle of the leg and equals the x of its bone in all four calls; the foot stands
      // on 0. The toes sit at -5, 1 and 7 from the middle, pushed to the right, the way it faces.
      const leg = (x: number, c: string) => s(`M${x - 11} -24L${x + 11} -24L${x + 13} -3Q${x + 12} 0 ${x + 8} 0L${x - 10} 0Q${x - 13} -2 ${x - 12} -6Z`, c, [-5, 1, 7].map((t) => pen.flat(oval(x + t, 0, 2.6), '#fff0d0')).join(''), 2.4);
      figure.slot('tail', 'tail', s('M-44 -30L-66 -14L-44 -16Z', skin, '', 2));
      figure.slot('hindFar', 'hindFar', leg(-22, dim(skin, 0.3)));
      figure.slot('legFar', 'legFar', leg(24, dim(skin, 0.3)));
      // Drawn before the shell, whose front edge covers the end of the neck. A head painted later
      // would seem stuck on to the shell.
      figure.slot('head', 'head', s('M22 -26C20 -52 40 -76 62 -72C80 -70 84 -54 76 -46C70 -38 56 -38 50 -30L46 -18Z', skin, pen.flat('M40 -14Q52 -42 84 -48L80 -30L50 -10Z', belly, 0.8)) + pen.stroke('M78 -50Q70 -46 62 -48', INK, 2.2) + pen.flat(oval(54, -50, 4.5, 3), '#f07a6a', 0.45));
      // Seen from the side, so there is one eye. eyes takes as many places as it is given and
      // still returns three drawings.
      figure.slot('eyes', 'head', eyes(pen, power, [62, -60, 6]));
      const scale = (x: number, y: number, r: number) => pen.solid(star(x, y, r, 0.87, 6), lit(second, 0.15), { line: 1.8, edge: 2 });
      // The plates go inside the dome, then the rim covers its lower edge, and the three crystals
      // stand on top, each set by place, turn and scale.
      figure.slot('shell', 'hip', s('M-54 -30C-54 -78 -30 -90 -8 -90C20 -90 42 -72 44 -30Z', second, scale(-8, -64, 18) + scale(-36, -46, 13) + scale(22, -46, 14) + scale(-8, -34, 10)) + s('M-60 -30Q-8 -38 50 -30Q52 -20 46 -18Q-8 -24 -56 -18Q-62 -22 -60 -30Z', belly, '', 2) + [[-26, -84, -16, 0.8], [-6, -92, 4, 1.1], [14, -86, 22, 0.75]].map(([x, y, t, k]) => pen.at(x!, y!, pen.gem(0, -8, 9, power, { sides: 6, tall: 1.8, line: 2 }), t, k)).join(''));
      figure.slot('hindNear', 'hindNear', leg(-36, skin));
      figure.slot('legNear', 'legNear', leg(12, skin));
    },
  },
  bird: {
    size: [96, 120],
    face: [12, -90, 104],
    gait: 'fly',
    strike: BITE,
    fall: fall({ hip: { turn: -110, x: -6, y: 36 }, wingFar: 30, wingNear: -20 }, { hip: { turn: -40, x: -4, y: 4 }, wingFar: -30, wingNear: 34 }),
    // The slots run from tail and far wing through feet, body and head to the near wing. The poses
    // for biting and falling drive both wings by name, so those two bones must stay.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -62);
      figure.bone('tail', 'hip', -28, -56, 0.4);
      figure.bone('wingFar', 'hip', 10, -70);
      figure.bone('wingNear', 'hip', -12, -68);
      figure.bone('head', 'hip', 12, -80);
      // Three feathers fan out from one root; the outer two are lighter and the middle one keeps
      // the plain colour.
      const feathers = (c: string) => [0, 1, 2].map((i) => s(`M-26 -60L${-70 + i * 6} ${-66 + i * 16}Q${-58 + i * 6} ${-46 + i * 14} -24 -48Z`, i % 2 ? c : lit(c, 0.3), '', 2)).join('');
      const wing = 'M-6 -76C-22 -104 -52 -118 -82 -114L-74 -102L-84 -96L-70 -86L-76 -76L-58 -70L-60 -60L-36 -56Q-14 -50 -6 -58Z';
      const quills = pen.stroke('M-10 -66Q-40 -92 -74 -102M-12 -62Q-40 -78 -70 -86M-14 -58Q-36 -66 -58 -70', dim(second, 0.35), 2);
      figure.slot('tail', 'tail', feathers(second));
      // At a scale of -0.8 the root at x -6 lands at 10.8, beside the far joint at 10, and the
      // smaller wing looks further off.
      figure.slot('wingFar', 'wingFar', pen.at(6, 0, s(wing, dim(second, 0.25), quills), 0, [-0.8, 1]));
      // The toes are stroked twice over the same path, ink at 5 and orange at 2.4, for an outline
      // of 1.3. Both copies have to change together or the ink shows on one side.
      figure.slot('feet', 'hip', [-6, 12].map((x) => pen.tube(`M${x} -40L${x + 2} -28`, '#f0a030', 3.4, 2) + pen.stroke(`M${x + 2} -28L${x + 9} -25M${x + 2} -28L${x + 3} -22M${x + 2} -28L${x - 4} -25`, INK, 5) + pen.stroke(`M${x + 2} -28L${x + 9} -25M${x + 2} -28L${x + 3} -22M${x + 2} -28L${x - 4} -25`, '#f0a030', 2.4)).join(''));
      figure.slot('body', 'hip', s('M-32 -62C-34 -84 -14 -92 8 -92C32 -92 38 -74 34 -60C30 -44 16 -36 -2 -38C-20 -40 -30 -48 -32 -62Z', main, pen.flat(oval(18, -50, 24, 24), belly) + range(3).map((i) => pen.stroke(`M${6 + i * 8} -56Q${10 + i * 8} -51 ${14 + i * 8} -56`, dim(belly, 0.25), 2)).join('')));
      // Crest, skull and beak in that order: the skull hides the foot of the crest, and the beak
      // lies over the cheek.
      figure.slot('head', 'head', s('M-2 -108L-16 -128L4 -122L4 -138L18 -122L26 -134L28 -112Z', second, '', 2.4) + s(oval(16, -96, 25, 23), main, pen.flat(oval(28, -88, 14, 12), belly, 0.9)) + s('M36 -104Q54 -104 62 -90Q52 -88 48 -84Q40 -84 34 -90Z', '#f4a82c', pen.stroke('M34 -94Q48 -92 62 -90', dim('#f4a82c', 0.5), 1.8), 2.4));
      figure.slot('eyes', 'head', eyes(pen, power, [20, -100, 6.5]));
      figure.slot('wingNear', 'wingNear', s(wing, second, quills));
    },
  },
  dragonling: {
    size: [118, 146],
    face: [26, -102, 106],
    gait: 'step',
    strike: SPIT,
    fall: fall({ hip: { turn: -84, x: -18, y: 22 }, head: -10, armFar: 30, armNear: 30, wingNear: 24 }, { hip: { turn: -36, x: -4, y: -8 }, head: -14, legFar: -24, legNear: 20, armFar: -40, armNear: 40, wingNear: 30 }),
    // Arms, legs, wings, tail and jaw have their own bones here, while neck and chest are one body
    // on the hip. The head turns at 6 -80, near the top of that body.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -30);
      figure.bone('tail', 'hip', -24, -28);
      figure.bone('wingFar', 'hip', 4, -74);
      figure.bone('wingNear', 'hip', -20, -72);
      figure.bone('legFar', 'hip', 14, -24);
      figure.bone('legNear', 'hip', -12, -24);
      figure.bone('armFar', 'hip', 22, -60);
      figure.bone('armNear', 'hip', -8, -58);
      figure.bone('head', 'hip', 6, -80);
      figure.bone('jaw', 'head', 24, -90);
      const foot = (x: number, c: string) => s(`M${x - 13} -28Q${x + 12} -34 ${x + 13} -12Q${x + 22} -8 ${x + 20} 0L${x - 12} 0Q${x - 18} -14 ${x - 13} -28Z`, c, [6, 12, 18].map((t) => pen.flat(oval(x + t, 0, 2.8, 3.4), '#fff0d0')).join(''), 2.6);
      // Used for both wings, together with the ribs, whose ends follow the points of the edge. The
      // far copy is mirrored and smaller.
      const wing = 'M-14 -70C-24 -104 -46 -124 -74 -122Q-66 -108 -72 -96Q-60 -96 -58 -84Q-46 -84 -42 -70Q-30 -72 -18 -60Z';
      const ribs = pen.stroke('M-16 -68Q-38 -108 -72 -120M-18 -66Q-42 -90 -70 -95M-18 -63Q-36 -78 -56 -84', dim(main, 0.3), 3);
      figure.slot('tail', 'tail', s('M-14 -40C-34 -34 -52 -22 -72 -32Q-62 -10 -36 -8Q-18 -10 -8 -18Z', main, pen.flat('M-60 -14Q-30 -8 -6 -18L-10 0L-60 0Z', belly, 0.8)) + s('M-66 -28L-86 -42L-80 -24L-90 -14L-68 -20Z', second, '', 2));
      figure.slot('wingFar', 'wingFar', pen.at(-2, -4, s(wing, dim(second, 0.3), ribs), 0, [-0.7, 0.9]));
      figure.slot('armFar', 'armFar', s('M16 -66Q32 -66 40 -54Q42 -46 34 -44Q22 -46 16 -54Z', dim(main, 0.2), '', 2));
      figure.slot('legFar', 'legFar', foot(14, dim(main, 0.25)));
      // Five belly rings, 12 apart from -68 to -20. They start and end beyond the belly patch, and
      // so does the patch beyond the body, as both are given as inside.
      figure.slot('body', 'hip', s('M-30 -40C-32 -72 -14 -86 6 -86C26 -84 32 -60 30 -40C28 -18 14 -12 -2 -12C-20 -12 -30 -20 -30 -40Z', main, pen.flat('M2 -90C30 -84 36 -50 20 -8L4 -8C-8 -30 -8 -66 2 -90Z', belly) + range(5).map((i) => pen.stroke(`M${-4 + i * 0.5} ${-68 + i * 12}Q14 ${-62 + i * 12} 34 ${-68 + i * 12}`, dim(belly, 0.28), 2)).join('')));
      figure.slot('legNear', 'legNear', foot(-12, main));
      // Called twice in the head slot: the far horn, dimmed, before the skull and the near one
      // after it. That order alone puts one behind the head and the other in front.
      const horn = (x: number, c: string) => s(`M${x - 6} -122Q${x - 12} -138 ${x - 26} -142Q${x - 10} -148 ${x + 7} -128Z`, c, '', 2);
      // Painted before the head, so the snout covers the upper edge of the jaw. When the jaw turns
      // down at its hinge, the dark mouth comes into view beneath the snout.
      figure.slot('jaw', 'jaw', s('M14 -94Q44 -84 66 -92Q64 -78 44 -76Q20 -76 14 -94Z', lit(belly, 0.05), '', 2) + pen.flat('M26 -90Q44 -84 60 -91L50 -86Q36 -84 26 -90Z', '#8a2440'));
      figure.slot('head', 'head', horn(26, dim('#f0dcb0', 0.15)) + s('M-24 -102C-24 -130 2 -136 20 -132C36 -128 44 -116 58 -112Q74 -108 70 -96Q62 -90 44 -88Q30 -80 6 -80C-14 -82 -24 -88 -24 -102Z', main, pen.flat(oval(2, -92, 6, 4), '#f07060', 0.5)) + horn(4, '#f0dcb0') + pen.flat(oval(64, -104, 2.4, 2), INK) + pen.flat('M52 -92L55 -84L59 -93Z', '#ffffff') + [-20, -14, -4].map((x, i) => s(`M${x - 4} ${-112 - i * 9}L${x - 16} ${-118 - i * 10}L${x + 4} ${-122 - i * 8}Z`, second, '', 1.4)).join(''));
      figure.slot('eyes', 'head', eyes(pen, power, [22, -108, 8]));
      figure.slot('armNear', 'armNear', s('M-14 -66Q4 -70 14 -56Q18 -46 10 -43Q-6 -44 -14 -52Z', main, '', 2));
      figure.slot('wingNear', 'wingNear', s(wing, second, ribs));
    },
  },
  spider: {
    size: [140, 96],
    face: [14, -42, 116],
    coat: '#5a4668',
    gait: 'step',
    strike: BITE,
    fall: fall({ hip: { turn: -174, x: 0, y: -18 }, legFar: 24, legNear: -24, hindFar: -24, hindNear: 24 }),
    // Eight legs share four bones, two legs to each, named like those of a four-legged beast. That
    // lets the shared step and the poses drive it without names of its own.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const dark = mix(main, '#3a2a44', 0.35);
      figure.bone('hip', 'root', 0, -34);
      figure.bone('hindFar', 'hip', -2, -36);
      figure.bone('legFar', 'hip', 22, -36);
      figure.bone('hindNear', 'hip', 2, -34);
      figure.bone('legNear', 'hip', 26, -34);
      figure.bone('head', 'hip', 26, -38);
      const legs = (lines: string[], c: string) => lines.map((d) => pen.tube(d, c, 6, 2.2)).join('');
      // The far feet end at y -4 and the near ones at 0, which sets them further back on the
      // ground. The far pairs are also darker and lie beneath the body.
      figure.slot('hindFar', 'hindFar', legs(['M0 -36Q-20 -84 -46 -60L-62 -4', 'M2 -36Q-6 -82 -24 -66L-34 -4'], dim(dark, 0.35)));
      figure.slot('legFar', 'legFar', legs(['M22 -36Q40 -86 62 -62L76 -4', 'M20 -36Q28 -80 42 -64L50 -4'], dim(dark, 0.35)));
      figure.slot('body', 'hip', s(oval(-26, -54, 36, 32), main, pen.flat(star(-28, -58, 18, 0.5, 4), second) + pen.flat(oval(-28, -58, 6), power) + range(4).map((i) => pen.stroke(`M${-52 + i * 14} -30L${-50 + i * 14} -24`, lit(main, 0.4), 2)).join('')) + pen.shine(-40, -74, 8, 4));
      // The fangs come before the head disc, which hides their roots. The two small extra eyes are
      // balls in this slot and not part of the eyes below, so they stay open when those shut.
      figure.slot('head', 'head', s('M16 -36L22 -16L30 -32Z', '#f0e0c4', '', 1.6) + s('M34 -34L42 -16L46 -34Z', '#f0e0c4', '', 1.6) + s(oval(28, -44, 24, 21), dark, range(4).map((i) => pen.stroke(`M${12 + i * 8} -64L${13 + i * 8} -58`, lit(dark, 0.4), 2)).join('')) + [[12, -56, 3.4], [44, -56, 3]].map(([x, y, r]) => pen.ball(x!, y!, r!, power, 1.6)).join(''));
      figure.slot('eyes', 'head', eyes(pen, power, [22, -44, 6.5], [40, -44, 5.5]));
      figure.slot('hindNear', 'hindNear', legs(['M2 -34Q-24 -76 -54 -48L-74 0', 'M4 -34Q-12 -70 -32 -46L-44 0'], dark));
      // The near legs close the list and cross in front of body and head.
      figure.slot('legNear', 'legNear', legs(['M26 -34Q48 -74 70 -46L90 0', 'M24 -34Q34 -66 50 -44L60 0'], dark));
    },
  },
  jelly: {
    size: [92, 130],
    face: [0, -80, 116],
    gait: 'fly',
    strike: SPIT,
    fall: fall({ hip: { y: 46, scaleX: 1.3, scaleY: 0.42 } }, { hip: { turn: -34, x: -4, y: -4 } }),
    // Bell and face hang on the hip and head, and four strands trail beneath, each with its own
    // bone so that they can move apart from one another.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      figure.bone('hip', 'root', 0, -76);
      figure.bone('head', 'hip', 6, -84);
      const strands = [-26, -9, 9, 26];
      // Bone and slot are made together for each strand, which works because the hip already
      // exists. Running before the body slot, the loop keeps the upper ends, from -66, behind the
      // frilled hem.
      strands.forEach((x, i) => {
        figure.bone(`strand${i}`, 'hip', x, -62, 0.75);
        // The strands end by turns at -14 and -8. The glow repeats the same sum and the same x -
        // 2, so that it stays on the tip.
        figure.slot(`strand${i}`, `strand${i}`, pen.tube(`M${x} -66Q${x - 10} -50 ${x} -38Q${x + 9} -26 ${x - 2} ${-14 + (i % 2) * 6}`, i % 2 ? second : lit(main, 0.25), 6, 2) + pen.halo(x - 2, -14 + (i % 2) * 6, 9, power, 0.9));
      });
      figure.slot('body', 'hip', pen.halo(0, -86, 64, power, 0.4) + pen.solid('M-44 -72C-48 -132 48 -132 46 -72Q38 -58 30 -68Q22 -56 12 -67Q2 -56 -8 -67Q-18 -56 -28 -67Q-38 -58 -44 -72Z', main, { line: 2.4, edge: 4, relief: 0.8, paint: pen.bloom(0.4, 0.3, 0.85, lit(main, 0.7), main, dim(main, 0.3)), inside: [[-22, -102, 7], [2, -112, 5], [24, -104, 6]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), lit(second, 0.4), 0.8)).join('') }) + pen.shine(-20, -108, 10, 4.5));
      figure.slot('face', 'head', pen.stroke('M12 -76Q17 -71 22 -76', INK, 2.4) + pen.flat(oval(-2, -77, 5, 3), '#ff7a9a', 0.6) + pen.flat(oval(35, -77, 4, 3), '#ff7a9a', 0.6));
      // Here power is mixed with a dark violet first, as for the slime, so the eyes are not the
      // raw colour of the glowing tips.
      figure.slot('eyes', 'head', eyes(pen, mix(power, '#3a2450', 0.5), [4, -86, 6], [29, -86, 5]));
    },
  },
  whale: {
    size: [190, 130],
    face: [40, -68, 150],
    coat: '#3f7fc0',
    gait: 'fly',
    strike: BITE,
    fall: fall({ hip: { turn: -170, x: 0, y: 22 }, jaw: 14 }, { hip: { turn: -30, x: -4, y: 0 }, jaw: 16 }),
    // The fins carry the wing names, so the bite and the fall beat them like wings.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -70);
      figure.bone('tail', 'hip', -66, -78);
      figure.bone('wingFar', 'hip', 24, -52);
      // Unlike the jaws of the plant and the dragonling, this one hangs on the hip: skull and body
      // are one shape there, and the head bone carries nothing but the eye.
      figure.bone('jaw', 'hip', 14, -58);
      figure.bone('wingNear', 'hip', -4, -50);
      figure.bone('head', 'hip', 50, -80);
      figure.slot('tail', 'tail', s('M-52 -92C-80 -92 -88 -100 -112 -126Q-120 -104 -104 -92Q-124 -90 -126 -70Q-104 -70 -92 -76Q-76 -62 -54 -62Z', main));
      figure.slot('wingFar', 'wingFar', s('M18 -56Q34 -30 62 -26Q54 -48 36 -62Z', dim(main, 0.3)));
      // The throat comes before the body, whose lower edge serves as the upper lip. The seven
      // grooves draw together as they run down: their starts are 18 apart, their ends only 15.
      figure.slot('jaw', 'jaw', s('M-60 -66Q-30 -18 30 -20Q84 -22 92 -64Z', belly, range(7).map((i) => pen.stroke(`M${-44 + i * 18} -66Q${-30 + i * 17} -40 ${-16 + i * 15} -16`, dim(belly, 0.3), 2)).join('')));
      // The spout goes first, so its foot is hidden in the back. The three fins come after the
      // body and stand on it, each a little higher than the last towards the head.
      figure.slot('body', 'hip', pen.stroke('M10 -128Q4 -148 -10 -150M14 -128Q20 -150 34 -150', lit(power, 0.5), 6, 0.9) + s('M-70 -72C-60 -112 -20 -130 20 -128C66 -126 98 -104 98 -66Q60 -54 20 -60Q-20 -68 -40 -58Q-62 -56 -70 -72Z', main, [[-30, -96, 5], [-14, -108, 7], [8, -114, 4], [-44, -84, 4]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), lit(main, 0.5), 0.7)).join('') + pen.stroke('M100 -68Q60 -56 20 -62Q-20 -70 -44 -60', INK, 3)) + [-26, -6, 14].map((x, i) => s(`M${x - 8} ${-118 - i * 4}L${x - 6} ${-140 - i * 3}L${x + 10} ${-122 - i * 3}Z`, second, '', 2)).join(''));
      figure.slot('eyes', 'head', eyes(pen, power, [66, -78, 7]));
      figure.slot('wingNear', 'wingNear', s('M-12 -58Q-18 -24 -52 -10Q-54 -40 -30 -62Z', main));
    },
  },
  boss: {
    size: [150, 214],
    face: [8, -152, 140],
    gait: 'step',
    strike: {
      back: { hip: { x: -12 }, chest: -18, head: 12, armFar: -104, weapon: 56, armNear: 30, legFar: -10 },
      hit: { hip: { x: 30, y: 6 }, chest: 22, head: -12, armFar: 16, weapon: 46, armNear: -40, legFar: -26, legNear: 22 },
    },
    fall: {
      flung: { hip: { turn: -30, x: -4, y: -6 }, head: -14, armFar: -50, armNear: 50, legFar: -20, legNear: 16, eyes: { show: 2 } },
      fallen: { hip: { turn: -84, x: -30, y: 34 }, head: -8, armFar: 34, weapon: 122, armNear: 20, eyes: { show: 2 } },
    },
    // The only one here with a separate chest. Turning the chest takes head, arms and weapon
    // along, while legs, belt and cape stay with the hip; that gives the swing its twist at the
    // waist.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const metal = '#5a5470';
      const skin = mix(main, '#8a3a4a', 0.3);
      figure.bone('hip', 'root', 0, -58);
      figure.bone('cape', 'hip', 0, -130, 0.3);
      figure.bone('legFar', 'hip', 20, -54);
      figure.bone('legNear', 'hip', -18, -54);
      figure.bone('chest', 'hip', 0, -62);
      figure.bone('armFar', 'chest', 42, -124);
      // Hung on the far arm at the hand, so the angles for the weapon in the poses are added to
      // those of the arm.
      figure.bone('weapon', 'armFar', 68, -76);
      figure.bone('armNear', 'chest', -42, -122);
      figure.bone('head', 'chest', 6, -136);
      // Three spikes side by side on a shoulder, 28 high. m turns the row round: from x -44 with m
      // 1 the first base starts at -62, from 48 with m -1 at 66.
      const spikes = (x: number, m: number) => [0, 1, 2].map((i) => s(`M${x + (i * 13 - 18) * m} -136L${x + (i * 15 - 14) * m} -164L${x + (i * 13 - 4) * m} -136Z`, '#e8dcc8', '', 2)).join('');
      const leg = (x: number, c: string) => s(`M${x - 15} -58L${x + 15} -58L${x + 13} -14L${x - 13} -14Z`, c) + s(`M${x - 16} -26L${x + 15} -26L${x + 17} -12Q${x + 28} -10 ${x + 26} 0L${x - 17} 0Z`, metal, pen.stroke(`M${x - 20} -22H${x + 20}`, '#d9a548', 3.4));
      figure.slot('cape', 'cape', s('M-38 -134Q0 -120 38 -134C64 -96 72 -50 66 -14L48 -26L32 -8L12 -22L-8 -6L-26 -22L-44 -8L-68 -18C-70 -58 -62 -100 -38 -134Z', mix(second, '#5a1230', 0.55), pen.stroke('M-44 -100Q-54 -60 -46 -18M46 -100Q56 -60 50 -26', '#00000050', 3)));
      figure.slot('armFar', 'armFar', s('M34 -134Q58 -136 66 -112L78 -84L62 -70Q44 -92 34 -108Z', dim(skin, 0.2)) + s('M58 -102L76 -108L84 -84L66 -72Z', metal, pen.stroke('M54 -98L82 -108', '#d9a548', 3), 2));
      // Unlike the other slots, this art is drawn about its own grip, with 0 0 on the haft, and
      // the last argument sets it at 70 -74 with a turn of 18. Points in it are therefore not
      // figure coordinates.
      figure.slot(
        'weapon',
        'weapon',
        pen.halo(0, -78, 50, power, 0.5) +
          pen.tube('M0 -100L0 50', mix(WOOD, '#3a2030', 0.5), 7.5, 2.4) +
          s('M5 -106Q34 -104 54 -124Q70 -84 52 -46Q34 -66 5 -62Z', '#b9c4d8', pen.stroke('M52 -122Q66 -84 50 -48', '#ffffff', 7) + pen.stroke('M24 -100Q34 -84 24 -68', power, 3.4)) +
          s('M-5 -102L-30 -92L-24 -84L-34 -74L-5 -66Z', '#b9c4d8') + s('M-7 -110L0 -132L7 -110Z', '#e8dcc8', '', 2) + pen.gem(0, -84, 9, power, { sides: 8, line: 2 }),
        { at: [70, -74], turn: 18 },
      );
      // The fist is a slot of its own, after the weapon, so that the fingers close over the haft.
      // It belongs to the arm, so the weapon can turn within the hand.
      figure.slot('handFar', 'armFar', s(oval(70, -75, 10, 9), skin, '', 2));
      figure.slot('legFar', 'legFar', leg(20, dim(mix(second, '#2a2038', 0.6), 0.1)));
      figure.slot('legNear', 'legNear', leg(-18, mix(second, '#2a2038', 0.6)));
      figure.slot('belt', 'hip', s('M-34 -76L38 -76L46 -40L24 -46L4 -30L-16 -46L-42 -40Z', mix(second, '#4a1a30', 0.4), pen.stroke('M-46 -46L4 -34L50 -46', '#d9a548', 4)));
      figure.slot('body', 'chest', s('M-46 -122C-40 -146 44 -148 50 -122C52 -100 42 -82 40 -66L-36 -66C-38 -82 -50 -100 -46 -122Z', skin, pen.stroke('M-30 -106Q-8 -92 4 -108Q18 -92 40 -106M4 -108V-70M-14 -84Q4 -78 22 -84', dim(skin, 0.4), 2.6)) + s('M-40 -78H44L43 -62H-39Z', metal, pen.stroke('M-44 -76H50', '#d9a548', 3), 2) + pen.halo(4, -70, 20, power, 0.8) + pen.gem(4, -70, 11, power, { sides: 8, line: 2.2 }));
      // Drawn curving to the left; m -1 mirrors it for the right side. The two are placed at -14
      // and 32, evenly about the middle of the head.
      const horn = (x: number, m: number) => pen.at(x, -186, s('M-10 10C-36 4 -48 -20 -36 -44C-30 -24 -10 -22 10 -8Z', '#e8dcc8', pen.stroke('M-20 -12L-30 -4M-28 -20L-38 -14M-32 -30L-42 -28', '#8a6a50', 2.4)), 0, [m, 1]);
      // Mane, horns, skull, brows, mouth and tusks are painted in that order: the skull hides the
      // roots of the horns and the inner part of the mane.
      figure.slot(
        'head',
        'head',
        s('M-34 -170L-46 -150L-34 -148L-40 -128L-20 -132L-10 -116L10 -126L30 -116L36 -132L50 -130L44 -150L54 -160L40 -190Z', dim(second, 0.35), '', 3) +
          horn(-14, 1) + horn(32, -1) +
          s('M-26 -164C-26 -198 42 -200 42 -164C42 -142 30 -128 10 -128C-12 -128 -26 -142 -26 -164Z', skin, pen.flat('M-30 -200H50V-182L30 -172L12 -180L-8 -172L-30 -182Z', dim(second, 0.35))) +
          pen.stroke('M-14 -168L8 -160M38 -168L20 -160', INK, 4) + pen.solid('M0 -144Q16 -150 32 -144Q30 -132 16 -132Q2 -133 0 -144Z', '#4a1228', { line: 2, edge: 0, paint: '#4a1228' }) +
          pen.flat('M3 -135L6 -149L11 -134Z', '#fff6e0') + pen.flat('M21 -134L26 -149L29 -135Z', '#fff6e0'),
      );
      figure.slot('eyes', 'head', eyes(pen, power, [0, -156, 5.5], [28, -156, 5]));
      // The near shoulder plate and its spikes are part of the arm and lift with it. The fist
      // comes first, so the forearm guard overlaps the wrist.
      figure.slot('armNear', 'armNear', s(oval(-64, -72, 12, 11), skin, '', 2) + s('M-36 -134Q-60 -136 -66 -112L-78 -84L-54 -74Q-42 -92 -34 -108Z', skin) + s('M-58 -104L-78 -100L-82 -78L-52 -74Z', metal, pen.stroke('M-54 -102L-82 -96', '#d9a548', 3), 2) + s('M-68 -116Q-66 -146 -38 -142Q-22 -140 -24 -122Q-44 -128 -68 -116Z', metal, pen.stroke('M-70 -116Q-46 -130 -22 -122', '#d9a548', 4)) + spikes(-44, 1));
      // The far shoulder plate hangs on the chest, not on the arm. The far arm was painted long
      // before, behind the body, so a late slot is needed to cover its joint, and the plate stays
      // put while the arm swings beneath it.
      figure.slot('guard', 'chest', s('M28 -124Q28 -144 48 -142Q68 -140 70 -116Q48 -128 28 -124Z', metal, pen.stroke('M26 -124Q48 -130 72 -115', '#d9a548', 4)) + spikes(48, -1));
    },
  },
} satisfies Record<string, Beast>;
