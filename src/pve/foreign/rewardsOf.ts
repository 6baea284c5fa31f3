/*
 * Joins the rewards of a pass and its bonus, in this order; a missing configuration or number
 * counts as 0.
 */
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { FH } from './FH';

/** What a pass brings. */
export function rewardsOf(chap: number, pass: number): PropItemInfo[] {
  const { RewardNo = 0, BonusNo = 0 } = FH.getCfgByChapPass(chap, pass) ?? {};
  return [RewardNo, BonusNo].flatMap((no) => PropType.getFirstRewardList(no));
}
