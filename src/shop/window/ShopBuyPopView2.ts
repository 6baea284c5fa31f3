/*
 * Takes a purchase from the choice of a count to the message for the server. `open` stores the
 * good and its shop, then `refreshView` works out the largest count and sets up the slider, whose
 * callback `countChanged` keeps the chosen count, the total and its colour in step. The buy button
 * closes the window and sends that count. `row` has to be set before `refreshView`, `held` or
 * `countChanged` run, as they read it without a check.
 */
import type { shop } from '../../../build/types/messages';
import { TipWin } from '../../bag/TipWin';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import { RoleHelper } from '../../role/RoleHelper';
import { CmnBuySkin } from '../../ui/buy/CmnBuySkin';
import { colours } from '../../ui/kit/look';
import { ShopCtrl } from '../ShopCtrl';
import { ITEM_PRICE, ShopHelp } from '../ShopHelp';
import { type Goods, ShopModel } from '../ShopModel';

const ARRIVES = 118;
const MOST = 9999;

/** Lets the player choose how many of a good he buys. Whether he can pay is for the server to say. */
export class ShopBuyPopView2 extends BaseWin<typeof CmnBuySkin> {
  static override skin: object = CmnBuySkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_goumai_ysz_png';
  override showStyle = 3;
  protected row: Goods | null = null;
  protected shopNo = 0;
  max = 1;
  selectedNum = 1;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnBuy, imgCost, imgCost2, gpHave } = this.ui;
    DisplayUtils.setVisibleAndLayout(gpHave, false);
    btnCancel.label = Lang.CANCEL;
    btnBuy.label = Lang.BUY;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnBuy, () => this.buy());
    for (const icon of [imgCost, imgCost2]) this.addTouchEvent(icon, () => this.showCurrency());
  }

  override open(row: Goods, shopNo = 0, showLimit = false): void {
    super.open();
    // A missing count stands for a single purchase. It is written into the object that was passed
    // in, not into a copy.
    row.leftbuy_cnt ??= 1;
    Object.assign(this, { row, shopNo });
    this.refreshView(showLimit);
    SoundMgr.ins().playSoundById(ARRIVES);
  }

  /** The answer to an earlier purchase says nothing of this one. */
  override addModelEvents(): void {
    ShopModel.ins().onEv('SHOP_BUY_BACK', ({ shop_no, iinfo }: shop.S2c_buy) => {
      if (shop_no === this.shopNo && iinfo.idx === this.row?.idx) this.closeSelf();
    }, this);
  }

  protected refreshView(showLimit: boolean): void {
    const { price, price_type, price_itemNo, leftbuy_cnt = 1, hide_buy_group } = this.row!;
    const { imgCost, imgCost2, lblCost, lblLimit, lblNum, slider } = this.ui;
    // Without a price there is nothing to divide by, so 9999 is the bound. Otherwise at least 1
    // can be chosen, even with too little money: 250 held at a price of 100 gives 2, and 0 held
    // gives 1.
    const endless = price ? Math.max(Math.floor(this.held / price), 1) : MOST, isEndless = leftbuy_cnt === -1;
    this.max = isEndless ? endless : Math.min(endless, leftbuy_cnt);
    imgCost.source = imgCost2.source = ShopHelp.currencyImgStr(price_type, price_itemNo);
    lblCost.text = CommonUtils.transPrice(price);
    // An endless good has -1 left, which would make no sense to the player, so the count he can
    // pay for is shown.
    lblLimit.text = StringUtils.format(Lang.LIMIT_BUY_ITEM_EVERY_TIMES2, isEndless ? endless : leftbuy_cnt);
    DisplayUtils.setVisibleAndLayout(lblLimit, showLimit);
    for (const part of [lblNum, slider]) part.visible = !hide_buy_group;
    // With nothing left `max` is 0, and the first argument goes down to 0 with it instead of
    // passing the maximum.
    slider.updateSlider(Math.min(1, this.max), this.max, this.countChanged, this);
  }

  private get held() {
    const { price_type, price_itemNo } = this.row!;
    return ShopHelp.currencyHadNum(price_type, price_itemNo);
  }

  private countChanged(count: number) {
    const { lblNum, lblCost2 } = this.ui, total = count * this.row!.price;
    this.selectedNum = count;
    lblNum.text = `${count}`;
    lblCost2.text = CommonUtils.transPrice(total);
    lblCost2.colour = this.held >= total ? colours.ink.good : colours.ink.bad;
  }

  private buy() {
    // Read before `closeSelf`, so the message does not depend on what closing does to the fields.
    const { row, shopNo, selectedNum } = this;
    // `open` leaves the shop at 0 when none is given; then the button does nothing.
    if (!row || !shopNo) return;
    this.closeSelf();
    ShopCtrl.ins().sendBuyMsg(shopNo, row.idx, selectedNum, row.item_no, row.item_tag);
  }

  private showCurrency() {
    const { price_type, price_itemNo = 0 } = this.row!;
    // An item is looked up by its number, a currency by the lower-case key of its role attribute.
    if (price_type === ITEM_PRICE) TipWin.showItemTipsByNo(price_itemNo);
    else TipWin.showVirtualTips(RoleHelper.getMoneyAttrKey(ePriceToCurrencyType[price_type] ?? 0)?.toLowerCase() ?? '');
  }
}
