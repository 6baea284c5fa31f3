import type { RankReward } from '../../ui/rank/RankReward';
import type { Base } from './feasts';

/** What the places of a ranking bring. */
export const placesOf = (places: Base['ClubRanks']): RankReward[] =>
  places.map(({ From, To: end = From, RewardNo: rewId }) => ({ start: From, end, rewId }));
