/*
 * Lists the rebate goals through `diamondGoals`, those already taken last.
 */
import { Lang } from '../../framework/config/Lang';
import { GoalState } from '../theme/GoalState';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import { diamondGoals } from './diamondGoals';

/** A part of what is paid during the event comes back. */
export class RechargeRebateView extends ThemeListPanel {
  protected override news() {
    return this._model.on('UPDATE_RECHARGE_VIEW');
  }

  protected override words(): string {
    return Lang.EVENT_REBATE_WORDS;
  }

  protected override rows() {
    const { total, list = [] } = this._model.rechargeData ?? {}, isTaken = (state: number) => Number(state === GoalState.TAKEN);
    // Goals not taken come first, and within both groups the smaller need leads: 300 (taken),
    // 1000, 600 becomes 600, 1000, 300. `toSorted` copies, so the model's own list keeps its
    // order.
    const goals = list.toSorted((a, b) => isTaken(a.get_type) - isTaken(b.get_type) || a.need - b.need);
    return diamondGoals(Lang.EVENT_RECHARGE_GOAL, total, goals, ({ accu_no }) => this._ctrl.sendDiscountdsReward(accu_no));
  }
}
