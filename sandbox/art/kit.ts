/*
 * Builds a table of named drawing recipes and turns the one asked for into SVG. An entry holds a
 * size, a draw function that returns SVG markup through the pen it is given and, if it may be
 * stretched, the middle area that gives way. Small factories make variants of one shape by colour,
 * size or state, and nothing is drawn until drawKit looks up a name and calls its recipe with a
 * fresh pen. Imported kits are spread into the table near its top, so an entry of the same name
 * further down replaces theirs. Markup is joined in painting order: what comes later in a string
 * covers what came before.
 */
import { type Colour, dim, GOLD, lit, mix, RANKS } from './colours';
import { Dice } from './Dice';
import { chest } from './kitChest';
import { stands } from './kitStands';
import { fit } from './fit';
import { drawFunction } from './functions';
import { guideKit } from './guideKit';
import { hudKit } from './hud';
import type { KitPiece } from './KitPiece';
import { box, oval, Pen, polygon, range, star } from './Pen';

/**
 * Each pair is top colour, then bottom colour, the order in which ground takes them.
 */
const PAPER = ['#f8edd5', '#ecd9b4'] as const;
const INK = ['#2f3568', '#1b2047'] as const;
const WOOD = ['#45291a', '#21130c'] as const;
/**
 * BRASS and BROWN are also put into gradient stops written as colour/opacity/offset, so they must
 * stay plain colours without a slash.
 */
const BRASS = '#e9c27a';
const BROWN = '#8a5a2b';

/** A frame whose rim of `edge` units keeps its form; the colours run from top to bottom between the rims. */
function frame(
  width: number, height: number, edge: number | readonly [x: number, y: number], draw: KitPiece['draw'],
): KitPiece {
  // A single number means the same rim on all four sides; a pair gives the left and right rim
  // first, then the upper and lower.
  const [x, y] = typeof edge === 'number' ? [edge, edge] : edge;
  // The slice is the stretchable middle. For 64 by 84 with rims of 16 and 8 it starts at 16, 8 and
  // measures 32 by 68. A rim must stay below half the size, or nothing is left to stretch.
  return { width, height, slice: { x, y, width: width - 2 * x, height: height - 2 * y }, draw };
}

/**
 * Without a slice the piece has no stretchable middle, and drawKit hands on an undefined slice for
 * it.
 */
const piece = (width: number, height: number, draw: KitPiece['draw']): KitPiece => ({ width, height, draw });

/** A gradient that rests within the rims, so that stretching never shows a seam. */
const ground = (pen: Pen, height: number, edge: number, top: string, bottom: string) =>
  pen.blend(90, top, `${top}/1/${edge / height}`, `${bottom}/1/${1 - edge / height}`, bottom);

/**
 * SVG centres a stroke on its path, so the path moves inwards by half the width and the line's
 * outer edge lands exactly on the given box. A line of width 3 on a box of 96 with corner 18
 * follows a box of 93 at 1.5 with corner 16.5. The corner therefore has to be larger than half the
 * width.
 */
const thin = (x: number, y: number, w: number, h: number, corner: number, colour: Colour, width: number, see = 1) =>
  `<path d="${box(x + width / 2, y + width / 2, w - width, h - width, corner - width / 2)}" fill="none" ` +
  `stroke="${colour}" stroke-width="${width}" stroke-opacity="${see}"/>`;

/**
 * The corner must be well above 6, since the innermost line uses the corner less 6.
 */
function paper(size: number, corner: number): KitPiece {
  // The three lines lie against each other: brown from 0 to 3, brass from 3 to 6, light from 6 to
  // 7.5. The rim of corner + 8 holds both them and the rounding; at size 96 with corner 18 it is
  // 26, which leaves a middle of 44.
  return frame(size, size, corner + 8, (pen) =>
    pen.flat(box(0, 0, size, size, corner), ground(pen, size, corner + 8, PAPER[0], PAPER[1])) +
    thin(0, 0, size, size, corner, BROWN, 3) + thin(3, 3, size - 6, size - 6, corner - 3, BRASS, 3) +
    thin(6, 6, size - 12, size - 12, corner - 6, '#fffaea', 1.5, 0.8));
}

/** The rim of a picture; dark behind the words at its left and lower sides. */
const cardFrame = frame(96, 96, 32, (pen) =>
  pen.flat(box(2, 2, 92, 92, 8), pen.blend(90, '#120c2c/0.15', '#120c2c/0.05/0.4', '#120c2c/0.5')) +
  thin(0, 0, 96, 96, 10, '#3a2418', 4) + thin(3, 3, 90, 90, 7, BRASS, 3) + thin(6, 6, 84, 84, 5, '#3a2418', 1.5, 0.6));

/** Paper with a torn lower edge, held by a brass nail on each side. */
const note: KitPiece = {
  width: 120, height: 96, slice: { x: 34, y: 34, width: 52, height: 28 },
  // Shadow, brown outline and paper are stacked, the paper 2 units inside the outline. The tears
  // sit between x 3 and 28 and between 92 and 117, and the nails at 14 and 106, all outside the
  // stretched middle from 34 to 86, so a wider note keeps their form.
  draw: (pen) =>
    pen.flat('M5 8H115V92H5Z', '#1a0c08', 0.28) + pen.flat('M3 4H117V88L104 91L92 88H28L15 92L3 88Z', '#a8763a') +
    pen.flat('M5 6H115V86L103 89L91 86H29L16 89L5 86Z', pen.blend(90, '#fff6de/1/0.35', '#f3e0b4/1/0.65')) +
    [14, 106].map((x) => pen.ball(x, 15, 4.5, GOLD, 1.6)).join(''),
};

