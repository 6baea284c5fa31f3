import type { Id, Int } from '../kinds';

/** What viewers of the peak championship predict. */
export interface LeagueChampionPrediction {
  /** The answer is 1 a hero, 2 a player. */
  Type: Int;
  Desc: string;
  RewardNo: Id<'RewardData'>;
  /** The camps from which the hero comes. */
  Camp?: Int[];
}
