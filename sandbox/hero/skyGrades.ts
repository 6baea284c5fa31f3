import type { Hero } from './heroes';

/** The level of his exclusive item in the sky crack: at first that which it has anywhere. */
export const skyGrades = ({ ExclusiveGrade = -1, SkyExclusiveGrade = -1 }: Partial<Hero>) =>
  ({ SkyExclusiveInitGrade: ExclusiveGrade, SkyExclusiveGrade: Math.max(ExclusiveGrade, SkyExclusiveGrade) });