/** Paper with brass at its corners, for what asks a question. */
const dialog = frame(120, 120, 46, (pen) => {
  // Drawn once for the upper left corner. It reaches 42 units along both sides, which is why the
  // frame's rim is 46; a larger ornament needs a larger rim.
  const corner =
    pen.solid('M2 20Q2 2 20 2L42 2Q34 10 24 11Q12 12 11 24Q10 34 2 42Z', GOLD, { line: 1.5, ink: BROWN, edge: 1.6 }) +
    pen.gem(14, 14, 5.5, '#d2463c', { sides: 6, line: 1.4 });
  // The turn divided by 90 picks the corner point: 0 gives 0, 0; 90 gives 120, 0; 180 gives 120,
  // 120; 270 gives 0, 120. Turning about these points keeps the ornament inside the sheet.
  const turned = [0, 90, 180, 270].map(
    (turn) => pen.at([0, 120, 120, 0][turn / 90] ?? 0, [0, 0, 120, 120][turn / 90] ?? 0, corner, turn),
  );
  // The ornaments come last so that they cover the two lines at the corners.
  return pen.flat(box(2, 2, 116, 116, 18), ground(pen, 120, 46, PAPER[0], PAPER[1])) +
    thin(2, 2, 116, 116, 18, BROWN, 3) + thin(5, 5, 110, 110, 15, BRASS, 3) + turned.join('');
});

function ink(size: number, corner: number, edge: Colour, width = 2): KitPiece {
  // The faint white line starts where the edge ends, so a thicker edge pushes it inwards: at width
  // 3 it lies 3 units in, with its corner 3 smaller.
  return frame(size, size, corner + 6, (pen) =>
    pen.flat(box(0, 0, size, size, corner), ground(pen, size, corner + 6, INK[0], INK[1])) +
      thin(0, 0, size, size, corner, edge, width) +
    thin(width, width, size - 2 * width, size - 2 * width, corner - width, '#ffffff', 1, 0.12));
}

/** Planks with a brass edge above or below. */
function wood(height: number, edge: 'top' | 'bottom'): KitPiece {
  // The brass is 4 units high and lies flush with the chosen side: for a height of 84 at the
  // bottom it covers 80 to 84.
  const y = edge === 'top' ? 0 : height - 4;
  return { ...frame(64, height, [16, 8], (pen) => {
    // Nine lines spread evenly at the middle of equal strips; at height 136 the strips are about
    // 15.1 high and the first line lies near 7.6. Light and dark take turns, while the widths run
    // 1, 1.6, 2.2 and repeat. Each line crosses the full 64 units, so sideways stretching leaves
    // no gaps.
    const grain = range(9).map(
      (i) => pen.stroke(`M0 ${(height / 9) * (i + 0.5)}H64`, i % 2 ? '#5d3a24' : '#160b06', 1 + (i % 3) * 0.6, 0.3),
    );
    // The dark line of 2 units lies on the wood side of the brass: from 4 to 6 under an upper
    // edge, just above a lower one.
    return pen.flat(box(0, 0, 64, height), ground(pen, height, 8, WOOD[0], WOOD[1])) + grain.join('') +
      pen.flat(box(0, y, 64, 4), pen.blend(90, '#fbe3a6', BRASS, '#a8763a')) +
        pen.flat(box(0, edge === 'top' ? 4 : y - 2, 64, 2), '#000000', 0.4);
  }) };
}

function slot(size: number, colours: readonly [fill: Colour, edge: Colour], corner = 12): KitPiece {
  const [fill, edge] = colours;
  // The light line at the foot runs only between the rounded corners, from 12 to 44 at size 56
  // with corner 12, so that it does not stick out over the curve.
  return frame(size, size, corner + 4, (pen) =>
    pen.flat(box(0, 0, size, size, corner), fill) + pen.flat(box(2, 2, size - 4, 5, 3), dim(fill, 0.5), 0.18) +
      thin(0, 0, size, size, corner, edge, 2) +
    pen.flat(box(corner, size - 3.2, size - 2 * corner, 1.2), '#ffffff', 0.4));
}

interface ButtonPaint {
  top: Colour;
  bottom: Colour;
  rim: Colour;
}

/**
 * Each key yields two pieces, button-key and button-key-down. With satisfies the entries are
 * checked but the exact keys are kept, and the table below relies on them for its key type.
 */
const BUTTONS = {
  gold: { top: '#ffdf85', bottom: '#f0a637', rim: '#8a4a10' },
  blue: { top: '#8fc4ee', bottom: '#4a86c4', rim: '#214f7c' },
  green: { top: '#a9dc7c', bottom: '#5fa845', rim: '#2c622a' },
  red: { top: '#f59a80', bottom: '#d1483c', rim: '#76201e' },
  grey: { top: '#d8d2c8', bottom: '#a59c92', rim: '#5f564f' },
  ink: { top: '#7a83cf', bottom: '#383f7e', rim: '#e9c27a' },
  paper: { top: '#fff8e6', bottom: '#ecd39f', rim: '#a8763a' },
} satisfies Record<string, ButtonPaint>;

