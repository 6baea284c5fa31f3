/*
 * Shows the way to the guardian's next level as a small card. New data paints the picture and the
 * text and asks for the tasks, once for each level; the event of the tasks then fills the bar, the
 * red dot and the glow. A tap opens the guardian's window.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onInk } from '../../ui/kit/look';
import { GuardianModel } from '../guardian/GuardianModel';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskHelper, TaskType } from '../task/TaskHelper';
import { TaskModel, TaskStatus } from '../task/TaskModel';

const SYSTEM = 33700;
const LOGIN_RED = 33701;

const skin = {
  self: { is: 'Self', width: 300, height: 96, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Ink', ...full, alpha: 0.88 },
  grpEffect: { is: 'Group', left: 4, midY: 0, width: 88, height: 88 },
  imgIcon: { is: 'Picture', left: 12, midY: 0, width: 72, height: 72 },
  labDesc: { is: 'Label', ...onInk.body, size: 20, left: 96, top: 6, maxWidth: 196 },
  bar: { is: 'Bar', left: 96, right: 16, bottom: 10, height: 22 },
  imgRed: { is: 'RedDot', right: -6, top: -8 },
} satisfies Parts;

/** The guardian on the main screen: what his next level brings, and how many of its tasks are done. */
export class GuardianCardView extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  /** The level whose tasks were asked for. */
  private asked = -1;
  /**
   * The glow while no task is open, or null. It is kept so that it can be removed, and so that a
   * second one is not laid over it.
   */
  private ready: BaseUIEntity | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.open());
    TaskModel.ins().onEv(TaskHelper.getTaskEvent(TaskType.GUARDIAN), this.showTasks, this);
    // News about other red points is passed over.
    this.observe(RedPointModel.ins().postServerRPUpdate, (no) => no === LOGIN_RED && this.showRed());
  }

  protected override dataChanged(): void {
    const { curLv, cfg } = GuardianModel.ins(), next = cfg[curLv + 1], { imgIcon, labDesc } = this.ui;
    // At the highest level no row follows: the card stays as it was, and no tasks are asked for.
    if (!next) return;
    const [first] = PropType.getFirstRewardList(next.Reward);
    // The level's own picture comes first, then that of its first reward, and with neither the
    // picture is left empty.
    imgIcon.source = next.IconImg ? `${next.IconImg}_png` : (first ? PropItemInfo.getPropData(first).iconUrl : '');
    labDesc.visible = !!next.Text;
    labDesc.runs = TextFlow(next.Text ?? '');
    // Each answer about the tasks comes back here.
    if (this.asked === curLv) return;
    // Noted before asking, so that the answer does not lead to another request. When the level
    // rises from 3 to 4 the two differ again, and the new tasks are asked for.
    this.asked = curLv;
    TaskCtrl.ins().requestTaskInfo(TaskType.GUARDIAN);
  }

  private get tasks() {
    return TaskModel.ins().getTaskList(TaskType.GUARDIAN);
  }

  /**
   * Tasks whose reward still waits count as done. An empty list counts as done as well, because
   * `every` holds for it.
   */
  private get isDone() {
    return this.tasks.every(({ Status }) => Status !== TaskStatus.OPEN);
  }

  private open() {
    Vopen('GuardianView');
    // The message goes out only while the point is red, so later taps do not send it again.
    if (RedPointModel.ins().getSysRP(SYSTEM)) RedPointCtrl.ins().sendDelRPMsg(LOGIN_RED);
  }

  private showTasks() {
    const { bar, grpEffect } = this.ui;
    // Of five tasks with two still open, the bar stands at 3 of 5, whether or not the three
    // rewards were taken.
    bar.max = this.tasks.length;
    bar.value = this.tasks.filter(({ Status }) => Status !== TaskStatus.OPEN).length;
    this.showRed();
    if (!this.isDone) {
      this.ready?.removeSelf();
      this.ready = null;
    } else this.ready ??= createDB('zc_swlqu', 44, 44, grpEffect, 0.7, 0.7);
  }

  private showRed() {
    const canTake = this.tasks.some(({ Status }) => Status === TaskStatus.READY);
    // Red has three reasons: the point of the system, a reward that can be taken, or no open task
    // left.
    this.ui.imgRed.visible = RedPointModel.ins().getSysRP(SYSTEM) || canTake || this.isDone;
  }
}
