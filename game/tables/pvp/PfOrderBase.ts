import type { Art, Id, Int } from '../kinds';

/** The order of all platforms. */
export interface PfOrderBase {
  OrderName: string;
  OrderTitle: Art<'img_biaoti_{}_png', string>;
  /** What opens its high side; so many levels come with it at once, and this besides. */
  ChongZhiId: Id<'PayData'>;
  UpGrade: Int;
  BuyRewardNo: Id<'RewardData'>;
  /** Levels are sold in its last days. */
  BuyLeftDay: Int;
  /** The red points of its free and its bought rewards, of its tasks, and of the sale of levels. */
  ComRewardRed: Id<'RedTipsData'>;
  HighRewardRed: Id<'RedTipsData'>;
  TaskRed: Id<'RedTipsData'>;
  BuyGradeRed: Id<'RedTipsData'>;
}

export type Table = PfOrderBase;
