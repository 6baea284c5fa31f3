import type { Id, Int } from '../kinds';

export interface ElfLotteryConf {
  /** What one draw costs. */
  LotteryItemInfo: { itemNo: Id<'ItemData'>; itemCnt: Int };
  LotteryRealYuanBao: Int;
  /** The rules, a line each. */
  DetialRate: string;
}

export type Table = ElfLotteryConf;
