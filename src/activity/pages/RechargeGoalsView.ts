/*
 * Draws the goals of the cumulative recharge through `diamondGoals`, with the total and the list
 * read from the model at each call. A tap asks for the goal's reward by its `accu_no`.
 */
import { Lang } from '../../framework/config/Lang';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import { diamondGoals } from './diamondGoals';

/** What is paid during the event brings something at each goal. */
export class RechargeGoalsView extends ThemeListPanel {
  protected override news() {
    return this._model.on('CUMULRECHARGE_UPDATE_VIEW');
  }

  protected override words(): string {
    return Lang.EVENT_RECHARGE_WORDS;
  }

  protected override rows() {
    // Without info the total stays undefined, which `diamondGoals` takes as 0.
    const { _model, _ctrl, themeId, tab_no } = this, { total } = _model.getCumulRechargeInfo() ?? {};
    return diamondGoals(Lang.EVENT_RECHARGE_GOAL, total, _model.getCumulRechargeList(), ({ accu_no }) =>
      _ctrl.requestThemeactivityLeiChongGet(themeId, tab_no, accu_no));
  }
}
