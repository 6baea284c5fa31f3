import { BasePropItem } from '../../ui/item/BasePropItem';
import { SubscribeReward, WxSubscribeModel } from './WxSubscribeModel';

/** What a subscription brings, with a stamp once it was taken. */
export class WxSubscribeRewardRender extends BasePropItem {
  protected override dataChanged(): void {
    super.dataChanged();
    const isTaken = WxSubscribeModel.ins().rewardState === SubscribeReward.TAKEN;
    this.setCenterImg(isTaken ? 'com1_alr_get_png' : undefined);
  }
}
