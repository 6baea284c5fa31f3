import type { LotteryRules } from '../shared';

/** What all draws of the tavern share. */
export type Table = LotteryRules;
