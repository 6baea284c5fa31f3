import type { sent } from '../../../build/types/messages';
import type { Person } from '../../people/Person';
import { toldOf } from '../../people/ranks';

export type Told = sent.arena.ArenaRankInfo;

/** With so many points everybody begins, and nobody falls below them. */
export const START = 1000;
const LAST = 5000;
const HIGHEST = 1400;

/** How many points somebody has at a place of the ladder. */
export const pointsAt = (rank: number): number => START + Math.round(HIGHEST * (1 - Math.log(rank) / Math.log(LAST)));

/** The place of somebody with so many points: behind all who have more. */
export function rankOf(points: number): number {
  let ahead = 0, behind = LAST;
  while (ahead < behind) {
    const middle = Math.ceil((ahead + behind) / 2);
    if (pointsAt(middle) > points) ahead = middle;
    else behind = middle - 1;
  }
  return ahead + 1;
}

/** Somebody with so many points, as the client is told of him. */
export function toldWith(person: Person, integral: number): Told {
  const { uid, ...told } = toldOf(person), { guild } = person;
  return { ...told, uid: `${uid}`, integral, rank: rankOf(integral), ...(guild && { clubId: `${guild.id}` }) };
}

export const inRecord = ({ uid, grade, name, photo, headframe }: Told): sent.arena.RecordPlayInfo =>
  ({ uid, grade, name, photo, headframe });
