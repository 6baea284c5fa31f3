import { dim, LEATHER, lit, mix } from '../colours';
import { oval, type Pen, range } from '../Pen';
import type { HeroLook } from './HeroLook';

/** What a hero wears, in its layers. */
export interface Dress {
  legs: readonly [far: string, near: string];
  skirt: string;
  torso: string;
  /** The arm away from the eye, and the near one; both without hands. */
  sleeves: readonly [far: string, near: string];
  /** Hangs from the belt. */
  sash: string;
  cape?: string;
}

const TORSO = 'M-17 -77Q2 -82 20 -77C25 -66 24 -55 22 -44L-21 -44C-24 -55 -23 -66 -17 -77Z';
const LONG = 'M-21 -48L22 -48C27 -36 34 -22 36 -12Q2 -4 -35 -11C-33 -22 -26 -36 -21 -48Z';
const SHORT = 'M-21 -48L22 -48C26 -40 30 -33 31 -26Q2 -20 -30 -25C-29 -33 -25 -40 -21 -48Z';

const SLEEVES = {
  wide: ['M9 -77Q20 -79 26 -71L42 -55Q44 -40 33 -37Q20 -42 11 -58Z', 'M-9 -76Q-18 -79 -23 -70L-37 -50Q-40 -37 -30 -34Q-17 -38 -10 -58Z'],
  slim: ['M10 -77Q20 -79 25 -71L37 -56L28 -48L11 -62Z', 'M-8 -76Q-17 -79 -22 -71L-33 -51L-24 -43L-9 -62Z'],
  puffed: ['M9 -78Q25 -83 28 -70Q29 -62 33 -57L27 -49Q10 -54 9 -66Z', 'M-7 -78Q-24 -83 -27 -69Q-27 -60 -31 -51L-24 -44Q-8 -52 -7 -66Z'],
} as const;

