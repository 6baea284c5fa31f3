/*
 * Shows one chest for each goal of the draws, under a label with the number of draws made. The
 * caller hands `show` the goals and a callback, and the chest bar gets a function that passes a
 * chest's `gird_no` on to it, so no request is sent from here. The goals are also kept for the
 * button, which opens the full list.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import type { SummonGoal } from '../theme/links/ThemeDrawsData';
import { BoxState } from '../../ui/reward/CmnRewBox';

const skin = {
  self: { is: 'Self', width: 692, height: 150 },
  imgBack: { is: 'Card', ...full },
  labCount: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 },
  btnAll: { is: 'PaperButton', right: 14, midY: 0, width: 104, height: 64, label: '目标' },
  chests: { is: 'ChestBar', left: 26, top: 36, width: 534 },
} satisfies Parts;

/** The goals of the draws as chests, and the way to all that they hold. */
export class SummonGoals extends BaseView<typeof skin> {
  static override skin: object = skin;
  private goals: readonly SummonGoal[] = [];

  protected override addEvents(): void {
    // Without goals, as before the first `show`, a tap does nothing.
    this.addTouchEvent(this.ui.btnAll, () => this.goals[0] && Vopen('LimitedTaskView', this.goals[0].gird_no));
  }

  /** `take` asks for what a goal brings. */
  show(goals: readonly SummonGoal[], take: (goal: number) => void): void {
    // The count is read from the first goal alone; an empty list counts as 0.
    const drawn = goals[0]?.now_chouka_num ?? 0;
    this.goals = goals;
    this.ui.labCount.text = StringUtils.format(Lang.LIMIT_CARD_DRAWN, drawn);
    const chests = goals.map(({ gird_no, need_chouka_num: at, reward_no: rewId, get_state }) => (
      { gird_no, at, rewId, isTaken: get_state === BoxState.TAKEN }));
    this.ui.chests.show(drawn, chests, ({ gird_no }) => take(gird_no));
  }
}
