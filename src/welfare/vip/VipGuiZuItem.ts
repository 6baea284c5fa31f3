/*
 * Shows a noble gift with its rewards and one button, which gets it free, for diamonds or for
 * money. What is had is read from VipModel.gifts at each redraw, not kept in the row. A press
 * starts a payment or sends takeNobleGift; the answer to the latter sets the gifts and raises
 * VIPLIBAOBACK, on which VipViewSub fills its lists anew.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { PayButton } from '../../shop/offer/PayButton';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper } from '../../ui/kit/look';
import { GiftType, type NobleGift } from './VipConfigHelp';
import { VipCtrl } from './VipCtrl';
import { VipModel } from './VipModel';

const DIAMOND = 'icon/currency/currency_100002.png';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 168 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 20, top: 14 },
  strip: {
    is: 'RunningStrip', left: 18, top: 56, width: 334, height: 98, isCentred: false, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 } },
    },
  },
  btnBuy: { is: 'GoldButton', right: 16, top: 68, width: 150, height: 68 },
  imgGot: { is: 'Badge', right: 46, top: 84, scale: 1.3, colour: 'green' },
} satisfies Parts;

/** A noble gift: it is taken, or bought for diamonds or money, once. */
export class VipGuiZuItem extends BaseItemRender<NobleGift, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, this.buy);
  }

  protected override dataChanged(): void {
    const { labName, list, btnBuy, imgGot } = this.ui, { No, giftType, Name, RewardNo, Price, ChongZhiId = 0 } = this.data;
    const isTaken = VipModel.ins().gifts.includes(No), isFree = giftType === GiftType.FREE;
    labName.text = Name;
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
    btnBuy.visible = !isTaken;
    btnBuy.red = isFree;
    btnBuy.icon = giftType === GiftType.DIAMONDS ? DIAMOND : null;
    // Free comes first, then a price in diamonds, then the money price of the charge. With a Price
    // of 180 it reads 180; with no Price the amount is looked up by ChongZhiId.
    btnBuy.label = isFree ? Lang.FREE : Price ? `${Price}` : StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiId));
    imgGot.visible = isTaken;
    imgGot.text = isFree ? Lang.PICKED : Lang.VIP_BOUGHT;
    ItemRendererEffect.pullDownAuto(this);
  }

  private buy() {
    const { No, Price, ChongZhiId } = this.data;
    // A charge goes to PayButton, and no request is sent from here. A gift without a Price skips
    // the check; for the others an answer from firstShort means too few diamonds and stops the
    // request.
    if (ChongZhiId) PayButton.buy(ChongZhiId);
    else if (!Price || !firstShort([price('realyuanbao', Price)])) VipCtrl.ins().takeNobleGift(No);
  }
}
