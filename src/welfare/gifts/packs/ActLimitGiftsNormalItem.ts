/*
 * Draws one pack as a row and sells it. The row's data gives the pack and its payment number,
 * while bought counts and time left are read afresh from ActLimitGiftsModel on each draw.
 * Subclasses fill in the empty set methods, and named parts that a skin lacks are passed over.
 */
import type { Button, Fits, List, Visual } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { PropType } from '../../../records/PropType';
import { Toast } from '../../../ui/toast/Toast';
import { ActLimitGiftsHelp, type GiftRow } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

/** Sells a pack. What it looks like says its skin; `btnBuy`, `imgSellOut` and `listReward` work by their names. */
export class ActLimitGiftsNormalItem<S extends Fits<S> = any> extends BaseItemRender<GiftRow, S> {
  get canBuyNum(): number {
    // With 5 allowed and 2 bought this leaves 3; at 0 or less dataChanged treats the pack as sold
    // out.
    const { buy_num, LimitBuyNum } = ActLimitGiftsModel.ins().getLimitBuyNums(this.data.Id);
    return LimitBuyNum - buy_num;
  }

  setBtnBuy(): void {}
  setBuyCount(): void {}
  /** It is sold out. */
  setNoCanBuy(): void {}

  setReawrdList(): void {
    this.part<List>('listReward')?.rows.replaceAll(PropType.getRewardList(ActLimitGiftsHelp.getRewardNo(this.data)));
  }

  buy(): void {
    const { Id, ChongZhiID } = this.data, model = ActLimitGiftsModel.ins();
    // canBuy is false for an ended pack too, so the time is tested first; otherwise an expired
    // pack would be called sold out.
    if (model.getEndTimeCdMs(Id) <= 0) Toast.popTip(Lang.TIDAL_TIME_TIPS1);
    else if (!model.canBuy(Id)) Toast.popTip(Lang.GIFTPACK_SELLOUT);
    else RoleCtrl.ins().pay(ChongZhiID, `limitact:${Id}`);
  }

  protected override addEvents(): void {
    const button = this.part<Button>('btnBuy');
    if (button) this.addTouchEvent(button, () => this.buy());
    this.refreshOn(this.dataChanged, ActLimitGiftsModel.ins().postUpdateInfo);
  }

  protected override dataChanged(): void {
    const stamp = this.part<Visual>('imgSellOut'), isSold = this.canBuyNum <= 0;
    if (stamp) stamp.visible = isSold;
    this.setReawrdList();
    this.setBtnBuy();
    this.setBuyCount();
    // Runs last, so that the sold-out look can override what setBtnBuy and setBuyCount have drawn.
    if (isSold) this.setNoCanBuy();
  }
}
