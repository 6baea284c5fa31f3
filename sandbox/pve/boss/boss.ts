import { maxHpOf } from '../../battle/brought';
import { type Fighter, startOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import type { Person } from '../../people/Person';

const PLACE = 4;

/** A boss who stands alone. */
export const bossOf = (no: number, grade: number): Fighter =>
  ({ no, grade, pos: PLACE, rare: tables.MonsterData[no]!.Rare, isBoss: true });

export function lifeOf(boss: Fighter): number {
  ready();
  return maxHpOf(startOf({ fighters: [] }, { fighters: [boss] }).ewarlist![0])!;
}

/** What a player of that power does to a boss in the time that a battle has: twice the power, four times the wounds. */
export const hurtBy = ({ power, uid }: Pick<Person, 'power' | 'uid'>, seed: number): number => Math.round((power ** 2 / 8500) * (0.9 + ((uid * seed) % 40) / 100));
