import type { Id, Int } from '../kinds';

/** The tiers of the league of platforms, from the lowest on. */
export interface PlatformLeagueTier {
  TierName: string;
  /** Its battlefield: 1 bronze, 2 silver, 3 gold, 4 shining, 5 that of kings. */
  TierType: Int;
  /** With so many cups it begins and ends; the last one has no end. */
  StartCnt: Int;
  EndCnt?: Int;
  /** Who stands on its card. */
  model: Id<'HeroData'>;
  /** For coming so far, once a season, and for standing there at its end. */
  ReachReward: Id<'RewardData'>;
  SeasonReward: Id<'RewardData'>;
}

export type KeyArt = 'tier_name_{}_png';
