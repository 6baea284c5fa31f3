import type { RuneSpiritConditionData } from '../../../build/types/tables';
import type { RatedHero } from './RatedHeroes';

export type LineupNeed = RuneSpiritConditionData['Needs'][number];

/** What a rule counts. */
const Kind = { CAMP: 1, CAREER: 2, HERO: 3, RANK: 4 } as const;

/** Is a hero one of those whom a rule wants? */
export function countsFor({ Kind: kind, Which }: LineupNeed, { Camp, Career, HeroNo, Rare = 0 }: RatedHero): boolean {
  switch (kind) {
    case Kind.CAMP: return Camp === Which;
    case Kind.CAREER: return Career === Which;
    case Kind.HERO: return HeroNo === Which;
    case Kind.RANK: return Rare >= Which;
    default: return false;
  }
}
