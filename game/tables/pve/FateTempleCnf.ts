import type { Id, Int } from '../kinds';

/** What all fate temples have in common. */
export interface FateTempleCnf {
  HelpId: Id<'RuleData'>;
  /** What a challenge costs when no free one is left. */
  FItemNo: Id<'ItemData'>;
  /** The free challenges of a day, and how many more the privilege brings. */
  FreeCnt: Int;
  PrivCnt: Int;
  PrivShop: Id<'PrivilegeShopData'>;
}

export type Table = FateTempleCnf;
