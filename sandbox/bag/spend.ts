import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { amountOf, take } from './bag';
import { addUp, moneyOf, type Reward } from './rewards';

/** Takes all of it, or refuses before anything has changed. What is worn or set is never taken. */
export function spend(player: Player, costs: readonly Reward[]): void {
  const all = addUp(costs);
  for (const { tagtype, no = 0, count } of all) {
    if (count < 0) refuse(213);
    if (tagtype === 'item' ? amountOf(player, no) < count : numberOf(player, moneyOf(tagtype)) < count) {
      refuse(tagtype === 'item' ? 211 : 201);
    }
  }
  for (const { tagtype, no = 0, count } of all) {
    if (tagtype === 'item') take(player, no, count);
    else pay(player, moneyOf(tagtype), count);
  }
}
