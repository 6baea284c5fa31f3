/*
 * Lets the player choose between coupons and money for one purchase. `open` stores what is being
 * bought and fills in the texts, and the two buttons read those fields when tapped. Either choice
 * sends its request and closes the window without waiting for an answer.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GiftBagCtrl } from './GiftBagCtrl';
import { GiftBagShowTipsSkin } from './GiftBagShowTipsSkin';

/** Offers to pay a purchase with coupons. */
export class GiftBagShowTipsView extends BaseWin<typeof GiftBagShowTipsSkin> {
  static override skin: object = GiftBagShowTipsSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private coupon = 0;
  private rechargeId = 0;
  private extra = '';

  override initUI(): void {
    super.initUI();
    const { groupBg, btnMoney, btnCoupon } = this.ui;
    groupBg.title = Lang.COUPON_TITLE;
    btnCoupon.label = Lang.PAY_BY_COUPON;
    this.addTouchEvent(btnCoupon, () => {
      // Sends which coupon it is, not how many: the cost worked out in `open` is for display.
      GiftBagCtrl.ins().sendBuyByCoupon(this.coupon, this.rechargeId, this.extra);
      this.closeSelf();
    });
    this.addTouchEvent(btnMoney, () => {
      RoleCtrl.ins().chargeCtrl(this.rechargeId);
      this.closeSelf();
    });
  }

  override open(coupon: number, rechargeId: number, extra: string): void {
    super.open();
    // The names of the parameters must stay those of the private fields, since they are copied by
    // name.
    Object.assign(this, { coupon, rechargeId, extra });
    const { labText, labHeld, slot, btnMoney } = this.ui;
    const price = PayConfigsHelper.getChargeRmb(rechargeId);
    const item = Conf.ItemData[coupon];
    // `CouponRate` is a percentage, 100 where none is given, and fractions round up: a price of 25
    // at 50 costs 13 coupons, not 12.5.
    const cost = Math.ceil((price * (item?.RelaKey?.CouponRate ?? 100)) / 100);
    labText.text = StringUtils.format(Lang.COUPON_OFFER, cost, item?.ItemName);
    labHeld.text = StringUtils.format(Lang.COUPON_HELD, CommonUtils.transNum(BagModel.ins().getGoodsNumByNo(coupon)));
    btnMoney.label = StringUtils.format(Lang.COST_MONEY, price);
    slot.icon = PropItemInfo.getIoncUrl(coupon);
    // Two steps of `Rare` share one rank: 3 and 4 give 2, 5 gives 3.
    slot.rank = Math.ceil((item?.Rare ?? 0) / 2);
    slot.amount = cost;
  }
}
