import type { Id, Int } from '../kinds';

/** The grades of a bounty hunter. */
export interface RTSelfGrade {
  /** The best quality that stands on his board, and how many offers there are more. */
  Best: Int;
  Offers: Int;
  /** Says so. */
  Txt: string;
  /** What leads to the next one. */
  Targets: Id<'RTGoals'>[];
}
