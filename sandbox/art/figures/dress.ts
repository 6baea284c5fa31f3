import { dim, INK, LEATHER, lit, mix } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { BUILDS } from './builds';
import type { HeroLook } from './HeroLook';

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
  cape?: string;
}

const PLAIN = 'M-17 -77Q2 -82 20 -77C25 -66 24 -55 22 -44L-21 -44C-24 -55 -23 -66 -17 -77Z';
/** Broad shoulders over a narrow waist. */
const STRONG = 'M-23 -77Q2 -83 27 -77C27 -66 23 -54 21 -44L-20 -44C-22 -54 -24 -66 -23 -77Z';
const LONG = 'M-21 -48L22 -48C27 -36 34 -22 36 -12Q2 -4 -35 -11C-33 -22 -26 -36 -21 -48Z';
const SHORT = 'M-21 -48L22 -48C26 -40 30 -33 31 -26Q2 -20 -30 -25C-29 -33 -25 -40 -21 -48Z';

const SLEEVES = {
  wide: ['M9 -77Q20 -80 26 -71L40 -57Q43 -53 41 -47L42 -26Q32 -21 24 -29Q15 -42 10 -58Z', 'M-9 -77Q-18 -80 -24 -70L-39 -52Q-43 -47 -41 -42L-37 -19Q-26 -14 -18 -24Q-12 -42 -8 -58Z'],
  slim: ['M10 -77Q20 -79 25 -71L37 -56L28 -48L11 -62Z', 'M-8 -76Q-17 -79 -22 -71L-33 -51L-24 -43L-9 -62Z'],
  puffed: ['M9 -78Q25 -83 28 -70Q29 -62 33 -57L27 -49Q10 -54 9 -66Z', 'M-7 -78Q-24 -83 -27 -69Q-27 -60 -31 -51L-24 -44Q-8 -52 -7 -66Z'],
} as const;

