/*
 * Turns experience into grades and hands out what new grades bring. The role's numbers are written
 * and sent before rise runs, so whatever it calls already sees the new grade.
 */
import { owed } from '../bag/bag';
import { addUp, giveRewards, type Reward } from '../bag/rewards';
import { tables } from '../data';
import { tellFunctions } from '../main/functions';
import { tellGuide } from '../main/guide';
import type { Player } from '../Player';
import { tellCampaign } from '../pve/campaign';
import { gives } from '../rules';
import { did } from '../welfare/tasks';
import { numberOf } from './role';

const DIAMONDS = 10;
const THINGS = [10001, 10004, 10006];

/** The player learns; with a new level others functions open. */
export function gainExp(player: Player, amount: number): void {
  const { numbers } = player.state.role;
  const before = numberOf(player, 'Grade');
  // A grade without a row needs Infinity, which ends the loop below at the top of the table.
  const needOf = (grade: number) => tables.RoleUpGradeData[grade]?.Exp ?? Infinity;
  let grade = before;
  let exp = numberOf(player, 'Exp') + amount;
  // One gain can pass several grades: where they need 60 and 100, 170 goes up two and leaves 10.
  for (; exp >= needOf(grade); grade++) exp -= needOf(grade);
  const most = needOf(grade);
  Object.assign(numbers, { Grade: grade, Exp: exp, ExpMax: most === Infinity ? 0 : most });
  player.push(3, { info: ['Grade', 'Exp', 'ExpMax'].map((key) => ({ key, value: numbers[key]! })) });
  if (grade > before) rise(player, before, grade);
}

export const gifts = gives({ exp: (player, _, count) => gainExp(player, count) });

/** Each new level brings something, and can be what the campaign waits for. */
function rise(player: Player, before: number, grade: number) {
  // The things take turns by grade: from 1 to 3 the indexes are 1 and 2, which gives 10004 and
  // then 10006.
  const rewards = Array.from({ length: grade - before }, (_, i): Reward[] => [
    { tagtype: 'realyuanbao', count: DIAMONDS }, { tagtype: 'item', no: THINGS[(before + i) % THINGS.length]!, count: 1 },
  ]);
  const rinfo = addUp(rewards.flat());
  // Nobody should have to empty his bag before he can learn.
  owed(player, () => giveRewards(player, rinfo));
  tellFunctions(player);
  tellGuide(player);
  player.push(459, { grade, rinfo });
  tellCampaign(player);
  did(player, 'grade');
}
