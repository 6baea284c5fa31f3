/*
 * Draws a hero's clothing as strings of vector art, one or two per layer, in one of ten outfits.
 * drawDress makes a single Tailor for the look, picks the outfit by look.dress and hands the
 * Tailor over; the outfit cuts its pieces from shared shapes and the look's colours. Within a
 * layer, art joined later lies over what came before, so the order of the sums matters. The layers
 * share one frame of coordinates, with y growing downwards, the waist near -48 and the near arm on
 * the negative x side.
 */
import { dim, INK, LEATHER, lit, mix } from '../colours';
import { oval, type Pen, range } from '../Pen';
import type { HeroLook } from './HeroLook';
import { STRONG, Tailor } from './Tailor';

export type DressName = 'robe' | 'armour' | 'gown' | 'jacket' | 'coat' | 'furs' | 'war' | 'royal' | 'bare' | 'kasaya';

/** What a hero wears, in its layers. */
export interface Dress {
  legs: readonly [far: string, near: string];
  skirt: string;
  torso: string;
  /** The arm away from the eye, and the near one; both without hands. */
  sleeves: readonly [far: string, near: string];
  /** The hand of the near arm. */
  hand: readonly [x: number, y: number];
  /** Hangs from the belt. */
  sash: string;
  /**
   * A dress that sets this key replaces the cape drawDress would give it, even when the value is
   * undefined.
   */
  cape?: string | undefined;
}

/**
 * Both skirt outlines start from the same waist, x -21 to 22 at y -48, so either fits under the
 * same trunk and belt. This one falls to about y -8 in the middle of its hem, SHORT to about -23.
 */
const LONG = 'M-21 -48L22 -48C27 -36 34 -22 36 -12Q2 -4 -35 -11C-33 -22 -26 -36 -21 -48Z';
const SHORT = 'M-21 -48L22 -48C26 -40 30 -33 31 -26Q2 -20 -30 -25C-29 -33 -25 -40 -21 -48Z';
/**
 * Goes with the 'wide' sleeves, and SLIM_HAND with the 'slim' and 'puffed' ones. Change the cut of
 * a dress's sleeves and its hand point must change too, or the hand leaves the cuff.
 */
const WIDE_HAND = [-41, -38] as const;
const SLIM_HAND = [-29, -43] as const;

/**
 * The Record type makes the compiler ask for an entry for each DressName. An entry may leave out
 * the sash, because drawDress fills it in.
 */
