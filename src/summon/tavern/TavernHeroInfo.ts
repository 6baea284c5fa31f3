/** A hero who can be drawn, and how likely that is. */
export interface TavernHeroInfo {
  HeroNo: number;
  Rare: number;
  Rarity: number;
  Camp: number;
  /** In per cent; "0" where no chance is told. */
  Rate: string;
}
