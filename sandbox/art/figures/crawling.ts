/*
 * Defines beasts as records of measures, motions and a `draw` that builds a jointed figure. Each
 * `draw` first sets up its bones, parents before children, starting with `hip` on `root`, and then
 * hangs art on them through slots. Bones and art share one set of coordinates: the ground lies at
 * y 0, up is negative, and the faces look towards positive x. The `strike` and `fall` poses reach
 * the parts by bone name alone, so a bone renamed in `draw` must be renamed there too. Within one
 * slot the art is joined into a string, where later pieces cover earlier ones.
 */
import { dim, GOLD, INK, lit, mix } from '../colours';
import { oval, range, star } from '../Pen';
import { type Beast, BITE, eyes, fall, solid } from './beast';

/**
 * Shared by the scorpion and the ant, so it names bones of both: the first takes its leg and tail
 * turns from here, the second those of its hind legs. A turn of -174 lays them almost flat on
 * their backs.
 */
const upset = fall({ hip: { turn: -174, x: 0, y: -28 }, legFar: 24, legNear: -24, hindFar: -24, hindNear: 24, tail: 30 });

/** Those with shells, stings and many legs. */
export const crawling = {
  scorpion: {
    size: [150, 120],
    face: [28, -46, 120],
    coat: '#a8502f',
    gait: 'step',
    strike: {
      back: { hip: { x: -12, y: 4 }, tail: -26, sting: -20, armFar: -24, armNear: -24 },
      hit: { hip: { x: 24 }, tail: 44, sting: 40, armFar: 14, armNear: 16 },
    },
    fall: upset,
    // The sting hangs on the tail and the tail on the hip, so a turn of the tail carries the sting
    // along before its own turn is added.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -28);
      figure.bone('tail', 'hip', -46, -36);
      figure.bone('sting', 'tail', -46, -112);
      figure.bone('legFar', 'hip', 8, -28);
      figure.bone('legNear', 'hip', -4, -26);
      figure.bone('armFar', 'hip', 36, -40);
      figure.bone('armNear', 'hip', 26, -32);
      figure.bone('head', 'hip', 24, -36);
      // Three legs in one drawing, so a row swings as a whole. `m` lifts the knees and shifts the
      // feet to keep the two rows apart: the hindmost near foot stands at x -50, while the far one
      // comes to -46 and, moved by its slot, to -36.
      const legs = (m: number, c: string) => [-34, -14, 8].map((x) => pen.tube(`M${x} -30L${x - 6 + m * 2} ${-46 - m * 4}L${x - 16 + m * 4} 0`, c, 6, 2.2)).join('');
      // The segment is drawn around 0, 0 and only then turned and moved, so that it turns about
      // its own middle.
      const ring = (x: number, y: number, r: number, turn: number) => pen.at(x, y, s(`M${-r} ${-r * 0.62}Q0 ${-r * 0.9} ${r} ${-r * 0.62}L${r * 0.86} ${r * 0.66}Q0 ${r * 0.9} ${-r * 0.86} ${r * 0.66}Z`, main, pen.stroke(`M${-r} ${r * 0.3}Q0 ${r * 0.55} ${r} ${r * 0.3}`, lit(second, 0.2), 3), 2.2), turn);
      figure.slot('legFar', 'legFar', pen.at(10, -3, legs(1, dim(main, 0.4))));
      figure.slot('armFar', 'armFar', pen.tube('M34 -40L58 -58', dim(main, 0.25), 9, 2.2) + pen.at(64, -62, s('M-12 8C-18 -16 6 -30 26 -26Q14 -18 16 -8Q26 -10 34 -6C30 10 4 18 -12 8Z', dim(main, 0.2), '', 2.4), -24));
      // Rows hold x, y, radius and turn, from the root upwards. Radii shrink from 17 to 14 while
      // turns go from -70 to 36, which bends the tail up and over. Each ring overlaps the one
      // before it.
      figure.slot('tail', 'tail', [[-52, -42, 17, -70], [-66, -62, 16, -40], [-68, -84, 15, -4], [-58, -104, 14, 36]].map(([x, y, r, turn]) => ring(x!, y!, r!, turn!)).join(''));
      figure.slot('sting', 'sting', pen.halo(-26, -116, 24, power, 0.7) + s('M-54 -112C-52 -132 -28 -134 -20 -120C-14 -110 -12 -100 -14 -88C-22 -100 -30 -102 -38 -100Q-52 -100 -54 -112Z', second, pen.flat(oval(-36, -116, 7), power), 2.4));
      // Stripes and belly reach past the outline on purpose: they are handed to `solid` as
      // markings of the shape, and shorter ones would leave bare gaps along its edge.
      figure.slot('body', 'hip', s('M-56 -38C-54 -60 -10 -64 20 -60C46 -58 58 -44 54 -30C46 -14 4 -12 -24 -16C-46 -18 -56 -26 -56 -38Z', main, range(4).map((i) => pen.stroke(`M${-38 + i * 15} -66Q${-32 + i * 15} -40 ${-40 + i * 15} -10`, dim(main, 0.4), 2.4)).join('') + pen.flat('M-60 -24Q0 -14 60 -24V0H-60Z', belly, 0.7)));
      figure.slot('head', 'head', s('M14 -46C14 -66 54 -66 58 -44C58 -26 44 -20 32 -20C20 -22 12 -30 14 -46Z', lit(main, 0.08), '', 2.6) + s('M38 -26L42 -12L48 -27Z', '#f0e0c4', '', 1) + s('M26 -25L28 -12L35 -25Z', '#f0e0c4', '', 1) + pen.stroke('M20 -56L34 -51M54 -56L45 -51', INK, 3.4));
      // The eye further along x is a little smaller, 5.4 against 6, as the head is seen half from
      // the side; the other beasts keep to this as well.
      figure.slot('eyes', 'head', eyes(pen, power, [29, -43, 6], [47, -43, 5.4]));
      figure.slot('legNear', 'legNear', legs(0, dim(main, 0.12)));
      figure.slot('armNear', 'armNear', pen.tube('M22 -30L54 -22', main, 10, 2.2) + pen.at(62, -22, s('M-14 8C-20 -20 8 -34 32 -28Q16 -20 19 -9Q30 -12 40 -6C34 14 4 20 -14 8Z', main, pen.stroke('M-8 -2Q0 -18 16 -22', lit(main, 0.5), 2.6), 3), -6));
    },
  },
  bee: {
    size: [116, 118],
    face: [24, -76, 96],
    coat: '#f2b530',
    gait: 'fly',
    strike: {
      back: { hip: { x: -14, turn: 18 }, wingFar: -20, wingNear: 20, sting: 10 },
      hit: { hip: { x: 36, y: 6, turn: -46 }, wingFar: 20, wingNear: -24, sting: -10 },
    },
    fall: fall({ hip: { turn: -160, x: 0, y: 42 }, wingFar: 40, wingNear: -30 }, { hip: { turn: -40, x: -4, y: 6 }, wingFar: -34, wingNear: 36 }),
    // The hip sits at -66, well above the ground, and the wings, sting and head all hang on it, so
    // moving that one bone moves the whole bee.
    draw(figure, { main, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const dark = mix('#33222e', main, 0.12);
      figure.bone('hip', 'root', 0, -66);
      figure.bone('wingFar', 'hip', 4, -86);
      figure.bone('wingNear', 'hip', -8, -86);
      figure.bone('sting', 'hip', -26, -54);
      figure.bone('head', 'hip', 16, -76);
      // The outline begins at 0, 0, the root of the wing. `pen.at` can thus turn and scale it for
      // either side while the root stays close to its wing bone.
      const wing = 'M0 0C-16 -20 -48 -50 -66 -42C-80 -32 -62 -8 -44 -2C-28 4 -10 6 0 0Z';
      // `far` darkens only the veins; the pane itself is alike on both sides.
      const pane = (far: boolean) => pen.solid(wing, '#dff2fa', { line: 2.2, edge: 2, relief: 0.9, paint: pen.blend(30, '#ffffff/0.9', `${lit(power, 0.6)}/0.7`), inside: pen.stroke('M0 0Q-30 -22 -62 -34M-10 -6Q-34 -10 -54 -14', dim('#9ac0d8', far ? 0.3 : 0.1), 2) });
      figure.slot('wingFar', 'wingFar', pen.at(10, -88, pane(true), 44));
      // The striped hind body shares this slot with the spike, so a turn of `sting` in a pose
      // swings both together and they cannot come apart.
      figure.slot('sting', 'sting', s('M-46 -40L-72 -16L-38 -26Z', dark, '', 1.6) + s('M-8 -82C-34 -88 -64 -66 -62 -42C-56 -26 -26 -28 -6 -44Z', main, range(3).map((i) => pen.stroke(`M${-20 - i * 15} -92Q${-8 - i * 15} -60 ${-18 - i * 16} -20`, dark, 8)).join('')));
      figure.slot('feet', 'hip', [-4, 6, 16].map((x) => pen.tube(`M${x} -46Q${x + 4} -36 ${x - 2} -28`, dark, 3.6, 1.8)).join(''));
      // Hairs start by turns at -50 and -58, since `i % 2` lifts every second one by 8; otherwise
      // they would stand in a plain row.
      figure.slot('body', 'hip', s(oval(2, -66, 24, 23), lit(main, 0.4), range(6).map((i) => pen.stroke(`M${-16 + i * 7} ${-50 - (i % 2) * 8}l3 -8`, dim(main, 0.25), 2)).join('')));
      // The feelers come first so that the head covers their roots. Their knobs must follow the
      // ends of the tubes: these lie at x 18 and 48, the knobs at 19 and 49. Whoever moves one has
      // to move the other.
      figure.slot('head', 'head', [6, 30].map((x, i) => pen.tube(`M${14 + i * 12} -100Q${x} -122 ${x + 12 + i * 6} -126`, dark, 3, 1.8) + pen.ball(x + 13 + i * 6, -127, 4.6, second, 1.8)).join('') + s(oval(22, -80, 24, 23), main, pen.flat('M-6 -110H50V-94Q22 -102 -6 -90Z', dark)) + pen.stroke('M18 -68Q25 -62 32 -68', INK, 2.6) + pen.stroke('M6 -92L18 -88M40 -92L32 -88', INK, 3.2));
      figure.slot('eyes', 'head', eyes(pen, power, [13, -80, 7.5], [35, -80, 6.5]));
      figure.slot('wingNear', 'wingNear', pen.at(-4, -86, pane(false), 10, 1.1));
    },
  },
  ant: {
    size: [130, 92],
    face: [34, -58, 100],
    coat: '#a84a34',
    gait: 'step',
    strike: BITE,
    fall: upset,
    draw(figure, { main, second, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -34);
      figure.bone('hindFar', 'hip', -4, -34);
      figure.bone('hindNear', 'hip', -8, -34);
      figure.bone('head', 'hip', 20, -46);
      // Rows hold the x of the hip, knee and foot; the heights are the same for all three legs.
      // Front, middle and hind leg hang together on a `hind` bone, as the ant has no bones for
      // single legs.
      const legs = (c: string) => [[-12, -44, -54], [0, -6, -4], [10, 30, 44]].map(([x, knee, foot]) => pen.tube(`M${x} -36L${knee} -54L${foot} 0`, c, 5.6, 2.2)).join('');
      figure.slot('hindFar', 'hindFar', pen.at(12, -3, legs(dim(main, 0.45))));
      figure.slot('body', 'hip', s('M-12 -42C-18 -76 -66 -78 -72 -46C-70 -22 -22 -22 -12 -42Z', main, range(3).map((i) => pen.stroke(`M${-28 - i * 13} -78Q${-20 - i * 13} -48 ${-30 - i * 13} -20`, lit(second, 0.2), 4)).join('')) + pen.shine(-48, -62, 9, 3.6) + s(oval(2, -44, 18, 14), dim(main, 0.1)));
      // Drawn around its own root, so that `m` of -1 mirrors it on the spot. The tips then cross:
      // the jaw at 28 reaches to 42, the mirrored one at 46 back to 32.
      const jaw = (x: number, m: number) => pen.at(x, -40, s('M-5 -4C-8 14 4 20 14 16Q6 12 7 -2Z', '#f0dcb4', '', 1.6), 0, [m, 1]);
      // The order puts one jaw behind the face and the other before it. A name with 后 or 王 in it,
      // a queen or king, adds a crown at the end, on top of the head; other names add an empty
      // string.
      figure.slot('head', 'head', [22, 42].map((x, i) => pen.tube(`M${x} -74L${x + 2 + i * 12} -98L${x + 16 + i * 14} -96`, dim(main, 0.3), 3.4, 1.8)).join('') + jaw(46, -1) + s('M10 -56C10 -82 58 -84 60 -56C60 -40 46 -34 34 -34C20 -34 10 -42 10 -56Z', lit(main, 0.08)) + jaw(28, 1) + pen.stroke('M16 -72L30 -66M56 -72L46 -66', INK, 3.4) + (/[后王]/.test(name) ? s('M20 -78L14 -98L26 -88L35 -104L44 -88L56 -98L50 -78Q35 -84 20 -78Z', GOLD, '', 2) : ''));
      figure.slot('eyes', 'head', eyes(pen, power, [25, -58, 6.4], [49, -58, 5.8]));
      figure.slot('hindNear', 'hindNear', legs(dim(main, 0.15)));
    },
  },
  mushroom: {
    size: [104, 122],
    face: [4, -66, 118],
    coat: '#d8453a',
    gait: 'hop',
    strike: BITE,
    fall: fall({ hip: { turn: -96, x: -16, y: -18 }, armFar: 30, armNear: 20 }, { hip: { turn: -30, x: -4, y: -14 }, armFar: -40, armNear: 40 }),
    // The hip lies on the ground here, so the body tips over from its foot and not from its
    // middle.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      const stem = mix('#fbeed2', belly, 0.2);
      figure.bone('hip', 'root', 0, 0);
      figure.bone('armFar', 'hip', 24, -32);
      figure.bone('armNear', 'hip', -24, -32);
      figure.bone('head', 'hip', 2, -58);
      figure.slot('armFar', 'armFar', s('M18 -36Q36 -42 44 -30Q46 -20 38 -20Q24 -22 18 -28Z', dim(stem, 0.15), '', 2));
      figure.slot('feet', 'hip', s('M-26 -10Q-30 2 -16 2H-2V-8Z', dim(stem, 0.25), '', 2) + s('M8 -8V2H26Q34 0 28 -10Z', dim(stem, 0.25), '', 2));
      figure.slot('body', 'hip', s('M-22 -64C-26 -40 -34 -26 -30 -12Q-24 -2 4 -2Q30 -2 34 -12C36 -26 28 -42 26 -64Z', stem, pen.flat(oval(-12, -26, 6, 4), '#ff8a7a', 0.55) + pen.flat(oval(27, -26, 5, 4), '#ff8a7a', 0.55)) + pen.solid('M4 -26Q12 -29 20 -26Q19 -16 12 -16Q6 -17 4 -26Z', '#7a2438', { line: 2, edge: 0, paint: '#7a2438' }));
      // The face belongs to the stem, hence `hip` and not `head`: the cap can tilt on its own bone
      // without dragging the eyes along.
      figure.slot('eyes', 'hip', eyes(pen, mix(power, '#3a2450', 0.4), [-2, -38, 6.5], [23, -38, 6]));
      const dots = [[-36, -76, 9, 7], [-12, -98, 11, 9], [22, -96, 8, 7], [44, -74, 7, 6], [6, -74, 8, 6]];
      // The underside comes before the cap, which covers its upper edge. Its gills draw together
      // downwards, 9 apart at the top and 7 at the bottom: the last runs from x 40 to 32.
      figure.slot('head', 'head', s('M-40 -62Q2 -44 46 -62L38 -52Q2 -38 -32 -52Z', dim(stem, 0.3), range(9).map((i) => pen.stroke(`M${-32 + i * 9} -64L${-24 + i * 7} -44`, dim(stem, 0.5), 1.6)).join(''), 2) + s('M-56 -64C-58 -104 -26 -122 4 -122C36 -122 64 -102 62 -64Q4 -48 -56 -64Z', main, dots.map(([x, y, rx, ry]) => pen.flat(oval(x!, y!, rx!, ry!), mix('#fff6e0', second, 0.12))).join('')) + pen.shine(-28, -104, 9, 4));
      figure.slot('armNear', 'armNear', s('M-18 -36Q-38 -40 -46 -28Q-46 -18 -38 -18Q-24 -22 -18 -28Z', stem, '', 2));
    },
  },
  chest: {
    size: [118, 108],
    face: [6, -50, 124],
    coat: '#a8643a',
    gait: 'hop',
    strike: {
      back: { hip: { x: -12, scaleY: 0.9, scaleX: 1.05 }, jaw: -34 },
      hit: { hip: { x: 38, y: -10, turn: 12 }, jaw: 12 },
    },
    fall: fall({ hip: { turn: -92, x: -14, y: -42 }, jaw: -40 }, { hip: { turn: -30, x: -4, y: -14 }, jaw: -30 }),
    draw(figure, { main, power }) {
      const { pen } = figure;
      const s = solid(pen);
      // `y` is the base of the tooth, not its tip: with `up` the tip is at `y - 14`, otherwise at
      // `y + 14`. The base is 12 wide around `x`.
      const tooth = (x: number, y: number, up: boolean) => pen.solid(up ? `M${x - 6} ${y}L${x} ${y - 14}L${x + 6} ${y}Z` : `M${x - 6} ${y}L${x} ${y + 14}L${x + 6} ${y}Z`, '#fff6e0', { line: 1.6, edge: 1 });
      figure.bone('hip', 'root', 0, 0);
      // The hinge is at the back edge of the lid, so a negative turn lifts the front and opens the
      // mouth. The strike goes from -34 to 12, a snap shut.
      figure.bone('jaw', 'hip', -44, -56);
      figure.bone('tongue', 'hip', 6, -44, 0.3);
      figure.slot('mouth', 'hip', pen.solid('M-46 -44L-38 -82H44L52 -44Z', '#3a1230', { line: 2.4, edge: 0, paint: pen.blend(90, '#14081c', '#6a1c3c') }));
      // The eyes look out of the gap between lid and box. They hang on `hip`, so they stay in
      // place while the lid swings.
      figure.slot('eyes', 'hip', eyes(pen, power, [-8, -66, 8], [24, -66, 7.5]));
      // Six teeth from x -34 to 41 share the slot of the lid and move with it. They come before it
      // in the string, so that the wood hides their bases.
      figure.slot('jaw', 'jaw', range(6).map((i) => tooth(-34 + i * 15, -80, false)).join('') + s('M-54 -78C-56 -112 -38 -118 4 -118C46 -118 62 -112 60 -78Q4 -72 -54 -78Z', main, range(4).map((i) => pen.stroke(`M${-34 + i * 24} -122V-70`, dim(main, 0.4), 2.2)).join('') + pen.stroke('M-58 -79Q4 -73 64 -79', GOLD, 7) + pen.flat('M-34 -124H-22V-70H-34ZM28 -124H40V-70H28Z', GOLD)) + pen.shine(-14, -108, 12, 3.4, 0));
      figure.slot('tongue', 'tongue', s('M-12 -46C-14 -26 -4 -14 10 -14Q30 -16 30 -34Q30 -44 26 -48Z', '#ef6a84', pen.stroke('M8 -44Q10 -28 12 -18', '#b83a58', 2.4), 2.4));
      // The lower seven teeth, from x -38 to 46, stay with the box, again behind its front. The
      // lock comes last to lie over planks and bands.
      figure.slot('body', 'hip', range(7).map((i) => tooth(-38 + i * 14, -44, true)).join('') + s('M-52 -46Q4 -40 58 -46L54 -2Q4 4 -48 -2Z', main, range(4).map((i) => pen.stroke(`M${-30 + i * 23} -50V4`, dim(main, 0.4), 2.2)).join('') + pen.stroke('M-56 -43Q4 -37 62 -43M-56 -4Q4 2 62 -4', GOLD, 7) + pen.flat('M-36 -50H-24V6H-36ZM30 -50H42V6H30Z', GOLD)) + s('M-8 -42H18V-24Q5 -14 -8 -24Z', GOLD, pen.flat(oval(5, -32, 3.6), INK) + pen.flat('M3 -32H7L8 -23H2Z', INK), 2));
      // Although they lie beside the chest, the coins hang on `hip` and so leap and topple with
      // it.
      figure.slot('coins', 'hip', [[-58, -4, 7], [64, -5, 8], [70, -1, 6]].map(([x, y, r]) => pen.solid(star(x!, y!, r!, 0.96, 10), GOLD, { line: 1.8, edge: 1.6 })).join(''));
    },
  },
} satisfies Record<string, Beast>;
