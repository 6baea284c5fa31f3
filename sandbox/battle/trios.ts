import { ATTACK } from '../../src/battle/sim/fightTypes';
import type { Lineup } from '../hero/lineup';
import type { Player } from '../Player';
import { idsOf } from './own';

/** The fight types of modes in which three teams fight at once. */
const TRIOS: readonly (readonly number[])[] = [[86, 87, 88], [89, 90, 91], [156, 157, 158]];
const PLACES = 5;

export const trioOf = (type: number): readonly number[] | undefined => TRIOS.find((types) => types.includes(type));

/**
 * Whom the player sends into one of three teams. Until he has set it, those fight there who have come furthest of all who
 * stand in none of them.
 */
export function trioTeam({ state: { lineups, heroes } }: Player, type: number, side = ATTACK): Lineup | undefined {
  const types = trioOf(type) ?? [], saved = (one: number) => lineups[`${one}_${side || ATTACK}`];
  if (!types.length || saved(type)) return saved(type);
  const placed = new Set(types.flatMap((one) => idsOf(saved(one) ?? { owarlist: [] })));
  const kinds = new Set(heroes.list.filter(({ Id }) => placed.has(Id)).map(({ HeroNo }) => HeroNo));
  const best = heroes.list.toSorted((a, b) => b.Rare - a.Rare || b.Grade - a.Grade || a.Id - b.Id);
  // Nobody stands in two teams, and no two of a kind.
  const free = best.filter(({ HeroNo }) => !kinds.has(HeroNo) && kinds.add(HeroNo));
  const from = PLACES * types.filter((one) => !saved(one)).indexOf(type);
  return { owarlist: free.slice(from, from + PLACES).map(({ Id }, i) => ({ hero_id: Id, pos: i + 1 })), assist_id: 0 };
}
