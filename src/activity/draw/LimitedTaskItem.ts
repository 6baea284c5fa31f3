/*
 * Shows one draw goal as a row with progress, rewards and a button. The state of the goal decides
 * what the button does: a goal that is ready is taken through the take function that
 * LimitedTaskView put into the data, otherwise the window closes and the player is back at the
 * draw.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import type { SummonGoal } from '../theme/links/ThemeDrawsData';
import { BoxState } from '../../ui/reward/CmnRewBox';

export interface ClaimableGoal extends SummonGoal {
  take(): void;
}

/** So many draws, and what they bring. */
export class LimitedTaskItem extends GoalRow<ClaimableGoal> {
  /**
   * Progress stops at the goal: 12 draws towards 10 read 10/10.
   */
  protected override goal(): Goal {
    const { get_state, now_chouka_num: now, need_chouka_num: need, rinfo } = this.data;
    return {
      text: StringUtils.format(Lang.CARD_NUM, need), progress: `${Math.min(now, need)}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: get_state === BoxState.READY, isTaken: get_state === BoxState.TAKEN,
    };
  }

  /** Who has not reached it is led back to the draw. */
  protected override claim(): void {
    if (this.data.get_state === BoxState.READY) this.data.take();
    else Vclose('LimitedTaskView');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { btnTake } = this.ui;
    // The label depends on the enabled state that the base has just set, so it must be chosen
    // before the next line switches the button on for claim to lead back.
    btnTake.label = btnTake.enabled ? '领 取' : Lang.LIMIT_CARD_GO;
    btnTake.enabled = true;
  }
}