/** 76 high with a foot of 4; pressed, it stands 4 lower and has none. */
function button({ top, bottom, rim }: ButtonPaint, down: boolean): KitPiece {
  // Both states have the same size and slice, so changing from one to the other does not shift
  // what stands around the button.
  return frame(76, 76, [26, 26], (pen) => {
    // The face is 72 high. Raised, it covers 0 to 72 and the foot shows from 72 to 76; pressed, it
    // covers 4 to 76 and the top 4 units stay empty. The details below add y to move along with
    // the face.
    const y = down ? 4 : 0;
    // Pressed, the upper colour is mixed with the lower one and the lower one with a little of the
    // rim, which flattens the contrast of the face.
    const [light, low] = down ? [mix(top, bottom, 0.5), mix(bottom, rim, 0.12)] : [top, bottom];
    const foot = down ? '' : pen.flat(box(0, 8, 76, 68, 18), dim(rim, 0.28));
    return (
      foot +
      pen.flat(box(0, y, 76, 72, 18), rim) +
      pen.flat(box(3, y + 3, 70, 66, 15), pen.blend(90, `${light}/1/0.1`, `${low}/1/0.9`)) +
      pen.flat(box(16, y + 4.4, 44, 2.4, 1.2), '#ffffff', down ? 0.25 : 0.75) +
      thin(3, y + 3, 70, 66, 15, '#ffffff', 2, down ? 0.12 : 0.32) +
      pen.flat(box(16, y + 65.5, 44, 2.4, 1.2), rim, 0.28)
    );
  });
}

const tabOn = frame(72, 62, [22, 20], (pen) =>
  pen.flat('M0 0H72V46A16 16 0 0 1 56 62H16A16 16 0 0 1 0 46Z', '#b98238') +
  pen.flat('M2 0H70V46A14 14 0 0 1 56 60H16A14 14 0 0 1 2 46Z', ground(pen, 62, 20, '#ffe9b8', '#f4cf84')) +
  pen.flat(box(18, 55.5, 36, 2, 1), '#ffffff', 0.6));
/**
 * Ends at 56 while the chosen tab reaches 62, yet has the same frame, so the chosen one hangs
 * lower without a change of layout.
 */
const tabOff = frame(
  72, 62, [22, 20], (pen) => pen.flat('M2 0H70V42A14 14 0 0 1 56 56H16A14 14 0 0 1 2 42Z', '#b98a4c', 0.16),
);
const inkTab = (on: boolean) =>
  frame(
    72, 60, [22, 20], (pen) =>
      pen.flat(
        box(0, 0, 72, 60, 14),
        on ? ground(pen, 60, 20, '#ffe08a', '#eaa53c') : ground(pen, 60, 20, '#3d4580', '#282e60'),
      ) +
        thin(0, 0, 72, 60, 14, on ? '#fff2c4' : '#6a74b8', 2),
  );

/** A track or what fills it; both stretch to the right. */
const track = frame(
  40, 20, [10, 9], (pen) =>
    pen.flat(box(0, 0, 40, 20, 10), '#c99a50') + pen.flat(box(2, 2, 36, 16, 8), '#17122a') +
      pen.flat(box(9, 3, 22, 3, 1.5), '#000000', 0.45),
);
const fill = (colour: Colour) =>
  frame(
    40, 16, [8, 7], (pen) =>
      pen.flat(box(0, 0, 40, 16, 8), pen.blend(90, lit(colour, 0.35), colour, dim(colour, 0.3))) +
        pen.flat(box(7, 2.4, 26, 3.4, 1.7), '#ffffff', 0.5),
  );

/**
 * The order carries meaning: the position is the index that rank uses for the colour and for the
 * kind of studs, so a name inserted in the middle shifts the look of those after it.
 */
const RANK_NAMES = ['green', 'blue', 'purple', 'orange', 'red', 'pink', 'gold', 'rainbow'] as const;
const RAINBOW = ['#ff6a5c', '#ffb53c', '#f7e85c', '#62d66a', '#4fb4f0', '#a06cf0', '#ff6ab0'];

