import type { maid, reward } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { ShopHelp } from '../ShopHelp';

export type MaidGood = maid.Good;

/** What the maid can buy, by shop, and what she has bought today. */
export class MaidModel extends BaseModel {
  shops: readonly maid.Shop[] = [];
  bought: readonly reward.OneRewardInfo[] = [];

  @post
  postMaidShop({ shops = [], bought = [] }: Partial<maid.S2c_maid_shop_ui>) {
    Object.assign(this, { shops: shops.map((one) => ({ ...one, linfo: ShopHelp.known(one.linfo) })), bought });
  }
}
