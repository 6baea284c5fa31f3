/*
 * Fits the shared window for buying levels to this order. The getters feed it from LuxuryGiftModel
 * and LuxuryGiftHelp, and the overrides below them change what it shows and sends.
 */
import { Lang } from '../../framework/config/Lang';
import { StarSoulOrderBuyExpView } from '../../ui/order/StarSoulOrderBuyExpView';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** Sells levels of the order of all platforms. */
export class PfOrderExpWin extends StarSoulOrderBuyExpView {
  override get level(): number {
    return LuxuryGiftModel.ins().level;
  }

  override get exp(): number {
    return LuxuryGiftModel.ins().curExp;
  }

  override get isHight(): boolean {
    return LuxuryGiftModel.ins().isHigh;
  }

  override get cfgData() {
    return LuxuryGiftHelp.getOrderLvCfg();
  }

  override get maxGrade(): number {
    return LuxuryGiftHelp.getMaxGrade();
  }

  override get rewCfgData() {
    return LuxuryGiftHelp.getCfg().Grade;
  }

  /** It sells levels, which have no picture. */
  override setBuyItemIconRes(): void {
    const { imgExp, labExp } = this.ui;
    imgExp.visible = false;
    // NaN gives up the left edge, so that midX alone places the label in the middle.
    Object.assign(labExp, { left: NaN, midX: 0 });
  }

  override setBuyDesc(): void {
    this.ui.labExp.text = `${Lang.LUXURY_ORDER_BUY_GRADE}${this.levels}`;
  }

  override touchBuy(): void {
    // Only the number of levels is sent; the window closes without waiting for the answer.
    LuxuryGiftCtrl.ins().upLvOrder(this.levels);
    this.closeSelf();
  }
}
