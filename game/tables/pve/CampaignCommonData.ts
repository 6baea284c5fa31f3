import type { Id, Int } from '../kinds';

export interface CampaignCommonData {
  /** The seconds after which the hook can be emptied. */
  MinTime: Int;
  /** Gives more fast hooks. */
  PrivilegeId: Id<'PrivilegeShopData'>;
  /** The limited activity that gives more of them. */
  LimiActivity: { ActId: Int; ThemeId: string };
}

export type Table = CampaignCommonData;
