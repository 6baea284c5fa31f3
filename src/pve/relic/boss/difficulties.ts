import type { JetFinalBoss } from '../../../../build/types/tables';

/** The boss at a difficulty. */
export type FinalBoss = JetFinalBoss['Difficulty'][number];

/** How hard the boss is: what the server calls it, and how it looks. */
export interface Difficulty {
  no: number;
  label: string;
  back: string;
}

const byStars: Readonly<Record<number, Difficulty>> = {
  5: { no: 3, label: 'img_yongzheshilian_emeng_png', back: 'img_yongzheshilian_emengdiban_png' },
  3: { no: 2, label: 'img_yongzheshilian_kunnan_png', back: 'img_yongzheshilian_kunnandiban_png' },
};
const easy: Difficulty = { no: 1, label: 'img_yongzheshilian_jiandan_png', back: 'img_yongzheshilian_jiandandiban_png' };

/** The difficulty that brings so many stars. */
export const difficultyOf = (stars: number): Difficulty => byStars[stars] ?? easy;
