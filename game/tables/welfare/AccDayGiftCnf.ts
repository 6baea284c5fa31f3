import type { Int } from '../kinds';

/** The goals of a day: the tabs, and how many diamonds each one wants, in the same order. */
export interface AccDayGiftCnf {
  Name: string[];
  DailyParam: Int[];
}

export type Table = AccDayGiftCnf;
