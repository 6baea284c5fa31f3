/*
 * Shows one exchange as a row of goods and sends the purchase. The numbers of the event come from
 * the open `MergeExchangeView`, as the row's data has only its own id.
 */
import type { sent } from '../../../build/types/messages';
import { RewardHelp } from '../../records/RewardHelp';
import { GoodsRow, type Offer } from '../../ui/buy/GoodsRow';
import { price } from '../../ui/cost/price';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { MergeCtrl } from './MergeCtrl';
import { MergeExchangeView } from './MergeExchangeView';

/** Something that the coins of the event are exchanged for. */
export class MergeExchangeItem extends GoodsRow<sent.mergeactivity.Swap> {
  protected override offer(): Offer {
    // What is left of the limit: 5 allowed and 2 bought leave 3. Only the first of the rewards is
    // shown.
    const { rinfo, price: coins, limit, buy_num } = this.data, left = limit - buy_num;
    return { item: RewardHelp.allRewardInfo(rinfo)[0], price: price('unioncoin', coins), left, note: `可兑换${left}次` };
  }

  protected override buy(count: number): void {
    const { actNo, tabNo } = MergeExchangeView.ins()!.viewInfo;
    MergeCtrl.ins().sendExchangeMsg(actNo, tabNo, this.data.id, count);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Set after the base has drawn the row, so that its drawing can't replace the word.
    this.ui.btnBuy.label = '兑换';
    ItemRendererEffect.pullDownAuto(this);
  }
}