/** A field for an icon; the better its rank, the richer its rim. */
function rank(index: number, filled: boolean): KitPiece {
  // The last rank has a colour of its own beside its rainbow rim; an index for which RANKS has no
  // entry falls back to the first colour.
  const colour = index === 7 ? '#c98af0' : (RANKS[index] ?? RANKS[0]);
  const size = 104;
  return frame(size, size, 30, (pen) => {
    const rim = index === 7 ? pen.blend(45, ...RAINBOW) : pen.blend(55, lit(colour, 0.55), colour, dim(colour, 0.2));
    // Two boxes in one path: filled by the evenodd rule, the inner one becomes a hole and a ring
    // from 1 to 8 units remains.
    const ring = `${box(1, 1, 102, 102, 15)}${box(8, 8, 88, 88, 10)}`;
    // The field begins at 5, beneath the rim, so no gap shows between them. Unfilled, the middle
    // stays open and what lies behind it can be seen.
    const field = filled
      ? pen.flat(
        box(5, 5, 94, 94, 12),
        pen.bloom(0.5, 0.42, 0.72, lit(colour, 0.42), mix(colour, '#5a4a58', 0.25), dim(colour, 0.5)),
      )
      : '';
    // Ranks 0 to 2 have no studs, 3 and 4 have balls, 5 and above have gems in the four corners;
    // at index 7 the gems take a fixed pink.
    const studs = index < 3
      ? ''
      : [[8, 8], [96, 8], [8, 96], [96, 96]].map(
        ([x, y]) => (
          index < 5
            ? pen.ball(x ?? 0, y ?? 0, 4, lit(colour, 0.3), 1.6)
            : pen.gem(x ?? 0, y ?? 0, 6.5, index === 7 ? '#ff7ab8' : lit(colour, 0.25), { sides: 4, line: 1.6 })
        ),
      ).join('');
    // The dark ring covers 0 to 9.5 and the coloured one 1 to 8 above it, which leaves a dark
    // outline of 1 outside and 1.5 inside. The studs come last to lie on the rim.
    return (
      field +
      `<path d="${box(0, 0, 104, 104, 16)}${box(9.5, 9.5, 85, 85, 9)}" fill="${dim(colour, 0.65)}" fill-rule="evenodd"/>` +
      `<path d="${ring}" fill="${rim}" fill-rule="evenodd"/>` +
        thin(2.4, 2.4, 99.2, 99.2, 13.6, '#ffffff', 1.4, 0.55) + studs
    );
  });
}

/**
 * Each key becomes a piece called round-key, so renaming one here renames the piece.
 */
const ROUNDS = {
  ink: '#5563b8', green: '#57a35c', blue: '#4a8fd8', orange: '#e89030', red: '#d8483c', purple: '#9a5cd8',
  gold: '#f0b23a',
};

/** The round base of a feature's icon on the scene. */
const round = (colour: Colour) =>
  piece(84, 84, (pen) =>
    pen.flat(oval(42, 44, 40), '#120c24', 0.35) + pen.flat(oval(42, 41, 40), '#5a3414') +
      pen.flat(oval(42, 41, 38.4), pen.blend(60, '#fff0bd', BRASS, '#a36c2e')) +
    pen.flat(oval(42, 41, 34), dim(colour, 0.6)) + pen.flat(oval(42, 41, 33), pen.bloom(0.4, 0.3, 0.8, lit(colour, 0.45), colour, dim(colour, 0.6))) + pen.flat('M14 34Q18 12 42 11Q66 12 70 34Q42 22 14 34Z', '#ffffff', 0.2));

const redDot = piece(
  26, 26, (pen) =>
    pen.flat(oval(13, 14, 11.5), '#2a1020', 0.35) + pen.flat(oval(13, 12.6, 11.4), '#fffaf2') +
      pen.flat(oval(13, 12.6, 9), pen.bloom(0.38, 0.32, 0.75, '#ff9a8a', '#f0483f', '#c4222c')) +
      pen.shine(10, 9.6, 2.8, 1.7),
);

/**
 * Both states use the same outline at the same place; the half star needs this to lay one over the
 * other.
 */
const starOf = (on: boolean) =>
  piece(32, 32, (pen) =>
    on
      ? pen.solid(star(16, 17, 13, 0.52, 5), '#ffc53c', { line: 1.8, ink: '#8a4a10', edge: 1.8, relief: 0.8 }) +
        pen.shine(12, 13, 2.6, 1.3)
      : pen.solid(star(16, 17, 13, 0.52, 5), '#8d8799', { line: 1.8, ink: '#4c465c', edge: 1.4, relief: 0.35 }));

/**
 * The tick is three strokes from wide to narrow: the dark one of 10 shows 2 units on both sides of
 * the green one of 6, and a thin light one lies on the short arm.
 */
const checkBox = (on: boolean) =>
  piece(44, 44, (pen) =>
    pen.flat(box(0, 0, 44, 44, 10), BROWN) + pen.flat(box(3, 3, 38, 38, 7.5), pen.blend(90, '#d8bd8a', '#f1e0ba')) +
      pen.flat(box(5, 4, 34, 4, 2), '#6a4420', 0.25) +
    (on ? pen.stroke('M11 22L19 31L35 10', '#1c4a14', 10) + pen.stroke('M11 22L19 31L35 10', '#4fc22c', 6) + pen.stroke('M11.5 20.5L19 28.5', '#c8f59a', 1.8, 0.9) : ''));

/**
 * The lower left corner is cut at a slant instead of rounded, and the inner shape repeats the cut.
 */
const badge = (colour: Colour) =>
  frame(
    64, 34, [20, 12], (pen) =>
      pen.flat('M0 10A10 10 0 0 1 10 0H54A10 10 0 0 1 64 10V24A10 10 0 0 1 54 34H6L0 28Z', dim(colour, 0.55)) +
        pen.flat(
          'M2 10A8 8 0 0 1 10 2H54A8 8 0 0 1 62 10V24A8 8 0 0 1 54 32H7L2 27Z',
          ground(pen, 34, 12, lit(colour, 0.2), colour),
        ) +
        pen.flat(box(10, 3.6, 44, 2, 1), '#ffffff', 0.45),
  );

