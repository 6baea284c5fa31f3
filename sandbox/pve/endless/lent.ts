import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import { strengthOf } from '../../hero/heroes';
import { guestOf } from '../../people/guest';
import type { Person } from '../../people/Person';
import { isMadeUp, personOf, some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';

/** Whose hero helps. */
export interface Ally {
  owner: number;
  hero: number;
}

type Guest = sent.hero.HeroInfo;

const FRIENDS = 40;
const SEED = 23;
/** So many friends lend somebody whom the player may take; one more somebody who is too strong. */
const USABLE = 3;
const HEROES = 5;
const TOO_STRONG = 2143;

let best: { person: Person; guest: Guest }[] | undefined;

/** All friends with the best of each, the weakest first. */
function friends() {
  best ??= some(FRIENDS, SEED).map((person) => ({ person, guest: guestOf(person) })).sort((a, b) => a.guest.Score! - b.guest.Score!);
  return best;
}

/** The most power that a friend's hero may have. */
export function limitOf(player: Player): number {
  const strongest = Math.max(0, ...player.state.heroes.list.map((hero) => strengthOf(player, hero).score));
  return (strongest * tables.EndlessFightCnf.SupportLimit) / 100;
}

const tell = (person: Person, { Id, HeroNo, Grade, Rare, Camp, Score }: Guest): sent.endlessfight.AllyHero => ({
  id: Id, no: HeroNo, grade: Grade, rare: Rare, camp: Camp ?? 0, score: Score ?? 0, owner: person.uid, ownerName: person.name,
});

/** The heroes that friends lend. */
export function heroesOnOffer(player: Player): sent.endlessfight.AllyHero[] {
  const most = limitOf(player), first = friends().findIndex(({ guest }) => guest.Score! > most), end = first < 0 ? FRIENDS : first;
  return friends().slice(Math.max(0, end - USABLE), end + 1).map(({ person, guest }) => tell(person, guest));
}

/** That hero of a friend, as he fights. */
export const guestFor = ({ owner, hero }: Ally): Guest | undefined => heroesOf(owner).find(({ Id }) => Id === hero);

export function allyOf(ally: Ally | undefined): sent.endlessfight.AllyHero | undefined {
  const guest = ally && guestFor(ally);
  return guest && tell(personOf(ally.owner), guest);
}

/** The player wants that hero to help him. */
export function takeAlly(player: Player, owner: number, hero: number): Ally {
  const wanted = heroesOnOffer(player).find((one) => one.owner === owner && one.id === hero) ?? refuse(221);
  if (wanted.score > limitOf(player)) refuse(TOO_STRONG);
  return { owner, hero };
}

const heroesOf = (uid: number): Guest[] =>
  isMadeUp(uid) ? Array.from({ length: HEROES }, (_, rank) => guestOf(personOf(uid), rank)) : refuse(221);

/** All who fight for somebody, for who wants to look at one of them. */
export function viewHeroes(uid: number): Omit<sent.endlessfight.S2c_view_hero, 'heroId'> {
  const hero = heroesOf(uid), { name, photo } = personOf(uid);
  return { onwerName: name, ownerPhoto: `${photo}`, hero };
}
