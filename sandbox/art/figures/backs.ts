/*
 * Draws what a hero has behind the shoulders, such as wings, a fan of blades or a basket, as
 * strings of art. drawBack looks up the name held in the look and runs that table entry, which
 * returns one or more pieces with their joints and movement. Two helpers do the repeated work:
 * pair draws a side twice and mirrors the far one, while spread turns copies about a point, widest
 * angles first, so the middle copies end on top. spread divides by the count less one, so it needs
 * at least two copies.
 */
import { type Colour, dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import type { HeroLook } from './HeroLook';

/** A piece of what rises behind somebody, drawn about the middle of the shoulders. */
export interface Rising {
  /**
   * Already placed in shoulder space, not measured from the joint: the tails are fanned about y 34
   * and give 34 again as their joint, so the two numbers must change together.
   */
  art: string;
  /** The joint that it moves about. */
  x?: number;
  y?: number;
  /** Beats like a wing, or hangs and swings, the lighter the more. */
  moves?: 'wingFar' | 'wingNear' | number;
}

type Back = (pen: Pen, look: HeroLook) => Rising[];

const solid = (pen: Pen, d: string, colour: Colour, inside = '', edge = 3) => pen.solid(d, colour, { line: 2.4, edge, relief: 0.5, inside });

/** The same wing on both sides, the far one smaller and in shade. */
const pair = (pen: Pen, draw: (far: boolean) => string): Rising[] => [
  { art: pen.at(0, 0, draw(true), 0, [-0.9, 0.94]), x: 12, y: -4, moves: 'wingFar' },
  { art: draw(false), x: -10, y: -4, moves: 'wingNear' },
];

/** Turned about one point, the outer ones first. */
const spread = (pen: Pen, count: number, from: number, to: number, draw: (i: number, turn: number) => string, x = 0, y = 0) =>
  range(count)
    .map((i) => [i, from + ((to - from) * i) / (count - 1)] as const)
    .sort((a, b) => Math.abs(b[1]) - Math.abs(a[1]))
    .map(([i, turn]) => pen.at(x, y, draw(i, turn), turn))
    .join('');

/**
 * Builds one wing, to the left of the shoulder. The colours arrive already chosen for the near or
 * the far side, so nothing in here knows which side it draws.
 */
function feathered(pen: Pen, outer: Colour, inner: Colour, tip: Colour) {
  // A feather standing on the origin with its point at minus length. The tip colour starts at 0.74
  // of the length and the shaft stops 6 short of the point: for 98, a band from -72.52 upwards and
  // a shaft to -92.
  const quill = (length: number, wide: number, colour: Colour) =>
    solid(pen, `M0 2C${-wide} ${-length * 0.3} ${-wide} ${-length * 0.8} 1 ${-length}C${wide * 0.8} ${-length * 0.7} ${wide * 0.7} ${-length * 0.3} 0 2Z`, colour, pen.flat(`M-20 ${-length * 0.74}H20V${-length - 4}H-20Z`, tip, 0.75) + pen.stroke(`M0 0Q-2 ${-length * 0.5} 1 ${-length + 6}`, dim(colour, 0.25), 1.4, 0.7), 2);
  // Every feather starts 2.4 further left and 3 higher than the one before and turns on by step.
  // The outer row runs -128, -111, -94, -77, -60, -43, so its longest feather stands nearest to
  // upright and lies on top.
  const row = (lengths: readonly number[], from: number, step: number, wide: number, colour: Colour) =>
    lengths.map((length, i) => pen.at(-6 - i * 2.4, -6 - i * 3, quill(length, wide, colour), from + i * step)).join('');
  // Order matters: the short inner row lies over the long outer one, and the last patch hides the
  // roots of both.
  return row([46, 60, 74, 86, 94, 98], -128, 17, 11, outer) + row([34, 44, 52, 58, 60], -112, 18, 10, inner) + solid(pen, 'M4 10C-12 14 -30 -8 -34 -34Q-24 -40 -16 -34Q-4 -22 6 -6Z', lit(inner, 0.35), '', 2.4);
}

/**
 * Checked with satisfies rather than given a type, so that the entries are held to Back while the
 * keys stay literal; with a plain string record, BackName would widen to any string.
 */
const BACKS = {
  wings: (pen, { power }) => pair(pen, (far) => feathered(pen, far ? '#cfd6ea' : '#f2f4fc', far ? '#e2e4f0' : '#ffffff', power)),
  // The three plumes hang from y 26 at turns of -2, 22 and 44, and the joint repeats that 26 so
  // that they swing from their roots. They come first in the list, ahead of the wings.
  phoenix: (pen, { power }) => [
    { art: [-24, 0, 22].map((turn) => pen.at(0, 26, solid(pen, 'M0 0C-12 22 -10 56 -20 84Q0 78 4 60Q12 30 6 0Z', '#f07a2c', pen.flat(oval(-8, 66, 7, 9), '#ffe07a') + pen.flat(oval(-8, 67, 3.6, 5), '#c8342c')), turn + 22)).join(''), y: 26, moves: 0.3 },
    ...pair(pen, (far) => feathered(pen, far ? '#b83426' : '#e0482c', far ? '#e08a34' : '#f6a83c', mix('#ffe27a', power, 0.2))),
  ],
  demon: (pen, { cloth }) => {
    const skin = mix('#4a2a54', cloth, 0.3);
    // The light ribs end at or close to the corners of the membrane, and the claw starts on the
    // topmost corner, -66 -92. Move a corner and its rib or claw has to follow.
    return pair(pen, (far) => solid(pen, 'M2 8C-10 -34 -34 -70 -66 -92Q-62 -76 -74 -60Q-92 -52 -104 -32Q-84 -34 -80 -18Q-66 -22 -60 -4Q-46 -10 -36 10Q-20 0 2 14Z', far ? dim(skin, 0.3) : skin, pen.stroke('M0 4Q-30 -50 -66 -90M-30 -44Q-60 -52 -102 -32M-18 -20Q-50 -26 -80 -18M-8 -2Q-34 -12 -60 -4', lit(skin, 0.35), 3.2)) + solid(pen, 'M-66 -92L-76 -108L-58 -98Z', '#efe2c8', '', 1.4));
  },
  butterfly: (pen, { power, accent }) =>
    pair(pen, (far) => {
      const wing = mix(accent, power, far ? 0.35 : 0.5);
      // The lower wing is drawn first, so the upper one overlaps it where they meet near the
      // shoulder.
      return (
        solid(pen, 'M0 10C-20 12 -50 30 -52 52Q-40 66 -26 58C-10 50 -2 30 2 12Z', dim(wing, 0.15), pen.flat(oval(-34, 46, 9), lit(power, 0.6), 0.9)) +
        solid(pen, 'M2 8C-10 -30 -44 -78 -84 -74C-100 -66 -92 -30 -78 -12C-60 8 -20 14 2 8Z', wing, pen.stroke('M0 4Q-40 -36 -80 -70M0 6Q-44 -16 -86 -38M0 8Q-40 0 -74 -12', dim(wing, 0.35), 2) + pen.flat(oval(-66, -50, 12), lit(power, 0.65), 0.9) + pen.flat(oval(-66, -50, 5), dim(accent, 0.3)))
      );
    }),
  tails: (pen, { hair, power }) => {
    const tail = (i: number) =>
      solid(pen, 'M-5 0C-14 -26 -16 -54 -8 -78Q-4 -96 -14 -108Q16 -102 18 -70C20 -40 12 -16 6 0Z', i % 2 ? hair : lit(hair, 0.14), pen.flat('M-30 -84Q-6 -74 4 -84Q14 -76 30 -86V-130H-30Z', mix('#ffffff', power, 0.22)));
    // Two fans that fill each other's gaps: five tails from -104 in steps of 47, then four from
    // -78 in steps of about 45. The second fan passes i + 1, so its shades alternate the other way
    // round, and it swings more.
    return [
      { art: spread(pen, 5, -104, 84, tail, 0, 34), y: 34, moves: 0.12 },
      { art: spread(pen, 4, -78, 58, (i) => tail(i + 1), 0, 34), y: 34, moves: 0.2 },
    ];
  },
  flags: (pen, { accent, cloth, metal }) => {
    const flag = (i: number) => pen.tube('M0 0V-112', WOOD, 4, 2) + solid(pen, 'M2 -108Q-22 -104 -44 -92Q-30 -86 -34 -76Q-18 -64 2 -62Z', i % 2 ? accent : mix(accent, cloth, 0.7), pen.stroke('M2 -104Q-20 -100 -42 -90M2 -66Q-18 -68 -34 -78', metal, 4) + pen.flat(oval(-14, -84, 6), metal)) + pen.solid('M-4 -110L0 -124L4 -110Z', STEEL, { line: 1.8, edge: 1 });
    // Four flags at -58, -24, 10 and 44, leaning about the same y 26 that serves as the joint.
    return [{ art: spread(pen, 4, -58, 44, flag, 0, 26), moves: 0.08, y: 26 }];
  },
  rays: (pen, { power, metal }) => [
    { art: pen.halo(0, -40, 78, power, 0.55) + solid(pen, star(0, -40, 74, 0.76, 16), mix(metal, power, 0.3), pen.flat(oval(0, -40, 47), lit(power, 0.7))) + pen.stroke(oval(0, -40, 47), dim(metal, 0.45), 2.6) + pen.stroke(oval(0, -40, 40), metal, 3) },
  ],
  blades: (pen, { power }) => {
    // The blade begins 48 above the origin and the grip ends at 32, so a fan turned about the
    // origin keeps an empty ring round the shoulders. The overlay from x 0 rightwards shades one
    // half of the steel.
    const blade = () => pen.solid('M-5 -48L-4.6 -92L0 -108L4.6 -92L5 -48Z', mix('#dfeaf6', power, 0.3), { line: 2, edge: 1.6, relief: 0.9, inside: pen.flat('M0 -120H20V0H0Z', dim(power, 0.2), 0.35) }) + pen.solid('M-10 -50Q0 -46 10 -50L8 -44Q0 -41 -8 -44Z', GOLD, { line: 1.8, edge: 1 }) + pen.tube('M0 -42V-32', '#6a3a4a', 4, 1.6);
    // Seven blades, 32 apart. Equal angles keep their order in the sort, so they are painted -96,
    // 96, -64, 64, -32, 32 and the upright one last.
    return [{ art: pen.halo(0, -20, 80, power, 0.35) + spread(pen, 7, -96, 96, blade, 0, 0), moves: 0.05 }];
  },
  drums: (pen, { power, accent }) => {
    const drum = () => solid(pen, oval(0, -70, 17), accent, '', 2.4) + solid(pen, oval(0, -70, 12), '#f6e4b8', pen.stroke('M0 -70Q6 -78 0 -80Q-10 -78 -8 -68Q-4 -60 6 -63', dim(accent, 0.2), 2.6), 1.6);
    const bolt = () => pen.solid('M-3 -72L5 -94L3 -80L10 -80L0 -58L2 -70Z', lit(power, 0.3), { line: 1.8, edge: 0 });
    // The ring has radius 70 about y -24, and a drum is centred 70 above the same point, so all
    // five sit on the ring. The bolts go beneath: those at 60 either way lie almost behind the
    // drums at 58, with only their tips reaching past the rim.
    return [{ art: pen.halo(0, -24, 88, power, 0.4) + pen.at(0, -24, pen.tube(oval(0, 0, 70), GOLD, 5, 2.2)) + spread(pen, 6, -100, 100, bolt, 0, -24) + spread(pen, 5, -116, 116, drum, 0, -24) }];
  },
  moon: (pen, { power }) => [
    { art: pen.halo(-4, -36, 92, power, 0.45) + solid(pen, 'M6 -112C-56 -108 -92 -58 -74 -6C-60 34 -14 48 26 30C-18 32 -46 4 -48 -32C-48 -70 -26 -100 6 -112Z', '#ffeeb0', pen.flat(oval(-58, -40, 6), '#e8cc80', 0.8) + pen.flat(oval(-46, 2, 5), '#e8cc80', 0.8) + pen.flat(oval(-40, -78, 4), '#e8cc80', 0.8)) + pen.spark(54, -84, 11, '#fff6c8') + pen.spark(70, -40, 7, '#fff6c8') + pen.spark(30, -112, 6, '#fff6c8') },
  ],
  ribbon: (pen, { accent, power }) => {
    const silk = lit(mix(accent, power, 0.55), 0.25);
    const fold = (d: string) => pen.stroke(d, lit(silk, 0.75), 2, 0.85);
    // The loop and its darker end share one piece that hardly moves. The loose tail is a piece of
    // its own, with a joint where it leaves the body, so that it can swing far more.
    return [
      {
        art:
          solid(pen, 'M-30 30C-74 22 -96 -12 -84 -52C-70 -100 -20 -122 24 -108C58 -96 70 -66 58 -40L50 -44C56 -66 46 -86 20 -94C-16 -104 -54 -84 -64 -48C-72 -16 -54 8 -20 14Z', silk, fold('M-26 24C-66 14 -86 -14 -76 -50C-62 -94 -18 -112 22 -101C52 -91 62 -68 54 -44')) +
          solid(pen, 'M58 -40C50 -22 56 -10 72 -10C92 -10 100 -28 92 -42C96 -16 84 4 64 4C42 4 36 -20 50 -44Z', dim(silk, 0.18)),
        moves: 0.05,
      },
      { art: solid(pen, 'M-28 18C-50 26 -48 48 -68 52C-84 56 -96 46 -100 36C-98 62 -80 72 -62 66C-42 58 -42 38 -20 32Z', silk, fold('M-26 25C-48 32 -46 54 -66 59')), x: -28, y: 24, moves: 0.45 },
    ];
  },
  lotus: (pen, { power }) => {
    const petal = (i: number) => solid(pen, 'M0 0C-20 -26 -18 -62 0 -88C18 -62 20 -26 0 0Z', i % 2 ? '#f6a8c0' : '#fbd0dc', pen.flat('M-20 -60Q0 -76 20 -60V-100H-20Z', mix('#e2648a', power, 0.2), 0.75) + pen.stroke('M0 -6V-70', '#e88aa8', 1.6));
    // Seven petals behind and four in front, the front ones 6 lower; i + 1 starts them on the
    // other pink.
    return [{ art: pen.halo(0, -30, 86, power, 0.4) + spread(pen, 7, -98, 98, petal, 0, 16) + spread(pen, 4, -66, 66, (i) => petal(i + 1), 0, 22) }];
  },
  flames: (pen, { power }) => {
    // Here size only decides whether there is an outline, which is drawn above 0.9; the shape
    // stays the same, and the caller does the shrinking.
    const flame = (size: number, colour: Colour) => pen.solid(`M-26 40C-84 30 -78 -22 -56 -44Q-56 -28 -46 -26C-50 -60 -22 -72 -26 -104C-4 -90 0 -72 4 -62C10 -78 22 -84 22 -112C52 -84 42 -52 48 -32Q58 -38 58 -52C82 -18 78 30 30 40Z`, colour, { line: size > 0.9 ? 2.4 : 0, edge: size > 0.9 ? 3 : 0 });
    // The smaller flames are moved down by 6 and 12 because they shrink towards the origin: the
    // base at 40 lands at 38 and about 35, so the three still seem to burn from one place.
    return [{ art: pen.halo(0, -30, 96, power, 0.45) + flame(1, '#e2502a') + pen.at(0, 6, flame(0.8, '#f79a34'), 0, 0.8) + pen.at(0, 12, flame(0.6, '#ffe07a'), 0, 0.58), moves: 0.04, y: 30 }];
  },
  waves: (pen, { power }) => {
    const wave = 'M0 40C-50 44 -92 20 -88 -24C-84 -62 -44 -76 -28 -52Q-20 -34 -38 -28Q-50 -28 -48 -40C-66 -34 -62 -4 -40 6Q-20 12 0 6Z';
    const water = mix('#4aa8e0', power, 0.4);
    // Only the water darkens on the far side; foam and drops keep their colours.
    const one = (far: boolean) => solid(pen, wave, far ? dim(water, 0.2) : water, pen.stroke('M0 26C-44 30 -78 10 -74 -24C-72 -48 -50 -58 -38 -50', '#eafaff', 5, 0.9) + pen.stroke('M0 14C-30 16 -58 2 -60 -18', lit(water, 0.6), 3)) + [[-72, -60, 5], [-90, -44, 3.4], [-54, -76, 4]].map(([x, y, r]) => pen.ball(x!, y!, r!, '#c8f0ff', 1.6)).join('');
    return pair(pen, one);
  },
  crystals: (pen, { power }) => {
    const tall = [60, 84, 100, 88, 64];
    // spread hands over the index from before its sort, so a height stays with its angle: 60 at
    // -74, 84 at -37, 100 upright. The list needs as many heights as there are crystals.
    return [{ art: pen.halo(0, -30, 90, power, 0.35) + spread(pen, 5, -74, 74, (i) => pen.gem(0, -tall[i]! * 0.68, tall[i]! * 0.24, mix(power, '#fff0d0', 0.15), { sides: 6, tall: 2.1, line: 2.4 }), 0, 20) }];
  },
  dragon: (pen, { power, cloth }) => {
    const scale = mix(power, cloth, 0.45);
    const way = 'M-30 44C-98 44 -98 -30 -52 -40C-8 -50 4 -100 44 -98';
    // The spikes are placed by hand along the outer side of the curve and painted before the body,
    // which covers their feet. A change to the curve means moving them, the belly stripe and the
    // head as well.
    return [
      {
        art:
          [[-72, 30, -130], [-86, 8, -100], [-88, -14, -80], [-78, -36, -50], [-58, -50, -20], [-34, -58, -30], [-14, -74, -46], [4, -94, -40], [22, -106, -14]]
            .map(([x, y, turn]) => pen.at(x!, y!, solid(pen, 'M-5 0L0 -13L6 0Z', GOLD, '', 1), turn)).join('') +
          pen.tube(way, scale, 20, 2.4) + pen.stroke('M-30 50C-90 50 -92 -22 -48 -33C-2 -44 10 -92 44 -91', lit(scale, 0.75), 5, 0.8) +
          pen.at(52, -98, solid(pen, 'M-16 -8L-34 -22L-14 -18L-24 -36L0 -18Z', GOLD, '', 1.6) + solid(pen, 'M-18 -10C-14 -24 12 -24 16 -10Q34 -12 36 0Q34 10 18 8L8 16Q-14 16 -18 -10Z', scale, pen.stroke('M36 6Q20 2 8 8', INK, 2.2)) + pen.flat(oval(8, -9, 4.6), '#fff2a0') + pen.flat(oval(9.4, -9, 1.8, 3.4), INK) + pen.stroke('M32 0Q46 -8 50 -22M32 4Q48 6 56 -4', GOLD, 2.2)),
        moves: 0.04, y: 20,
      },
    ];
  },
  peacock: (pen, { power }) => {
    const plume = () => solid(pen, 'M-2 0C-12 -40 -14 -76 0 -104C14 -76 12 -40 2 0Z', '#2f9a7a', pen.flat(oval(0, -82, 9, 12), '#f0c04a') + pen.flat(oval(0, -81, 6, 8), mix('#2f6fc8', power, 0.3)) + pen.flat(oval(0, -79, 3, 4), '#24184a') + pen.stroke('M0 -4V-68', '#c8e27a', 1.6), 2.2);
    return [{ art: spread(pen, 11, -100, 100, plume, 0, 24), y: 24, moves: 0.06 }];
  },
  branches: (pen, { power }) => {
    const bough = 'M4 30C-20 10 -40 -20 -52 -62M-24 -4C-46 -6 -66 -16 -82 -34M-40 -32C-34 -52 -30 -70 -34 -88';
    const flower = (x: number, y: number, r: number) => pen.solid(star(x, y, r, 0.72, 5), mix('#fbb4ca', power, 0.3), { line: 1.8, edge: 1.4 }) + pen.ball(x, y, r * 0.28, '#ffe07a', 0);
    // The callback takes no notice of the side, so the far bough is smaller and mirrored but not
    // darker. The first three flowers cover the ends of the three twigs.
    return pair(pen, () => pen.tube(bough, '#7a4e3a', 6, 2.2) + [[-52, -64, 13], [-82, -36, 11], [-34, -90, 12], [-60, -22, 9], [-42, -42, 10], [-66, -50, 8]].map(([x, y, r]) => flower(x!, y!, r!)).join('') + pen.spark(-70, -74, 6, power));
  },
  bones: (pen, { power }) => {
    const rib = () => solid(pen, 'M-5 0C-9 -30 -10 -62 8 -92C10 -60 8 -30 5 0Z', '#ece2cc', pen.stroke('M0 -10Q-3 -50 6 -82', '#b8a488', 2));
    return [{ art: pen.halo(0, -20, 84, power, 0.4) + spread(pen, 6, -104, 82, rib, 0, 22) }];
  },
  arms: (pen, { skin, cloth, metal, power }) => {
    // Shoulder to hand in one stiff piece, with the orb 22 beyond the hand. On the far side only
    // the skin darkens.
    const arm = (far: boolean, turn: number) =>
      pen.at(-10, 0, solid(pen, 'M-8 4C-16 -14 -14 -30 -9 -46L-7 -62H7L9 -46C14 -30 12 -10 8 6Z', far ? dim(skin, 0.2) : skin, pen.flat('M-30 10H30V-24Q0 -18 -30 -24Z', cloth) + pen.flat('M-20 -50H20V-58H-20Z', metal)) + solid(pen, oval(0, -68, 9, 9), far ? dim(skin, 0.2) : skin, '', 2) + pen.halo(0, -90, 22, power, 0.8) + pen.ball(0, -90, 9, lit(power, 0.2), 2), turn);
    // Two arms for a side, four in all; the pair on one side beats as one.
    return pair(pen, (far) => arm(far, -76) + arm(far, -34));
  },
  // What plainer people carry.
  basket: (pen, { accent }) => [
    { art: solid(pen, 'M-42 -30L-6 -36L-2 34L-36 38Z', '#c9985a', [0, 1, 2, 3].map((i) => pen.stroke(`M-46 ${-18 + i * 14}L0 ${-24 + i * 14}`, '#8f6234', 2.4)).join('') + pen.stroke('M-30 -34L-24 40M-16 -36L-12 40', '#8f6234', 2)) + [[-36, -34, -24], [-22, -38, -4], [-10, -38, 16]].map(([x, y, turn]) => pen.at(x!, y!, solid(pen, 'M-5 4Q-12 -14 0 -28Q12 -14 5 4Z', mix('#6ab04a', accent, 0.15), '', 1.6), turn)).join('') },
  ],
  // The case is painted last and hides the lower shafts, which start at -20, below its rim at -34.
  // Successive arrows stand 3 higher.
  quiver: (pen, { accent, metal }) => [
    { art: pen.at(-16, 0, [-7, 0, 7].map((x, i) => pen.tube(`M${x} -20V${-52 - i * 3}`, WOOD, 2.4, 1.6) + solid(pen, `M${x} ${-42 - i * 3}L${x - 6} ${-52 - i * 3}L${x - 5} ${-64 - i * 3}L${x} ${-58 - i * 3}L${x + 5} ${-64 - i * 3}L${x + 6} ${-52 - i * 3}Z`, accent, '', 1.2)).join('') + solid(pen, box(-12, -34, 24, 62, 7), '#8a5234', pen.stroke('M-14 -26H14M-14 20H14', metal, 4)), -24) },
  ],
  // Drawn upright with the hilt on top, then turned by 42, which brings the hilt over one shoulder
  // and the point down to the other side.
  greatsword: (pen, { metal, power }) => [
    { art: pen.at(0, 0, solid(pen, 'M-11 -30L-12 66L0 84L12 66L11 -30Z', mix('#8a94a8', power, 0.2), pen.flat('M0 -40H30V90H0Z', '#00000030')) + solid(pen, 'M-22 -38Q0 -30 22 -38L19 -28Q0 -22 -19 -28Z', metal, '', 1.6) + pen.tube('M0 -36V-62', '#6a3a3a', 6, 2) + pen.ball(0, -66, 5, metal, 2), 42) },
  ],
  // The cord is one path stroked twice, ink at 8 and colour at 4.6, which leaves a dark rim of 1.7
  // on both sides.
  gourd: (pen, { accent }) => [
    { art: pen.at(-26, 6, solid(pen, oval(0, 16, 23, 22), '#d88a3c') + solid(pen, oval(0, -14, 14, 14), '#e09a48') + pen.tube('M0 -28Q2 -36 8 -38', '#7a9a4a', 4, 1.8) + pen.stroke('M-14 -1Q0 5 14 -1', INK, 8) + pen.stroke('M-14 -1Q0 5 14 -1', accent, 4.6) + pen.shine(-9, 8, 4, 7), -24) },
  ],
  scrolls: (pen, { accent }) => [
    { art: [[-34, -14, -34], [-22, -26, -14], [-8, -30, 8]].map(([x, y, turn], i) => pen.at(x!, y!, solid(pen, box(-7, -30, 14, 62, 3), i % 2 ? '#f6e4b8' : '#e8d098', pen.stroke('M-10 0H10', accent, 5)) + pen.ball(0, -32, 4, accent, 1.8), turn)).join('') },
  ],
  // The plates are hexagons: 1.047 is close to a sixth of a full turn in radians, so six steps
  // close the ring.
  shell: (pen, { cloth }) => [
    { art: solid(pen, 'M-10 -46C-50 -48 -66 -10 -54 24Q-40 50 -8 44Z', '#6f8a4a', [[-36, -20, 13], [-40, 12, 13], [-18, -2, 14]].map(([x, y, r]) => pen.stroke(polygon(range(6).map((i) => [x! + Math.cos(i * 1.047) * r!, y! + Math.sin(i * 1.047) * r!] as const)), dim(cloth, 0.5), 2.6, 0.8)).join('')) },
  ],
  // Made without pair, so both sides have full size and neither is given a movement. m flips the x
  // values, but the cap is placed by its left edge, hence the 9 taken off on both sides.
  lanterns: (pen, { power }) =>
    [-1, 1].map((m) => ({
      art: pen.tube(`M0 30C${m * 20} -10 ${m * 34} -60 ${m * 62} -78`, WOOD, 4.4, 2) + pen.halo(m * 62, -50, 30, power, 0.8) + pen.stroke(`M${m * 62} -78V-64`, INK, 2.2) + solid(pen, oval(m * 62, -50, 14, 13), '#e8583c', pen.flat(oval(m * 62, -48, 8, 9), '#fff0a0'), 2) + solid(pen, box(m * 62 - 9, -66, 18, 5, 2), GOLD, '', 1) + pen.stroke(`M${m * 62} -36V-24`, '#e8b04a', 3),
    })),
} satisfies Record<string, Back>;
export type BackName = keyof typeof BACKS;

/**
 * A look without a back gives an empty list, so callers can loop over the result without a check.
 */
export const drawBack = (pen: Pen, look: HeroLook): Rising[] => (look.back ? BACKS[look.back](pen, look) : []);