const DRESSES: Readonly<Record<DressName, (tailor: Tailor) => Omit<Dress, 'sash'> & Partial<Dress>>> = {
  // The skirt's hems are laid from the largest number to the smallest, 17, 13 and 5, so that the
  // later, narrower bands leave part of the earlier ones showing. The metal band appears only
  // above rarity 1.
  robe(tailor) {
    const { look: { cloth, under, accent, metal, rarity } } = tailor;
    return {
      legs: tailor.boots(dim(accent, 0.45)),
      skirt: tailor.solid(LONG, cloth, tailor.folds + tailor.clouds + (rarity > 1 ? tailor.hem(metal, 17) : '') + tailor.hem(accent, 13) + tailor.hem(under, 5)),
      torso: tailor.solid(tailor.trunk, cloth, tailor.collar(under)) + tailor.belt(accent, 9),
      sleeves: tailor.sleeves('wide', cloth, under),
      hand: WIDE_HAND,
      sash: tailor.sash,
    };
  },

  armour(tailor) {
    const { pen, look: { cloth, metal, power } } = tailor;
    const plate = mix('#c3cede', cloth, 0.35);
    // Three plates that overlap by a few units at the waist and splay to the right, as i * 2
    // shifts only their lower corners. The first runs from -24 to -7 on top and from -27 to -3
    // below; the last from 5 to 22 and from 6 to 30.
    const tassets = [-21, -7, 8]
      .map((x, i) => tailor.solid(`M${x - 3} -47L${x + 14} -47L${x + 18 + i * 2} -25Q${x + 7} -20 ${x - 6 + i * 2} -25Z`, plate, pen.stroke(`M${x - 9} -29Q${x + 7} -23 ${x + 22} -29`, metal, 3)))
      .join('');
    // A shoulder plate set at x, where m of -1 mirrors it for the near arm. It is joined after the
    // sleeve, so it covers the top of the arm.
    const guard = (x: number, m: number) =>
      pen.at(x, -71, tailor.solid('M-12 6Q-15 -11 1 -12Q14 -11 12 4Q0 0 -12 6Z', plate, pen.stroke('M-14 4Q0 -3 14 2', metal, 3)) + pen.ball(0, -5, 2.6, metal, 1.4), 0, [m, 1]);
    const [far, near] = tailor.sleeves('slim', dim(cloth, 0.2), metal);
    return {
      legs: tailor.boots(dim(plate, 0.2), dim(cloth, 0.45)),
      skirt: tailor.solid(SHORT, dim(cloth, 0.2), tailor.folds) + tassets,
      torso:
        tailor.solid(tailor.trunk, plate, pen.stroke('M3 -76L4 -44', dim(plate, 0.4), 2) + pen.stroke('M-19 -62Q3 -50 23 -62', dim(plate, 0.4), 1.8) + pen.stroke('M-14 -79Q3 -68 20 -79', metal, 5)) +
        pen.gem(4, -62, 6, power, { sides: 6, line: 1.8 }) + tailor.belt(LEATHER, 7),
      sleeves: [far + guard(19, 1), near + guard(-16, -1)],
      hand: SLIM_HAND,
    };
  },

  gown(tailor) {
    const { pen, look: { cloth, under, accent, power, skin } } = tailor;
    // A shorter overskirt with a scalloped lower edge. It is drawn after the LONG skirt in the
    // under colour, which stays visible below the scallops.
    const layer = 'M-21 -48L22 -48C27 -38 33 -28 35 -22Q28 -16 22 -22Q14 -14 7 -21Q-1 -14 -8 -21Q-16 -14 -22 -21Q-29 -16 -34 -21C-31 -30 -26 -38 -21 -48Z';
    return {
      legs: tailor.boots(lit(accent, 0.2)),
      skirt:
        tailor.solid(LONG, under, tailor.hem(accent, 4)) +
        tailor.solid(layer, cloth, tailor.folds + range(5).map((i) => pen.spark(-24 + i * 13, -29 + (i % 2) * 3, 3.4, lit(cloth, 0.75))).join('')),
      torso:
        tailor.solid('M-15 -77Q2 -82 18 -77C21 -66 19 -56 20 -44L-19 -44C-18 -56 -20 -66 -15 -77Z', cloth, pen.flat('M-16 -84Q2 -50 20 -84Z', skin) + pen.stroke('M-16 -80Q2 -56 20 -80', under, 4.5)) +
        pen.ball(3, -66, 3, power, 1.6) + tailor.belt(accent, 9),
      sleeves: tailor.sleeves('wide', mix(cloth, under, 0.55), accent),
      hand: WIDE_HAND,
      sash: tailor.solid('M-6 -44Q-17 -30 -22 -15L-15 -17L-12 -11Q-6 -28 0 -44Z', lit(accent, 0.25), '', 1.8),
    };
  },

  jacket(tailor) {
    const { pen, look: { cloth, under } } = tailor;
    return {
      legs: tailor.boots(LEATHER, dim(mix(cloth, under, 0.25), 0.45)),
      skirt: tailor.solid(SHORT, cloth, tailor.folds + pen.stroke('M-33 -27Q2 -21 34 -28', under, 5)),
      torso:
        tailor.solid(tailor.trunk, cloth, tailor.collar(under) + pen.stroke('M-22 -62L20 -46', dim(LEATHER, 0.2), 5)) +
        tailor.belt(LEATHER, 8),
      sleeves: tailor.sleeves('slim', cloth, LEATHER),
      hand: SLIM_HAND,
      sash: tailor.solid('M-18 -45L-6 -45L-5 -33Q-12 -29 -19 -33Z', LEATHER, pen.stroke('M-20 -40H-4', lit(LEATHER, 0.4), 2), 1.6),
    };
  },

  // The skirt is three pieces: the under colour in full length, then two fronts of cloth over it.
  // The fronts stand apart from x -3 to 12 at the waist and from about -8 to 20 at the hem, and
  // the under skirt shows through that gap.
  coat(tailor) {
    const { pen, look: { cloth, under, accent } } = tailor;
    return {
      legs: tailor.boots(dim(cloth, 0.4)),
      skirt:
        tailor.solid(LONG, under, pen.stroke('M4 -44V-8', dim(under, 0.3), 1.8)) +
        tailor.solid('M-21 -48L-3 -48Q-6 -28 -8 -7Q-24 -8 -36 -12C-33 -24 -26 -36 -21 -48Z', cloth, tailor.hem(accent, 5) + tailor.clouds) +
        tailor.solid('M12 -48L22 -48C27 -36 34 -22 36 -13Q30 -10 20 -8Q18 -28 12 -48Z', cloth, tailor.hem(accent, 5)),
      torso:
        tailor.solid(tailor.trunk, cloth, pen.flat('M-5 -84L2 -40L14 -40L18 -84Z', under) + pen.stroke('M-7 -82L2 -42', accent, 5) + pen.stroke('M20 -82L13 -42', accent, 5) + pen.stroke('M-3 -78Q6 -70 16 -78', dim(under, 0.25), 2)) +
        tailor.belt(dim(accent, 0.25), 6),
      sleeves: tailor.sleeves('wide', cloth, accent),
      hand: WIDE_HAND,
      sash: tailor.sash,
    };
  },

  furs(tailor) {
    const { pen, look: { cloth, skin } } = tailor;
    const fur = lit(mix(LEATHER, '#e8d8c0', 0.7), 0.2);
    // A band of fur centred on x, reaching w + 2 to either side, with a zigzag lower edge between
    // y + 1 and y + 5. With y -26 and w 30 it hides the hem of the SHORT skirt; with y -73 and w
    // 23 it lies across the shoulders.
    const tufts = (x: number, y: number, w: number) =>
      tailor.solid(`M${x - w} ${y + 3}L${x - w - 2} ${y - 4}Q${x - w / 2} ${y - 9} ${x} ${y - 8}Q${x + w / 2} ${y - 9} ${x + w + 2} ${y - 4}L${x + w} ${y + 3}L${x + w * 0.6} ${y + 1}L${x + w * 0.3} ${y + 5}L${x} ${y + 1}L${x - w * 0.3} ${y + 5}L${x - w * 0.6} ${y + 1}Z`, fur, '', 2);
    return {
      legs: tailor.boots(dim(LEATHER, 0.25), dim(cloth, 0.5)),
      skirt: tailor.solid(SHORT, dim(cloth, 0.15), tailor.folds) + tufts(1, -26, 30),
      torso:
        tailor.solid(tailor.trunk, cloth, pen.flat('M-4 -84L4 -56L14 -84Z', skin) + pen.stroke('M-6 -80L4 -57L16 -80', LEATHER, 3.5) + pen.stroke('M4 -56V-44', LEATHER, 2.5)) +
        tufts(2, -73, 23) + tailor.belt(LEATHER, 9),
      sleeves: tailor.sleeves('puffed', mix(cloth, skin, 0.1), LEATHER),
      hand: SLIM_HAND,
      sash: tailor.solid('M-14 -44L-2 -44L-4 -26L-8 -30L-12 -25Z', fur, '', 1.8),
    };
  },

  /** Scales, a lion at the belt, guards like beasts on the shoulders. */
  war(tailor) {
    const { pen, look: { cloth, accent, metal, power, rarity } } = tailor;
    const plate = mix(mix('#98a4ba', metal, 0.25), cloth, 0.5);
    // Rows of small arcs, 5 apart, with odd rows moved by half an arc, 3.5, so that they interlock
    // like tiles. The height is rounded to whole rows: -46 to -14 gives 32 / 5, so 6 rows, the
    // last at -21.
    const scales = (from: number, to: number) => range(Math.round((to - from) / 5)).map((row) => range(9).map((i) => pen.stroke(`M${-26 + i * 7 + (row % 2) * 3.5} ${from + row * 5}q3.5 5 7 0`, dim(plate, 0.45), 1.3)).join('')).join('');
    // The spike of this guard points left as drawn, so the near arm takes it unmirrored and the
    // far arm takes m -1, the reverse of the signs in armour.
    const guard = (x: number, m: number) =>
      pen.at(x, -72, tailor.solid('M-8 10Q-20 4 -22 -8L-27 -18L-16 -14Q-4 -20 10 -10Q14 -2 10 8Q2 0 -8 10Z', metal, pen.stroke('M-18 -6Q-4 -12 8 -4', dim(metal, 0.4), 2)) + pen.ball(-9, -5, 3, power, 1.4), 0, [m, 1]);
    const [far, near] = tailor.sleeves('slim', dim(cloth, 0.25), metal);
    // The outline serves twice, as the plate's shape and as its metal border. The border comes
    // after the scales so that they don't cross it.
    const panel = (d: string) => tailor.solid(d, plate, scales(-46, -14) + pen.stroke(d, metal, 5));
    return {
      legs: tailor.boots(dim(metal, 0.45), dim(cloth, 0.4)),
      skirt:
        tailor.solid(SHORT, dim(cloth, 0.25), tailor.folds) + panel('M-22 -48L-2 -48L-6 -18Q-20 -16 -33 -22Z') +
        panel('M10 -48L23 -48L33 -23Q24 -18 14 -18Z') +
        tailor.solid('M-4 -46H12L10 -14L4 -8L-3 -14Z', accent, pen.stroke('M-5 -18L4 -11L11 -18', metal, 3), 2),
      torso:
        tailor.solid(tailor.trunk, plate, scales(-78, -44) + pen.flat('M-30 -90H34V-70Q2 -60 -30 -70Z', accent) + pen.stroke('M-26 -70Q2 -59 30 -70', metal, 4)) +
        tailor.solid(oval(4, -62, 10, 9), metal, pen.flat(oval(4, -62, 6), dim(metal, 0.3)), 2) + pen.gem(4, -62, 5, power, { sides: 8, line: 1.4 }) + tailor.belt(dim(accent, 0.3), 8) + tailor.solid('M-6 -51L4 -47L14 -51L13 -41L4 -35L-5 -41Z', metal, pen.stroke('M-3 -46L2 -43M11 -46L6 -43M0 -39H8', dim(metal, 0.6), 1.8), 1.6),
      sleeves: [far + guard(20, -1), near + guard(-17, 1)],
      hand: SLIM_HAND,
      cape: tailor.cape(rarity > 2),
    };
  },

  // The cape gets true above rarity 2 only if the look has no back; war looks at the rarity alone.
  // In the skirt the front panel comes last, over the hems that run the whole way round.
  royal(tailor) {
    const { pen, look: { cloth, under, accent, metal, power, rarity, back } } = tailor;
    return {
      legs: tailor.boots(dim(accent, 0.5)),
      skirt:
        tailor.solid(LONG, cloth, tailor.folds + tailor.hem(accent, 16) + tailor.hem(metal, 3) + pen.stroke('M-37 -19Q2 -11 38 -20', metal, 2.4) + tailor.cloud(-20, -30) + tailor.cloud(20, -32)) +
        tailor.solid('M-5 -46H13L16 -12Q5 -8 -8 -11Z', under, pen.stroke('M-4 -46L-7 -9M12 -46L15 -9', metal, 4) + tailor.cloud(4, -22) + tailor.cloud(4, -32), 2.4),
      torso:
        tailor.solid(tailor.trunk, cloth, tailor.cloud(-12, -54) + tailor.cloud(14, -56) + tailor.collar(under)) +
        tailor.solid('M-22 -74Q2 -86 25 -74Q26 -66 20 -63Q8 -60 5 -50Q0 -60 -14 -62Q-23 -66 -22 -74Z', accent, pen.stroke('M-20 -67Q-2 -60 5 -51Q8 -60 24 -67', metal, 3.4), 2) +
        pen.ball(-8, -69, 2.4, power, 1) + pen.ball(14, -69, 2.4, power, 1) + tailor.belt(accent, 10),
      sleeves: tailor.sleeves('wide', cloth, metal),
      hand: WIDE_HAND,
      sash: tailor.sash,
      cape: tailor.cape(rarity > 2 && !back),
    };
  },

  // Stands on the STRONG outline filled with skin, and the sleeves get skin for their cloth, so
  // chest and arms look uncovered. The strap is one path stroked twice, ink at 9 and cloth at 5.4,
  // which leaves an ink edge of 1.8 on either side.
  bare(tailor) {
    const { pen, look: { cloth, accent, metal, skin } } = tailor;
    const muscle = pen.stroke('M-16 -64Q-6 -57 3 -63Q12 -57 22 -64M3 -63V-47M-6 -54Q3 -51 12 -54', dim(skin, 0.38), 1.9, 0.85);
    return {
      legs: tailor.boots(dim(accent, 0.3), cloth),
      skirt:
        tailor.solid(SHORT, cloth, tailor.folds + pen.stroke('M-33 -27Q2 -21 34 -28', metal, 4)) +
        tailor.solid('M-22 -49L8 -48L2 -20L-6 -26L-13 -17L-20 -24L-30 -20Z', accent, pen.stroke('M-29 -23L-20 -27L-13 -20L-6 -29L2 -23', lit(accent, 0.5), 2), 2),
      torso:
        tailor.solid(STRONG, skin, muscle) + pen.stroke('M22 -76Q16 -58 -18 -48', INK, 9) +
        pen.stroke('M22 -76Q16 -58 -18 -48', cloth, 5.4) +
        [[-16, -72], [-12, -66], [-5, -61], [3, -59], [11, -61], [18, -66], [22, -72]].map(([x, y]) => pen.ball(x!, y!, 3.2, mix(metal, accent, 0.4), 1.2)).join('') +
        tailor.belt(dim(accent, 0.3), 9),
      sleeves: tailor.sleeves('slim', skin, metal),
      hand: SLIM_HAND,
    };
  },

  kasaya(tailor) {
    const { pen, look: { cloth, metal } } = tailor;
    // Slanted lines over the full height, from y -90 to 0, moving 14 to the left on the way down.
    // Skirt and torso use the same set, so the seams run on from one part of the wrap to the
    // other.
    const seams = [-30, -16, -2, 12, 26].map((x) => pen.stroke(`M${x} -90L${x - 14} 0`, metal, 1.8, 0.9)).join('');
    // Only the robe, its hem and its cuffs follow the look's cloth. The red wrap, the boots and
    // the beads have fixed colours.
    const robe = lit(mix(cloth, '#f0d8a0', 0.6), 0.2);
    return {
      legs: tailor.boots('#8a6a4a'),
      skirt:
        tailor.solid(LONG, robe, tailor.hem(dim(cloth, 0.2), 5)) +
        tailor.solid('M-21 -48L20 -48Q20 -30 6 -18Q-16 -14 -34 -16C-32 -26 -26 -36 -21 -48Z', '#c8402f', seams + pen.stroke('M-21 -28Q6 -22 14 -42M-40 -28H10', metal, 1.8), 2.6),
      torso:
        tailor.solid(tailor.trunk, robe, tailor.collar(lit(robe, 0.5))) +
        tailor.solid('M-21 -77L-4 -80Q6 -60 22 -52L21 -42L-21 -43C-24 -56 -25 -68 -21 -77Z', '#c8402f', seams, 2.4) +
        tailor.solid(oval(-5, -69, 4.4), metal, '', 1) +
        [[-8, -74], [-3, -64], [4, -58], [12, -58], [18, -65], [21, -73]].map(([x, y]) => pen.ball(x!, y!, 3, '#7a4a30', 1.2)).join(''),
      sleeves: tailor.sleeves('wide', robe, dim(cloth, 0.1)),
      hand: WIDE_HAND,
    };
  },
};

/**
 * The outfit is spread last, so its own sash or cape wins over these defaults. The default cape is
 * drawn in any case, even for war and royal, which then replace it.
 */
export function drawDress(pen: Pen, look: HeroLook): Dress {
  const tailor = new Tailor(pen, look);
  return { sash: '', cape: tailor.cape(), ...DRESSES[look.dress](tailor) };
}
