import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { GoalState } from '../theme/GoalState';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';

/** What is paid during the event brings something at each goal. */
export class RechargeGoalsView extends ThemeListPanel {
  protected override news() {
    return this._model.on('CUMULRECHARGE_UPDATE_VIEW');
  }

  protected override words(): string {
    return Lang.EVENT_RECHARGE_WORDS;
  }

  protected override rows(): readonly ListRow[] {
    const { total = 0 } = this._model.getCumulRechargeInfo() ?? {};
    return this._model.getCumulRechargeList().map(({ accu_no, get_type, need, rinfo }) => ({
      text: StringUtils.format(Lang.EVENT_RECHARGE_GOAL, need),
      progress: `${Math.min(total, need)}/${need}`,
      rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: get_type === GoalState.READY,
      isTaken: get_type === GoalState.TAKEN,
      tap: () => this._ctrl.requestThemeactivityLeiChongGet(this.themeId, this.tab_no, accu_no),
    }));
  }
}
