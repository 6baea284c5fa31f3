import type { LotteryRules } from '../shared';

/** The same for hosts that show less. */
export type Table = LotteryRules;
