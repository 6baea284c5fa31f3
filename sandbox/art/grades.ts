import { GOLD } from './colours';
import { cast } from './letters';
import { type Sketch, sketch, type Wish } from './sketch';

const TONES: Readonly<Record<string, string>> = { SSS: '#ff6a4a', SS: GOLD, S: '#c98cf2', A: '#6fb4f5', B: '#7fcf7a' };

/** The letters of a rating by its number: 1 is the best. */
export const gradeOf = (rating: number | string): string => Object.keys(TONES)[Number(rating) - 1] ?? 'B';

/** The colour of a rating. */
export const gradeTone = (grade: string): string => TONES[grade] ?? GOLD;

/** A rating in letters: SSS is the best. */
export const gradeLetters = (wish: Wish): Sketch => {
  const [grade = 'B'] = wish.caught;
  return sketch(wish, 34 + 36 * grade.length, 60, (pen) =>
    [...grade].map((letter, i) => cast(pen, letter, 35 + 36 * i, 28, 58, gradeTone(grade))).join(''));
};
