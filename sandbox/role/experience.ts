import { tables } from '../data';
import { tellFunctions } from '../main/functions';
import type { Player } from '../Player';
import { numberOf } from './role';

/** The player learns; with a new level others functions open. */
export function gainExp(player: Player, amount: number): void {
  const { numbers } = player.state.role;
  const before = numberOf(player, 'Grade');
  const needOf = (grade: number) => tables.RoleUpGradeData[grade]?.Exp ?? Infinity;
  let grade = before;
  let exp = numberOf(player, 'Exp') + amount;
  for (; exp >= needOf(grade); grade++) exp -= needOf(grade);
  const most = needOf(grade);
  Object.assign(numbers, { Grade: grade, Exp: exp, ExpMax: most === Infinity ? 0 : most });
  player.push(3, { info: ['Grade', 'Exp', 'ExpMax'].map((key) => ({ key, value: numbers[key]! })) });
  if (grade > before) tellFunctions(player);
}
