import type { Person } from '../../people/Person';
import { personOf, some } from '../../people/people';
import type { Player } from '../../Player';
import { setNumber } from '../../role/role';
import { slice } from '../../slice';

declare module '../../slice' {
  interface State {
    /** The ladder of the cloud top: the player's place, 0 for none, and who holds a place since somebody has changed with him. */
    cloudLadder: { rank: number; moved: Record<number, number> };
  }
}

export const cloudLadder = slice('cloudLadder', () => ({ rank: 0, moved: {} }));

/** So many places has the ladder. */
export const LAST = 512;
const SEED = 1460;
const ALL = 1000;
/** It is only worked out how strong somebody is who may stand on the ladder. */
const BEST = 700;
/** The others have less cups than the last of the ladder. */
const MOST_CUPS = 950;

let found: Person[] | undefined;

/** All who take part, the best first. */
function everybody(): Person[] {
  if (found) return found;
  const people = some(ALL, SEED).sort((a, b) => b.grade - a.grade), best = people.splice(0, BEST).sort((a, b) => b.power - a.power);
  return (found = [...best, ...people]);
}

/** Somebody who takes part, with his place on the ladder or 0, and his cups. */
export interface Standing {
  readonly person: Person;
  readonly place: number;
  readonly cups: number;
}

const cupsAt = (i: number) => (i < LAST ? MOST_CUPS + 2 * (LAST - i) : Math.floor((MOST_CUPS * (ALL - i - 1)) / (ALL - LAST)));

let standing: Standing[] | undefined;

/** How they stand before a player has changed anything: the ladder first, then the tiers by cups. */
export const standings = (): readonly Standing[] =>
  (standing ??= everybody().map((person, i) => ({ person, place: i < LAST ? i + 1 : 0, cups: cupsAt(i) })));

/** Who holds a place of the ladder; nobody where the player himself does. */
export const holderOf = ({ state: { cloudLadder: own } }: Player, rank: number): Person | undefined =>
  rank === own.rank ? undefined : personOf(own.moved[rank] ?? everybody()[rank - 1]!.uid);

/** The client knows his place under two names. */
export function tellPlace(player: Player): void {
  const { rank } = player.state.cloudLadder;
  for (const key of ['CloudTopArenaRank', 'CloudTopArenaUnlockRank']) {
    if ((player.state.role.numbers[key] ?? 0) !== rank) setNumber(player, key, rank);
  }
}

/** The player and the holder of a place change theirs. Whoever is pushed out by a newcomer is gone. */
export function takePlace(player: Player, rank: number): void {
  const own = player.state.cloudLadder, holder = holderOf(player, rank);
  if (!holder) return;
  delete own.moved[rank];
  if (own.rank) own.moved[own.rank] = holder.uid;
  own.rank = rank;
  tellPlace(player);
}

/** Everything is as it was before the player came. */
export function leaveLadder(player: Player): void {
  Object.assign(player.state.cloudLadder, { rank: 0, moved: {} });
  tellPlace(player);
}

/** For the developers: the player gets that place, or loses his with 0. */
export function standAt(player: Player, place: number): string | void {
  if (!Number.isInteger(place) || place < 0 || place > LAST) return `${place} 不是云顶名次`;
  leaveLadder(player);
  if (place) takePlace(player, place);
}
