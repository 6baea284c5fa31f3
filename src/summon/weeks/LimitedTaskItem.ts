/*
 * Draws one goal row: how many draws are needed, how many are made, and a button for claiming or
 * for going to draw. GoalRow provides the base, goal() feeds it, and dataChanged adds the bar and
 * picks the button. Subclasses change the text and the destination by overriding goal and goDraw.
 */
import type { Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, small } from '../../ui/kit/look';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { type Goal, GoalRow, goalSkin } from '../../ui/reward/GoalRow';
import type { SummonGoal } from '../../activity/theme/links/ThemeDrawsData';

/**
 * The claim travels with the data, so the row needs to know neither the controller nor the id of
 * the goal.
 */
export interface ClaimableGoal extends SummonGoal {
  take(): void;
}

const skin = {
  ...goalSkin,
  labCount: { is: 'Label', ...onPaper.note, right: 20, top: 14, width: 150, alignX: 'middle' },
  bar: { is: 'Bar', right: 20, top: 46, width: 150, height: 16, showText: false },
  btnJumpTo: { is: 'BlueButton', ...small, right: 20, bottom: 26, label: Lang.LIMIT_CARD_GO },
} satisfies Parts;

/** So many draws, and what they bring. Who has not reached it is led back to the draw. */
export class LimitedTaskItem extends GoalRow<ClaimableGoal> {
  static override skin: object = skin;

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  protected override goal(): Goal {
    const { get_state, now_chouka_num: now, need_chouka_num: need, rinfo } = this.data;
    // The text is capped: 12 draws towards 10 read "10/10".
    return {
      text: StringUtils.format(Lang.CARD_NUM, need), progress: `${Math.min(now, need)}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: get_state === BoxState.READY, isTaken: get_state === BoxState.TAKEN,
    };
  }

  protected override claim(): void {
    this.data.take();
  }

  protected override addEvents(): void {
    super.addEvents();
    // goDraw is looked up on the tap, so an override in a subclass is the one that runs.
    this.addTouchEvent(this.ui.btnJumpTo, () => this.goDraw());
  }

  protected goDraw(): void {
    Vclose('LimitedTaskView');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { bar, btnTake, btnJumpTo } = this.ui, { get_state, now_chouka_num: now, need_chouka_num: need } = this.data;
    // A goal that needs 0 draws gets a full bar of 1 out of 1 instead of a maximum of 0.
    Object.assign(bar, need ? { max: need, value: now } : { max: 1, value: 1 });
    // READY shows the claim button and CLOSED the way to the draw; a goal already TAKEN shows
    // neither.
    btnTake.visible = get_state === BoxState.READY;
    btnJumpTo.visible = get_state === BoxState.CLOSED;
  }
}
