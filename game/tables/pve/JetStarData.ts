import type { ById, Id, Int } from '../kinds';

/** The stars at which a guardian of the relics can be fought. The last one is the trial. */
export interface JetStarData {
  Difficulty: string;
  /** Of his heroes' levels, in percent. */
  GradeRate: Int;
  /** For the first win. */
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<JetStarData>;