export function drawDress(pen: Pen, look: HeroLook): Dress {
  const { cloth, under, accent, metal, power, rarity } = look;
  const solid = (d: string, colour: string, inside = '', edge = 3) => pen.solid(d, colour, { line: 2.2, edge, relief: 0.5, inside });
  const boots = (colour: string, legs?: string): [string, string] => {
    const boot = (x: number, y: number) =>
      (legs ? solid(`M${x - 7} -34L${x + 7} -34L${x + 6} ${y - 8}L${x - 7} ${y - 8}Z`, legs) : '') +
      solid(`M${x - 7} ${y - 15}L${x + 6} ${y - 15}L${x + 6} ${y - 8}Q${x + 14} ${y - 7} ${x + 13} ${y}L${x - 8} ${y}Z`, colour, pen.stroke(`M${x - 9} ${y - 13.5}H${x + 9}`, lit(colour, 0.5), 3));
    return [boot(12, -2), boot(-12, 0)];
  };
  const hem = (colour: string, width = 5) => pen.stroke('M-38 -13Q2 -4.5 39 -14', colour, width);
  const folds = pen.stroke('M-12 -42Q-17 -26 -19 -12', dim(cloth, 0.4), 1.8, 0.7) + pen.stroke('M15 -42Q21 -26 23 -13', dim(cloth, 0.4), 1.8, 0.7) + pen.stroke('M3 -42Q4 -26 5 -10', dim(cloth, 0.4), 1.6, 0.5);
  const belt = (colour: string, high = 8) =>
    solid(`M-23 ${-50}Q1 -46 24 -50L24.5 ${-50 + high}Q1 ${-46 + high} -23.5 ${-50 + high}Z`, colour, '', 1.8) +
    (rarity > 1 ? pen.gem(4, -43.5, 5, power, { sides: 6, line: 1.6 }) : pen.solid(oval(4, -43.5, 4.5), metal, { line: 1.8, edge: 1.4 }));
  const sash = solid('M-9 -44Q-15 -32 -13 -20L-8 -23L-4 -18Q-4 -32 -3 -44Z', accent, pen.stroke('M-6 -42Q-9 -32 -8 -22', lit(accent, 0.5), 1.4, 0.8), 1.8);
  const cape = look.cape ? solid('M-16 -78Q2 -72 20 -78C34 -56 38 -34 34 -14Q26 -20 18 -12Q8 -18 -2 -10Q-14 -16 -24 -9Q-34 -16 -44 -14C-40 -38 -32 -60 -16 -78Z', mix(accent, '#7a1f35', 0.35), pen.stroke('M-22 -60Q-32 -36 -32 -14', '#00000040', 2) + pen.stroke('M24 -62Q30 -40 27 -18', '#00000040', 2)) : undefined;
  const cuffs = (kind: keyof typeof SLEEVES, colour: string, trim: string): [string, string] => {
    const [far, near] = SLEEVES[kind];
    const wide = kind === 'wide';
    return [
      solid(far, dim(colour, 0.12), pen.stroke(wide ? 'M45 -56Q45 -38 32 -35' : 'M39 -58L28 -46', trim, wide ? 12 : 8), 2.4),
      solid(near, colour, pen.stroke(wide ? 'M-40 -51Q-42 -35 -29 -32' : 'M-36 -53L-24 -41', trim, wide ? 12 : 8), 2.4),
    ];
  };
  const collar = (band: string) =>
    pen.flat('M-7 -84L9 -54L19 -84Z', lit(under, 0.35)) + pen.stroke('M19 -81Q15 -66 8 -57', band, 5) + pen.stroke('M-11 -81Q-2 -62 13 -45', band, 5.5);

  switch (look.dress) {
    case 1: {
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
        sash: '',
        cape,
      };
    }
    case 2: {
      const layer = 'M-21 -48L22 -48C27 -38 33 -28 35 -22Q28 -16 22 -22Q14 -14 7 -21Q-1 -14 -8 -21Q-16 -14 -22 -21Q-29 -16 -34 -21C-31 -30 -26 -38 -21 -48Z';
      return {
        legs: boots(lit(accent, 0.2)),
        skirt: solid(LONG, under, hem(accent, 4)) + solid(layer, cloth, folds + range(5).map((i) => pen.spark(-24 + i * 13, -29 + (i % 2) * 3, 3.4, lit(cloth, 0.75))).join('')),
        torso:
          solid('M-15 -77Q2 -82 18 -77C21 -66 19 -56 20 -44L-19 -44C-18 -56 -20 -66 -15 -77Z', cloth, pen.flat('M-16 -84Q2 -50 20 -84Z', look.skin) + pen.stroke('M-16 -80Q2 -56 20 -80', under, 4.5)) +
          pen.ball(3, -66, 3, power, 1.6) + belt(accent, 9),
        sleeves: cuffs('wide', mix(cloth, under, 0.55), accent),
        sash: solid('M-6 -44Q-17 -30 -22 -15L-15 -17L-12 -11Q-6 -28 0 -44Z', lit(accent, 0.25), '', 1.8),
        cape,
      };
    }
    case 3:
      return {
        legs: boots(LEATHER, dim(mix(cloth, under, 0.25), 0.45)),
        skirt: solid(SHORT, cloth, folds + pen.stroke('M-33 -27Q2 -21 34 -28', under, 5)),
        torso: solid(TORSO, cloth, collar(under) + pen.stroke('M-22 -62L20 -46', dim(LEATHER, 0.2), 5)) + belt(LEATHER, 8),
        sleeves: cuffs('slim', cloth, LEATHER),
        sash: solid('M-18 -45L-6 -45L-5 -33Q-12 -29 -19 -33Z', LEATHER, pen.stroke('M-20 -40H-4', lit(LEATHER, 0.4), 2), 1.6),
        cape,
      };
    case 4:
      return {
        legs: boots(dim(cloth, 0.4)),
        skirt: solid(LONG, under, pen.stroke('M4 -44V-8', dim(under, 0.3), 1.8)) + solid('M-21 -48L-3 -48Q-6 -28 -8 -7Q-24 -8 -36 -12C-33 -24 -26 -36 -21 -48Z', cloth, hem(accent, 5)) + solid('M12 -48L22 -48C27 -36 34 -22 36 -13Q30 -10 20 -8Q18 -28 12 -48Z', cloth, hem(accent, 5)),
        torso: solid(TORSO, cloth, pen.flat('M-5 -84L2 -40L14 -40L18 -84Z', under) + pen.stroke('M-7 -82L2 -42', accent, 5) + pen.stroke('M20 -82L13 -42', accent, 5) + pen.stroke('M-3 -78Q6 -70 16 -78', dim(under, 0.25), 2)) + belt(dim(accent, 0.25), 6),
        sleeves: cuffs('wide', cloth, accent),
        sash,
        cape,
      };
    case 5: {
      const fur = lit(mix(LEATHER, '#e8d8c0', 0.7), 0.2);
      const tufts = (x: number, y: number, w: number) =>
        solid(`M${x - w} ${y + 3}L${x - w - 2} ${y - 4}Q${x - w / 2} ${y - 9} ${x} ${y - 8}Q${x + w / 2} ${y - 9} ${x + w + 2} ${y - 4}L${x + w} ${y + 3}L${x + w * 0.6} ${y + 1}L${x + w * 0.3} ${y + 5}L${x} ${y + 1}L${x - w * 0.3} ${y + 5}L${x - w * 0.6} ${y + 1}Z`, fur, '', 2);
      const [far, near] = cuffs('puffed', mix(cloth, look.skin, 0.1), LEATHER);
      return {
        legs: boots(dim(LEATHER, 0.25), dim(cloth, 0.5)),
        skirt: solid(SHORT, dim(cloth, 0.15), folds) + tufts(1, -26, 30),
        torso: solid(TORSO, cloth, pen.flat('M-4 -84L4 -56L14 -84Z', look.skin) + pen.stroke('M-6 -80L4 -57L16 -80', LEATHER, 3.5) + pen.stroke('M4 -56V-44', LEATHER, 2.5)) + tufts(2, -73, 23) + belt(LEATHER, 9),
        sleeves: [far, near],
        sash: solid('M-14 -44L-2 -44L-4 -26L-8 -30L-12 -25Z', fur, '', 1.8),
        cape,
      };
    }
    default:
      return {
        legs: boots(dim(accent, 0.45)),
        skirt: solid(LONG, cloth, folds + hem(under, 6) + hem(accent, 2)),
        torso: solid(TORSO, cloth, collar(under)) + belt(accent, 9),
        sleeves: cuffs('wide', cloth, under),
        sash,
        cape,
      };
  }
}
