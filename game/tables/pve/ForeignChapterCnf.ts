import type { Art, ById, Id, Int } from '../kinds';

/** The chapters of the foreign land. */
export interface ForeignChapterCnf {
  Name: string;
  Back: Art<'ui2/bg/{}.jpg', string>;
  /** A new scene wants another team. */
  Scene: Int;
  /** What the chest of the chapter holds. */
  ChestNo: Id<'RewardData'>;
}

export type Table = ById<ForeignChapterCnf>;
