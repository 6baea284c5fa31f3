import type { Int } from '../kinds';

/** What the lottery gives, by item, with its chance in percent. */
export interface ElfLotteryRate {
  Rate: string;
  Sort: Int;
}
