import type { Art, ById, Id, Int } from '../kinds';

/** What can be had for nothing each day, and taken back on the next one. */
export interface ReBackData {
  Name: string;
  Icon: Art<'icon/funcicons/{}.png', string>;
  FunId: Id<'ActivateData'>;
  /** So often a day. */
  Count: Int;
  /** What each missed time brings: a part for nothing, all of it for diamonds. */
  Part: Id<'RewardData'>;
  Whole: Id<'RewardData'>;
  Price: Int;
}

export type Table = ById<ReBackData>;
