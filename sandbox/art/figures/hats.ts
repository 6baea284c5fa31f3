import { dim, INK, lit, WOOD } from '../colours';
import { oval, type Pen, range, star } from '../Pen';
import type { HeroLook } from './HeroLook';

/** What a hero wears on the head; empty for nothing. */
export function drawHat(pen: Pen, look: HeroLook): string {
  const { accent, metal, power, cloth, hair } = look;
  const solid = (d: string, colour: string, inside = '', edge = 2) => pen.solid(d, colour, { line: 2, edge, inside });
  switch (look.hat) {
    case 1: // a band across the brow
      return solid('M-37 -120Q4 -133 40 -122L40 -115Q4 -126 -36 -112Z', accent) + solid('M-34 -119Q-50 -118 -60 -106L-52 -107L-53 -99Q-42 -108 -33 -112Z', accent) + solid(oval(9, -124.5, 6, 5.4), metal, '', 1.6);
    case 2: // flowers
      return [[-22, -134, 1], [-32, -124, 0.75]]
        .map(([x, y, k]) => pen.at(x!, y!, solid(star(0, 0, 11, 0.62, 5), lit(accent, 0.35), pen.flat(oval(0, 0, 5), dim(accent, 0.15), 0.5)) + pen.ball(0, 0, 3, '#ffd65a', 1.2), 12, k))
        .join('');
    case 3: // a small crown
      return solid('M-13 -145L-18 -163L-7 -155L3 -170L13 -156L24 -164L20 -146Q4 -150 -13 -145Z', '#f4c04a', pen.stroke('M-16 -147Q4 -152 22 -148', dim('#f4c04a', 0.3), 3)) + pen.gem(3, -154, 4.6, power, { sides: 6, line: 1.4 }) + pen.ball(3, -170, 2.6, power, 1.4);
    case 4: // a hat of straw
      return (
        solid('M-58 -122Q-30 -146 -12 -160Q4 -172 20 -160Q38 -144 64 -124Q34 -136 4 -136Q-28 -136 -58 -122Z', '#e0b768', range(7).map((i) => pen.stroke(`M4 -170L${-62 + i * 21} -118`, dim('#e0b768', 0.3), 1.6, 0.7)).join('') + pen.stroke('M-26 -146Q4 -158 34 -147', accent, 5), 3)
      );
    case 5: // horns
      return [-1, 1].map((m) => pen.at(m < 0 ? -20 : 27, -141, solid('M-8 4Q-24 -6 -20 -30Q-10 -16 6 -8Z', '#efe2c8', pen.stroke('M-14 -8L-22 -2', dim(WOOD, 0.2), 2) + pen.stroke('M-16 -16L-24 -12', dim(WOOD, 0.2), 2)), 0, [-m, 1])).join('');
    case 6: // ears of a fox
      return [-1, 1].map((m) => pen.at(m < 0 ? -22 : 29, -138, solid('M-13 6Q-18 -18 -10 -32Q6 -20 13 0Z', hair, pen.flat('M-8 6Q-12 -12 -8 -22Q2 -12 7 2Z', '#f6b6a6')), 0, [-m, 1])).join('');
    case 7: // a helmet with a plume
      return (
        solid('M4 -158Q-2 -186 -34 -176Q-20 -172 -20 -162Q-12 -156 2 -152Z', accent, pen.stroke('M-24 -174Q-6 -172 2 -154', lit(accent, 0.5), 2)) +
        solid('M-38 -112C-42 -146 -22 -160 4 -160C30 -160 48 -146 43 -114L35 -117Q34 -130 22 -133L8 -126L-8 -131Q-24 -128 -27 -108Z', '#c6d2e2', pen.stroke('M4 -160V-128', metal, 5) + pen.stroke('M-40 -116Q-30 -134 4 -130Q34 -134 44 -116', metal, 5), 3) +
        pen.gem(6, -134, 5, power, { sides: 6, line: 1.6 })
      );
    case 8: // a scholar's cap
      return solid('M-20 -140Q-22 -160 -10 -166L20 -166Q30 -158 27 -141Q4 -150 -20 -140Z', dim(cloth, 0.45), pen.stroke('M-22 -144Q4 -154 30 -145', metal, 3.5)) + pen.gem(5, -152, 4.6, power, { sides: 6, line: 1.4 }) + solid('M-16 -156Q-36 -156 -50 -146Q-40 -144 -18 -149Z', dim(cloth, 0.35));
    case 9: // a ring of light
      return pen.halo(3, -160, 34, power, 0.5) + pen.stroke('M-24 -160A27 8 0 1 0 30 -160A27 8 0 1 0 -24 -160', lit(power, 0.2), 5) + pen.stroke('M-24 -160A27 8 0 1 0 30 -160A27 8 0 1 0 -24 -160', '#ffffff', 2);
    case 10: // a helmet that hides the face
      return (
        solid('M4 -160Q10 -186 -30 -184Q-46 -180 -52 -160Q-38 -172 -26 -166Q-14 -162 2 -152Z', accent, pen.stroke('M-44 -170Q-20 -184 2 -158', lit(accent, 0.5), 2)) +
        solid('M-38 -92C-44 -140 -24 -160 4 -160C32 -160 50 -140 45 -92L33 -74L6 -70L-24 -76Z', '#9aa8be', pen.flat('M-14 -116L46 -116L43 -98L22 -95L18 -76L10 -76L8 -95L-12 -98Z', '#1a1326') + pen.stroke('M4 -160V-118', metal, 5) + pen.stroke('M-44 -122H50', metal, 4), 4) +
        [2, 29].map((x) => pen.halo(x, -107, 11, power, 0.9) + pen.flat(oval(x, -107, 5.5, 3), lit(power, 0.7))).join('')
      );
    case 11: // a cloth tied over the hair, and a patch over one eye
      return (
        solid('M-34 -118Q-50 -112 -56 -96L-46 -100L-42 -92Q-34 -102 -30 -112Z', accent) +
        solid('M-38 -116C-40 -146 -22 -157 4 -157C30 -157 46 -144 41 -116Q4 -130 -38 -116Z', accent, [[-20, -134], [2, -144], [24, -134], [6, -128]].map(([x, y]) => pen.flat(oval(x!, y!, 4), lit(accent, 0.7))).join(''), 3) +
        pen.stroke('M-30 -112L38 -98', '#2a1a20', 3) + solid('M19 -110L35 -107Q36 -95 27 -94Q18 -96 19 -110Z', '#3a2830', '', 1.6)
      );
    case 12: // a captain's hat
      return (
        solid('M-46 -126Q-48 -156 -22 -150Q4 -186 30 -150Q56 -156 52 -126Q4 -146 -46 -126Z', dim(cloth, 0.5), pen.stroke('M-50 -124Q4 -145 56 -124', metal, 5), 3) +
        pen.ball(4, -153, 7, metal, 2) + pen.spark(4, -153, 6)
      );
    case 13: // a cook's cap
      return solid('M-18 -140Q-44 -150 -32 -170Q-22 -184 -4 -176Q14 -190 30 -176Q50 -168 38 -150Q34 -144 27 -141Q4 -150 -18 -140Z', '#fbf4e6', '', 4) + solid('M-20 -136L-20 -146Q4 -156 29 -146L28 -136Q4 -145 -20 -136Z', accent, '', 1.8);
    case 14: // the mask of a demon, pushed over the face
      return (
        solid('M-18 -118Q8 -130 40 -118Q42 -94 28 -82Q18 -76 8 -80Q-14 -90 -18 -118Z', '#c8343a', pen.stroke('M-12 -112L10 -106M36 -112L20 -106', INK, 4)) +
        [2, 27].map((x) => pen.flat(oval(x, -101, 5.5, 4), '#ffe27a') + pen.flat(oval(x + 1, -101, 2, 3), INK)).join('') +
        pen.solid('M4 -91Q16 -95 28 -91Q24 -83 16 -83Q8 -84 4 -91Z', '#fff6e0', { line: 1.8, edge: 0 }) +
        [-8, 33].map((x) => solid(`M${x - 5} -119L${x} -138L${x + 6} -120Z`, '#f0dcb0', '', 1.6)).join('')
      );
    default:
      return '';
  }
}
