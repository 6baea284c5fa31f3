import { type Colour, dim, GOLD, lit } from '../colours';
import { formOf } from '../items/forms';
import { cast } from '../letters';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { rowsOf } from '../rows';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';

const WIDTH = 180;
const HEIGHT = 236;

/** What the cards are made of, by their numbers: their metal and their field. */
const CARDS: Readonly<Record<string, readonly [metal: Colour, field: Colour]>> = {
  1: [GOLD, '#a82c38'], 2: [GOLD, '#3a3f9c'], 3: [GOLD, '#8a4a1e'], 4: ['#cdd8e8', '#4a5ac0'], 5: ['#cdd8e8', '#2f7a6a'],
};

const frame = (pen: Pen, metal: Colour, field: Colour, inside: string) =>
  pen.solid(box(4, 4, WIDTH - 8, HEIGHT - 8, 18), metal, { line: 3, edge: 4 }) +
  pen.solid(box(14, 14, WIDTH - 28, HEIGHT - 28, 12), field, {
    line: 2, edge: 0, paint: pen.bloom(0.5, 0.35, 0.8, lit(field, 0.45), field, dim(field, 0.45)), inside,
  });

/** A cup in rays, and below it the last word of its name. */
const card = (wish: Wish): Sketch => {
  const no = wish.caught[0]!, [metal, field] = CARDS[no] ?? CARDS[5]!, word = String(rowsOf('PlatformLeagueCollect')[no]?.Name ?? '').slice(-2);
  return sketch(wish, WIDTH, HEIGHT, (pen) => {
    const rays = range(12).map((i) => pen.at(90, 100, pen.flat('M-4 0L-20 -150H20L4 0Z', lit(field, 0.4), 0.35), i * 30)).join('');
    const cup = formOf('trophy')(pen, { tone: '#8a5a2b', accent: '#fff0b0', metal, rank: 3 });
    return frame(pen, metal, field, rays) + pen.halo(90, 96, 66, lit(metal, 0.4), 0.7) + pen.at(36, 38, cup, 0, 1.08) +
      [...word].map((letter, i) => cast(pen, letter, 68 + i * 44, 186, 40, '#fff6d4', dim(field, 0.6))).join('') + pen.spark(134, 54, 12, '#ffffff');
  });
};

const vacant = (wish: Wish): Sketch =>
  sketch(wish, WIDTH, HEIGHT, (pen) => frame(pen, '#b3a48c', '#8a7c6c', '') + pen.flat(star(90, 108, 44, 0.5, 5), '#6e6254') + pen.stroke(star(90, 108, 44, 0.5, 5), '#b3a48c', 4));

/** What those stand on who come after the first three, with the number of their place. */
const stone = (wish: Wish): Sketch =>
  sketch(wish, 212, 92, (pen) =>
    pen.solid(polygon([[10, 28], [202, 28], [190, 88], [22, 88]]), '#5a64a8', { edge: 4, paint: pen.blend(90, '#7a84c8', '#4a5498', '#2f376e') }) +
    pen.solid(oval(106, 27, 98, 22), '#8f9ae0', { edge: 3, paint: pen.blend(70, '#c8d0ff', '#8f9ae0', '#6a74b8') }) +
    pen.stroke(oval(106, 26, 80, 15), '#dfe4ff', 2, 0.8) + cast(pen, wish.caught[0]!, 106, 66, 32, '#fff6d4', '#2a2f66'));

/** The fame hall, and the cards of its collection. */
export default [
  [/zzdt_card_(\d)$/, card],
  [/zzdt_weishoucang$/, vacant],
  [/yjwzs_pos_(\d)$/, stone],
] satisfies readonly Rule[];
