import type { Player } from '../Player';
import { numberOf } from '../role/role';
import type { Person } from './Person';

/** Somebody in a ranking. */
export const toldOf = ({ uid, name, power: score, photo, grade, headFrame: headframe }: Person) =>
  ({ uid, name, score, photo: `${photo}`, grade, headframe });

/** The same of the player. */
export const toldOfOwn = (player: Player) => ({
  uid: numberOf(player, 'Uid'), name: player.state.role.texts.Name ?? '', score: numberOf(player, 'CamAttackScore'),
  photo: `${numberOf(player, 'Photo')}`, grade: numberOf(player, 'Grade'), headframe: numberOf(player, 'HeadFrame'),
});

/** Puts the rows in order, the highest first, and numbers them. */
export function ranked<T extends object>(rows: readonly T[], valueOf: (row: T) => number): (T & { rank: number })[] {
  return [...rows].sort((a, b) => valueOf(b) - valueOf(a)).map((row, i) => ({ ...row, rank: i + 1 }));
}

/**
 * A ranking of the player among others: the first so many, and his own row. He has a place where his value is not 0, and
 * where he is among them.
 */
export function ranking<T extends { uid: number }>(others: readonly T[], player: T, valueOf: (row: T) => number, most = 50) {
  const rows = ranked(valueOf(player) ? [...others, player] : others, valueOf).slice(0, most);
  return { rows, own: rows.find(({ uid }) => uid === player.uid) ?? { ...player, rank: 0 } };
}
