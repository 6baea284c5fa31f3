import type { Int } from '../kinds';

/** What an age band may spend in a day and in a month, in yuan. */
export interface FCMPayData {
  PerLimit: Int;
  PerLimitTip: string;
  TotalLimit: Int;
  TotalLimitTip: string;
}
