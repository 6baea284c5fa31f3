import type { Int } from '../kinds';

/** What a new name costs: the first one, and all others. */
export interface ChangeNameData {
  YuanBao: Int;
}
