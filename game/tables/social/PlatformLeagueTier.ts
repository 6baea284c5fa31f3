/** The tiers of the match of platforms. */
export interface PlatformLeagueTier {
  TierName: string;
}
