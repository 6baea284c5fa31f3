import { dim, GOLD } from './colours';
import { cast, written } from './letters';
import { box, polygon } from './Pen';
import { type Sketch, sketch, type Wish } from './sketch';

/** The word over the result of a battle, letter by letter. */
export const verdict = (wish: Wish): Sketch => {
  const won = wish.caught[0] === 'shengli';
  const letters = won ? '胜利' : '失败';
  const colour = won ? GOLD : '#a9b6dc';
  return sketch(wish, 340, 180, (pen) =>
    [...letters].map((letter, i) => pen.at(95 + i * 150, 92, cast(pen, letter, 0, 0, 138, colour, won ? '#6a2410' : '#1d2348'), won ? 0 : i * 6 - 3)).join(''));
};

/** The ground of what a battle has brought: ink between golden lines that end in the scene. */
export const spoils = (wish: Wish): Sketch =>
  sketch(wish, 720, 318, (pen) => {
    const line = (y: number) => pen.flat(box(0, y, 720, 3), pen.blend(0, '#e9c27a/0', '#ffe9b0', '#e9c27a/0'));
    return pen.flat(box(0, 0, 720, 318), pen.blend(0, '#161a3e/0.25', '#1b2047/0.92/0.2', '#1b2047/0.92/0.8', '#161a3e/0.25')) + line(0) + line(315);
  });

/** The flag of a side in the statistics: red for who has won. */
export const flag = (wish: Wish): Sketch =>
  sketch(wish, 306, 92, (pen) => {
    const colour = wish.caught[0] === 'hondi' ? '#c4463a' : '#4a6cb0';
    const shape = polygon([[4, 4], [302, 4], [302, 78], [153, 88], [4, 78]]);
    return pen.solid(shape, colour, { line: 3, ink: dim(colour, 0.55), edge: 4 }) + pen.stroke(polygon([[11, 11], [295, 11], [295, 72], [153, 81], [11, 72]]), '#ffe3a0', 2, 0.7);
  });

/** The tab of one of several teams: a plate with its number, golden while that team is shown. */
export const teamTab = (wish: Wish): Sketch =>
  sketch(wish, 96, 54, (pen) => {
    const [isShown, team = '1'] = wish.caught, ground = isShown ? GOLD : '#3a4288', word = isShown ? '#6a3410' : '#fff9ec';
    const plate = pen.solid(box(3, 3, 90, 48, 12), ground, { line: 3, ink: isShown ? '#8a5a2b' : '#171b40', edge: 3 });
    return plate + written(pen, team, 34, 27, 32, word) + written(pen, '队', 60, 27, 28, word);
  });
