/*
 * Builds the hair of a hero as separate pieces of art, one for each depth at which hair can lie
 * around the body. The pieces share one coordinate system with the figure, so they fit together
 * without being moved. A cap with one of five fringes and two shapes for the back of the head are
 * made first, and the chosen style then combines them with its own buns, tails or braid. Layers a
 * style does not need are left out of the result, and only front is present in each case.
 */
import { dim, lit } from '../colours';
import { oval, type Pen } from '../Pen';
import type { HeroLook } from './HeroLook';

export type HairName = 'bun' | 'ponytail' | 'long' | 'twoBuns' | 'twoTails' | 'braid' | 'spiky' | 'bob' | 'shaved';

/** The hair in its layers, all drawn about the feet of the figure. */
export interface Hair {
  /** Falls behind the body. */
  back?: string;
  /** Swing by themselves, behind the body. */
  tails?: readonly { art: string; x: number; y: number }[];
  /** Lies behind the face. */
  behind?: string;
  /** Lies on the head. */
  front: string;
  /** Falls over the chest. */
  lock?: string;
}

/**
 * Pieces of a path and not whole ones: each starts with a line and ends by closing, because it
 * continues the outline of the cap from its right side at 38, -96 back to the left. The index is
 * look.fringe, so it has to be 0 to 4, and a new fringe must end near the left start of the cap.
 */
const FRINGES = [
  // parted in the middle
  'L37 -104Q36 -121 17 -130Q8 -116 -8 -115Q-24 -114 -26 -98Q-27 -90 -34 -86Z',
  // cut straight
  'L37 -108L33 -116L25 -112L16 -117L6 -112L-5 -117L-16 -112L-25 -115L-27 -94Q-29 -88 -34 -84Z',
  // wild
  'L38 -102L33 -118L25 -107L18 -121L7 -109L1 -122L-13 -109L-17 -119L-27 -100Q-28 -90 -35 -84Z',
  // swept to the side
  'L38 -100Q36 -112 31 -117Q14 -106 -14 -122Q-24 -114 -26 -98Q-28 -88 -36 -82Z',
  // combed back
  'L38 -108Q37 -126 22 -134L18 -127L12 -135Q-4 -136 -17 -127Q-24 -118 -25 -104L-29 -96Z',
];

/** The strands of a shape, as darker and lighter lines on it. */
const strands = (pen: Pen, colour: string, ...lines: string[]) =>
  lines.map((d, i) => pen.stroke(d, i % 3 === 2 ? lit(colour, 0.35) : dim(colour, 0.35), 1.7, 0.7)).join('');

