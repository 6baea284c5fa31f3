/*
 * Makes the furniture on which other things are shown, as objects that hold a size and a draw
 * function. The functions that take a place, a colour or a yes and no run once, when the module
 * loads, and their results are found by name in the record at the end. Nothing is drawn until
 * somebody calls draw with a pen. Each draw joins strings back to front, so their order decides
 * what covers what.
 */
import { type Colour, dim, GOLD, lit } from './colours';
import type { KitPiece } from './KitPiece';
import { box, oval, type Pen, polygon, range, star } from './Pen';

const WOOD = '#a86a3c';
const WALL = '#5a3422';

/** The back of a cupboard with a board below, on which goods stand; side by side they are one long shelf. */
const shelf: KitPiece = {
  width: 64, height: 160, slice: { x: 16, y: 16, width: 32, height: 90 },
  // The seams at x 16 and 48 are 32 apart, and from 48 to the first seam of a neighbour, 64 + 16 =
  // 80, it is 32 again, so a row shows no break. The board begins at y 126, below the slice, which
  // ends at 16 + 90 = 106.
  draw: (pen) =>
    pen.flat(box(0, 0, 64, 134), pen.blend(90, dim(WALL, 0.3), WALL, lit(WALL, 0.12))) +
    [16, 48].map((x) => pen.stroke(`M${x} 0V134`, dim(WALL, 0.4), 2, 0.4)).join('') + pen.flat(box(0, 0, 64, 12), pen.blend(90, '#1a0c08/0.5', '#1a0c08/0')) +
    pen.flat(box(0, 126, 64, 10), lit(WOOD, 0.35)) + pen.flat(box(0, 136, 64, 18), pen.blend(90, WOOD, dim(WOOD, 0.25))) +
    pen.flat(box(0, 136, 64, 2), '#fbe3a6', 0.8) + pen.flat(box(0, 154, 64, 6), pen.blend(90, '#1a0c08/0.4', '#1a0c08/0')),
};

/**
 * Read by the same index as STEPS, so both lists must keep the same order and length.
 */
const METALS: readonly Colour[] = ['#f2b63c', '#b9c4d8', '#c98452'];
/** How high the steps of the first three are. */
const STEPS = [150, 116, 92] as const;

/** The step of one of the first three. */
const podium = (place: number): KitPiece => {
  // The place counts from 0, so 'podium-1' is podium(0), 150 high. A place above 2 finds nothing
  // in either list.
  const metal = METALS[place]!, height = STEPS[place]!, middle = 106;
  /** Laurel around his number. */
  const leaves = (pen: Pen) => range(10).map((i) => {
    // Leaves come in pairs: i >> 1 is the pair and side mirrors it. Each hangs 34 below the centre
    // and is swung round it, by 24 degrees for i = 0 and 1 and by 124 for i = 8 and 9, which
    // leaves the wreath open at the top and bottom.
    const side = i % 2 ? 1 : -1, leaf = pen.solid('M0 0Q-8 -9 0 -22Q8 -9 0 0Z', lit(metal, 0.35), { line: 1.6, edge: 1.2 });
    return pen.at(middle, height * 0.5 + 34, pen.at(0, 34, leaf, side * 74), side * (24 + (i >> 1) * 25) * -1);
  }).join('');
  return {
    width: 212, height: height + 34,
    // The front starts at y 30 and the oval top reaches from 4 to 52, so the top must come second
    // to cover the straight upper edge.
    draw: (pen) =>
      pen.solid(polygon([[8, 30], [204, 30], [196, height + 30], [16, height + 30]]), dim(metal, 0.18), {
        edge: 4, paint: pen.blend(90, lit(metal, 0.12), dim(metal, 0.12), dim(metal, 0.42)), inside: pen.flat(box(0, 28, 212, 14), '#2a1440', 0.22),
      }) +
      pen.solid(oval(middle, 28, 102, 24), metal, { edge: 3, paint: pen.blend(70, lit(metal, 0.6), metal, dim(metal, 0.15)) }) +
      pen.stroke(oval(middle, 27, 84, 17), lit(metal, 0.7), 2, 0.8) + leaves(pen),
  };
};

const mark = (rim: Colour, face: Colour): KitPiece => ({
  width: 72, height: 72,
  draw: (pen) =>
    pen.solid(star(36, 36, 33, 0.86, 8, 22.5), rim, { line: 2.6, edge: 3 }) +
    pen.solid(oval(36, 36, 23), face, { line: 2, edge: 2, paint: pen.bloom(0.4, 0.3, 0.9, lit(face, 0.3), face, dim(face, 0.35)) }),
});

/**
 * The slice runs from x 4 to 12, inside the light strip from 3 to 13, so the brown borders stay
 * out of its middle.
 */
const way = (isReached: boolean): KitPiece => ({
  width: 16, height: 48, slice: { x: 4, y: 12, width: 8, height: 24 },
  draw: (pen) => pen.flat(box(0, 0, 16, 48), '#5a3414') +
    pen.flat(box(3, 0, 10, 48), isReached ? pen.blend(0, '#fff0b4', '#fdbb3a', '#c87c22') : pen.blend(0, '#b9a584', '#d8c6a2')),
});

/** How far something is, around a picture or a number. */
const ring = (isDone: boolean): KitPiece => ({
  width: 84, height: 84,
  // The wide dark stroke goes under the narrower one and remains as a border: (13 - 8) / 2 = 2.5
  // on either side while not done. It reaches out to 35 + 6.5 = 41.5, just within the half width
  // of 42.
  draw: (pen) => isDone
    ? pen.stroke(oval(42, 42, 35), '#c87c22', 11) + pen.stroke(oval(42, 42, 35), '#fdbb3a', 8) + pen.stroke(oval(42, 42, 37), '#fff0b4', 2.4, 0.9)
    : pen.stroke(oval(42, 42, 35), '#3a2418', 13) + pen.stroke(oval(42, 42, 35), '#8a7360', 8),
});

/** What goods, winners and the steps of a long way stand on. */
export const stands: Readonly<Record<string, KitPiece>> = {
  shelf, 'podium-1': podium(0), 'podium-2': podium(1), 'podium-3': podium(2),
  ring: ring(false), 'ring-on': ring(true),
  'track-mark': mark('#b3a48c', '#8a7c6c'), 'track-mark-on': mark(GOLD, '#d8583c'),
  'track-mark-blue': mark(GOLD, '#3f80cc'), 'track-mark-purple': mark(GOLD, '#8f50cc'),
  'track-way': way(false), 'track-way-on': way(true),
};
