/*
 * Draws the bar with a pack's remaining time, remaining purchases and price button by overriding
 * three hooks of ActLimitGiftsNormalItem. It does not run the clock itself: the window around it
 * counts down on `labTime`.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { full, onInk } from '../../../ui/kit/look';
import { ActLimitGiftsNormalItem } from './ActLimitGiftsNormalItem';

const skin = {
  self: { is: 'Self', width: 560, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  grpTime: {
    is: 'Group', left: 24, top: 20, row: { gap: 8, alignY: 'middle' }, parts: {
      imgClock: { is: 'Picture', source: 'kit/clock' }, labTime: { is: 'Label', ...onInk.strong },
    },
  },
  labCount: { is: 'Label', ...onInk.note, left: 26, bottom: 20 },
  btnBuy: { is: 'GoldButton', right: 20, midY: 0, width: 210, icon: 'img_xianshilibao_yuan_png' },
} satisfies Parts;

/** How long a pack is still there, how often it can be had, and its price. */
export class ActLimitGiftBuyCom extends ActLimitGiftsNormalItem<typeof skin> {
  static override skin: object = skin;

  /**
   * Puts back all that `setNoCanBuy` takes away, since the same bar can be given a pack on sale
   * after a sold one.
   */
  override setBtnBuy(): void {
    const { btnBuy, grpTime } = this.ui;
    btnBuy.label = `${PayConfigsHelper.getChargeRmb(this.data.ChongZhiID)}`;
    btnBuy.icon = 'img_xianshilibao_yuan_png';
    btnBuy.enabled = grpTime.visible = true;
  }

  override setBuyCount(): void {
    this.ui.labCount.text = StringUtils.format(Lang.LIMIT_GIFT_LEFT, this.canBuyNum);
  }

  override setNoCanBuy(): void {
    const { btnBuy, grpTime } = this.ui;
    if (this.part('imgSellOut')) grpTime.visible = false;
    else {
      // Here the button itself tells that nothing is left: words replace the price, the icon goes
      // and it can't be pressed.
      btnBuy.label = Lang.SELL_OUT;
      btnBuy.icon = null;
      btnBuy.enabled = false;
    }
  }
}
