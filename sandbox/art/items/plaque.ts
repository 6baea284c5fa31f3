/*
 * Draws a board with one large character on it. The look's colours are first turned into a dark
 * ground, then one of six boards is picked and built from a metal or wooden rim and an inner field
 * in that ground, and the character is laid over it last.
 */
import { dim, GOLD, lit, mix, WOOD } from '../colours';
import { cast } from '../letters';
import { box, oval, polygon, range, star } from '../Pen';
import type { Form } from './Look';

/** What has no form of its own is known by a character of its name, on one of six boards. */
export const plaque: Form = (pen, look) => {
  const sign = look.sign || pen.guess('宝物珍奇玄灵'.split(''));
  const ground = dim(look.tone, 0.12);
  const inner = (d: string) => pen.solid(d, ground,
    { line: 2, edge: 3, paint: pen.bloom(0.4, 0.3, 0.9, lit(ground, 0.35), ground, dim(ground, 0.45)) });
  // Each ball is set straight above the middle and then turned into place, 45 degrees apart for
  // eight. The radius 39.5 is halfway between the field's 35 and the rim's 44.
  const studs = (count: number, radius: number) =>
    range(count).map((i) => pen.at(50, 50, pen.ball(0, -radius, 3.2, look.accent, 1.4), (i * 360) / count)).join('');
  // Kept as functions so that only the picked board is drawn.
  const boards = [
    () => pen.solid(oval(50, 50, 44), look.metal, { edge: 3 }) + inner(oval(50, 50, 35)) + studs(8, 39.5),
    () =>
      pen.tube('M30 22L50 6L70 22', look.accent, 4) + pen.solid(box(8, 18, 84, 72, 9), mix(WOOD, look.metal, 0.6), { edge: 3 }) +
      inner(box(17, 27, 66, 54, 5)),
    () => pen.solid('M50 2L98 50L50 98L2 50Z', look.metal, { edge: 3 }) + inner('M50 13L87 50L50 87L13 50Z'),
    () => pen.solid(star(50, 50, 47, 0.87, 8, 22.5), look.metal, { edge: 3 }) + inner(oval(50, 50, 34)),
    () =>
      pen.solid('M50 3L90 24V76L50 97L10 76V24Z', look.metal, { edge: 3 }) + inner('M50 14L80 30V70L50 86L20 70V30Z') +
      [[50, 8], [50, 92]].map(([x, y]) => pen.gem(x!, y!, 5, look.accent, { sides: 4, line: 1.6 })).join(''),
    () => {
      const corner = polygon([[24, 6], [76, 6], [94, 24], [94, 76], [76, 94], [24, 94], [6, 76], [6, 24]]);
      return pen.solid(corner, look.metal, { edge: 3 }) + inner(box(17, 17, 66, 66, 12));
    },
  ];
  return pen.dice.pick(boards)() + cast(pen, sign, 50, 50, 50, mix(GOLD, '#fff2c0', 0.45), dim(ground, 0.75));
};
