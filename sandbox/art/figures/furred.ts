/*
 * Draws the land and water beasts as jointed figures and holds the poses they strike and fall in.
 * A draw function first lays out its bones, with hip on root and the others on hip or on something
 * that hangs from it, then fills named slots with art and ties each slot to a bone. The art is
 * written in the coordinates of the whole figure, feet at y 0 and up being negative, so a joint
 * and the shape around it must be moved together. Pose keys such as armFar or jaw are bone names
 * and have to match those set in draw. Slots are filled from the far side to the near side, and
 * within one slot the later pieces paint over the earlier ones.
 */
import { dim, GOLD, INK, lit, mix } from '../colours';
import { oval, type Pen, range, star } from '../Pen';
import { type Beast, BITE, eyes, fall, solid, SPIT } from './beast';

const ivory = '#f4e6c8';
/**
 * The pose of the boar on its back. The hip turns by -172, just short of a half turn, and takes
 * the trunk and the four legs with it, since those bones hang from it. The legs then splay by
 * different amounts so that they do not lie in one line. The keys are the leg bones of the boar,
 * so renaming a bone there means renaming it here.
 */
const hooves = { hip: { turn: -172, x: 4, y: -8 }, head: 20, legFar: 20, legNear: -14, hindFar: -10, hindNear: 20 };

/** A small crown for the kings among them. */
const crown = (pen: Pen, name: string, x: number, y: number, power: string) =>
  /[王皇霸]/.test(name)
    ? pen.at(x, y, pen.solid('M-15 2L-20 -17L-8 -9L0 -24L8 -9L20 -17L15 2Q0 -3 -15 2Z', GOLD, { line: 2, edge: 2 }) + pen.gem(0, -6, 4.4, power, { sides: 6, line: 1.4 }), 0, 1.1)
    : '';