/** A dark strip that fades to both sides, for words over a scene. */
const fade = (colour: Colour, height: number) =>
  frame(
    120, height, [50, 8], (pen) =>
      pen.flat(
        box(0, 0, 120, height),
        pen.blend(0, `${colour}/0/0`, `${colour}/0.85/0.4`, `${colour}/0.85/0.6`, `${colour}/0/1`),
      ),
  );

/** The same with brass along its edges, for rewards and results that lie over the whole screen. */
const band = frame(120, 64, [50, 12], (pen) => {
  // Full strength holds from 40 to 60 percent of the width, thus from 48 to 72. The stretched
  // middle from 50 to 70 lies within it, so only an even colour is stretched and the fading ends
  // keep their length.
  const across = (y: number, height: number, colour: Colour, see: number) =>
    pen.flat(box(0, y, 120, height), pen.blend(0, `${colour}/0/0`, `${colour}/${see}/0.4`, `${colour}/${see}/0.6`, `${colour}/0/1`));
  return across(2, 60, '#171033', 0.88) + across(0, 2, BROWN, 0.9) + across(2, 2, BRASS, 0.95) + across(60, 2, BRASS, 0.95) + across(62, 2, BROWN, 0.9);
});

/**
 * The line lies from 5 to 7, inside the stretched rows from 4 to 8, so stretching it in height
 * would thicken it.
 */
const line = frame(
  96, 12, [40, 4], (pen) =>
    pen.flat(
      box(0, 5, 96, 2), pen.blend(0, `${BROWN}/0/0`, `${BROWN}/0.75/0.4`, `${BROWN}/0.75/0.6`, `${BROWN}/0/1`),
    ),
);

/** The same on ink. */
const lineInk = frame(
  96, 12, [40, 4], (pen) =>
    pen.flat(box(0, 5, 96, 2), pen.blend(0, `${BRASS}/0/0`, `${BRASS}/0.7/0.4`, `${BRASS}/0.7/0.6`, `${BRASS}/0/1`)),
);

/**
 * The tip is at the left, at 12, 28.
 */
const arrowShape = 'M30 8L12 28L30 48L38 41L27 28L38 15Z';
/**
 * Flipping scales x by -1 and moves the result by the width of 50, so the tip goes from 12 to 38.
 */
const arrow = (flipped: boolean) =>
  piece(
    50, 56, (pen) =>
      pen.at(flipped ? 50 : 0, 0, pen.solid(arrowShape, GOLD, { line: 3, edge: 2.4 }), 0, [flipped ? -1 : 1, 1]),
  );

/**
 * The path d is drawn around 0, 0 in units of a disc of 72 and scaled to the size: an arm of 16
 * becomes about 9.8 on a sign of 44. Its stroke width scales too, while the rims of the disc keep
 * their thickness.
 */
const sign = (size: number, base: Colour, d: string, colour: Colour = '#fffaf0', width = 7) =>
  piece(size, size, (pen) => {
    const c = size / 2;
    // The shadow sits 3 units below the disc, and its radius of c - 2 makes it end exactly at the
    // lower border. The dark stroke beneath the mark is 4 wider and so gives an outline of 2 on
    // both sides before scaling.
    return pen.flat(oval(c, c + 2, c - 2), '#160d20', 0.35) + pen.flat(oval(c, c - 1, c - 1.5), '#5a3414') +
      pen.flat(oval(c, c - 1, c - 3), pen.blend(60, '#fff0bd', BRASS, '#a36c2e')) +
      pen.flat(oval(c, c - 1, c - 6.5), pen.bloom(0.4, 0.3, 0.8, lit(base, 0.4), base, dim(base, 0.45))) +
      pen.at(c, c - 1, pen.stroke(d, dim(base, 0.75), width + 4) + pen.stroke(d, colour, width), 0, size / 72);
  });

/**
 * The shackle comes first: its ends reach down to 26, and the body, which begins at 22, hides
 * them.
 */
const lock = piece(
  44, 52, (pen) =>
    pen.tube('M12 26V17A10 10 0 0 1 32 17V26', '#cfd8e6', 6, 2.4) +
      pen.solid(box(5, 22, 34, 26, 7), GOLD, { line: 2.6, edge: 2.6 }) + pen.flat(oval(22, 33, 4), '#4a2412') +
      pen.flat('M20 33H24L25.5 42H18.5Z', '#4a2412'),
);

/**
 * The inner disc runs from dark to light, against the light to dark of the outer one, so it looks
 * sunk in.
 */
const thumb = piece(
  56, 56, (pen) =>
    pen.flat(oval(28, 31, 24), '#2a1408', 0.35) + pen.flat(oval(28, 27, 25), '#8a4a10') +
      pen.flat(oval(28, 27, 22), pen.blend(60, '#fff0b4', '#f2b440', '#c87c22')) +
      pen.flat(oval(28, 27, 12), pen.blend(60, '#d2862a', '#f8c860')) + pen.shine(20, 17, 6, 2.6),
);

