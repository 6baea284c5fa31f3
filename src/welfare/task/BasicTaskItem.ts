/*
 * Adds to the common goal row what only tasks have: a progress bar, points or stars, and a button
 * that leads to where the task is done. The row below asks `goal()` what to show and `claim()`
 * what to send, while `dataChanged` fills in the rest. Claiming sends the round along with the
 * task, since a task can have several.
 */
import type { Parts, Ui } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { colours, full, onPaper, small } from '../../ui/kit/look';
import { type Goal, GoalRow, goalSkin } from '../../ui/reward/GoalRow';
import { TaskCtrl } from './TaskCtrl';
import { TaskHelper } from './TaskHelper';
import { type Task, TaskStatus } from './TaskModel';

export const taskSkin = {
  ...goalSkin,
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labCount: { is: 'Label', ...onPaper.note, right: 20, top: 14, width: 150, alignX: 'middle' },
  bar: { is: 'Bar', right: 20, top: 46, width: 150, height: 16, showText: false },
  grpPoints: {
    is: 'Group', right: 188, top: 12, row: { gap: 2, alignY: 'middle' }, visible: false, parts: {
      imgPoints: { is: 'Picture', width: 34, height: 34 },
      labPoints: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.gold },
    },
  },
  stars: { is: 'Stars', right: 188, top: 12, visible: false },
  btnGo: { is: 'BlueButton', ...small, right: 20, bottom: 26, label: '前 往' },
} satisfies Parts;

/** A task: leads to where it is done, and pays for it. */
export class BasicTaskItem extends GoalRow<Task> {
  static override skin: object = taskSkin;

  override get ui() {
    return super.ui as Ui<typeof taskSkin>;
  }

  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.ui.btnGo, () => this.go());
  }

  protected goal(): Goal {
    const { Desc, CurProgress, MaxProgress, Rewards, Status } = this.data;
    return {
      text: Desc, progress: `${CurProgress}/${MaxProgress}`, rewards: Rewards,
      isReached: Status === TaskStatus.READY, isTaken: Status === TaskStatus.TAKEN,
    };
  }

  protected claim(): void {
    const { Id, TaskSubId, TaskType } = this.data;
    TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
  }

  protected go(): void {
    Vmgr.jump2ViewById(this.data.JumpToView);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { imgBack, bar, grpPoints, imgPoints, labPoints, stars, btnGo, btnTake } = this.ui;
    const { Status, TaskSubId, rounds, JumpToView, TaskType, Points, CurProgress, MaxProgress } = this.data;
    // Reads the button after `super.dataChanged()`, so that it goes by the new task and not by the
    // one this row showed before.
    imgBack.source = btnTake.enabled ? 'kit/row-own' : 'kit/row';
    bar.max = MaxProgress;
    bar.value = CurProgress;
    grpPoints.visible = Points > 0;
    imgPoints.source = TaskHelper.getPointIcon(TaskType);
    labPoints.text = `+${Points}`;
    // Points and stars stand in the same place, so a task with points shows no stars, however many
    // rounds it has.
    stars.visible = rounds > 1 && !Points;
    stars.max = rounds;
    // Stars count the rounds already paid: at round 3, open or ready, there are 2. Only when the
    // task is taken are all of them lit.
    stars.value = Status === TaskStatus.TAKEN ? rounds : TaskSubId - 1;
    btnGo.visible = Status === TaskStatus.OPEN && JumpToView > 0;
    // This can only hide the button, never bring it back, so what the base class decided still
    // holds.
    btnTake.visible &&= !btnGo.visible;
  }
}
