import type { Int } from '../kinds';

export interface SoulSpulseBaseData {
  /** Diamonds that take all points back. */
  NeedYuanBao: Int;
}

export type Table = SoulSpulseBaseData;