const ribbon = frame(220, 64, [84, 20], (pen) => {
  // A flip of -1 at x 220 mirrors the left end, which spans 2 to 52, onto 168 to 218.
  const end = (x: number, flip: number) =>
    pen.at(
      x, 0,
      pen.solid('M2 18H52V62H2L16 40Z', '#a5332e', { line: 2.4, edge: 2 }) + pen.flat('M36 52H52V62Z', '#5c1618'), 0,
      [flip, 1],
    );
  // The ends come first so that the band covers their inner edges. The gradient counts from the
  // band's own top: 6 + 14 is 20, the upper rim of the frame.
  return end(0, 1) + end(220, -1) + pen.flat(box(33.6, 3.6, 152.8, 50.8, 6), '#33191c') +
    pen.flat(box(36, 6, 148, 46, 4), ground(pen, 46, 14, '#ec6a52', '#c23a34')) +
    pen.flat(box(36, 9, 148, 2), '#ffd98a', 0.9) + pen.flat(box(36, 47, 148, 2), '#ffd98a', 0.9);
});

const bubble = (own: boolean) =>
  frame(80, 60, [30, 24], (pen) => {
    const [fillColour, edge] = own ? ['#d9efb4', '#7fa650'] : ['#fff7e4', '#b98a4c'];
    // The tail points to the left, with its tip at 2, 20.
    const shape = 'M20 2H66A12 12 0 0 1 78 14V46A12 12 0 0 1 66 58H24A12 12 0 0 1 12 46V30L2 20L13 17Q12 2 20 2Z';
    // One's own bubble is mirrored about the width of 80, which puts the tail at 78 on the right.
    return pen.at(
      own ? 80 : 0, 0, pen.flat(shape, fillColour ?? '') + pen.stroke(shape, edge ?? '', 2.4), 0, [own ? -1 : 1, 1],
    );
  });

/**
 * Twelve boxes, each 2.2 units further in, add up to a soft edge: one layer has an opacity of
 * 0.065, all twelve together about 0.55. The innermost corner ends at 24.2 + 14.6 = 38.8, just
 * within the rim of 40, so no rounding is stretched.
 */
const shadow = frame(
  96, 96, 40, (pen) =>
    range(12).map(
      (i) => pen.flat(box(i * 2.2, i * 2.2, 96 - i * 4.4, 96 - i * 4.4, 30 - i * 1.4), '#0c0818', 0.065),
    ).join(''),
);

/** Light on what is chosen. */
const chosen = frame(116, 116, 38, () =>
  range(6).map((i) => thin(i, i, 116 - 2 * i, 116 - 2 * i, 22 - i, '#ffd34a', 2, 0.1 + i * 0.1)).join('') + thin(6, 6, 104, 104, 16, '#ffe27a', 4) + thin(7, 7, 102, 102, 15, '#fffbe0', 1.6));

const rays = piece(360, 360, (pen) => {
  // Twelve beams stand 30 degrees apart. Each opens 0.12 radians, about 7 degrees, to both sides
  // of its axis, so the gaps are slightly wider than the beams.
  const beam = range(12).map((i) => {
    const a = (i * 30 * Math.PI) / 180;
    const point = (angle: number) => [180 + Math.cos(angle) * 178, 180 + Math.sin(angle) * 178] as const;
    return polygon([[180, 180], point(a - 0.12), point(a + 0.12)]);
  });
  // Written by hand with a fixed id, which the fill url(#ray) must match. Its centre and radius
  // are those of the beams, so the light reaches zero right at their ends.
  const light = '<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="180" cy="180" r="178"><stop stop-color="#fff6cc" stop-opacity="0.95"/><stop offset="1" stop-color="#ffc94a" stop-opacity="0"/></radialGradient>';
  return light + pen.flat(beam.join(''), 'url(#ray)') + pen.halo(180, 180, 120, '#fff0b0', 0.9);
});

const radio = (on: boolean) =>
  piece(44, 44, (pen) =>
    pen.flat(oval(22, 22, 22), BROWN) + pen.flat(oval(22, 22, 19), pen.blend(90, '#d8bd8a', '#f1e0ba')) +
      pen.flat('M6 18Q10 5 22 5Q34 5 38 18Q32 9 22 9Q12 9 6 18Z', '#6a4420', 0.25) +
    (on ? pen.ball(22, 22, 9.5, '#4fc22c', 2) : ''));

/**
 * The grey star is drawn whole, then the lit one cut off at 16.4, a little past the centre at 16.
 * Both are drawn by the pen passed in and end up in one picture.
 */
const starHalf = piece(32, 32, (pen) =>
  starOf(false).draw(pen) + pen.clip(box(0, 0, 16.4, 32), starOf(true).draw(pen)));

/** The plaque with the title of a window; it lies over the upper edge of the paper. */
const head = frame(180, 84, [70, 26], (pen) => {
  // Reaches from 4 to 60, inside the rim of 70, so the wings keep their form when a long title
  // widens the plaque.
  const wing = (x: number, flip: number) =>
    pen.at(
      x, 0,
      pen.solid('M4 40Q10 22 30 20H60V62H30Q10 60 4 40Z', GOLD, { line: 2, ink: '#5a3010', edge: 2.4 }) +
        pen.gem(19, 40.5, 6.5, '#d2463c', { sides: 6, line: 1.6 }),
      0, [flip, 1],
    );
  const plate = 'M42 8H138Q150 8 150 20V58Q150 74 134 74H46Q30 74 30 58V20Q30 8 42 8Z';
  // The wings come first because the plate, which begins at 30, must hide their inner ends.
  return wing(0, 1) + wing(180, -1) +
    pen.flat('M40 12H140Q154 12 154 24V62Q154 80 136 80H44Q26 80 26 62V24Q26 12 40 12Z', '#1a0c08', 0.3) +
    pen.solid(
      plate, '#3a2418', { line: 3, ink: '#5a3010', edge: 0, paint: ground(pen, 66, 18, '#5a3522', '#29170e') },
    ) +
      pen.stroke('M42 11H138Q147 11 147 20V58Q147 71 134 71H46Q33 71 33 58V20Q33 11 42 11Z', BRASS, 3) +
    pen.flat(box(46, 15, 88, 2, 1), '#ffffff', 0.16);
});