export function drawDress(pen: Pen, look: HeroLook): Dress {
  const { cloth, under, accent, metal, power, rarity } = look;
  const TORSO = BUILDS[look.build].chin === 'square' ? STRONG : PLAIN;
  const solid = (d: string, colour: string, inside = '', edge = 3) => pen.solid(d, colour, { line: 2.2, edge, relief: 0.5, inside });
  const boots = (colour: string, legs?: string): [string, string] => {
    const boot = (x: number, y: number) =>
      (legs ? solid(`M${x - 7} -34L${x + 7} -34L${x + 6} ${y - 8}L${x - 7} ${y - 8}Z`, legs) : '') +
      solid(`M${x - 7} ${y - 15}L${x + 6} ${y - 15}L${x + 6} ${y - 8}Q${x + 14} ${y - 7} ${x + 13} ${y}L${x - 8} ${y}Z`, colour, pen.stroke(`M${x - 9} ${y - 13.5}H${x + 9}`, lit(colour, 0.5), 3));
    return [boot(12, -2), boot(-12, 0)];
  };
  const hem = (colour: string, width = 5) => pen.stroke('M-38 -13Q2 -4.5 39 -14', colour, width);
  const cloud = (x: number, y: number) => pen.stroke(`M${x - 6} ${y}q-1 -6 5 -5q3 -5 7 0q6 0 4 5q-4 3 -8 0`, lit(metal, 0.2), 1.7);
  /** Embroidery, for legends alone. */
  const clouds = rarity > 2 ? cloud(-22, -23) + cloud(21, -24) + cloud(-3, -20) : '';
  const folds = pen.stroke('M-12 -42Q-17 -26 -19 -12', dim(cloth, 0.4), 1.8, 0.7) + pen.stroke('M15 -42Q21 -26 23 -13', dim(cloth, 0.4), 1.8, 0.7) + pen.stroke('M3 -42Q4 -26 5 -10', dim(cloth, 0.4), 1.6, 0.5);
  const belt = (colour: string, high = 8) =>
    solid(`M-23 ${-50}Q1 -46 24 -50L24.5 ${-50 + high}Q1 ${-46 + high} -23.5 ${-50 + high}Z`, colour, '', 1.8) +
    (rarity > 1 ? pen.gem(4, -43.5, 5, power, { sides: 6, line: 1.6 }) : pen.solid(oval(4, -43.5, 4.5), metal, { line: 1.8, edge: 1.4 }));
  const sash = solid('M-9 -44Q-15 -32 -13 -20L-8 -23L-4 -18Q-4 -32 -3 -44Z', accent, pen.stroke('M-6 -42Q-9 -32 -8 -22', lit(accent, 0.5), 1.4, 0.8), 1.8);
  const [wideHand, slimHand] = [[-41, -38], [-29, -43]] as const;
  const mantle = solid('M-16 -78Q2 -72 20 -78C34 -56 38 -34 34 -14Q26 -20 18 -12Q8 -18 -2 -10Q-14 -16 -24 -9Q-34 -16 -44 -14C-40 -38 -32 -60 -16 -78Z', mix(accent, dim(power, 0.4), 0.4), pen.stroke('M-22 -60Q-32 -36 -32 -14', '#00000040', 2) + pen.stroke('M24 -62Q30 -40 27 -18', '#00000040', 2));
  const cape = look.cape ? mantle : undefined;
  /** A border of cloth, with a line of metal on finer clothes. */
  const band = (d: string, colour: string, width: number) => (rarity > 1 ? pen.stroke(d, metal, width + 4) : '') + pen.stroke(d, colour, width);
  const cuffs = (kind: keyof typeof SLEEVES, colour: string, trim: string): [string, string] => {
    const [far, near] = SLEEVES[kind];
    const wide = kind === 'wide';
    return [
      solid(far, dim(colour, 0.12), band(wide ? 'M43 -60L44 -20' : 'M39 -58L28 -46', trim, wide ? 17 : 9) + (wide ? pen.stroke('M22 -66Q30 -52 30 -34', dim(colour, 0.4), 1.6, 0.7) : ''), 2.4),
      solid(near, colour, band(wide ? 'M-43 -55L-39 -12' : 'M-36 -53L-24 -41', trim, wide ? 19 : 9) + (wide ? pen.stroke('M-20 -66Q-28 -50 -27 -28M-15 -60Q-20 -48 -20 -34', dim(colour, 0.4), 1.6, 0.7) : ''), 2.4),
    ];
  };
  const collar = (band: string) =>
    pen.flat('M-7 -84L9 -54L19 -84Z', lit(under, 0.35)) + pen.stroke('M19 -81Q15 -66 8 -57', band, 5) + pen.stroke('M-11 -81Q-2 -62 13 -45', band, 5.5);

  switch (look.dress) {
    case 'armour': {
      const plate = mix('#c3cede', cloth, 0.35);
      const tassets = [-21, -7, 8]
        .map((x, i) => solid(`M${x - 3} -47L${x + 14} -47L${x + 18 + i * 2} -25Q${x + 7} -20 ${x - 6 + i * 2} -25Z`, plate, pen.stroke(`M${x - 9} -29Q${x + 7} -23 ${x + 22} -29`, metal, 3)))
        .join('');
      const guard = (x: number, m: number) =>
        pen.at(x, -71, solid('M-12 6Q-15 -11 1 -12Q14 -11 12 4Q0 0 -12 6Z', plate, pen.stroke('M-14 4Q0 -3 14 2', metal, 3)) + pen.ball(0, -5, 2.6, metal, 1.4), 0, [m, 1]);
      const [far, near] = cuffs('slim', dim(cloth, 0.2), metal);
      return {
        legs: boots(dim(plate, 0.2), dim(cloth, 0.45)),
        skirt: solid(SHORT, dim(cloth, 0.2), folds) + tassets,
        torso:
          solid(TORSO, plate, pen.stroke('M3 -76L4 -44', dim(plate, 0.4), 2) + pen.stroke('M-19 -62Q3 -50 23 -62', dim(plate, 0.4), 1.8) + pen.stroke('M-14 -79Q3 -68 20 -79', metal, 5)) +
          pen.gem(4, -62, 6, power, { sides: 6, line: 1.8 }) + belt(LEATHER, 7),
        sleeves: [far + guard(19, 1), near + guard(-16, -1)],
        hand: slimHand,
        sash: '',
        cape,
      };
    }
    case 'gown': {
      const layer = 'M-21 -48L22 -48C27 -38 33 -28 35 -22Q28 -16 22 -22Q14 -14 7 -21Q-1 -14 -8 -21Q-16 -14 -22 -21Q-29 -16 -34 -21C-31 -30 -26 -38 -21 -48Z';
      return {
        legs: boots(lit(accent, 0.2)),
        skirt: solid(LONG, under, hem(accent, 4)) + solid(layer, cloth, folds + range(5).map((i) => pen.spark(-24 + i * 13, -29 + (i % 2) * 3, 3.4, lit(cloth, 0.75))).join('')),
        torso:
          solid('M-15 -77Q2 -82 18 -77C21 -66 19 -56 20 -44L-19 -44C-18 -56 -20 -66 -15 -77Z', cloth, pen.flat('M-16 -84Q2 -50 20 -84Z', look.skin) + pen.stroke('M-16 -80Q2 -56 20 -80', under, 4.5)) +
          pen.ball(3, -66, 3, power, 1.6) + belt(accent, 9),
        sleeves: cuffs('wide', mix(cloth, under, 0.55), accent),
        hand: wideHand,
        sash: solid('M-6 -44Q-17 -30 -22 -15L-15 -17L-12 -11Q-6 -28 0 -44Z', lit(accent, 0.25), '', 1.8),
        cape,
      };
    }
    case 'jacket':
      return {
        legs: boots(LEATHER, dim(mix(cloth, under, 0.25), 0.45)),
        skirt: solid(SHORT, cloth, folds + pen.stroke('M-33 -27Q2 -21 34 -28', under, 5)),
        torso: solid(TORSO, cloth, collar(under) + pen.stroke('M-22 -62L20 -46', dim(LEATHER, 0.2), 5)) + belt(LEATHER, 8),
        sleeves: cuffs('slim', cloth, LEATHER),
        hand: slimHand,
        sash: solid('M-18 -45L-6 -45L-5 -33Q-12 -29 -19 -33Z', LEATHER, pen.stroke('M-20 -40H-4', lit(LEATHER, 0.4), 2), 1.6),
        cape,
      };
    case 'coat':
      return {
        legs: boots(dim(cloth, 0.4)),
        skirt: solid(LONG, under, pen.stroke('M4 -44V-8', dim(under, 0.3), 1.8)) + solid('M-21 -48L-3 -48Q-6 -28 -8 -7Q-24 -8 -36 -12C-33 -24 -26 -36 -21 -48Z', cloth, hem(accent, 5) + clouds) + solid('M12 -48L22 -48C27 -36 34 -22 36 -13Q30 -10 20 -8Q18 -28 12 -48Z', cloth, hem(accent, 5)),
        torso: solid(TORSO, cloth, pen.flat('M-5 -84L2 -40L14 -40L18 -84Z', under) + pen.stroke('M-7 -82L2 -42', accent, 5) + pen.stroke('M20 -82L13 -42', accent, 5) + pen.stroke('M-3 -78Q6 -70 16 -78', dim(under, 0.25), 2)) + belt(dim(accent, 0.25), 6),
        sleeves: cuffs('wide', cloth, accent),
        hand: wideHand,
        sash,
        cape,
      };
    case 'furs': {
      const fur = lit(mix(LEATHER, '#e8d8c0', 0.7), 0.2);
      const tufts = (x: number, y: number, w: number) =>
        solid(`M${x - w} ${y + 3}L${x - w - 2} ${y - 4}Q${x - w / 2} ${y - 9} ${x} ${y - 8}Q${x + w / 2} ${y - 9} ${x + w + 2} ${y - 4}L${x + w} ${y + 3}L${x + w * 0.6} ${y + 1}L${x + w * 0.3} ${y + 5}L${x} ${y + 1}L${x - w * 0.3} ${y + 5}L${x - w * 0.6} ${y + 1}Z`, fur, '', 2);
      const [far, near] = cuffs('puffed', mix(cloth, look.skin, 0.1), LEATHER);
      return {
        legs: boots(dim(LEATHER, 0.25), dim(cloth, 0.5)),
        skirt: solid(SHORT, dim(cloth, 0.15), folds) + tufts(1, -26, 30),
        torso: solid(TORSO, cloth, pen.flat('M-4 -84L4 -56L14 -84Z', look.skin) + pen.stroke('M-6 -80L4 -57L16 -80', LEATHER, 3.5) + pen.stroke('M4 -56V-44', LEATHER, 2.5)) + tufts(2, -73, 23) + belt(LEATHER, 9),
        sleeves: [far, near],
        hand: slimHand,
        sash: solid('M-14 -44L-2 -44L-4 -26L-8 -30L-12 -25Z', fur, '', 1.8),
        cape,
      };
    }
    case 'war': {
      // Scales, a lion at the belt, guards like beasts on the shoulders.
      const plate = mix(mix('#98a4ba', metal, 0.25), cloth, 0.5);
      const scales = (from: number, to: number) => range(Math.round((to - from) / 5)).map((row) => range(9).map((i) => pen.stroke(`M${-26 + i * 7 + (row % 2) * 3.5} ${from + row * 5}q3.5 5 7 0`, dim(plate, 0.45), 1.3)).join('')).join('');
      const guard = (x: number, m: number) =>
        pen.at(x, -72, solid('M-8 10Q-20 4 -22 -8L-27 -18L-16 -14Q-4 -20 10 -10Q14 -2 10 8Q2 0 -8 10Z', metal, pen.stroke('M-18 -6Q-4 -12 8 -4', dim(metal, 0.4), 2)) + pen.ball(-9, -5, 3, power, 1.4), 0, [m, 1]);
      const [far, near] = cuffs('slim', dim(cloth, 0.25), metal);
      const panel = (d: string) => solid(d, plate, scales(-46, -14) + pen.stroke(d, metal, 5));
      return {
        legs: boots(dim(metal, 0.45), dim(cloth, 0.4)),
        skirt: solid(SHORT, dim(cloth, 0.25), folds) + panel('M-22 -48L-2 -48L-6 -18Q-20 -16 -33 -22Z') + panel('M10 -48L23 -48L33 -23Q24 -18 14 -18Z') + solid('M-4 -46H12L10 -14L4 -8L-3 -14Z', accent, pen.stroke('M-5 -18L4 -11L11 -18', metal, 3), 2),
        torso:
          solid(TORSO, plate, scales(-78, -44) + pen.flat('M-30 -90H34V-70Q2 -60 -30 -70Z', accent) + pen.stroke('M-26 -70Q2 -59 30 -70', metal, 4)) +
          solid(oval(4, -62, 10, 9), metal, pen.flat(oval(4, -62, 6), dim(metal, 0.3)), 2) + pen.gem(4, -62, 5, power, { sides: 8, line: 1.4 }) + belt(dim(accent, 0.3), 8) + solid('M-6 -51L4 -47L14 -51L13 -41L4 -35L-5 -41Z', metal, pen.stroke('M-3 -46L2 -43M11 -46L6 -43M0 -39H8', dim(metal, 0.6), 1.8), 1.6),
        sleeves: [far + guard(20, -1), near + guard(-17, 1)],
        hand: slimHand,
        sash: '',
        cape: cape ?? (rarity > 2 ? mantle : undefined),
      };
    }
    case 'royal': {
      return {
        legs: boots(dim(accent, 0.5)),
        skirt: solid(LONG, cloth, folds + hem(accent, 16) + hem(metal, 3) + pen.stroke('M-37 -19Q2 -11 38 -20', metal, 2.4) + cloud(-20, -30) + cloud(20, -32)) + solid('M-5 -46H13L16 -12Q5 -8 -8 -11Z', under, pen.stroke('M-4 -46L-7 -9M12 -46L15 -9', metal, 4) + cloud(4, -22) + cloud(4, -32), 2.4),
        torso: solid(TORSO, cloth, cloud(-12, -54) + cloud(14, -56) + collar(under)) + solid('M-22 -74Q2 -86 25 -74Q26 -66 20 -63Q8 -60 5 -50Q0 -60 -14 -62Q-23 -66 -22 -74Z', accent, pen.stroke('M-20 -67Q-2 -60 5 -51Q8 -60 24 -67', metal, 3.4), 2) + pen.ball(-8, -69, 2.4, power, 1) + pen.ball(14, -69, 2.4, power, 1) + belt(accent, 10),
        sleeves: cuffs('wide', cloth, metal),
        hand: wideHand,
        sash,
        cape: cape ?? (rarity > 2 && !look.back ? mantle : undefined),
      };
    }
    case 'bare': {
      const { skin } = look;
      const [far, near] = cuffs('slim', skin, metal);
      const muscle = pen.stroke('M-16 -64Q-6 -57 3 -63Q12 -57 22 -64M3 -63V-47M-6 -54Q3 -51 12 -54', dim(skin, 0.38), 1.9, 0.85);
      return {
        legs: boots(dim(accent, 0.3), cloth),
        skirt: solid(SHORT, cloth, folds + pen.stroke('M-33 -27Q2 -21 34 -28', metal, 4)) + solid('M-22 -49L8 -48L2 -20L-6 -26L-13 -17L-20 -24L-30 -20Z', accent, pen.stroke('M-29 -23L-20 -27L-13 -20L-6 -29L2 -23', lit(accent, 0.5), 2), 2),
        torso: solid(STRONG, skin, muscle) + pen.stroke('M22 -76Q16 -58 -18 -48', INK, 9) + pen.stroke('M22 -76Q16 -58 -18 -48', cloth, 5.4) + [[-16, -72], [-12, -66], [-5, -61], [3, -59], [11, -61], [18, -66], [22, -72]].map(([x, y]) => pen.ball(x!, y!, 3.2, mix(metal, accent, 0.4), 1.2)).join('') + belt(dim(accent, 0.3), 9),
        sleeves: [far, near],
        hand: slimHand,
        sash: '',
        cape,
      };
    }
    case 'kasaya': {
      const seams = [-30, -16, -2, 12, 26].map((x) => pen.stroke(`M${x} -90L${x - 14} 0`, metal, 1.8, 0.9)).join('');
      const robe = lit(mix(cloth, '#f0d8a0', 0.6), 0.2);
      return {
        legs: boots('#8a6a4a'),
        skirt: solid(LONG, robe, hem(dim(cloth, 0.2), 5)) + solid('M-21 -48L20 -48Q20 -30 6 -18Q-16 -14 -34 -16C-32 -26 -26 -36 -21 -48Z', '#c8402f', seams + pen.stroke('M-21 -28Q6 -22 14 -42M-40 -28H10', metal, 1.8), 2.6),
        torso: solid(TORSO, robe, collar(lit(robe, 0.5))) + solid('M-21 -77L-4 -80Q6 -60 22 -52L21 -42L-21 -43C-24 -56 -25 -68 -21 -77Z', '#c8402f', seams, 2.4) + solid(oval(-5, -69, 4.4), metal, '', 1) + [[-8, -74], [-3, -64], [4, -58], [12, -58], [18, -65], [21, -73]].map(([x, y]) => pen.ball(x!, y!, 3, '#7a4a30', 1.2)).join(''),
        sleeves: cuffs('wide', robe, dim(cloth, 0.1)),
        hand: wideHand,
        sash: '',
        cape,
      };
    }
    default:
      return {
        legs: boots(dim(accent, 0.45)),
        skirt: solid(LONG, cloth, folds + clouds + (rarity > 1 ? hem(metal, 17) : '') + hem(accent, 13) + hem(under, 5)),
        torso: solid(TORSO, cloth, collar(under)) + belt(accent, 9),
        sleeves: cuffs('wide', cloth, under),
        hand: wideHand,
        sash,
        cape,
      };
  }
}
