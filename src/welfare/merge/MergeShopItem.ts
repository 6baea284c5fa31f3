/*
 * Shows one pack of the shop with its rewards and how many are left, and sells it. A pack for real
 * money gets the pay button, one for a game currency the price button, and a sold out one only a
 * badge. Buying with currency runs from the tap through a confirmation to a request that takes its
 * event numbers from the open shop window.
 */
import type { sent } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import { Cost } from '../../ui/cost/Cost';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, full, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MergeCtrl } from './MergeCtrl';
import { MergeShopView } from './MergeShopView';

const place = { right: 18, bottom: 26, width: 176, height: 68 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  grpTitle: {
    is: 'Group', left: 22, top: 12, row: { gap: 12, alignY: 'middle' }, parts: {
      labTitle: { is: 'Label', ...onPaper.heading }, imgTip: { is: 'Badge', height: 30, colour: 'red', text: '特惠' },
    },
  },
  labLimit: { is: 'Label', ...onPaper.note, right: 22, top: 20 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, row: { gap: 10 } },
  btnBuy: { is: 'ComPriceBtn1View', ...place, visible: false },
  btnMoney: { is: 'PayButton', ...place, visible: false },
  imgSold: { is: 'Badge', right: 60, bottom: 46, colour: 'blue', text: '已售罄' },
} satisfies Parts;

/** A pack of the event, for real money or for another one. */
export class MergeShopItem extends BaseItemRender<sent.mergeactivity.Good, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const { labTitle, imgTip, labLimit, list, btnBuy, btnMoney, imgSold } = this.ui;
    // A limit of 5 with 2 bought leaves 3. At 0 or below, the pack counts as sold out.
    const { title, rinfo, limit, buy_num, price_type, price, chongzhi_id } = this.data, left = limit - buy_num, isSold = left <= 0;
    labTitle.runs = TextFlow(title);
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    labLimit.runs = TextFlow(isSold ? '' : StringUtils.format(Lang.GROWGIFT_LIMIT_DAILY_BUY, `0x${colours.paper.good.toString(16)}`, left, limit));
    imgSold.visible = isSold;
    imgTip.visible = !isSold;
    // A `price_type` of 0 means real money, above 0 a currency. The two buttons share one place,
    // so at most one may be visible.
    btnBuy.visible = !isSold && price_type > 0;
    btnMoney.visible = !isSold && !price_type;
    // Filled only when shown, because `cost` looks `price_type` up as a currency, and a pack for
    // real money has none. A price of 0 shows the word for free.
    if (btnBuy.visible) btnBuy.setData({ source: this.cost.icon, price: price || Lang.FREE, text: '' });
    if (btnMoney.visible) btnMoney.show({ id: chongzhi_id, tag: `MergeShop:${chongzhi_id}` });
    ItemRendererEffect.pullDownAuto(this);
  }

  /**
   * Built anew on each read, from the data the row holds then.
   */
  private get cost(): Cost {
    return new Cost({ type: ePriceToCurrencyType[this.data.price_type]!, needNum: this.data.price });
  }

  /**
   * The pack and its cost are taken at the tap, so confirming buys the one the player was asked
   * about.
   */
  private buy() {
    const { id, price, limit, buy_num } = this.data, { cost } = this;
    if (buy_num >= limit) return;
    const send = () => {
      // Event and tab are read when sending, not at the tap. If the shop window is gone by then,
      // nothing is sent.
      const info = MergeShopView.ins()?.viewInfo;
      if (info) MergeCtrl.ins().sendShopBuyMsg(info.actNo, info.tabNo, id);
    };
    // A free pack skips both the question and the check of the balance.
    if (!price) return send();
    ConfirmWin.showTips(StringUtils.format(Lang.WELCOME_BUY_TIP, `${price}${cost.name}`), () => {
      // Checked after the player agrees, so the dialog also opens for a pack they can't afford;
      // the hint then names the currency that is short.
      if (cost.isEnough) send();
      else Toast.popTip(StringUtils.format(Lang.MAID_TIPS5, cost.name));
    });
  }
}
