/*
 * Draws one tab of `InvestView` and decides whether it is red.
 */
import { RedPointModel } from '../../role/RedPointModel';
import { inkTab } from '../../ui/kit/tabSkin';
import { ComTabTitleItem } from '../../ui/tab/ComTabTitleItem';
import { InvestNewFundKey } from './InvestHelp';
import { type InvestTab, InvestToPassType } from './investTabs';

/** The tab of an investment. It is red while that is new, too. */
export class InvestTabItem extends ComTabTitleItem<InvestTab> {
  static override skin: object = inkTab;

  protected override addEvents(): void {
    const red = RedPointModel.ins();
    // `isRed` joins two sources, and each has its own signal. Without the second, a tab would stay
    // red after its mark as new is gone.
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate);
  }

  protected override isRed(): boolean {
    // The mark is kept under the investment's type, not the view type: type 4 gives `INVEST4`.
    return super.isRed() || RedPointModel.ins().getNewFuncRP([InvestNewFundKey + InvestToPassType[this.data.viewCnf.viewType]]);
  }
}
