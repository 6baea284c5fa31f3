/*
 * Lists the draw goals of one event tab. It asks for them on opening and again after each
 * updateDrawCardTask, and show rebuilds the rows from the answer, giving each one a take function
 * that sends its own claim.
 */
import type { themeactivity } from '../../../build/types/messages';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { listWindow } from '../../ui/kit/listWindow';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';
import type { ClaimableGoal } from '../../summon/weeks/LimitedTaskItem';

const skin = listWindow('召唤目标', 880, 'LimitedTaskItem');

/** What many draws bring besides: what can be taken first, what was taken last. */
export class LimitedTaskView extends ThemeActBaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;
  private isFilled = false;

  /** With the number of a goal. */
  override open(goal: number): void {
    super.open();
    // The listeners are set before the first request, so its answer finds show already waiting.
    const { _model, _ctrl, tabInfo } = this, ask = () => _ctrl.sendGetDrawCardTask(_model.getThemetId(), tabInfo.tab_no, goal);
    this.observe(_model.getDrawCardTaskInfo, this.show);
    this.observe(_model.updateDrawCardTask, ask);
    ask();
  }

  private show({ task = [] }: Partial<themeactivity.S2c_chouka_limited_main>) {
    const { _model, _ctrl, tabInfo } = this;
    // Higher states come first, equal ones by number: goals 3 and 1 in state 1 and goal 2 in state
    // 2 appear as 2, 1, 3. toSorted leaves the message as it came.
    const rows = task.toSorted((a, b) => b.get_state - a.get_state || a.gird_no - b.gird_no).map((goal): ClaimableGoal => (
      { ...goal, take: () => _ctrl.sendGetDrawCardTaskReward(_model.getThemetId(), tabInfo.tab_no, goal.gird_no) }));
    // The last argument is true for the first fill alone, so a refresh after a claim is told apart
    // from the opening.
    EuiUtils.setListPlayRun(this.ui.list, rows, !this.isFilled);
    this.isFilled = true;
  }
}
