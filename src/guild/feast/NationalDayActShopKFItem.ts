/*
 * Turns a good into the offer that the shared tile shows, and sends the chosen count to the
 * controller with the good's id.
 */
import type { limitfeast } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import type { Offer } from '../../ui/buy/GoodsRow';
import { GoodsTile } from '../../ui/buy/GoodsTile';
import { price } from '../../ui/cost/price';
import { NationalDayActKFCtrl } from './NationalDayActKFCtrl';

/** Something for coins of the feast. */
export class NationalDayActShopKFItem extends GoodsTile<limitfeast.CoinGood> {
  protected offer(): Offer {
    // What is left feeds both the offer and its note: a limit of 10 with 4 bought gives 6.
    const { rinfo, price: coins, limit, buy_num } = this.data, left = limit - buy_num;
    return {
      item: RewardHelp.allRewardInfo(rinfo)[0], price: price('feast_coin', coins), left, note: StringUtils.format(Lang.KF_FT_BUY_TIPS1, left),
    };
  }

  protected buy(count: number): void {
    NationalDayActKFCtrl.ins().sendBuy(this.data.id, count);
  }
}