/** Fades out to one side and ends in brass beside the words of a heading. */
const headingEnd = (flip: boolean) =>
  piece(110, 20, (pen) =>
    pen.at(flip ? 110 : 0, 0, pen.flat('M0 9.2L92 7.6V12.4L0 10.8Z', pen.blend(0, `${BROWN}/0/0`, `${BROWN}/0.85/1`)) + pen.gem(98, 10, 8, '#e9b04a', { sides: 4, line: 1.4 }) + pen.gem(82, 10, 3.6, '#c98a35', { sides: 4, line: 1 }), 0, [flip ? -1 : 1, 1]));

/**
 * Both hands are one open stroke that bends at the centre, 14, 14.
 */
const clock = piece(
  28, 28, (pen) =>
    pen.flat(oval(14, 14, 13), '#5a3414') + pen.flat(oval(14, 14, 11.4), pen.blend(60, '#fff0bd', BRASS, '#a36c2e')) +
      pen.flat(oval(14, 14, 8.8), '#fffaf0') + pen.stroke('M14 8.6V14L18 16.4', '#5a3414', 2.2),
);

const gain = piece(
  24, 28, (pen) => pen.solid('M12 3L22 14H16V25H8V14H2Z', '#58c436', { line: 1.6, ink: '#1c4a14', edge: 1.6 }),
);
const becomes = piece(
  48, 28, (pen) => pen.solid('M3 10H27V3L45 14L27 25V18H3Z', '#58c436', { line: 1.8, ink: '#1c4a14', edge: 1.8 }),
);

/** Light behind what is chosen on the wooden bar. */
const navOn = frame(
  64, 132, [20, 30], (pen) =>
    pen.flat(box(0, 4, 64, 128), pen.blend(90, '#ffd98a/0.5', '#ffc65a/0.2/0.5', '#ffc65a/0.04')) +
      pen.flat(box(0, 0, 64, 5), pen.blend(90, '#fff6d0', '#ffcf6a')),
);

const glow = piece(200, 200, (pen) => pen.halo(100, 100, 100, '#fff2c0', 0.95));

/**
 * Joins the small records that make returns for each name into one. If two share a key the later
 * one wins, and an empty list gives an empty record.
 */
const each = <K extends string, V>(names: readonly K[], make: (name: K, index: number) => Record<string, V>) =>
  Object.assign({}, ...names.map(make)) as Record<string, V>;

/** What lists can be empty of. */
const MISSED = ['book', 'dice', 'heroes', 'friends', 'mail', 'chat', 'arena', 'bag', 'ranking'] as const;

/**
 * Two eyes, then the mouth. SVG counts y downwards, so a middle point of 101 above ends at 106
 * bends the mouth into a frown; in GLAD 114 lies below 102 and makes a smile.
 */
const SAD = 'M84 92Q90 86 96 92M122 92Q128 86 134 92M102 106Q109 101 116 106';
const GLAD = 'M84 94Q90 86 96 94M122 94Q128 86 134 94M98 102Q109 114 120 102';

/**
 * The sad face is the default; only empty-well passes the glad one. Face and cheeks come after the
 * body, which would otherwise hide them.
 */
const cloud = (pen: Pen, face = SAD) =>
  pen.flat(oval(110, 152, 84, 14), '#8a5a2b', 0.16) +
    pen.solid(
      'M34 128Q14 124 20 104Q26 88 44 92Q44 58 78 56Q98 32 126 48Q156 44 162 76Q192 72 196 100Q198 126 172 128Z',
      '#f7ead0', { line: 2.6, ink: '#b98a4c', edge: 5, relief: 0.4 },
    ) +
    pen.stroke(face, '#8a5a2b', 3.4) +
    pen.flat(oval(80, 102, 7, 4), '#f08a70', 0.35) + pen.flat(oval(138, 102, 7, 4), '#f08a70', 0.35);

