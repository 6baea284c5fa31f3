import type { ById, Id, Int } from '../kinds';

/** A room of the king fight, the lowest first; the sixth is the king's, the seventh that of the boxes. */
export interface KingsFightRoom {
  Name: string;
  /** Who guards it; nobody else must be beaten for its trophy. */
  Officer?: string;
  /** Where one must hold a seat, there or higher, to challenge those of this one. */
  PreOccRoom?: Int;
  /** So many teams of a defence are hidden. */
  HideCnt?: Int;
  /** What its first conquest brings, and its seats each day and at the end of the season. */
  TrophyNo?: Id<'RewardData'>;
  DayNo?: Id<'RewardData'>;
  SeasonNo?: Id<'RewardData'>;
  BoxNos?: Id<'RewardData'>[];
}

export type Table = ById<KingsFightRoom>;
