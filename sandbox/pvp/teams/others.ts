import { Random } from '../../../src/engine/core/random';
import { drawName } from '../../people/Person';
import { some } from '../../people/people';

export const SEED = 1395;
export const TEAMS = 60;

/** A team of the ranking that nobody plays. */
export interface Other {
  tid: number;
  name: string;
  point: number;
  uids: number[];
}

const others: Other[] = [];

/** The teams of the ranking, the best first. */
export function otherTeams(): readonly Other[] {
  if (others.length) return others;
  for (let i = 0; i < TEAMS; i++) {
    const people = some(3, SEED + i), random = new Random(SEED + i);
    const point = Math.round(1400 * (1 - i / TEAMS) ** 1.4), uids = people.map(({ uid }) => uid);
    others.push({ tid: 1000 + i, name: `${drawName(random)}队`, point, uids });
  }
  return others;
}

/** The team that somebody made up plays for. */
export const teamWith = (uid: number): Other => otherTeams()[uid % TEAMS]!;
