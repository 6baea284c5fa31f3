/*
 * Draws three effects for matches between players: a compass that seeks, a cup in rays and clouds
 * that part. Each stacks pieces around the origin, and larger ornaments are joined into one string
 * of art so that they move together. Steady rotation goes through one small helper; pulses and
 * drifts write out their own keys.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import { box, oval, range, star } from '../../Pen';
import { cloud } from '../../scenes/pieces';
import { type Effect, flash, type Piece, ring, stream } from '../ways';

/**
 * The speed is constant, and the sign of turn sets the direction. Alpha is held at 1 throughout.
 */
const turning = (art: string, turn: number, glow = false): Piece =>
  ({ art, glow, way: [[0, { alpha: 1, turn: 0 }, LINE], [1, { alpha: 1, turn }]] });

/** A compass seeks: its rim turns one way, its needle the other, and rings run out. */
const matching: Effect = {
  frames: 150, colour: GOLD, size: [420, 420],
  // The three rings start a third of the effect apart, so one follows another. The last runs from
  // 0.667 to 0.997; the cap at 1 keeps its key in range should the span grow.
  draw: (pen, colour) => [
    { art: pen.halo(0, 0, 200, '#8f7cff', 0.55), glow: true, way: [[0, { alpha: 0.5, size: 0.9 }, SMOOTH], [0.5, { alpha: 1, size: 1.05 }, SMOOTH], [1, { alpha: 0.5, size: 0.9 }]] },
    ...range(3).map((i): Piece => ({
      art: ring(pen, 104, '#9fd8ff'), glow: true, way: [[i / 3, { alpha: 0.9, size: 0.9 }, LINE], [Math.min(1, i / 3 + 0.33), { alpha: 0, size: 1.9 }]],
    })),
    turning(pen.solid(star(0, 0, 122, 0.9, 24), colour, { line: 4, edge: 5 }) + pen.solid(oval(0, 0, 98), '#2b3160', { line: 3, edge: 6 }) +
      range(12).map((i) => pen.at(0, 0, pen.flat(box(-3, -92, 6, i % 3 ? 10 : 20, 3), i % 3 ? '#8f97d8' : lit(colour, 0.4)), i * 30)).join(''), 120),
    turning(range(2).map((i) => {
      // The inner shift centres the sword before the outer call turns and enlarges it. Swapping
      // the two would swing it around its corner. The second sword is turned by 90 degrees, which
      // makes a cross.
      return pen.at(0, 0, pen.at(-50, -50, formOf('sword')(pen, { tone: i ? '#ff8a72' : '#7fc4ff', accent: GOLD, metal: '#f2ead8', rank: 3 })), i * 90, 1.1);
    }).join(''), -360),
  ],
};

/** Light and sparks around the cup of the sky peak. */
const cup: Effect = {
  frames: 150, colour: GOLD, size: [460, 460],
  // The twelve rays are 30 degrees apart and turn by 30, so the wheel ends looking as it began.
  // The trophy is centred first and then scaled by 2.3 about its middle.
  draw: (pen, colour) => [
    turning(range(12).map((i) => pen.at(0, 0, pen.flat('M-16 -40L0 -210L16 -40Z', lit(colour, 0.4), 0.3), i * 30)).join(''), 30, true),
    { art: pen.halo(0, 0, 170, colour, 0.85), glow: true, way: [[0, { alpha: 0.7, size: 0.95 }, SMOOTH], [0.5, { alpha: 1, size: 1.08 }, SMOOTH], [1, { alpha: 0.7, size: 0.95 }]] },
    {
      art: pen.at(0, 0, pen.at(-50, -50, formOf('trophy')(pen, { tone: colour, accent: '#8ff6ec', metal: GOLD, rank: 5 })), 0, 2.3),
      way: [[0, { alpha: 1, y: 0 }, SMOOTH], [0.5, { alpha: 1, y: -10 }, SMOOTH], [1, { alpha: 1, y: 0 }]],
    },
    ...stream(10, (i) => pen.spark(0, 0, 12 + (i % 3) * 5, lit(colour, 0.6)), 130, -190, 330),
  ],
};

/** Clouds part before the ladder, and light falls through. */
const clouds: Effect = {
  frames: 100, colour: '#ffe9a8', size: [1100, 1400],
  draw(pen, colour) {
    const bank = (i: number): Piece => {
      // Even banks go left, odd ones right. Subtracting 6.5 centres the fourteen rows, from -624
      // to 624.
      const side = i % 2 ? 1 : -1, y = (i - 6.5) * 96;
      return {
        art: cloud(pen, i % 3 ? '#fbe6dc' : '#ffffff', 0, 0, 620),
        way: [[0, { alpha: 1, x: side * 150, y, size: 1.3 }, SMOOTH], [0.3, { alpha: 1, x: side * 190 }, SMOOTH], [0.75, { alpha: 0.9, x: side * 640 }, LINE], [0.85, { alpha: 0 }]],
      };
    };
    // A beam is 12 wide at the top and 28 at the foot, and the gaps widen from 16 to 60, so the
    // beams fan out downwards. Called with -3 to 3, they lie evenly around the middle.
    const beam = (i: number) => pen.flat(`M${i * 60 - 14} 640L${i * 16 - 6} -640L${i * 16 + 6} -640L${i * 60 + 14} 640Z`, pen.blend(90, `${colour}/0.8`, `${colour}/0`));
    return [
      flash(range(7).map((i) => beam(i - 3)).join(''), 0.8, 1.2, 0.15, 0.95, 0.45), ...range(14).map(bank),
      ...stream(14, (i) => pen.spark(0, 0, 10 + (i % 4) * 4, lit(colour, 0.5)), 500, -560, 620),
    ];
  },
};

/**
 * The first key is shorthand: renaming the constant would also change the name under which the
 * effect is found.
 */
const effects: Readonly<Record<string, Effect>> = { matching, jiangbasaijiangbei: cup, cloud_cg: clouds };

/** What plays in the matches between players. */
export default effects;
