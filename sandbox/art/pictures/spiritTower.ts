/*
 * Draws a tower in pieces that can be stacked: a plain floor, a lit floor and the top. All are 672
 * wide and 138 high and use the same roof, which is drawn around x 0 and moved to the middle by
 * its caller.
 */
import { dim, GOLD, lit } from '../colours';
import { box, type Pen, range } from '../Pen';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';

const WIDTH = 672;
/**
 * Walls and pillars begin a little above this height and the roof's lower edge lies at 30, so the
 * roof must be painted over their upper ends.
 */
const EAVES = 34;
const WALL = '#443c7c';
const LIT = '#7d5aa8';
const TILES = '#3f8088';

/** A roof seen from the front, its corners turned up. */
const roof = (pen: Pen, y: number, half: number, ridge: number, high: number) => {
  // half is half the width at the eaves, ridge half the width at the top, and y the line of the
  // eaves, above which the tips turn up by 10. The path runs along the lower edge and back over
  // the ridge.
  const shape = `M${-half} ${y - 10}Q${-half + 16} ${y + 4} ${-half + 44} ${y}H${half - 44}Q${half - 16} ${y + 4} ${half} ${y - 10}` +
    `Q${half - 60} ${y - 12} ${ridge} ${y - high}H${-ridge}Q${60 - half} ${y - 12} ${-half} ${y - 10}Z`;
  // Seventeen lines fan out from the ridge to the eaves, numbered -8 to 8 from the middle.
  // Dividing by slightly more than 8 keeps the outermost inside the slopes: with a half of 332 it
  // ends at 309.
  const lines = range(17).map((i) => pen.stroke(`M${(i - 8) * (ridge / 8.4)} ${y - high}L${(i - 8) * (half / 8.6)} ${y}`, dim(TILES, 0.4), 3, 0.6)).join('');
  return pen.solid(shape, TILES, { line: 3, edge: 3, paint: pen.blend(90, lit(TILES, 0.2), dim(TILES, 0.25)), inside: lines });
};

/** A floor: a wall between two pillars under its eaves. Somebody waits behind the lit one. */
function storey(wish: Wish, isLit: boolean): Sketch {
  const height = 138;
  return sketch(wish, WIDTH, height, (pen) => {
    const colour = isLit ? LIT : WALL;
    // Scattered by number, not by dice, so each floor has the same bricks. Brick 4 lands at x 128
    // in the second of three rows, at y 76.
    const bricks = range(9).map((i) => pen.flat(box(80 + ((i * 137) % 500), 46 + (i % 3) * 30, 54, 15, 4), lit(colour, 0.3), 0.22)).join('');
    // The wall is as high as the whole picture but starts at y 26, so it runs out past the lower
    // edge and no gap opens above the next floor.
    const wall = pen.solid(box(34, EAVES - 8, WIDTH - 68, height, 4), colour, { line: 3, edge: 0, paint: pen.blend(90, dim(colour, 0.42), dim(colour, 0.12)), inside: bricks });
    const pillar = (x: number) => pen.solid(box(x, EAVES - 10, 26, height, 4), isLit ? '#d8973e' : '#a8553a', { line: 3, edge: 3 });
    return wall + pillar(30) + pillar(WIDTH - 56) + pen.at(WIDTH / 2, 0, roof(pen, EAVES - 4, WIDTH / 2 - 4, 292, 26)) +
      (isLit ? pen.stroke(box(62, EAVES + 4, WIDTH - 124, height - EAVES - 12, 8), GOLD, 3, 0.9) : '');
  });
}

/**
 * Its eaves lie at 134, near the lower edge, and the ridge 84 above them at y 50. The spike starts
 * at 52 to overlap the ridge, and the ball sits on its tip.
 */
const top = (wish: Wish): Sketch => sketch(wish, WIDTH, 138, (pen) =>
  pen.at(WIDTH / 2, 0, roof(pen, 134, 322, 60, 84) + pen.solid('M-12 52L-5 14H5L12 52Z', GOLD, { line: 3, edge: 2 }) + pen.ball(0, 14, 10, '#b070ff', 3)));

/** The tower of the spirits, floor by floor. */
export default [
  [/spirit_tower_floor$/, (wish) => storey(wish, false)],
  [/spirit_tower_lit$/, (wish) => storey(wish, true)],
  [/spirit_tower_top$/, top],
] satisfies readonly Rule[];
