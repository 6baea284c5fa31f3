import type { Person } from '../../people/Person';
import { personOf, some } from '../../people/people';
import type { Player } from '../../Player';

/** So many places have a holder; behind them stands who has none. */
export const LAST = 5000;
const SEED = 1019;
const BEST = 250;
/** Whom the player can challenge: how far from his own place, the best first. */
const AHEAD = [0.42, 0.56, 0.7, 0.82, 0.92, 0.98];

let first: number[] | undefined;

/** Those who have come furthest stand highest; only for the first of them it is worked out how strong they are. */
function holders(): number[] {
  if (first) return first;
  const people = some(LAST, SEED).sort((a, b) => b.grade - a.grade), best = people.splice(0, BEST).sort((a, b) => b.power - a.power);
  return (first = [...best, ...people].map(({ uid }) => uid));
}

/** Who holds a place; nobody where the player himself does. */
export const holderOf = ({ state: { cadvarena: own } }: Player, rank: number): Person | undefined =>
  rank === own.rank ? undefined : personOf(own.moved[rank] ?? holders()[rank - 1]!);

/** The player and the holder of a place change theirs. Whoever is pushed out by a newcomer is gone. */
export function swap({ state: { cadvarena: own } }: Player, rank: number, person: Person): void {
  const { rank: before, moved } = own;
  delete moved[rank];
  if (before) moved[before] = person.uid;
  own.rank = rank;
}

/** The places around the player's own that he can fight for; `shift` makes them others each time. */
export function placesAround(rank: number, shift: number): number[] {
  const own = rank || LAST + 1, places = new Set(AHEAD.map((part) => Math.max(1, Math.floor(own * (part - shift)))));
  places.delete(own);
  for (let below = own + 1; places.size < AHEAD.length; below++) places.add(below);
  return [...places].sort((a, b) => a - b);
}
