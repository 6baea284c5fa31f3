import type { RankReward } from '../../ui/rank/RankReward';

/** Rows that say only the last place that they are for, as a table of rewards. */
export const rankRewards = (rows: readonly { Rank: number; RewardNo: number }[]): RankReward[] =>
  rows.map(({ Rank: end, RewardNo: rewId }, i) => ({ start: (rows[i - 1]?.Rank ?? 0) + 1, end, rewId }));
