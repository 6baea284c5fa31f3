import { maxHpOf } from '../../battle/brought';
import { type Fighter, startOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import type { Person } from '../../people/Person';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';

const PLACE = 4;

/** A boss who stands alone. */
export const bossOf = (no: number, grade: number): Fighter =>
  ({ no, grade, pos: PLACE, rare: tables.MonsterData[no]!.Rare, isBoss: true });

export function lifeOf(boss: Fighter): number {
  ready();
  return maxHpOf(startOf({ fighters: [] }, { fighters: [boss] }).ewarlist![0])!;
}

/** What a player of that power does to a boss in the time that a battle has: twice the power, four times the wounds. */
export const hurtBy = ({ power, uid }: Person, seed: number): number => Math.round((power ** 2 / 8500) * (0.9 + ((uid * seed) % 40) / 100));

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
