import type { Int } from '../kinds';

/** What the first challenge costs that is bought on a day, the second, and so on. There are no more than these. */
export interface PlatformLeagueYuanBaoCnt {
  /** In diamonds. */
  NeedCnt: Int;
}
