import type { Art, Id, Int } from '../kinds';

/** The heroes that come to those who have won a level. */
export interface CamPassReward {
  HeroNo: Art<'dragon/ui/Chap_{}', Id<'HeroData'>>;
  /** The chapter and the level. */
  Adven: [Id<'CampaignData'>, Int];
  ImgBanner: Art<'{}_png', string>;
  /** What a result says while levels are missing; a common text without. */
  ResultTips?: string;
}
