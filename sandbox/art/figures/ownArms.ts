/*
 * Draws the weapons that only some carry, each as one string of joined pen output. Up is negative
 * y, so heads and blades lie above the hand and butts below it. Pieces are joined from back to
 * front, and many later ones exist to cover a joint between earlier ones. The look supplies metal,
 * accent and power, which tie a weapon to its bearer, while the small helpers keep outlines, steel
 * and shafts alike across the table.
 */
import { type Colour, dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import type { HeroLook } from './HeroLook';

type Arm = (pen: Pen, look: HeroLook) => string;

/**
 * Details passed as inside are often drawn wider than the outline and count on being cut at it:
 * the oar's band runs from -20 to 20 over a blade that reaches 13 to each side.
 */
const solid = (pen: Pen, d: string, colour: Colour, inside = '', edge = 2) => pen.solid(d, colour, { line: 2.2, edge, relief: 0.7, inside });
/**
 * Rarity 1 keeps plain steel; from 2 upwards the power tints it by 0.32. The shaft below follows
 * the same threshold with the accent.
 */
const steelOf = ({ power, rarity }: HeroLook) => (rarity > 1 ? mix(STEEL, power, 0.32) : STEEL);
/**
 * Both ends are heights relative to the hand: the axe's -72 and 32 make a shaft 104 long, most of
 * it above the grip.
 */
const shaft = (pen: Pen, { accent, rarity }: HeroLook, top: number, end = 46) => pen.tube(`M0 ${top}V${end}`, rarity > 1 ? mix(WOOD, accent, 0.4) : WOOD, 5, 2);

/** What only some carry, held like the plain weapons: the hand at the zero point. */
export const OWN_ARMS = {
  // The three rings step along the back of the blade, with centres at 9 -50, 10.4 -39 and 11.8
  // -28. The guard is drawn after the blade so that it hides where blade and grip meet.
  sabre: (pen, look) =>
    pen.tube('M0 -6V13', dim(look.accent, 0.2), 5, 2) + solid(pen, 'M-6 -9C-4 -30 -10 -48 -22 -68Q2 -74 13 -54C20 -38 14 -20 7 -9Z', steelOf(look), pen.stroke('M-18 -66Q6 -64 12 -44Q14 -24 6 -8', '#ffffff', 4, 0.7)) +
    solid(pen, oval(0, -7, 12, 4.4), look.metal, '', 1.4) + [0, 1, 2].map((i) => pen.stroke(oval(9 + i * 1.4, -50 + i * 11, 3.2), GOLD, 2)).join('') + pen.stroke('M0 14Q-8 22 -4 32', look.accent, 4),
  // The shaft ends at -44 and the blade begins at -42, so they overlap by 2, and the collar from
  // -44 to -34 covers the seam. Moving one of the three means moving the others.
  glaive: (pen, look) =>
    shaft(pen, look, -44, 54) + solid(pen, 'M-5 -42C-14 -62 -16 -84 2 -112C6 -100 24 -92 26 -70C26 -58 16 -48 6 -42Z', steelOf(look), pen.stroke('M4 -110C10 -98 26 -90 26 -68Q24 -52 8 -42', '#ffffff', 5, 0.75) + pen.stroke('M-6 -60Q-4 -82 2 -96', look.power, 3)) +
    solid(pen, 'M-9 -44H10L7 -34H-6Z', look.metal, '', 1.4) + solid(pen, 'M-5 -35Q-14 -24 -9 -14Q-5 -20 0 -12Q5 -20 9 -14Q14 -24 5 -35Z', '#d8413a', '', 1.6),
  // All three prongs are one closed outline, so no inner lines show between them; the gem sits
  // where they part.
  trident: (pen, look) =>
    shaft(pen, look, -56, 50) + solid(pen, 'M-4 -54L-5 -64Q-22 -62 -21 -80L-25 -100L-14 -86Q-14 -74 -5 -74L-5 -92L0 -112L5 -92L5 -74Q14 -74 14 -86L25 -100L21 -80Q22 -62 5 -64L4 -54Z', mix(look.metal, look.power, 0.25)) + pen.gem(0, -64, 5, look.power, { sides: 6, line: 1.6 }),
  oar: (pen, look) => shaft(pen, look, -44, 48) + solid(pen, 'M-4 -42Q-15 -56 -13 -88Q-10 -104 0 -106Q10 -104 13 -88Q15 -56 4 -42Z', '#c08a52', pen.flat('M-20 -78H20V-68H-20Z', look.accent) + pen.stroke('M0 -46V-100', '#8a5a30', 2)),
  // The line starts at the rod's tip, 26 -104, and ends at the fish's mouth, so a change to either
  // end has to be made in both pieces.
  rod: (pen, look) => pen.tube('M0 30Q-2 -40 26 -104', '#c9a45a', 4, 2) + pen.stroke('M26 -104Q60 -80 56 -34', INK, 1.8) + solid(pen, 'M48 -34C44 -24 48 -8 58 -2L52 8L66 6C72 -8 68 -26 56 -34Z', mix('#6ab0e0', look.power, 0.3), pen.flat(oval(54, -24, 2), INK), 1.8),
  // The ribs run from the top to the inner notches of the hem at -40, -20, 20 and 40, so they must
  // follow when the canopy's curve changes.
  umbrella: (pen, look) =>
    pen.tube('M0 -92V28Q2 38 10 34', WOOD, 4, 2) + solid(pen, 'M0 -100C-34 -98 -58 -78 -62 -50Q-50 -58 -40 -49Q-28 -58 -20 -48Q-10 -56 0 -47Q10 -56 20 -48Q28 -58 40 -49Q50 -58 62 -50C58 -78 34 -98 0 -100Z', look.accent, pen.stroke('M0 -100Q-36 -80 -40 -48M0 -100Q-16 -76 -20 -46M0 -100Q16 -76 20 -46M0 -100Q36 -80 40 -48', dim(look.accent, 0.35), 2) + [[-34, -72], [6, -80], [38, -66]].map(([x, y]) => pen.flat(star(x!, y!, 7, 0.6, 5), '#fff0e4')).join('')) + pen.ball(0, -102, 3.4, GOLD, 1.6),
  // The dark shape covers the tuft only from about -76 upwards, which leaves the lower bristles
  // pale as if just the tip had been dipped.
  brush: (pen, look) =>
    pen.tube('M0 -46V48', '#7a3a2a', 6.4, 2) + solid(pen, box(-6, -54, 12, 10, 2), look.metal, '', 1.4) + solid(pen, 'M-7 -54C-18 -72 -8 -88 6 -108C4 -92 18 -74 7 -54Z', '#f4ead8', pen.flat('M-20 -76Q0 -66 20 -80V-120H-20Z', mix('#1e1a2c', look.power, 0.25))) + pen.stroke('M2 -110C16 -122 34 -112 30 -98', mix('#1e1a2c', look.power, 0.3), 3.4),
  // The cord is the same curve stroked twice, 6 wide in ink and then 3 wide in the accent, which
  // leaves an edge of 1.5 on each side.
  jar: (pen, look) =>
    pen.stroke('M0 0Q6 -10 4 -20', INK, 6) + pen.stroke('M0 0Q6 -10 4 -20', look.accent, 3) + solid(pen, 'M-9 -52C-36 -44 -36 -6 -12 -2H18C42 -6 42 -44 15 -52Z', '#b0683a', pen.stroke('M-40 -38H50', dim('#b0683a', 0.35), 3)) + solid(pen, 'M-10 -62H16L14 -50H-8Z', '#d8413a', '', 1.6) + pen.solid('M3 -42L16 -29L3 -16L-10 -29Z', '#f6e4b8', { line: 1.8, edge: 1 }) + pen.stroke('M-4 -32H10M3 -32V-20M-4 -26H10', '#a82a2a', 2.2),
  axe: (pen, look) => shaft(pen, look, -72, 32) + solid(pen, 'M3 -78Q18 -76 34 -94Q50 -66 36 -34Q20 -50 3 -48Z', steelOf(look), pen.stroke('M33 -92Q46 -66 35 -38', '#ffffff', 5, 0.8)) + solid(pen, 'M-3 -74L-18 -66L-18 -58L-3 -52Z', steelOf(look), '', 1.6) + pen.gem(0, -63, 6, look.power, { sides: 6, line: 1.8 }),
  // Ten spikes at 36 degrees close the circle; another count needs 360 divided by it. Their feet
  // lie 18 from the centre and the ball, 20 in radius, is drawn later to bury them.
  mace: (pen, look) => shaft(pen, look, -44, 28) + range(10).map((i) => pen.at(0, -64, solid(pen, 'M-5 -18L0 -31L5 -18Z', look.metal, '', 1), i * 36)).join('') + pen.ball(0, -64, 20, mix('#6a7288', look.power, 0.2), 2.4),
  maul: (pen, look) => shaft(pen, look, -50, 30) + solid(pen, box(-30, -84, 60, 36, 6), steelOf(look), pen.flat(box(-20, -90, 7, 60), look.metal) + pen.flat(box(13, -90, 7, 60), look.metal), 3) + pen.gem(0, -66, 9, look.power, { sides: 8, line: 2 }),
  pan: (pen, look) => pen.tube('M0 18V-30', WOOD, 6, 2) + solid(pen, oval(0, -54, 25, 27), '#5a6074', pen.flat(oval(1, -53, 18, 20), '#3a3e52') + pen.flat(oval(0, -52, 11, 9), '#fff6e4') + pen.flat(oval(1, -53, 5), '#f7b02c')) + pen.stroke('M-6 -86Q-12 -94 -6 -102M8 -86Q2 -94 8 -102', lit(look.power, 0.6), 2.6, 0.8),
  // The holes climb 4 across for each 12 up, close to the slope of the tube, which goes 24 across
  // for 78 up.
  flute: (pen, look) => pen.at(0, -8, pen.tube('M-6 26L18 -52', '#7ab06a', 6, 2.2) + [0, 1, 2, 3].map((i) => pen.flat(oval(3 + i * 4, -4 - i * 12, 1.7), INK)).join('') + pen.stroke('M-5 24Q-16 34 -10 46', look.accent, 4)) + pen.stroke('M36 -58V-76L46 -72', lit(look.power, 0.4), 3) + pen.flat(oval(32, -57, 5, 3.6), lit(look.power, 0.4)),
  // Strings are 4.4 apart at the foot and 3.6 at the top, so they draw together with the narrowing
  // body. The whole is drawn upright and then turned by 26.
  zither: (pen, look) =>
    pen.at(2, -14, solid(pen, 'M-13 38L-10 -54Q0 -64 12 -54L15 38Q0 46 -13 38Z', '#8a4a2e', range(5).map((i) => pen.stroke(`M${-8 + i * 4.4} 36L${-6 + i * 3.6} -52`, '#fbe6b4', 1.3)).join('') + pen.flat('M-16 -42H18V-37H-16Z', look.metal) + pen.flat('M-16 24H18V30H-16Z', look.metal)) + pen.gem(1, -58, 4.6, look.power, { sides: 6, line: 1.6 }) + pen.stroke('M-4 42Q-10 54 -4 62M6 42Q10 54 4 62', look.accent, 3), 26),
  lute: (pen, look) =>
    pen.at(4, -6, solid(pen, 'M0 40C-30 38 -28 2 -8 -14L-5 -44H7L10 -14C30 2 32 38 0 40Z', '#b8743c', pen.flat(oval(1, 14, 6), '#4a2418') + [-4, 0, 4].map((x) => pen.stroke(`M${x + 1} 32V-44`, '#fff0c8', 1.1)).join('') + pen.flat('M-10 24H12V28H-10Z', look.metal)) + solid(pen, 'M-6 -44L-10 -64Q2 -72 12 -62L8 -44Z', '#6a3420', '', 1.6) + pen.ball(-12, -56, 3, look.metal, 1.6) + pen.ball(14, -54, 3, look.metal, 1.6), 20),
  lamp: (pen, look) =>
    pen.tube('M0 44V-70Q2 -92 24 -88', WOOD, 4.6, 2) + pen.halo(26, -62, 36, look.power, 0.7) + pen.stroke('M24 -88V-78', INK, 2.4) + solid(pen, box(14, -80, 22, 6, 2), GOLD, '', 1.2) + solid(pen, oval(25, -62, 15, 14), mix('#f0603a', look.power, 0.25), pen.flat(oval(25, -60, 8, 10), '#fff2b0')) + solid(pen, box(15, -51, 20, 5, 2), GOLD, '', 1.2) + pen.stroke('M25 -46V-32', look.accent, 4),
  book: (pen, look) => pen.halo(2, -24, 34, look.power, 0.6) + pen.at(2, -14, solid(pen, 'M0 4Q-16 -6 -32 0L-32 -38Q-16 -44 0 -34Q16 -44 32 -38L32 0Q16 -6 0 4Z', '#fbf0d4', pen.stroke('M-26 -30Q-14 -34 -5 -28M-26 -22Q-14 -26 -5 -20M-26 -14Q-14 -18 -5 -12M26 -30Q14 -34 5 -28M26 -22Q14 -26 5 -20M26 -14Q14 -18 5 -12', '#b08a5a', 1.8)) + pen.stroke('M0 -34V4', INK, 2.4) + pen.stroke('M-32 3Q-16 -3 0 7Q16 -3 32 3', look.accent, 4)) + pen.spark(20, -66, 9, look.power) + pen.spark(-14, -72, 6, look.power),
  scythe: (pen, look) => shaft(pen, look, -90, 46) + solid(pen, 'M-4 -92C30 -108 62 -92 72 -52C54 -76 30 -82 -2 -76Z', steelOf(look), pen.stroke('M4 -80C32 -84 54 -76 70 -54', '#ffffff', 4, 0.8)) + solid(pen, 'M-4 -94L-16 -84L-4 -74Z', look.metal, '', 1.4) + pen.gem(0, -84, 5, look.power, { sides: 6, line: 1.6 }),
  orb: (pen, look) => pen.halo(8, -40, 46, look.power, 0.75) + pen.ball(8, -40, 18, mix(look.power, '#ffffff', 0.15), 2.4) + pen.stroke('M-18 -32C-6 -18 24 -18 36 -46', lit(look.power, 0.6), 3.4, 0.95) + pen.spark(30, -66, 9) + pen.spark(-12, -62, 6),
  // The spikes begin at 28, just within the hoop's outer edge of 25 + 3.5, so no gap shows. Six of
  // them at 60 degrees make the full turn.
  hoop: (pen, look) => pen.at(4, -26, pen.tube(oval(0, 0, 25), look.metal, 7, 2.2) + range(6).map((i) => pen.at(0, 0, solid(pen, 'M-5 -28L0 -41L5 -28Z', look.power, '', 1), i * 60)).join('')),
  // Each storey is 15 higher and 6 narrower than the last and shifts by 3, which keeps its middle
  // at x = 4: the lowest runs from -12 to 20, the top one from -3 to 11. Going upwards, each
  // storey covers the peak of the roof beneath it.
  pagoda: (pen, look) =>
    pen.halo(4, -42, 42, look.power, 0.6) + [0, 1, 2, 3].map((i) => solid(pen, box(-12 + i * 3, -22 - i * 15, 32 - i * 6, 10), '#f6dca0', pen.flat(box(1, -20 - i * 15, 6, 8), '#7a3a2a'), 1.4) + solid(pen, `M${-20 + i * 3.4} ${-20 - i * 15}Q${-8 + i * 2} ${-24 - i * 15} ${-7 + i * 3} ${-30 - i * 15}H${15 - i * 3}Q${16 - i * 2} ${-24 - i * 15} ${28 - i * 3.4} ${-20 - i * 15}Z`, look.metal, '', 1.4)).join('') + solid(pen, 'M1 -74L4 -92L7 -74Z', look.metal, '', 1) + solid(pen, box(-16, -12, 40, 8, 2), look.metal, '', 1.6),
  tablet: (pen, look) => solid(pen, 'M-12 8L-15 -50Q0 -64 15 -50L12 8Z', '#3a2a3e', pen.stroke('M-11 4L-13 -48Q0 -58 13 -48L11 4', look.metal, 3)) + pen.stroke('M-8 -34L0 -44L8 -34M-5 -28H5M-7 -20H6L0 -10', lit(look.power, 0.3), 3),
  // This one encloses the hand, so it has no grip. The knuckle spikes start at -43, below the
  // glove's upper edge at -46, to look rooted in it.
  gauntlet: (pen, look) => solid(pen, 'M-20 -12C-26 -34 -10 -46 4 -46C24 -46 30 -28 24 -10L16 8H-14Z', steelOf(look), pen.stroke('M-20 -2H26', look.metal, 5) + pen.stroke('M-6 -44V-24M6 -46V-24M17 -42V-24', INK, 2), 3) + pen.gem(2, -12, 6, look.power, { sides: 6, line: 1.8 }) + [-10, 2, 14].map((x) => solid(pen, `M${x - 4} -43L${x} -55L${x + 4} -43Z`, look.metal, '', 1)).join(''),
  whisk: (pen, look) => pen.tube('M0 -34V30', '#7a4a3a', 5, 2) + solid(pen, 'M-4 -36C-14 -70 10 -96 40 -84C58 -76 56 -54 46 -34C44 -52 32 -58 22 -54C10 -50 8 -42 5 -34Z', '#f6f4ee', pen.stroke('M0 -42C0 -70 20 -82 40 -72M4 -42C8 -62 24 -68 42 -56', mix('#b8bcd0', look.power, 0.3), 2)) + pen.ball(0, -35, 5, look.metal, 1.8),
  // Both sides come from one formula with m as the sign. The cords start at the drum's centre and
  // are drawn before it, so the drum hides their beginnings.
  rattle: (pen, look) => shaft(pen, look, -50) + [-1, 1].map((m) => pen.stroke(`M0 -66Q${m * 24} -66 ${m * 28} -48`, INK, 2.4) + pen.ball(m * 28, -46, 5, look.metal, 1.8)).join('') + solid(pen, oval(0, -66, 18), '#d8503c', pen.flat(oval(0, -66, 12), '#fbeed0') + pen.flat(star(0, -66, 8, 0.5, 6), look.power)) + pen.spark(0, -96, 7, look.power),
  // Built around the sign m too, the horns come last and lie over the skull's rim, while the glow
  // is drawn before the bone so that it shows only around it.
  skull: (pen, look) => shaft(pen, look, -50) + pen.halo(0, -72, 40, look.power, 0.7) + solid(pen, 'M-14 -56L-15 -62C-28 -74 -18 -94 0 -94C18 -94 28 -74 15 -62L14 -56L8 -52H-8Z', '#f2ead6') + pen.flat(oval(-7, -74, 5, 5.6), '#2a1430') + pen.flat(oval(8, -74, 5, 5.6), '#2a1430') + pen.flat(oval(-7, -73, 2), look.power) + pen.flat(oval(8, -73, 2), look.power) + pen.stroke('M-4 -58V-53M1 -58V-53M6 -58V-53', INK, 1.8) + [-1, 1].map((m) => solid(pen, `M${m * 13} -86Q${m * 32} -90 ${m * 30} -110Q${m * 22} -98 ${m * 8} -94Z`, '#cbb894', '', 1.4)).join(''),
} satisfies Record<string, Arm>;
export type OwnArm = keyof typeof OWN_ARMS;
