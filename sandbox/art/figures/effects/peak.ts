/*
 * Builds the effects of the peak championship: laurels with a place written in them, light that
 * rises from a step, and a cup that leaps up. Laurel and pedestal are factories fed with a colour,
 * so the places share one drawing. Their pulses end as they began and can repeat, while the cup
 * fades away at the end of its 40 frames.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { dim, GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import { cast } from '../../letters';
import { oval, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

const SILVER = '#cfdcf0';
const BRONZE = '#e0a070';

const breathing = (art: string, glow = true): Piece =>
  ({ art, glow, way: [[0, { alpha: 0.7, size: 0.96 }, SMOOTH], [0.5, { alpha: 1, size: 1.05 }, SMOOTH], [1, { alpha: 0.7, size: 0.96 }]] });

/** Leaves to both sides, and in the middle what place he has. */
const laurel = (word: string, metal: string): Effect => ({
  frames: 120, colour: metal, size: [220, 120],
  draw(pen) {
    const leaf = pen.solid('M0 0C5 -7 16 -8 22 -3C17 4 7 5 0 0Z', lit(metal, 0.2), { line: 1.6, edge: 1.6 });
    // Leaf i sits 10 higher than the one before, swayed sideways by the sine, and is turned about
    // its stalk by 14 degrees more. Leaf 4 lies at about (8.6, -40), turned by -66.
    const twig = (i: number) => pen.at(14 * Math.sin(i * 0.62), -i * 10, pen.at(0, 0, leaf, -10 - i * 14), 0);
    // A side of -1 flips the branch by its scale, so one drawing serves both sides.
    const branch = (side: 1 | -1) => pen.at(side * 46, 24, range(5).map(twig).join(''), 0, [side, 1]);
    // Letters stand at -19 and 19, which centres a word of exactly two.
    return [
      breathing(pen.halo(0, 0, 74, metal, 0.8)),
      { art: branch(1) + branch(-1) + [...word].map((letter, i) => cast(pen, letter, -19 + i * 38, 0, 36, metal, dim(metal, 0.75))).join(''), way: [[0, { y: 0 }, SMOOTH], [0.5, { y: -5 }, SMOOTH], [1, { y: 0 }]] },
      ...stream(4, (i) => pen.spark(0, 0, 7 + (i % 2) * 3, lit(metal, 0.6)), 30, -48, 130),
    ];
  },
});

/** Light that rises from a step. */
const pedestal = (colour: string, width: number): Effect => ({
  frames: 150, colour, size: [300, 320],
  draw: (pen: Pen) => [
    breathing(pen.at(0, 0, pen.halo(0, 0, width, colour, 0.9), 0, [1, 0.3])),
    ...range(7).map((i): Piece => {
      // Seven beams spread around the middle one, which is 170 high; the outermost reach 92. For a
      // width of 104 they stand about 29 apart.
      const x = (i - 3) * (width / 3.6), high = 170 - Math.abs(i - 3) * 26;
      // The modulo gives neighbours different pulses: 0.35 to 0.95, 0.55 to 0.75, and 0.75 down to
      // 0.55, so the light flickers unevenly.
      return {
        art: pen.flat(`M${x - 13} 0L${x * 1.25 - 7} ${-high}L${x * 1.25 + 7} ${-high}L${x + 13} 0Z`, pen.blend(90, `${lit(colour, 0.5)}/0`, `${colour}/0.55`)), glow: true,
        way: [[0, { alpha: 0.35 + (i % 3) * 0.2 }, SMOOTH], [0.5, { alpha: 0.95 - (i % 3) * 0.2 }, SMOOTH], [1, { alpha: 0.35 + (i % 3) * 0.2 }]],
      };
    }),
    ...stream(7, (i) => pen.flat(oval(0, 0, 3 + (i % 3)), lit(colour, 0.6)), 0, -180, width * 1.5),
  ],
});

/** A cup is won: it leaps up in light. */
const cupWon: Effect = {
  frames: 40, colour: GOLD, size: [180, 180],
  // The cup overshoots to 1.35 at 0.3, settles at 1 by 0.6 and then fades.
  draw: (pen, colour) => [
    flash(pen.halo(0, 0, 70, colour, 1), 0.3, 1.3, 0, 0.8),
    flash(ring(pen, 46, lit(colour, 0.4)), 0.3, 1.7, 0.1, 0.8),
    {
      art: pen.at(0, 0, pen.at(-50, -50, formOf('trophy')(pen, { tone: '#8a5a2b', accent: '#fff0b0', metal: GOLD, rank: 3 })), 0, 0.62),
      way: [[0, { size: 0.2, alpha: 0 }, EASE_OUT], [0.3, { size: 1.35, alpha: 1 }, SMOOTH], [0.6, { size: 1, alpha: 1 }, LINE], [1, { size: 0.9, alpha: 0 }]],
    },
    ...spray(10, (i) => pen.spark(0, 0, 7 + (i % 3) * 2, lit(colour, 0.5)), 78, 0.1, 0.95),
  ],
};

/**
 * The numbers run against the places: zhigao3 is the champion, zhigao1 the third.
 */
const effects: Readonly<Record<string, Effect>> = {
  zhigao3: laurel('冠军', '#ffd45a'), zhigao2: laurel('亚军', SILVER), zhigao1: laurel('季军', BRONZE),
  zhigaodiyi: pedestal('#ffd45a', 104), zhigaodier: pedestal('#9fc4ff', 88), huodejiangbei: cupWon,
};

/** What plays in the peak championship. */
export default effects;
