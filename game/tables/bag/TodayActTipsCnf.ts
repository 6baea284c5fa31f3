import type { ByName } from '../kinds';

/** What a tip says of an event of the day. */
export interface TodayActTipsCnf {
  Title: string;
  Desc: string;
}

export type Table = ByName<TodayActTipsCnf>;
