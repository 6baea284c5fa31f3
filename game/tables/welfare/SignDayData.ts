import type { Id } from '../kinds';

/** The daily sign in its looks; the key is the number of the event less 1. */
export interface SignDayData {
  /** The pane that shows it. */
  ClassName: string;
  /** The reward of each day. */
  Days: Id<'RewardData'>[];
}
