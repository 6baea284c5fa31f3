import { DateUtils } from '../../framework/util/DateUtils';

/** The next midnight in China after a time of the server; all in seconds. */
export function midnightAfter(seconds: number): number {
  const ahead = DateUtils.TimeZone * DateUtils.SEC_HOUR, day = DateUtils.SEC_PER_DAY;
  return (Math.floor((seconds + ahead) / day) + 1) * day - ahead;
}