/** Every piece by its name; its art is called "kit/" and that name. */
export const kit: Readonly<Record<string, KitPiece>> = {
  ...hudKit,
  note,
  ...guideKit,
  ...stands,
  paper: paper(96, 18),
  'paper-small': paper(64, 12),
  'card-frame': cardFrame,
  dialog,
  ink: ink(64, 14, '#6a74b8'),
  tip: ink(72, 16, BRASS, 3),
  'wood-title': wood(84, 'bottom'),
  'bar-bottom': wood(136, 'top'),
  'bar-top': frame(64, 118, [20, 24], (pen) =>
    pen.flat('M0 0H64V104A14 14 0 0 1 50 118H14A14 14 0 0 1 0 104Z', '#6a74b8') + pen.flat('M2 0H62V104A12 12 0 0 1 50 116H14A12 12 0 0 1 2 104Z', ground(pen, 118, 24, INK[0], INK[1]))),
  slot: slot(56, ['#e0c99c', '#c7a56b']),
  row: slot(72, ['#fdf5e0', '#d0ae72'], 14),
  'row-own': slot(72, ['#f9dd92', '#d89a34'], 14),
  'row-ink': slot(72, ['#262c5a', '#4d568f'], 14),
  input: slot(60, ['#fff6e0', '#a8763a'], 12),
  ...each(Object.keys(BUTTONS) as (keyof typeof BUTTONS)[], (name) => ({
    [`button-${name}`]: button(BUTTONS[name], false),
    [`button-${name}-down`]: button(BUTTONS[name], true),
  })),
  'tab-on': tabOn,
  'tab-off': tabOff,
  'tab-ink-on': inkTab(true),
  'tab-ink-off': inkTab(false),
  track,
  'fill-green': fill('#52d236'),
  'fill-gold': fill('#fdbb3a'),
  'fill-red': fill('#ee4238'),
  'fill-blue': fill('#48a2ee'),
  'fill-purple': fill('#a866e6'),
  'check-off': checkBox(false),
  'check-on': checkBox(true),
  'radio-off': radio(false),
  'radio-on': radio(true),
  'slider-thumb': thumb,
  'badge-red': badge('#cc3626'),
  'badge-green': badge('#3c8430'),
  'badge-blue': badge('#3a72b8'),
  'badge-gold': badge('#e39a26'),
  'badge-purple': badge('#8846c4'),
  'red-dot': redDot,
  'star-on': starOf(true),
  'star-off': starOf(false),
  'star-half': starHalf,
  ...each(RANK_NAMES, (name, i) => ({ [`rank-${name}`]: rank(i, true), [`rim-${name}`]: rank(i, false) })),
  ...each(Object.keys(ROUNDS) as (keyof typeof ROUNDS)[], (name) => ({ [`round-${name}`]: round(ROUNDS[name]) })),
  money: frame(
    64, 42, [21, 18], (pen) =>
      pen.flat(box(0, 0, 64, 42, 21), '#6a74b8') +
        pen.flat(box(2, 2, 60, 38, 19), ground(pen, 38, 16, '#12142e', '#242a58')),
  ),
  'name-plate': fade('#4a2410', 42),
  notice: fade('#120c1e', 64),
  band,
  ribbon,
  line,
  'line-ink': lineInk,
  head,
  'heading-left': headingEnd(false),
  'heading-right': headingEnd(true),
  clock,
  gain,
  becomes,
  'nav-on': navOn,
  glow,
  chest: chest(false),
  'chest-open': chest(true),
  back: sign(88, '#5563b8', 'M8 -17L-9 0L8 17', '#fffaf0', 8),
  close: sign(64, '#c8453a', 'M-12 -12L12 12M12 -12L-12 12', '#fffaf0', 7),
  plus: sign(44, '#55a52e', 'M-16 0H16M0 -16V16', '#fffaf0', 9),
  minus: sign(44, '#4a86c4', 'M-16 0H16', '#fffaf0', 9),
  help: sign(52, '#4a86c4', 'M-9 -9Q-8 -18 1 -18Q11 -17 10 -8Q9 -2 1 2V7M1 16V17', '#fffaf0', 7),
  'arrow-left': arrow(false),
  'arrow-right': arrow(true),
  lock,
  'chat-left': bubble(false),
  'chat-right': bubble(true),
  shadow,
  chosen,
  rays,
  'page-on': piece(20, 20, (pen) => pen.ball(10, 10, 7, '#f2b440', 2)),
  'page-off': piece(20, 20, (pen) => pen.flat(oval(10, 10, 6), '#2a2040', 0.45)),
  'scroll-thumb': frame(10, 40, [4, 10], (pen) => pen.flat(box(1, 0, 8, 40, 4), '#8a5a2b', 0.65)),
  empty: piece(220, 180, (pen) => cloud(pen)),
  'empty-well': piece(220, 180, (pen) => cloud(pen, GLAD)),
  ...Object.fromEntries(MISSED.map((name) => [`empty-${name}`, piece(220, 180, (pen) =>
    cloud(pen) + pen.at(140, 92, fit(pen, drawFunction(pen, name)), 8, 0.74))])),
};

/** Large pieces that few windows show: each is a file of its own, and comes with the first of them. */
export const apart: readonly string[] = ['rays', 'podium-1', 'podium-2', 'podium-3', 'empty-well', ...MISSED.map((name) => `empty-${name}`)];

/** The drawing of a piece. */
export function drawKit(name: string) {
  const found = kit[name];
  // An unknown name gives null instead of an error, so callers have to check the result.
  if (!found) return null;
  // Each call has a pen and dice of its own, the dice made from the piece's name.
  const pen = new Pen(new Dice(name));
  // The body is drawn first, and the same pen then wraps it in an SVG of the piece's size.
  const body = found.draw(pen);
  return {
    svg: pen.svg(found.width, found.height, body), width: found.width, height: found.height, slice: found.slice,
  };
}
