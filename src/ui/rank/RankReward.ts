import type { RewardEntry } from '../../records/RewardHelp';

/** What some places of a ranking get. */
export interface RankReward {
  /** The first of them; none for a player who is not listed. */
  start?: number;
  /** The last; a single place has none. */
  end?: number;
  rewId?: number;
  /** The same as the server tells it. */
  entries?: readonly RewardEntry[] | undefined;
  isSelf?: boolean;
  /** The name of a skin for this row alone. */
  skinName?: string;
}

/** Is it the reward of that place? */
export const rewards = ({ start = 0, end }: RankReward, rank: number): boolean => rank >= start && rank <= (end || start);
