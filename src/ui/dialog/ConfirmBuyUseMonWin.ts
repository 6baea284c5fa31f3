import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmBuyWin } from './ConfirmBuyWin';
import type { CostInfo } from '../cost/Cost';
import { firstShort } from '../cost/firstShort';
import { uiHooks } from '../uiHooks';
import { CostLine } from './CostLine';

/** What a purchase costs, and what the dialog says of it. */
export interface BuyCost extends CostInfo {
  /** A styled text: how often it can still be bought. */
  buyLimitDesc?: string;
  /** A button beside the cost leads to where the player gets more. */
  showAdd?: boolean;
  /** The cost is shown as a large icon too. */
  showIcon?: boolean;
}

/** A second cost, with words of its own; `isShow` says whether the first one is shown as well. */
export interface SecondCost {
  content: string;
  moneyInfo: BuyCost;
  isShow?: boolean;
}

export interface BuyOptions extends ConfirmOptions {
  moneyInfo: BuyCost;
  content2?: string;
  moneyInfo2?: BuyCost;
  showFirst?: boolean;
}

/** Asks whether to buy something, and shows what it costs against what the player has. */
export class ConfirmBuyUseMonWin extends ConfirmBuyWin {
  private readonly costs: CostLine[] = [];

  static override show(options: BuyOptions): void {
    ConfirmBuyUseMonWin.ask(options.moneyInfo2 ? 'ConfirmBuyUseMonWin2' : 'ConfirmBuyUseMonWin', options);
  }

  /** Can the player pay? Where not, he learns what is missing and where to get it. */
  static checkEnough(need: CostInfo, tip = true): boolean {
    return !firstShort([need], tip);
  }

  /** Hears the answer of a dialog: a yes of a player who can pay runs `buy`. */
  static genCbFun(cost: CostInfo, buy: () => void): (button: number) => void {
    return (button) => {
      if (button === 1 && ConfirmBuyUseMonWin.checkEnough(cost)) buy();
    };
  }

  static showBuyView(content: string, moneyInfo: BuyCost, buy: () => void, second?: SecondCost | null): void {
    const more = second && { content2: second.content, moneyInfo2: second.moneyInfo, showFirst: second.isShow };
    ConfirmBuyUseMonWin.show({ content, moneyInfo, cbFun: ConfirmBuyUseMonWin.genCbFun(moneyInfo, buy), ...more });
  }

  protected override showBody(options: BuyOptions): void {
    const { content = '', moneyInfo, content2 = '', moneyInfo2, showFirst = true } = options;
    const { buyLimitDesc = '' } = moneyInfo;
    super.showBody({ ...options, content: '' });
    this.ui.labPack.runs = TextFlow(buyLimitDesc);
    DisplayUtils.setVisibleAndLayout(this.ui.labPack, !!buyLimitDesc);
    for (const line of this.costs.splice(0)) line.removeSelf();
    if (showFirst || !moneyInfo2) this.showCost(content, moneyInfo);
    if (moneyInfo2) this.showCost(content2, moneyInfo2);
  }

  private showCost(text: string, cost: BuyCost) {
    const line = this.ui.grpBody.add(new CostLine(), this.costs.length);
    line.show(text, cost, cost.showAdd, cost.showIcon);
    this.addTouchEvent(line.ui.slot.ui.btnAdd, () => this.getMore(cost));
    this.costs.push(line);
  }

  private getMore({ itemNo, type }: BuyCost) {
    if (itemNo) Vopen('ItemGetWayView', itemNo);
    else if (type === MoneyType.RealYuanBao) uiHooks.recharge();
    else if (type === MoneyType.Cash) Vopen('DotMoreView');
    this.closeSelf();
  }
}
