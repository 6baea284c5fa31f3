/*
 * Fills the list panel with the theme's tasks: news names what redraws it, words gives the
 * heading, and rows turns each task into a row. The state isGet decides the order, the marks and
 * what a tap does. Before the data arrives the list is simply empty.
 */
import { RewardHelp } from '../../records/RewardHelp';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';

const TAKEN = 0;
const READY = 2;

/** Tasks that bring cards of the lucky bag. */
export class LuckBagTaskView extends ThemeListPanel {
  override onAdded(): void {
    super.onAdded();
    // Something may have been done in a window that was opened from here.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
  }

  protected override news() {
    return [this._model.postLuckBagTaskView];
  }

  protected override words(): string {
    const { lcinfo = [] } = this._model.luckBagTaskInfo ?? {};
    // Some events have no lucky bag.
    const hasBag = lcinfo.some(({ rinfo = [] }) => rinfo.some(({ tagtype }) => tagtype === 'luckybagcard'));
    return hasBag ? '完成任务，领取福袋卡\n到福袋中翻出大奖' : '完成任务，领取奖励\n进度从活动开始时累计';
  }

  protected override rows(): readonly ListRow[] {
    const { lcinfo = [] } = this._model.luckBagTaskInfo ?? {};
    // Ready tasks (2) come first and taken ones (0) last, so states 0, 2, 1 become 2, 1, 0; equal
    // states go by taskId. The sort changes the model's own array.
    lcinfo.sort((a, b) => b.isGet - a.isGet || a.taskId - b.taskId);
    return lcinfo.map(({ taskId, title, progress, need, isGet, jump, rinfo }) => {
      // A reached task is claimed even if it has a jump.
      const isReached = isGet === READY, canGo = !!jump && !isReached;
      return {
        text: title, progress: `${progress}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo), isReached, isTaken: isGet === TAKEN, canGo,
        ...(canGo && { button: '前 往' }),
        tap: () => (canGo ? void Vmgr.jump2ViewById(jump) : this._ctrl.sendLuckBagTaskGet(this.themeId, this.tab_no, taskId)),
      };
    });
  }
}
