import type { Art, Id, Int } from '../kinds';

/** The orders, by their type: each is a way of levels that points fill. */
export interface SoulwarBase {
  /** What opens its high side. */
  ChongZhiId: Id<'PayData'>;
  /** How long a round is, and how long before its end levels are sold. */
  Days: Int;
  BuyLeftDay: Int;
  /** So many levels come with it at once, and this besides. */
  UpGrade: Int;
  BuyRewardNo: Id<'RewardData'>;
  OrderTitle: Art<'img_biaoti_{}_png', string>;
  OrderName: string;
}

export type KeyArt = 'ui2/welfare/star_order_{}.jpg';
