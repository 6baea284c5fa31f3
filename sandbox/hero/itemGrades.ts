import type { Hero } from './heroes';

const NONE = -1;

/**
 * The levels of his exclusive item where it is not the one that he has anywhere: what the sky crack has raised, and what
 * the relic tower lends to him, unless his own is better or sleeps.
 */
export function itemGrades({ ExclusiveGrade: own = NONE, SkyExclusiveGrade = NONE, CJetTrialExclusiveGrade: lent = NONE }: Partial<Hero>) {
  const isLent = lent >= 0 && own >= 0;
  return {
    SkyExclusiveInitGrade: own, SkyExclusiveGrade: Math.max(own, SkyExclusiveGrade),
    CJetTrialExclusiveGrade: isLent ? Math.max(own, lent) : NONE,
  };
}
