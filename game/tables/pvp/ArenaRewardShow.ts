import type { Id } from '../kinds';

/** What a contest is about, in a line on its tile. */
export interface ArenaRewardShow {
  funNo: Id<'ActivateData'>;
  desc: string;
}
