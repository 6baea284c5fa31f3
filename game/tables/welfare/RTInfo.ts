import type { Id, Int } from '../kinds';

/** The bounties that can stand on the board. */
export interface RTInfo {
  Title: string;
  /** The quality, from 1 to 8. */
  Rare: Int;
  /** Seconds that the heroes are away. */
  Time: Int;
  /** The points that it costs to accept it. */
  Integral: Int;
  /** It brings one of these. */
  RewardNo: Id<'RewardData'>;
  /** So many heroes go. */
  Heroes: Int;
  /** A star rank, and how many of them must have reached it. */
  HeroRare?: [Int, Int];
  /** The camps that must be among them. */
  Camps?: Int[];
}
