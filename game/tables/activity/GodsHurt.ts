import type { Id, Int } from '../kinds';

/** What the damage of a day brings. */
export interface GodsHurt {
  Hurt: Int;
  RewardNo: Id<'RewardData'>;
}
