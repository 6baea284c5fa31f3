import type { Id, Int } from '../kinds';

/** What the places of the cloud top bring at the end of a season. */
export interface CloudTopArenaRankRwardData {
  Star: Int;
  End: Int;
  RewardNo: Id<'RewardData'>;
}
