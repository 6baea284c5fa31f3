/*
 * Shows the guardian's level, what the next one brings, and the tasks that lead to it. `showLevel`
 * draws the upper part and `showTasks` the list and the button; both read the models afresh
 * whenever these post a change. The upgrade goes out through `GuardianCtrl`, and its answer
 * returns by way of `postUpgrade`.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { PropType } from '../../records/PropType';
import { across, onPaper, onPicture } from '../../ui/kit/look';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskHelper, TaskType } from '../task/TaskHelper';
import { TaskModel, TaskStatus } from '../task/TaskModel';
import { GuardianCtrl } from './GuardianCtrl';
import { GuardianModel } from './GuardianModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1050, title: '守护者', parts: {
      banner: { is: 'Banner', midX: 0, top: 76, source: 'ui2/welfare/guardian.jpg' },
      labText: { is: 'Label', ...onPicture.body, x: 42, top: 162, maxWidth: 340 },
      labNext: { is: 'Label', ...onPaper.heading, ...across, top: 352, text: '升级奖励' },
      listNext: { is: 'List', right: 36, top: 338, rowClass: 'BasePropItem', scale: 0.8, row: { gap: 12 } },
      scroll: { is: 'ListBox', ...across, top: 436, bottom: 126, empty: '守护者已达到最高等级', parts: {
        list: { is: 'List', rowClass: 'GuardianTaskView', column: { gap: 10 } },
      } },
      btnUp: { is: 'GoldButton', midX: 0, bottom: 30, label: '升 级' },
    },
  },
} satisfies Parts;

/** The guardian: his tasks, and what his next level brings. */
export class GuardianView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Turns true with the first tasks shown, so that the rows run in once and not at each refresh.
   */
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const model = GuardianModel.ins();
    this.addTouchEvent(this.ui.btnUp, () => GuardianCtrl.ins().upgrade());
    this.refreshOn(this.showLevel, model.postMainUI, model.postUpgrade);
    // A new level counts here as well: at the highest one the list empties and the button goes.
    this.refreshOn(this.showTasks, ...TaskModel.ins().on(TaskHelper.getTaskEvent(TaskType.GUARDIAN)), model.postUpgrade);
    // Asked after the listeners are set, so that the answer finds them in place.
    TaskCtrl.ins().requestTaskInfo(TaskType.GUARDIAN);
  }

  private showLevel() {
    // At the highest level there is no next entry, so the text is empty and the reward line hides.
    const { banner, labText, labNext, listNext } = this.ui, model = GuardianModel.ins(), next = model.cfg[model.curLv + 1];
    banner.title = `守护者　${model.curLv}级`;
    labText.runs = TextFlow(next?.Text ?? '');
    labNext.visible = listNext.visible = !!next;
    listNext.rows.replaceAll(next ? PropType.getFirstRewardList(next.Reward) : []);
  }

  private showTasks() {
    const { list, btnUp } = this.ui, isMost = GuardianModel.ins().isMaxLv();
    // An empty list at the highest level brings up the text of the list box that says so.
    const tasks = isMost ? [] : TaskModel.ins().getTaskList(TaskType.GUARDIAN);
    EuiUtils.setListPlayRun(list, tasks, !this.isShown && tasks.length > 0);
    this.isShown ||= tasks.length > 0;
    btnUp.visible = !isMost;
    // The length is tested because `every` is true for an empty list, which would enable the
    // button before the tasks have come. Ready and taken tasks both count as done.
    btnUp.enabled = btnUp.red = tasks.length > 0 && tasks.every(({ Status }) => Status !== TaskStatus.OPEN);
  }
}
