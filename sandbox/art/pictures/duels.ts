import { type Colour, dim, GOLD, lit } from '../colours';
import { piece } from '../frames';
import { box, oval, range } from '../Pen';
import { drawFigure, personOf } from '../people';
import { embed } from '../raster';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { words } from '../signs';
import { scene } from '../views';

const DIGITS = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

/** By the number in a name: the two duels, and the frames of the rows that go to and fro. */
const tones: Readonly<Record<string, Colour>> = {
  0: '#7a8cf0', 1: '#7a8cf0', 2: '#e0633c', 10: '#e8863c', 11: '#4cae70', 12: '#d0463a', 13: '#c8963a',
};
const toneOf = ({ caught }: Wish) => tones[caught[0] ?? ''] ?? tones[0]!;

const BALL = 104;
/** A ball of glass with a star in it. */
const ball = (wish: Wish): Sketch =>
  sketch(wish, BALL, BALL, (pen) => {
    const tone = toneOf(wish), middle = BALL / 2;
    return pen.solid(oval(middle, middle, 49), GOLD, { line: 2.4, edge: 3 }) +
      pen.flat(oval(middle, middle, 42), pen.bloom(0.5, 0.42, 0.62, lit(tone, 0.55), tone, dim(tone, 0.6))) +
      pen.stroke(oval(middle, middle, 42), dim(tone, 0.7), 2.4) +
      pen.spark(middle, middle, 36, lit(tone, 0.75), 0.6) + pen.shine(middle - 15, middle - 19, 14, 8) +
      range(4).map((i) => pen.at(middle, middle, pen.gem(0, -47, 7, lit(tone, 0.3), { sides: 4, line: 1.8 }), 90 * i)).join('');
  });

const [ROW, TALL] = [350, 222];
/** The rim around a card, with a stone in each corner. */
const rim = (wish: Wish): Sketch =>
  sketch(wish, ROW, TALL, (pen) => {
    const tone = toneOf(wish), corners = [[13, 13], [ROW - 13, 13], [13, TALL - 13], [ROW - 13, TALL - 13]] as const;
    return pen.solid(box(3, 3, ROW - 6, TALL - 6, 20), dim(tone, 0.45), { line: 2.4, edge: 3 }) +
      pen.stroke(box(7, 7, ROW - 14, TALL - 14, 16), GOLD, 2.4, 0.9) +
      corners.map(([x, y]) => pen.gem(x, y, 9, lit(tone, 0.25), { sides: 4, line: 2 })).join('');
  });

const BOSS = 'monster_5014';
const WIDE = 664;
/** A cutting of the place as the ground of a chapter; the last one shows who waits. */
const ground = (height: number, isFinal: boolean) => (wish: Wish): Sketch =>
  sketch(wish, WIDE, height, (pen) => {
    const view = scene({ ...wish, name: isFinal ? 'volcano_duel' : 'arena_duel', hints: {} }).svg;
    const shade = pen.flat(box(0, 0, WIDE, height), pen.blend(0, '#1a1030/0.82', '#1a1030/0.55/0.55', '#1a1030/0.3'));
    const boss = isFinal ? embed(drawFigure(personOf(BOSS), 250, 250), [WIDE - 270, -26, 250, 250], 1.5) : '';
    return pen.clip(box(3, 3, WIDE - 6, height - 6, 16), embed(view, [0, -620, WIDE, 1439], 1) + shade + boss) +
      pen.stroke(box(3, 3, WIDE - 6, height - 6, 16), '#3a2418', 6) + pen.stroke(box(4, 4, WIDE - 8, height - 8, 15), GOLD, isFinal ? 4 : 2.4);
  });

const nameOf = (no: number) => (no ? `第${DIGITS[no] ?? no}章` : '最终章');

/** The pictures of the duels of fate. */
export default [
  [/^fateDuel_title(\d)$/, (wish) => words(wish, wish.caught[0] === '2' ? '宿命之战' : '命运对决', 52)],
  [/^fateDuel_cha_(\d+)$/, (wish) => words(wish, nameOf(Number(wish.caught[0])), 38)],
  [/^fateDuel_up$/, (wish) => words(wish, '眷顾提升', 64)],
  [/^fateDuel_buff(\d)$/, ball],
  [/^fateDuel_ground\d$/, (wish) => piece(wish, 'ink', 688, 278)],
  [/^fateDuel_rank\d$/, (wish) => piece(wish, 'row-ink', 660, 210)],
  [/^fateDuel_frame(\d+)$/, rim],
  [/^fateDuel_card$/, ground(176, false)],
  [/^fateDuel_final$/, ground(212, true)],
] satisfies readonly Rule[];
