import type { sent } from '../../build/types/messages';
import { heroOf } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { FIRST_UID, type Person } from './Person';

const PLACES = 10;

/** The heroes of a made-up player, as he lends them: the strongest first. Their numbers are nobody else's. */
export function guestsOf({ uid, lineup }: Pick<Person, 'uid' | 'lineup'>): sent.hero.HeroInfo[] {
  ready();
  const all = lineup.fighters.map(heroOf).sort((a, b) => (b.Power ?? 0) - (a.Power ?? 0));
  return all.map(({ HeroNo, Rare, Grade, Power = 0, attr }, place) => {
    const Id = FIRST_UID + (uid % FIRST_UID) * PLACES + place, { Camp } = tables.HeroData[HeroNo]!;
    return { Id, HeroNo, Rare, Grade, Score: Power, Camp, ExclusiveGrade: -1, SkyExclusiveGrade: -1, ...attr };
  });
}

/** One of them. */
export function guestOf(person: Pick<Person, 'uid' | 'lineup'>, rank = 0): sent.hero.HeroInfo {
  const all = guestsOf(person);
  return all[Math.min(rank, all.length - 1)]!;
}

export const isGuestId = (id: number): boolean => id >= FIRST_UID;
