import type { Id } from '../kinds';

/** What the first weeks of trials bring a member besides, by how many he has fought in. */
export interface ClubHuntWeekCnf {
  RewardNo: Id<'RewardData'>;
}