export function drawHair(pen: Pen, look: HeroLook): Hair {
  const { hair: colour, accent, metal } = look;
  const solid = (d: string, inside = '') => pen.solid(d, colour, { line: 2.2, edge: 3, relief: 0.5, inside });
  // Drawn around 0, 0 and then moved and turned, so one band serves buns, tails and braids.
  const tie = (x: number, y: number, turn = 0) => pen.at(x, y, pen.solid('M-6 -3.5Q0 -6 6 -3.5L6 3.5Q0 6 -6 3.5Z', accent, { line: 2, edge: 1.2 }), turn);

  const shine =
    pen.stroke('M-25 -124Q-14 -141 4 -142', lit(colour, 0.75), 4.5, 0.55) + pen.stroke('M12 -142Q24 -140 31 -130', lit(colour, 0.75), 3.5, 0.45);
  // The left start depends on the fringe. Combed back hair ends at -29, -96, so its cap starts
  // higher, at -104; with the usual -86 a flap would hang down over the temple. Strands and shine
  // go inside the same solid.
  const cap =
    solid(
      `M${look.fringe === 4 ? '-32 -104' : '-34 -86'}C-46 -122 -32 -153 3 -153C37 -153 49 -126 38 -96${FRINGES[look.fringe]}`,
      strands(pen, colour, 'M2 -152Q-14 -140 -18 -118', 'M4 -152Q8 -138 6 -118', 'M6 -152Q26 -142 30 -118', 'M0 -152Q-30 -140 -33 -104') + shine,
    );
  // Loose hair behind the face, reaching down to about y -74, for the long and braided styles.
  const round = solid('M-36 -96C-46 -140 44 -146 40 -96Q38 -80 22 -76L-18 -74Q-34 -80 -36 -96Z');

  // The same for hair that is gathered up: it stops near -88 and leaves the neck free.
  const tied = solid('M-35 -100C-46 -140 45 -146 40 -102Q39 -92 30 -90L-24 -88Q-33 -90 -35 -100Z');

  switch (look.hairStyle) {
    case 'bun': {
      const bun = solid(oval(0, -160, 12, 11), strands(pen, colour, 'M-9 -164Q0 -152 10 -162', 'M-6 -168Q2 -160 8 -168'));
      const pin = pen.tube('M-19 -155L20 -163', metal, 2.6, 1.8) + pen.ball(21, -163.5, 3, accent, 1.8);
      // The order matters: the pin runs from -19 to 20 and the bun covers its middle from -12 to
      // 12, so just the ends show. The back hair comes last and hides the foot of the bun and part
      // of the band.
      return { behind: pin + bun + tie(0, -150) + tied, front: cap };
    }
    // The point x, y lies at the knot where the tail is fastened, while the art keeps the
    // coordinates of the figure. If the tail is moved, both must change.
    case 'ponytail':
      return {
        behind: tied,
        front: cap,
        tails: [
          {
            x: -22,
            y: -142,
            art:
              solid(
                'M-16 -150C-44 -160 -66 -132 -60 -100Q-59 -84 -70 -74Q-48 -74 -43 -90C-38 -108 -34 -122 -14 -138Z',
                strands(pen, colour, 'M-22 -146Q-52 -136 -53 -100', 'M-20 -142Q-44 -126 -48 -86', 'M-26 -148Q-56 -144 -57 -104'),
              ) + tie(-20, -144, 60),
          },
        ],
      };
    // Female figures get two locks beside the face in addition to the cap; the long fall at the
    // back is the same for all.
    case 'long':
      return {
        front: cap + (look.female ? solid('M-34 -104Q-41 -84 -33 -70Q-28 -82 -26 -100Z') + solid('M37 -104Q42 -88 36 -76Q33 -84 32 -98Z') : ''),
        behind: round,
        tails: [
          {
            x: -4,
            y: -112,
            art: solid(
              'M-36 -116C-48 -80 -50 -52 -42 -30Q-34 -36 -30 -28Q-20 -34 -14 -26Q-4 -34 4 -26Q12 -34 20 -30Q28 -38 36 -34C44 -60 44 -92 38 -116Z',
              strands(pen, colour, 'M-34 -90Q-40 -60 -34 -34', 'M-24 -80Q-28 -50 -24 -32', 'M30 -86Q36 -60 28 -38'),
            ),
          },
        ],
      };
    case 'twoBuns': {
      const bun = (x: number, y: number) =>
        solid(oval(x, y, 12, 11.5), strands(pen, colour, `M${x - 8} ${y - 3}Q${x} ${y + 7} ${x + 8} ${y - 3}`, `M${x - 5} ${y - 7}Q${x} ${y} ${x + 6} ${y - 7}`));
      // The notch at y + 15 between two tips at y + 20 gives the ribbon its forked end.
      const ribbon = (x: number, y: number) =>
        pen.solid(`M${x} ${y}Q${x - 7} ${y + 9} ${x - 4} ${y + 20}L${x + 1} ${y + 15}L${x + 5} ${y + 20}Q${x + 6} ${y + 8} ${x} ${y}Z`, accent, { line: 1.8, edge: 1 });
      return { behind: ribbon(-31, -138) + ribbon(36, -139) + bun(-25, -149) + bun(32, -149) + tied, front: cap };
    }
    case 'twoTails': {
      // One tail for both sides: m = 1 gives the left with its root at x -30, and m = -1 mirrors
      // it to 30.
      const tail = (m: number) =>
        `M${-30 * m} -128C${-56 * m} -134 ${-62 * m} -106 ${-54 * m} -88Q${-50 * m} -74 ${-56 * m} -60Q${-40 * m} -64 ${-38 * m} -82Q${-38 * m} -102 ${-28 * m} -116Z`;
      // The right tail is moved by 5 because the head is not centred on 0. Its root goes from 30
      // to 35, close to the x of 36 given with it.
      return {
        behind: tied,
        front: cap,
        tails: [
          { x: -32, y: -122, art: solid(tail(1), strands(pen, colour, 'M-36 -122Q-52 -112 -47 -80', 'M-34 -118Q-44 -106 -44 -74')) + tie(-33, -123, 70) },
          { x: 36, y: -122, art: pen.at(5, 0, solid(tail(-1), strands(pen, colour, 'M36 -122Q52 -112 47 -80')) + tie(33, -123, -70)) },
        ],
      };
    }
    case 'braid': {
      // Four knots going down from y -84 to -52, each 1 narrower in radius than the one above,
      // from 7.5 to 4.5. They are joined in reverse so that the lowest is painted first and each
      // upper knot overlaps the next one down.
      const knots = [-84, -73, -62, -52].map((y, i) => solid(oval(-27 + i * 1.5, y, 7.5 - i, 7), pen.stroke(`M${-33 + i} ${y - 4}Q${-26 + i} ${y + 4} ${-21 + i} ${y - 4}`, dim(colour, 0.4), 1.5)));
      return { behind: round, front: cap, lock: knots.reverse().join('') + tie(-22, -46) + solid('M-25 -44L-19 -44Q-16 -36 -21 -31Q-27 -36 -25 -44Z') };
    }
    case 'spiky':
      return {
        behind: solid('M-32 -92L-48 -88L-40 -100L-53 -108L-40 -116L-50 -130L-34 -132L-36 -150L-18 -146L-8 -162L4 -150L22 -162L24 -147L42 -148L38 -130L48 -118L38 -110L40 -88L-10 -76Z'),
        front: cap,
      };
    // Neither cap nor back hair is used: a faint shadow and three dots lie on the scalp, both
    // mixed from the skin and not from the hair colour.
    case 'shaved':
      return { front: pen.flat('M-16 -134Q0 -142 14 -138', dim(look.skin, 0.1), 0.5) + [-4, 5, 14].map((x) => pen.flat(oval(x, -132, 1.8), dim(look.skin, 0.5))).join('') };
    // Of the names in HairName just bob has no case of its own and ends up here. A new name
    // without a case would silently get this cut too.
    default:
      return {
        behind: solid('M-38 -100C-48 -140 46 -146 42 -98Q46 -78 36 -68Q20 -76 2 -72Q-20 -66 -34 -66Q-44 -80 -38 -100Z'),
        front: cap + solid('M-36 -108Q-45 -84 -34 -66Q-25 -78 -25 -100Z', strands(pen, colour, 'M-33 -100Q-37 -84 -32 -72')),
      };
  }
}
