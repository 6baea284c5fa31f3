import type { Id, Int } from '../kinds';
import type { Places } from '../shared';

/** The arena of a server. */
export interface ArenaData {
  /** What a challenge costs when those for nothing are used up, and how many of it. */
  ItemNo: Id<'ItemData'>;
  NeedRoll: Int;
  /** Where that is sold. */
  QuickNo: Id<'ShopQuickBuyData'>;
  /** So many seconds lie between two looks for other opponents. */
  RefreshTime: Int;
  /** The hour at which places are rewarded. */
  DayTime: Int;
  /** Of each day, and of a season. */
  Day_reward: Places[];
  Season_reward: Places[];
  /** What the champions of the server get, and those of all servers. */
  Arena_reward: Id<'RewardData'>;
  Champion_reward: Id<'RewardData'>;
}

export type Table = ArenaData;
