/*
 * Turns one goods record of the adventure shop into what a shop row shows, and passes a purchase
 * on to the controller under the record's itemIdx.
 */
import type { clubrisk } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { GoodsRow } from '../../ui/buy/GoodsRow';
import { price } from '../../ui/cost/price';
import { GuildAdvCtrl } from './GuildAdvCtrl';

/** Something in the shop of the adventure. */
export class GuildAdvGoodsItem extends GoodsRow<clubrisk.Goods> {
  protected override offer() {
    // With limit 5 and buy_cnt 2, left is 3, both in the offer and in its note.
    const { rinfo, price: each, limit, buy_cnt } = this.data, left = limit - buy_cnt;
    return { item: RewardHelp.allRewardInfo(rinfo)[0], price: price('riskpebble', each), left, note: StringUtils.format(Lang.GUILD_ADV_LEFT, left) };
  }

  protected override buy(count: number): void {
    GuildAdvCtrl.ins().sendBuy(this.data.itemIdx, count);
  }
}
