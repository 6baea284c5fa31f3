/*
 * Draws six creatures, each as a jointed figure, and keeps the poses of its strike and fall beside
 * the drawing. In each draw, bones are declared first, parent before child, and then slots hang
 * strings of art on them, far limbs ahead of the body and a near arm last, so that later art lies
 * over earlier. Poses reach the drawing by bone name alone: renaming a bone in draw means renaming
 * it in strike and fall too. Coordinates are those of the whole figure, with the ground at y 0 and
 * up negative, even for art on a moving bone.
 */
import { dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { box, oval, range, star } from '../Pen';
import { type Beast, eyes, fall, solid, SPIT } from './beast';

/**
 * Base tone of the skeleton, which blends in a small share of the power colour before using it.
 */
const bone = '#f0e6cf';

/** What should not walk, and does. */
export const haunting = {
  tree: {
    size: [140, 168],
    face: [4, -78, 124],
    coat: '#8a5e3c',
    gait: 'step',
    strike: {
      back: { hip: { x: -8, turn: -7 }, armFar: -60, armNear: -40 },
      hit: { hip: { x: 22, y: 4, turn: 11 }, armFar: 44, armNear: -70, legFar: -16 },
    },
    fall: fall({ hip: { turn: -84, x: -24, y: -12 }, armFar: 30, armNear: 10 }),
    // Root feet, trunk, branches and crown all hang on the hip, so one turn of the hip, as in the
    // strike and the fall, tilts the entire tree.
    draw(figure, { main, second, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      // The first match wins: a name holding both 枯 (withered) and 花 (flower) gets the dry brown,
      // not the pink. Just the green fallback takes a share of the second colour.
      const leaf = /[枯死鬼]/.test(name) ? '#a08a5a' : /[桃樱花]/.test(name) ? '#f2a0b8' : /[枫火]/.test(name) ? '#e0662e' : mix('#5fa348', second, 0.12);
      const bark = (d: string) => pen.stroke(d, dim(main, 0.42), 2.2);
      figure.bone('hip', 'root', 0, -20);
      figure.bone('legFar', 'hip', 18, -22);
      figure.bone('legNear', 'hip', -18, -22);
      figure.bone('armFar', 'hip', 26, -84);
      figure.bone('armNear', 'hip', -26, -84);
      figure.bone('head', 'hip', 2, -110);
      // Here m is the side: 1 draws the foot to the right, -1 mirrors it by flipping each x while
      // y stays. With m = -1 the path begins M-4 -32L-28 -30.
      const root = (m: number, c: string) => s(`M${m * 4} -32L${m * 28} -30L${m * 30} -12L${m * 50} -2L${m * 34} 0L${m * 24} -4L${m * 16} 1L${m * 6} -2Z`, c, '', 2.4);
      // A leafy blob of seven bulges around x, y. Corners sit at radius r, a seventh of a turn
      // (0.898) apart; each control point lies 0.45 back, about halfway, at 1.28 r, which makes
      // the edge swell outwards. The last curve closes the ring by hand: 5.83 is 6.283 less 0.45,
      // and it ends on the first corner, x + r. For tuft(-36, -124, 24) that corner is -12, -124.
      const tuft = (x: number, y: number, r: number, c = leaf) => s(range(7).map((i) => { const a = (i / 7) * 6.283; return `${i ? 'Q' : 'M'}${i ? `${x + Math.cos(a - 0.45) * r * 1.28} ${y + Math.sin(a - 0.45) * r * 1.28} ` : ''}${x + Math.cos(a) * r} ${y + Math.sin(a) * r}`; }).join('') + `Q${x + Math.cos(5.83) * r * 1.28} ${y + Math.sin(5.83) * r * 1.28} ${x + r} ${y}Z`, c, pen.stroke(`M${x - r * 0.5} ${y - r * 0.2}q${r * 0.3} ${-r * 0.4} ${r * 0.7} ${-r * 0.2}`, lit(c, 0.5), 2.6), 3);
      // Mirrored by m in the same way as the root feet. The small tuft is joined on after the
      // branch, so it covers the shoulder and turns with the arm.
      const arm = (m: number, c: string) => s(`M${m * 18} -92C${m * 44} -92 ${m * 56} -76 ${m * 58} -60L${m * 72} -68L${m * 66} -54L${m * 78} -46L${m * 63} -44L${m * 62} -30L${m * 50} -44C${m * 48} -62 ${m * 38} -72 ${m * 18} -70Z`, c, bark(`M${m * 28} -84Q${m * 46} -78 ${m * 52} -58`)) + tuft(m * 48, -88, 11);
      figure.slot('armFar', 'armFar', arm(1, dim(main, 0.2)));
      figure.slot('legFar', 'legFar', root(1, dim(main, 0.2)));
      figure.slot('legNear', 'legNear', root(-1, main));
      // Order gives depth: the dimmed outer tufts come first, then the big top one, then two
      // lighter ones in front, and the three fruits last.
      figure.slot('crown', 'head', tuft(-36, -124, 24, dim(leaf, 0.12)) + tuft(40, -124, 24, dim(leaf, 0.16)) + tuft(2, -144, 29) + tuft(-20, -122, 20, lit(leaf, 0.1)) + tuft(26, -122, 19, lit(leaf, 0.06)) + [[-34, -130], [14, -148], [40, -118]].map(([x, y]) => pen.ball(x!, y!, 5, mix('#e8483c', power, 0.2), 1.8)).join(''));
      // The face is part of the trunk: a dark mouth with a glow of the power colour inside, then
      // brows and nose over the bark.
      figure.slot('body', 'hip', s('M-24 -110L-12 -98L2 -114L14 -98L30 -112C28 -84 30 -50 36 -24Q2 -12 -34 -24C-26 -50 -24 -84 -24 -110Z', main, bark('M-14 -96Q-18 -60 -24 -26M20 -96Q22 -60 26 -28M-4 -40Q2 -30 0 -18')) + pen.solid('M-12 -58Q6 -66 26 -58L20 -50L24 -44Q6 -36 -8 -44L-4 -51Z', '#2a1420', { line: 2, edge: 0, paint: '#2a1420', inside: pen.halo(6, -50, 16, power, 0.5) }) + pen.stroke('M-16 -90L0 -82M30 -90L16 -82', INK, 4) + s('M2 -74L14 -66L2 -63Z', lit(main, 0.15), '', 1.4));
      // The eyes hang on the hip because the face is on the trunk. On the head bone they would
      // slide off it whenever the crown moved.
      figure.slot('eyes', 'hip', eyes(pen, power, [-6, -75, 6], [21, -75, 5.6]));
      figure.slot('armNear', 'armNear', arm(-1, main));
    },
  },
  bones: {
    size: [96, 146],
    face: [6, -116, 104],
    coat: '#b0553a',
    gait: 'step',
    strike: {
      back: { hip: { x: -9 }, chest: -14, head: 9, armFar: -96, weapon: 52, armNear: 26, legFar: -8 },
      hit: { hip: { x: 24, y: 3 }, chest: 17, head: -10, armFar: 22, weapon: 46, armNear: 42, legFar: -26, legNear: 24 },
    },
    fall: fall({ hip: { turn: -86, x: -18, y: 30 }, head: -22, armFar: 40, armNear: 30, legFar: 14, legNear: -12 }, { hip: { turn: -38, x: -4, y: -6 }, head: -24, armFar: -60, armNear: 60, legFar: -30, legNear: 26 }),
    // The chest hangs on the hip, the arms and head on the chest, and the weapon on the far arm. A
    // turn of the chest therefore swings skull and blade along with it, while the legs follow the
    // hip alone.
    draw(figure, { main, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      const white = mix(bone, power, 0.08);
      // Long bones share this tube, so their thickness is set in one place; far limbs pass a
      // dimmed colour instead of the default.
      const limb = (d: string, c = white) => pen.tube(d, c, 6.4, 2.2);
      figure.bone('hip', 'root', 0, -44);
      figure.bone('legFar', 'hip', 10, -42);
      figure.bone('legNear', 'hip', -10, -42);
      figure.bone('chest', 'hip', 0, -50);
      figure.bone('armFar', 'chest', 20, -84);
      // This point is the far hand. The weapon's slot and the ball of the hand use the same 42,
      // -58, so the three must be changed together.
      figure.bone('weapon', 'armFar', 42, -58);
      figure.bone('armNear', 'chest', -20, -84);
      figure.bone('head', 'chest', 2, -92);
      // Not mirrored, unlike the tree's feet: both feet point to the right, the way the figure
      // faces. For x = -10 the foot runs from -18 at the heel to 7 at the toe.
      const leg = (x: number, c: string) => limb(`M${x} -42L${x + 2} -22L${x} -6`, c) + pen.ball(x + 2, -23, 5, c, 2) + s(`M${x - 7} -7H${x + 7}Q${x + 17} -6 ${x + 15} 0H${x - 8}Z`, c, '', 1.8);
      figure.slot('legFar', 'legFar', leg(11, dim(white, 0.25)));
      figure.slot('armFar', 'armFar', limb('M20 -84L34 -72L42 -58', dim(white, 0.2)) + pen.ball(34, -72, 4.6, dim(white, 0.2), 2));
      // Drawn around its own grip at 0, 0 and then placed on the hand with a tilt of 24, so the
      // blade can be redrawn without working out figure coordinates.
      figure.slot('weapon', 'weapon', pen.tube('M0 -4V14', WOOD, 5, 2) + s('M-7 -6L-9 -28L-5 -34L-9 -44L-6 -62L4 -76L9 -58L6 -46L10 -38L7 -6Z', mix(STEEL, '#a8704a', 0.3), pen.flat('M0 -90H30V0H0Z', '#00000033')) + s('M-14 -10H14L12 -3H-12Z', '#8a6a4a', '', 1.4), { at: [42, -58], turn: 24 });
      // A slot of its own, after the weapon, so that the hand closes over the grip. It stays on
      // the arm's bone, so turning the weapon does not turn the hand.
      figure.slot('handFar', 'armFar', pen.ball(42, -58, 5.4, white, 2));
      figure.slot('legNear', 'legNear', leg(-10, white));
      figure.slot('pelvis', 'hip', s('M-18 -54Q0 -46 20 -54L16 -38L4 -32L-2 -36L-14 -38Z', white, '', 2) + s('M-20 -54Q0 -46 22 -54L24 -30L14 -36L8 -22L-2 -33L-12 -20L-22 -32Z', main, pen.stroke('M-22 -50Q0 -42 24 -50', GOLD, 3.4), 2));
      // Dark hollow first, then spine, ribs and glow. Each rib sits 12 lower and is 6 narrower
      // than the one before: the first spans -18 to 22 at y -84, the third -12 to 16 at y -60.
      figure.slot('ribs', 'chest', pen.solid('M-17 -88Q2 -82 22 -88L14 -50H-9Z', '#3a2440', { line: 2, edge: 0, paint: '#3a2440' }) + pen.tube('M2 -92V-50', white, 7, 2.2) + [0, 1, 2].map((i) => pen.tube(`M${-18 + i * 3} ${-84 + i * 12}Q2 ${-76 + i * 12} ${22 - i * 3} ${-84 + i * 12}`, white, 4.6, 2)).join('') + pen.halo(3, -70, 15, power, 0.8));
      // The jaw comes before the skull, which overlaps its upper edge. The sockets stand at x 0
      // and 26, and the far one is narrower: 9 - 26 * 0.07 = 7.18. A name with 将 (general) or 王
      // (king) wears a crested helmet, any other a knotted headband.
      figure.slot('head', 'head', s('M-12 -96L-10 -88Q6 -82 24 -88L27 -98Z', white, pen.stroke('M-4 -96V-84M4 -96V-84M12 -96V-84M20 -96V-84', INK, 1.8), 2) + s('M-26 -118C-28 -148 38 -150 38 -118Q38 -104 28 -98L-14 -98Q-26 -104 -26 -118Z', white, pen.flat('M13 -106L9 -99H18Z', INK) + pen.stroke('M-18 -136L-10 -128L-14 -122', dim(white, 0.5), 2)) + [0, 26].map((x) => pen.flat(oval(x, -115, 9 - x * 0.07, 9), '#24121f')).join('') + (/[将王]/.test(name) ? s('M-30 -124C-30 -154 42 -156 42 -126L32 -130L22 -124L6 -134L-10 -124L-20 -130Z', main, pen.stroke('M-32 -126Q6 -146 46 -128', GOLD, 4)) + s('M6 -150L0 -172L14 -166Z', GOLD, '', 1.6) : s('M-28 -126Q4 -142 40 -127L40 -120Q4 -134 -28 -118Z', main, '', 1.8) + s('M-26 -122L-44 -108L-36 -106L-38 -98L-24 -112Z', main, '', 1.8)));
      // Three pictures for one slot: glowing pupils, a flat line and a cross. They reuse the x
      // values 0 and 26 of the sockets, so moving a socket means moving all three.
      figure.slot('eyes', 'head', [
        [0, 26].map((x) => pen.halo(x + 1, -115, 9, power, 1) + pen.flat(oval(x + 1, -115, 3.6), lit(power, 0.6))).join(''),
        [0, 26].map((x) => pen.stroke(`M${x - 3} -115H${x + 5}`, power, 2.2)).join(''),
        [0, 26].map((x) => pen.stroke(`M${x - 3} -119L${x + 5} -111M${x + 5} -119L${x - 3} -111`, power, 2.2)).join(''),
      ]);
      // This hand holds nothing, so it needs no slot of its own and is joined to the arm.
      figure.slot('armNear', 'armNear', limb('M-20 -84L-32 -70L-34 -54') + pen.ball(-32, -70, 4.6, white, 2) + pen.ball(-34, -52, 5.4, white, 2));
    },
  },
  paper: {
    size: [92, 150],
    face: [2, -108, 104],
    coat: '#c8342f',
    gait: 'fly',
    strike: SPIT,
    fall: fall({ hip: { turn: -88, x: -10, y: 60, scaleX: 0.5 } }, { hip: { turn: -34, x: -4, y: -4 }, armFar: -40, armNear: 40 }),
    // There are no legs: everything hangs on the hip, and the loose strip hangs on the head so
    // that it trails after it.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      // The paper keeps this tone whatever colours are passed in; main shows in the bands and the
      // strip, and second just tints the star.
      const sheet = '#faf3e2';
      const fold = (d: string) => pen.stroke(d, '#cdbfa4', 2);
      figure.bone('hip', 'root', 0, -60);
      figure.bone('armFar', 'hip', 20, -84);
      figure.bone('armNear', 'hip', -20, -84);
      figure.bone('head', 'hip', 2, -90);
      figure.bone('strip', 'head', 30, -132, 0.6);
      figure.slot('armFar', 'armFar', s('M16 -88L54 -96L58 -74L46 -78L44 -68L18 -70Z', dim(sheet, 0.12), fold('M34 -94L32 -68'), 1.6));
      // The two bands are drawn wider than the sheet, from -40 to 40, and rely on the outline to
      // trim them. The yellow slip comes afterwards as a separate shape, so it lies on top of the
      // bands.
      figure.slot('body', 'hip', s('M-20 -90H24L34 -30L24 -20L20 -8L10 -10L4 -30L-4 -8L-14 -10L-18 -22L-30 -30Z', sheet, pen.flat('M-30 -64H40V-54H-40Z', main) + pen.flat('M-34 -34L38 -34L40 -26H-40Z', main) + fold('M2 -90V-30M-16 -86L-24 -34') + pen.flat(star(14, -76, 6, 0.55, 5), mix(main, second, 0.3)), 2) + pen.solid(box(-6, -58, 17, 30, 1), '#f6d860', { line: 1.8, edge: 1, inside: pen.stroke('M2 -54V-32M-2 -50H7M-2 -42L7 -38', '#c8342f', 2.2) }));
      figure.slot('strip', 'strip', s('M26 -130L44 -136L58 -112L50 -114L48 -104Z', main, '', 1.4));
      figure.slot('head', 'head', s('M-28 -114L-22 -138L2 -148L28 -138L36 -114L28 -92L2 -84L-20 -92Z', sheet, pen.flat('M-34 -150H40V-130L20 -126L2 -134L-16 -126L-34 -130Z', '#2e2438') + fold('M-22 -128L-16 -94') + pen.flat(oval(-10, -103, 7.5), '#f0505a') + pen.flat(oval(28, -103, 6.5), '#f0505a'), 2) + pen.flat('M4 -99Q8 -102 11 -99Q14 -102 18 -99Q11 -91 4 -99Z', '#c8242f'));
      // The power colour is darkened strongly here, since a bright glow would be lost on the pale
      // sheet.
      figure.slot('eyes', 'head', eyes(pen, mix(power, '#1a1024', 0.6), [-3, -114, 5], [23, -114, 4.6]));
      figure.slot('armNear', 'armNear', s('M-14 -88L-50 -94L-56 -72L-44 -77L-42 -66L-16 -70Z', sheet, fold('M-32 -92L-30 -68'), 1.6));
    },
  },
  straw: {
    size: [110, 150],
    face: [2, -108, 110],
    coat: '#d9a94c',
    gait: 'hop',
    strike: SPIT,
    fall: fall({ hip: { turn: -86, x: -20, y: -8 }, head: -14, armFar: 24, armNear: 10 }, { hip: { turn: -30, x: -4, y: -14 }, head: -16 }),
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      // Four straw blades fanned from one point, each drawn pointing up and turned by its own
      // angle; then the bunch is turned and moved as a whole. A turn of 90 points it out of the
      // right sleeve, -90 out of the left, and values near 180 hang it below the hem.
      const wisps = (x: number, y: number, turn: number) => pen.at(x, y, [-22, -8, 6, 20].map((a) => pen.at(0, 0, s('M-3 0L0 -20L3 0Z', main, '', 1), a)).join(''), turn);
      // The cloth of the jacket, not the coat field of this entry, which is a straw yellow.
      const coat = mix(second, '#4a5a8a', 0.5);
      // The hip sits almost on the ground, at the foot of the pole, so a turn tips the whole
      // scarecrow over from there instead of bending it at the waist.
      figure.bone('hip', 'root', 0, -4);
      figure.bone('armFar', 'hip', 18, -80);
      figure.bone('armNear', 'hip', -18, -80);
      figure.bone('head', 'hip', 2, -88);
      // The crossbar belongs to the hip, not to the arms: sleeves can swing while the wood stays
      // rigid. It comes first, so coat and sleeves cover it.
      figure.slot('pole', 'hip', pen.tube('M2 -60V0', WOOD, 8, 2.4) + pen.tube('M-56 -80H60', WOOD, 6, 2.2));
      figure.slot('armFar', 'armFar', wisps(56, -80, 90) + s('M14 -90L50 -92L54 -66L18 -62Z', dim(coat, 0.2), pen.flat(box(30, -84, 12, 12), lit(second, 0.4))));
      // The straw goes in before the coat, which hides its roots. The rope is one path stroked
      // twice: 8 wide in ink, then 4.4 in straw colour, leaving an outline of 1.8 on either side.
      figure.slot('body', 'hip', wisps(-10, -34, 190) + wisps(14, -34, 172) + s('M-20 -92H24L32 -36L20 -42L10 -34L0 -42L-12 -34L-26 -40Z', coat, pen.flat(box(-12, -66, 15, 14), lit(second, 0.35)) + pen.stroke('M-12 -66H3M-12 -52H3', '#ffffff', 1.4)) + pen.stroke('M-24 -58Q4 -50 28 -58', INK, 8) + pen.stroke('M-24 -58Q4 -50 28 -58', '#e2c27a', 4.4));
      // The hat is joined on last, so its brim covers the top of the sack, and the straw at the
      // neck first, so the sack hides where it begins.
      figure.slot('head', 'head', wisps(-24, -92, -130) + wisps(30, -92, 130) + s('M-26 -112C-28 -140 36 -142 34 -112C34 -94 22 -86 4 -86C-14 -86 -26 -96 -26 -112Z', '#ecd3a0', pen.stroke('M-18 -128L-10 -120M-10 -128L-18 -120', INK, 1.8)) + pen.stroke('M-8 -97L26 -97M-3 -101V-93M4 -101V-93M11 -101V-93M18 -101V-93', INK, 2.2) + s('M-48 -124Q-22 -136 -14 -160Q4 -170 22 -160Q30 -136 56 -126Q4 -112 -48 -124Z', lit(main, 0.12), pen.stroke('M-24 -134Q4 -124 32 -136', '#c8453a', 6) + pen.stroke('M-6 -162L-14 -122M12 -164L20 -122', dim(main, 0.35), 1.8)));
      figure.slot('eyes', 'head', eyes(pen, power, [-5, -110, 6], [23, -110, 5.6]));
      figure.slot('armNear', 'armNear', wisps(-54, -79, -90) + s('M-12 -90L-48 -92L-52 -66L-16 -62Z', coat));
    },
  },
  lantern: {
    size: [92, 130],
    face: [2, -82, 112],
    coat: '#e0522f',
    gait: 'fly',
    strike: SPIT,
    fall: fall({ hip: { y: 46, scaleY: 0.5, turn: -14 } }, { hip: { turn: -34, x: -4, y: -4 } }),
    draw(figure, { main, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const frame = '#4a2a24';
      figure.bone('hip', 'root', 0, -70);
      figure.bone('head', 'hip', 2, -80);
      figure.bone('jaw', 'hip', 14, -62, 0.25);
      figure.bone('tassel', 'hip', 2, -40, 0.7);
      // The tassel goes before the body: its cord starts at y -42, inside the lower frame that
      // ends at -38, and so seems to come out from under it.
      figure.slot('tassel', 'tassel', pen.stroke('M2 -42V-32', INK, 3) + pen.ball(2, -31, 4.5, GOLD, 1.8) + s('M-6 -28H10L12 -6L6 -10L2 -5L-2 -10L-8 -6Z', GOLD, pen.stroke('M-1 -26V-10M5 -26V-10', dim(GOLD, 0.4), 1.6), 1.4));
      // The glow lies behind the shell. Four hoops, 15 apart from y -104 to -59, are drawn inside
      // it, and the two frames follow to cover the shell's upper and lower rims.
      figure.slot('body', 'hip', pen.halo(2, -80, 74, power, 0.5) + pen.stroke('M-14 -122Q2 -142 18 -122', INK, 4) + pen.solid('M-26 -118C-52 -104 -52 -58 -26 -44H30C56 -58 56 -104 30 -118Z', main, { line: 2.6, edge: 4, paint: pen.bloom(0.5, 0.55, 0.7, '#fff0a0', mix(main, '#ffb04a', 0.45), main), inside: range(4).map((i) => pen.stroke(`M-56 ${-104 + i * 15}Q2 ${-96 + i * 15} 60 ${-104 + i * 15}`, dim(main, 0.35), 2, 0.7)).join('') }) + s(box(-28, -126, 60, 11, 4), frame, pen.stroke('M-30 -118H34', GOLD, 3)) + s(box(-28, -48, 60, 10, 4), frame, pen.stroke('M-30 -46H34', GOLD, 3)));
      figure.slot('mouth', 'hip', pen.solid('M-16 -70Q6 -62 40 -70Q38 -52 12 -52Q-12 -54 -16 -70Z', '#3a1024', { line: 2.4, edge: 0, paint: '#3a1024' }) + pen.flat('M-8 -69L-3 -60L2 -67Z', '#ffffff') + pen.flat('M24 -67L29 -59L34 -69Z', '#ffffff'));
      // What hangs on the jaw bone is the tongue. It follows the mouth, so it lolls over the lip,
      // and swings while the mouth stays with the shell.
      figure.slot('jaw', 'jaw', s('M2 -62H28C34 -40 34 -22 20 -18C6 -18 8 -38 2 -62Z', '#f06a84', pen.stroke('M15 -58Q20 -40 20 -26', '#b83a58', 2.4), 2.4));
      figure.slot('eyes', 'head', eyes(pen, mix(power, '#3a1a24', 0.3), [-8, -90, 9], [28, -90, 8]));
    },
  },
  root: {
    size: [92, 134],
    face: [4, -76, 108],
    coat: '#e2bf86',
    gait: 'step',
    strike: {
      back: { hip: { x: -10, turn: -10 }, armFar: -80, armNear: 40 },
      hit: { hip: { x: 30, y: -6, turn: 16 }, armFar: 30, armNear: -40, legFar: -24 },
    },
    fall: fall({ hip: { turn: -88, x: -18, y: 10 }, armFar: 30, armNear: 20 }),
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const ring = (d: string) => pen.stroke(d, dim(main, 0.32), 1.9);
      const leaf = mix('#5fa348', second, 0.15);
      figure.bone('hip', 'root', 0, -30);
      figure.bone('legFar', 'hip', 12, -30);
      figure.bone('legNear', 'hip', -12, -30);
      figure.bone('armFar', 'hip', 26, -62);
      figure.bone('armNear', 'hip', -26, -60);
      // This bone carries the leaves and berries alone; the face is on the body, so the tuft can
      // move without pulling at it.
      figure.bone('head', 'hip', 2, -94, 0.25);
      figure.slot('armFar', 'armFar', s('M20 -70C40 -72 50 -62 62 -70L56 -58L66 -52L50 -50C38 -50 26 -52 20 -56Z', dim(main, 0.14), ring('M34 -70V-50M44 -68V-50'), 2.4));
      figure.slot('legFar', 'legFar', s('M2 -36H26C26 -20 22 -10 30 0L18 -4L12 2C6 -10 2 -20 2 -36Z', dim(main, 0.14), ring('M2 -22H28M4 -12H26'), 2.4));
      figure.slot('legNear', 'legNear', s('M-26 -36H0C0 -20 -6 -10 -2 2L-12 -2L-22 2C-26 -10 -28 -20 -26 -36Z', main, ring('M-28 -22H0M-26 -12H-2'), 2.4));
      // Five leaves, each drawn upright and turned about the shared point 2, -96, with every other
      // one lighter to set neighbours apart. The body comes later and reaches up to -100, which
      // hides where they join.
      figure.slot('leaves', 'head', [-56, -24, 8, 40, 68].map((turn, i) => pen.at(2, -96, s('M0 0C-14 -12 -16 -30 0 -46C16 -30 14 -12 0 0Z', i % 2 ? leaf : lit(leaf, 0.2), pen.stroke('M0 -4V-38', dim(leaf, 0.4), 1.8), 2.2), turn)).join('') + pen.tube('M2 -96V-126', leaf, 4, 2) + [[-6, -128], [9, -130], [2, -138], [-1, -122], [7, -122]].map(([x, y]) => pen.ball(x!, y!, 5.4, '#e2382e', 1.8)).join(''));
      figure.slot('body', 'hip', s('M-32 -64C-34 -90 -16 -100 2 -100C24 -100 38 -88 36 -64C36 -44 26 -28 2 -28C-20 -28 -32 -44 -32 -64Z', main, ring('M-36 -42Q0 -34 40 -42M-20 -96Q2 -90 26 -96') + pen.flat(oval(-14, -58, 6, 4), '#f2806a', 0.6) + pen.flat(oval(30, -58, 5, 4), '#f2806a', 0.6)) + pen.stroke('M-20 -50Q-34 -46 -42 -34M26 -36Q38 -34 44 -24', dim(main, 0.2), 2.6) + pen.solid('M5 -58Q13 -61 21 -58Q20 -49 13 -49Q7 -50 5 -58Z', '#7a2438', { line: 1.8, edge: 0, paint: '#7a2438' }));
      // On the hip like the body, so that eyes, mouth and cheeks stay together.
      figure.slot('eyes', 'hip', eyes(pen, mix(power, '#3a2030', 0.5), [-2, -70, 6.5], [24, -70, 6]));
      figure.slot('armNear', 'armNear', s('M-20 -68C-38 -70 -48 -60 -62 -66L-56 -55L-64 -47L-48 -47C-36 -48 -26 -50 -20 -54Z', main, ring('M-34 -68V-48M-44 -66V-48'), 2.4));
    },
  },
} satisfies Record<string, Beast>;
