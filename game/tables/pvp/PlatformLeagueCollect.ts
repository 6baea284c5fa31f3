import type { Art, Int } from '../kinds';

/** The cards that players of the peak championship collect. */
export interface PlatformLeagueCollect {
  /** 1 is silver, 2 gold. */
  Type: Int;
  Name: string;
  BigIcon: Art<'{}_png', string>;
  /** What plays around it in the showcase. */
  Effect: Art<'dragon/ui/{}', string>;
  /** It is for those who end a season on this place, or not far behind it. */
  Rank: Int;
}