/** Beasts of the woods and the marshes. */
export const furred = {
  ape: {
    size: [122, 140],
    face: [10, -112, 108],
    coat: '#a5683a',
    gait: 'step',
    strike: {
      back: { hip: { x: -10, turn: -9 }, head: 10, armFar: -150, armNear: -30, legNear: 10 },
      hit: { hip: { x: 26, y: 4, turn: 13 }, head: -8, armFar: -56, armNear: 30, legFar: -24, legNear: 16 },
    },
    fall: fall({ hip: { turn: -86, x: -22, y: 10 }, armFar: 40, armNear: 20, head: -10 }),
    // Both legs are set before the body, which hides their tops, while the near arm comes last and
    // can swing across chest and face in a strike. The bones of the limbs sit at shoulder and hip
    // height inside the art of each limb, so a turn does not pull the limb off the trunk.
    draw(figure, { main, belly, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      // One skin tone for face, ears, hands and feet, tinted by the belly colour so that bare skin
      // stays in tune with the coat.
      const face = mix('#f2cda4', belly, 0.3);
      figure.bone('hip', 'root', 0, -38);
      figure.bone('tail', 'hip', -20, -40, 0.3);
      figure.bone('legFar', 'hip', 15, -36);
      figure.bone('legNear', 'hip', -16, -36);
      figure.bone('armFar', 'hip', 34, -88);
      figure.bone('armNear', 'hip', -32, -86);
      figure.bone('head', 'hip', 8, -94);
      figure.slot('tail', 'tail', pen.tube('M-18 -36C-52 -24 -74 -46 -64 -72C-60 -88 -42 -86 -44 -72', dim(main, 0.1), 9, 2.4));
      // The top edge at -42 lies above the joint at -36 and is covered by the body, so the leg can
      // swing without opening a gap. The patch for the foot is wider than the leg on purpose: for
      // x = 15 it spans -1 to 41 while the leg ends at 36, so no strip of coat is left at the
      // side.
      const leg = (x: number, c: string) => s(`M${x - 13} -42L${x + 12} -42L${x + 9} -12Q${x + 22} -10 ${x + 21} 0L${x - 12} 0Z`, c, pen.flat(`M${x - 16} -9H${x + 26}V4H${x - 16}Z`, face), 2.6);
      // Here m is the side, 1 for the right and -1 for the left. It multiplies each x and leaves y
      // alone, so arm(-1) is the mirror image: the shoulder at 20 goes to -20 and the knuckles
      // near 58 go to -58. The light streak is taken from main and not from c, so it is equally
      // bright on both arms.
      const arm = (m: number, c: string) => s(`M${m * 20} -98C${m * 44} -106 ${m * 58} -84 ${m * 56} -58L${m * 55} -34Q${m * 66} -20 ${m * 58} -10Q${m * 44} -2 ${m * 36} -14Q${m * 30} -24 ${m * 37} -36L${m * 36} -54C${m * 32} -66 ${m * 22} -76 ${m * 20} -98Z`, c, pen.flat(`M${m * 24} -30H${m * 74}V4H${m * 24}Z`, face) + pen.stroke(`M${m * 47} -8V-18M${m * 54} -10V-20`, dim(face, 0.4), 1.8) + pen.stroke(`M${m * 34} -88Q${m * 46} -74 ${m * 46} -54`, lit(main, 0.35), 2));
      // Limbs on the far side are darkened by 0.22, which sets them off from the near ones and
      // gives depth.
      figure.slot('armFar', 'armFar', arm(1, dim(main, 0.22)));
      figure.slot('legFar', 'legFar', leg(15, dim(main, 0.22)));
      figure.slot('legNear', 'legNear', leg(-16, main));
      // Trunk and loincloth share one slot on the hip, so the cloth cannot slip when the body
      // leans. The cloth comes second because it has to cover the lower edge of the trunk.
      figure.slot('body', 'hip', s('M-36 -82C-38 -108 38 -110 40 -84C42 -62 34 -44 26 -30Q2 -22 -24 -30C-34 -44 -36 -62 -36 -82Z', main, pen.flat(oval(8, -58, 22, 28), belly) + pen.stroke('M-6 -72Q8 -64 22 -72M8 -68V-50', dim(belly, 0.3), 2)) + s('M-32 -44Q2 -32 34 -46L36 -26L20 -20L8 -28L-6 -17L-18 -27L-32 -22Z', '#c8453a', pen.stroke('M-34 -40Q2 -28 36 -42', GOLD, 4), 2));
      const fur = (d: string) => pen.stroke(d, dim(main, 0.3), 2, 0.8);
      // The ears come first so that the skull covers their inner halves, then the fur, the face
      // and the mouth with its two fangs. At the end crown gives an empty string for a name
      // without one of its three signs, and as that counts as false the golden headband is drawn
      // instead. An ape therefore wears one or the other, not both.
      figure.slot(
        'head',
        'head',
        [-27, 43].map((x) => s(oval(x, -112, 9, 11), face, pen.flat(oval(x, -112, 4, 6), dim(face, 0.3)), 2)).join('') +
          s('M-26 -108C-34 -136 -14 -148 -4 -144L2 -156L10 -146L20 -154L22 -144C40 -144 48 -126 42 -106C40 -88 26 -78 10 -78C-10 -78 -24 -90 -26 -108Z', main, fur('M-20 -120Q-24 -108 -20 -98M36 -122Q40 -110 36 -98')) +
          s('M10 -116C4 -130 -18 -126 -16 -110Q-16 -104 -10 -100C-16 -82 0 -78 12 -79C28 -80 38 -86 33 -100Q40 -106 38 -114C34 -126 16 -128 10 -116Z', face, '', 2) +
          pen.flat(oval(12, -98, 2, 1.6), INK) + pen.flat(oval(19, -98, 2, 1.6), INK) + pen.solid('M-2 -92Q14 -98 30 -92Q28 -81 14 -81Q2 -82 -2 -92Z', '#6a1c2c', { line: 2, edge: 0, paint: '#6a1c2c', inside: pen.flat(oval(14, -80, 9, 5), '#ef7a80') }) + pen.flat('M2 -93L5 -86L9 -94Z', '#ffffff') + pen.flat('M20 -94L24 -86L27 -93Z', '#ffffff') +
          pen.stroke('M-12 -121L4 -116M34 -121L18 -116', dim(main, 0.5), 4) + (crown(pen, name, 8, -146, power) || pen.tube('M-24 -130Q8 -140 40 -129', GOLD, 4.4, 1.8)),
      );
      // The eyes have a slot of their own but hang from the head bone, so they follow each nod.
      // The right one is a little smaller, 5 against 5.5, because the face is turned to that side.
      figure.slot('eyes', 'head', eyes(pen, power, [-2, -109, 5.5], [25, -109, 5]));
      figure.slot('armNear', 'armNear', arm(-1, main));
    },
  },
  boar: {
    size: [130, 96],
    face: [48, -62, 108],
    coat: '#8a5a42',
    gait: 'step',
    strike: BITE,
    fall: fall(hooves),
    // A four-legged build: the far pair of legs is set before the body and the near pair after it,
    // so the trunk stands between them. The bones are named legFar and legNear in front and
    // hindFar and hindNear behind, which is what the falling pose turns.
    draw(figure, { main, belly, second, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -36);
      figure.bone('tail', 'hip', -52, -56, 0.5);
      figure.bone('hindFar', 'hip', -22, -26);
      figure.bone('legFar', 'hip', 24, -26);
      figure.bone('hindNear', 'hip', -38, -26);
      figure.bone('legNear', 'hip', 8, -26);
      figure.bone('head', 'hip', 18, -56);
      // The leg narrows towards the ground, for x = 24 from 14 to 34 at the top and from 16 to 33
      // at the foot. Below y = -8 the dark patch makes the hoof.
      const leg = (x: number, c: string) => s(`M${x - 10} -32L${x + 10} -32L${x + 8} -4L${x + 9} 0L${x - 8} 0Z`, c, pen.flat(`M${x - 16} -8H${x + 16}V4H${x - 16}Z`, '#3a2630'), 2.4);
      figure.slot('tail', 'tail', pen.tube('M-50 -56Q-66 -60 -64 -70Q-58 -76 -58 -66Q-62 -58 -72 -62', main, 5, 2));
      figure.slot('hindFar', 'hindFar', leg(-22, dim(main, 0.3)));
      figure.slot('legFar', 'legFar', leg(24, dim(main, 0.3)));
      // Eight bristles stand along the back before the trunk is drawn, so their roots vanish under
      // it. The sine runs from 0 to 3, nearly half a wave, and makes them follow the arch: the
      // first sits at y -70, the fifth near -83 and the last near -72. They also lean over step by
      // step, from -8 to 20 degrees. The five short strokes on the flank alternate between two
      // heights by i % 2.
      figure.slot('body', 'hip', range(8).map((i) => pen.at(-44 + i * 9, -70 - Math.sin((i / 7) * 3) * 13, s('M-7 6L-8 -15L8 4Z', dim(second, 0.35), '', 1.4), -8 + i * 4)).join('') + s('M-56 -44C-58 -74 -26 -88 8 -86C38 -84 48 -66 44 -46C40 -24 10 -18 -18 -19C-44 -20 -54 -30 -56 -44Z', main, pen.flat('M-50 -24Q-6 -38 46 -30L30 0L-40 0Z', belly) + range(5).map((i) => pen.stroke(`M${-38 + i * 14} ${-72 + (i % 2) * 10}l-4 8`, dim(main, 0.35), 2.2)).join('')));
      figure.slot('hindNear', 'hindNear', leg(-38, main));
      figure.slot('legNear', 'legNear', leg(8, main));
      // One ear comes before the skull and the other after it, which puts the skull between them.
      // The tusk has to come after the snout because it curls up over it.
      figure.slot(
        'head',
        'head',
        s('M44 -86L58 -108L64 -82Z', dim(main, 0.25), '', 2) +
          s('M12 -64C12 -92 44 -98 60 -80C72 -72 86 -66 90 -56Q92 -38 76 -36C54 -30 30 -30 20 -42Q12 -52 12 -64Z', main, pen.flat('M40 -40Q66 -50 96 -46V-20H40Z', belly, 0.8)) +
          s('M78 -66Q92 -68 94 -52Q94 -38 82 -38Q74 -50 78 -66Z', '#e89a94', pen.flat(oval(85, -57, 2.4, 3.6), '#6a2a34') + pen.flat(oval(86, -46, 2.2, 3.2), '#6a2a34'), 2) +
          s('M22 -84L18 -112L44 -92Z', main, pen.flat('M26 -88L23 -103L38 -92Z', '#e8a09a'), 2) +
          s('M52 -36C64 -34 76 -42 78 -62Q84 -36 66 -27Q54 -26 52 -36Z', ivory, '', 2) + pen.stroke('M34 -76L54 -70', INK, 4) + crown(pen, name, 36, -94, power),
      );
      // The head is seen from the side, so a single eye is passed.
      figure.slot('eyes', 'head', eyes(pen, power, [48, -63, 5.6]));
    },
  },
  bear: {
    size: [134, 148],
    face: [10, -112, 118],
    coat: '#7a4e34',
    gait: 'step',
    strike: {
      back: { hip: { x: -8, turn: -8 }, head: 8, armFar: -120, armNear: -60 },
      hit: { hip: { x: 26, y: 5, turn: 14 }, head: -10, armFar: 10, armNear: -30, legFar: -22, legNear: 12 },
    },
    fall: fall({ hip: { turn: -84, x: -24, y: 8 }, armFar: 40, armNear: 14, head: -10 }),
    // Upright like the ape and stacked in the same way, with the near arm last. There is no tail,
    // so poses meant for the bear must not count on such a bone.
    draw(figure, { main, belly, second, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -34);
      figure.bone('legFar', 'hip', 22, -30);
      figure.bone('legNear', 'hip', -22, -30);
      figure.bone('armFar', 'hip', 42, -84);
      figure.bone('armNear', 'hip', -40, -82);
      figure.bone('head', 'hip', 8, -94);
      // Both feet point to the right, so the claws are added to x and not mirrored: leg(22) has
      // them at 30, 37 and 44. They reach slightly below y 0 and so close off the sole.
      const leg = (x: number, c: string) => s(`M${x - 19} -40Q${x + 2} -48 ${x + 20} -38L${x + 18} -12Q${x + 28} -6 ${x + 25} 0L${x - 18} 0Q${x - 24} -20 ${x - 19} -40Z`, c, [8, 15, 22].map((t) => pen.flat(oval(x + t, -0.5, 2.8, 4), ivory)).join(''));
      // Three claws, 8 apart and mirrored by m. For m = 1 the first starts at 50 to 57 and ends in
      // a point at 57, -43.
      const claws = (m: number) => [0, 8, 16].map((t) => s(`M${m * (50 + t)} -58L${m * (57 + t)} -43L${m * (57 + t)} -60Z`, ivory, '', 0.8)).join('');
      // The claws go before the arm, whose paw ends at y -52. It covers their roots near -60, and
      // the last 9 units stick out below.
      const arm = (m: number, c: string) => claws(m) + s(`M${m * 28} -100C${m * 58} -104 ${m * 74} -90 ${m * 76} -68Q${m * 76} -52 ${m * 60} -52Q${m * 46} -52 ${m * 46} -64C${m * 40} -70 ${m * 30} -80 ${m * 28} -100Z`, c, pen.stroke(`M${m * 42} -92Q${m * 60} -88 ${m * 64} -72`, lit(main, 0.3), 2.2));
      figure.slot('armFar', 'armFar', arm(1, dim(main, 0.22)));
      figure.slot('legFar', 'legFar', leg(22, dim(main, 0.22)));
      figure.slot('legNear', 'legNear', leg(-22, main));
      figure.slot('body', 'hip', s('M-46 -66C-50 -108 52 -110 52 -68C54 -38 36 -20 4 -20C-28 -20 -44 -38 -46 -66Z', main, pen.flat(oval(10, -48, 30, 28), belly) + pen.flat('M-14 -96Q8 -78 34 -96L30 -86Q8 -68 -12 -86Z', mix(second, '#fff0d0', 0.6))));
      // No headband stands in for a missing crown here, unlike with the ape: an ordinary bear is
      // bareheaded. The muzzle must precede nose, mouth and teeth, which all lie on it.
      figure.slot(
        'head',
        'head',
        [-22, 40].map((x) => s(oval(x, -140, 12, 12), main, pen.flat(oval(x, -139, 6, 6), '#e8a48a'), 2.6)).join('') +
          s('M-32 -112C-34 -152 52 -154 50 -112C50 -90 32 -80 10 -80C-14 -80 -32 -92 -32 -112Z', main, range(3).map((i) => pen.stroke(`M${2 + i * 8} -146l2 8`, dim(main, 0.35), 2)).join('')) +
          s(oval(20, -98, 19, 15), lit(belly, 0.2), '', 2.4) + pen.solid('M12 -110Q21 -115 30 -110Q28 -102 21 -102Q14 -103 12 -110Z', '#2e1c26', { line: 1, edge: 1 }) + pen.solid('M9 -96Q21 -101 33 -96Q31 -86 21 -86Q12 -87 9 -96Z', '#7a2030', { line: 2, edge: 0, paint: '#7a2030' }) + pen.flat('M12 -97L15 -89L18 -98Z', '#ffffff') + pen.flat('M25 -98L28 -89L31 -97Z', '#ffffff') +
          pen.stroke('M-16 -126L2 -120M42 -126L28 -121', INK, 4) + crown(pen, name, 10, -142, power),
      );
      figure.slot('eyes', 'head', eyes(pen, power, [-4, -113, 5.6], [36, -113, 5]));
      figure.slot('armNear', 'armNear', arm(-1, main));
    },
  },
  snake: {
    size: [104, 136],
    face: [24, -106, 104],
    coat: '#4f9a4a',
    gait: 'hop',
    strike: {
      back: { hip: { x: -8 }, stem: -24, head: 20, jaw: 20 },
      hit: { hip: { x: 20 }, stem: 40, head: -22, jaw: 30 },
    },
    fall: fall({ hip: { scaleY: 0.9 }, stem: 84, head: -40, jaw: 12 }, { hip: { turn: -26, x: -4, y: -10 }, stem: -16, head: -10, jaw: 20 }),
    // The bones form a chain, hip to stem to head to jaw, so a bend of the stem carries the whole
    // upper part along. That is why the poses turn the head against the stem: in the hit the stem
    // goes 40 forward and the head takes 22 back, which leaves the face tilted by about 18.
    draw(figure, { main, belly, second, power, name }) {
      const { pen } = figure;
      const s = solid(pen);
      // The snake lies on the ground, so its hip is at the root itself and not at leg height.
      figure.bone('hip', 'root', 0, 0);
      figure.bone('tail', 'hip', -40, -12, 0.3);
      figure.bone('stem', 'hip', -4, -38);
      figure.bone('head', 'stem', 8, -96);
      figure.bone('jaw', 'head', 14, -100);
      // A row of stars, 17 apart: spots(-42, -26, 4) sets them at x = -26, -9, 8 and 25.
      const spots = (y: number, from: number, count: number) => range(count).map((i) => pen.flat(star(from + i * 17, y, 7.5, 0.6, 4), second)).join('');
      figure.slot('tail', 'tail', s('M-34 -22C-58 -24 -66 -38 -76 -52C-78 -26 -66 -4 -36 -4Z', main, pen.stroke('M-74 -46Q-66 -18 -36 -10', second, 4), 2.4));
      // Two rings in one slot, the wide lower one first, so that the upper one rests on it. Both
      // belong to the hip and stay put while the stem strikes.
      figure.slot('coil', 'hip', s('M-50 -18C-52 -36 54 -38 54 -18C54 0 28 2 2 2C-26 2 -48 0 -50 -18Z', main, spots(-22, -40, 6) + pen.flat('M-50 -6Q2 8 54 -6V8H-50Z', belly)) + s('M-36 -36C-38 -54 40 -56 40 -37C40 -22 20 -20 2 -20C-18 -20 -34 -22 -36 -36Z', main, spots(-42, -26, 4) + pen.flat('M-40 -28Q2 -14 44 -28V-10H-40Z', belly)));
      // The foot of the stem reaches down into the upper ring and its joint is there too, at y
      // -38, so leaning over does not part the two. Six belly lines run from y -88 to -38, each
      // sagging in the middle to look round.
      figure.slot('stem', 'stem', s('M-24 -38C-30 -62 -22 -84 -6 -100L26 -98C36 -84 28 -64 22 -38Q0 -28 -24 -38Z', main, pen.flat('M2 -106C30 -92 24 -62 20 -30H-2C-6 -56 -8 -84 2 -106Z', belly) + range(6).map((i) => pen.stroke(`M-6 ${-88 + i * 10}Q10 ${-83 + i * 10} 30 ${-88 + i * 10}`, dim(belly, 0.28), 2)).join('')));
      // The tongue is part of the jaw slot and drops with it. It is drawn before the jaw, which
      // hides its root. The whole slot precedes the head, so the upper lip closes over it.
      figure.slot('jaw', 'jaw', pen.stroke('M44 -92Q60 -90 66 -80M58 -88Q68 -90 74 -86', '#e2344a', 3.6) + s('M2 -98Q30 -88 56 -96Q54 -80 34 -78Q8 -78 2 -98Z', lit(belly, 0.1), '', 2.4));
      // The frill lies behind the skull and therefore comes first. The fangs belong to the head,
      // so they stay in place when the jaw opens.
      figure.slot(
        'head',
        'head',
        s('M-8 -104C-48 -100 -54 -128 -34 -150C-26 -130 -14 -126 2 -128Z', second, pen.stroke('M-34 -142Q-38 -118 -12 -108', dim(second, 0.4), 2.2), 2.4) +
          s('M-12 -106C-14 -136 20 -142 40 -130C56 -122 70 -112 66 -100C56 -92 30 -94 12 -90C-4 -90 -12 -96 -12 -106Z', main, pen.stroke('M68 -100Q40 -94 10 -94', INK, 2.2) + pen.flat(star(4, -124, 8, 0.6, 4), second)) +
          pen.flat(oval(59, -112, 2.2, 2), INK) + pen.flat('M40 -96L44 -82L49 -97Z', '#ffffff') + pen.flat('M54 -98L57 -87L61 -99Z', '#ffffff') + pen.stroke('M14 -127L36 -120', INK, 3.4) + crown(pen, name, 14, -134, power),
      );
      figure.slot('eyes', 'head', eyes(pen, power, [27, -112, 6.5]));
    },
  },
  toad: {
    size: [120, 100],
    face: [8, -58, 122],
    coat: '#7a9a44',
    gait: 'hop',
    strike: SPIT,
    fall: fall({ hip: { turn: -172, x: 0, y: -42 }, legFar: 20, legNear: -20 }),
    // The name is not taken from the look, so a toad gets no crown whatever it is called. Only the
    // front legs have bones; the hind ones are fixed to the hip.
    draw(figure, { main, belly, second, power }) {
      const { pen } = figure;
      const s = solid(pen);
      figure.bone('hip', 'root', 0, -10);
      figure.bone('legFar', 'hip', 36, -24);
      figure.bone('legNear', 'hip', -20, -22);
      figure.bone('head', 'hip', 8, -52);
      figure.bone('jaw', 'head', 8, -42);
      const wart = (x: number, y: number, r: number) => pen.solid(oval(x, y, r), second, { line: 1.4, edge: 1.4 });
      // Both thighs go in one slot ahead of the body, which covers their inner halves and leaves
      // the bulges at the sides.
      figure.slot('hind', 'hip', s('M-34 -36C-66 -40 -70 -6 -52 0H-20Z', dim(main, 0.15), pen.stroke('M-56 -26Q-50 -14 -34 -12', dim(main, 0.4), 2)) + s('M40 -34C62 -36 70 -8 56 0H30Z', dim(main, 0.3)));
      figure.slot('body', 'hip', s('M-46 -30C-48 -68 -18 -78 8 -78C40 -78 58 -60 56 -30C54 -8 36 -2 6 -2C-26 -2 -44 -10 -46 -30Z', main, pen.flat(oval(14, -10, 38, 24), belly)) + wart(-32, -46, 6) + wart(-22, -60, 4.4) + wart(-38, -30, 4.4) + wart(48, -46, 4));
      // The dark mouth and the tongue are painted inside the jaw and move with it. Its upper edge
      // runs along the lower edge of the head, which is set afterwards and overlaps the seam.
      figure.slot('jaw', 'jaw', s('M-22 -46Q14 -30 54 -46Q52 -18 14 -16Q-20 -18 -22 -46Z', lit(belly, 0.1), pen.flat('M-14 -44Q14 -30 48 -44L40 -34Q14 -24 -6 -34Z', '#8a2440') + pen.flat(oval(16, -29, 14, 5), '#f07a8a'), 2.6));
      // The two domes for the eyes come before the skull, which cuts off their lower part, so the
      // eyes seem to rise from the head.
      figure.slot('head', 'head', s(oval(-8, -84, 16, 16), main, '', 2.6) + s(oval(36, -84, 15, 15), main, '', 2.6) + s('M-30 -54C-32 -82 60 -84 60 -56Q60 -42 14 -38Q-28 -40 -30 -54Z', main, pen.stroke('M-28 -50Q14 -30 58 -50', INK, 3)) + wart(12, -68, 4) + wart(24, -73, 3) + wart(2, -74, 3) + pen.flat(oval(10, -58, 2, 1.6), INK) + pen.flat(oval(20, -58, 2, 1.6), INK));
      figure.slot('eyes', 'head', eyes(pen, power, [-5, -86, 8.5], [37, -86, 8]));
      // The toe lines darken c and not main, so they keep the same contrast on the shaded far leg.
      const leg = (x: number, c: string) => s(`M${x - 10} -30Q${x + 10} -34 ${x + 9} -12L${x + 20} -4Q${x + 20} 0 ${x + 14} 0H${x - 14}Q${x - 16} -14 ${x - 10} -30Z`, c, [2, 9].map((t) => pen.stroke(`M${x + t} -1V-7`, dim(c, 0.4), 1.8)).join(''), 2.4);
      // Even the far leg follows the body here, because both front legs stand in front of the
      // broad belly.
      figure.slot('legFar', 'legFar', leg(36, dim(main, 0.15)));
      figure.slot('legNear', 'legNear', leg(-20, main));
    },
  },
} satisfies Record<string, Beast>;
