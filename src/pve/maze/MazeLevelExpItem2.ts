/*
 * Draws a task whose reward picture can be tapped as well as its button; both send the same
 * request. It uses no skin states: `dataChanged` switches the parts directly from the status.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk, small } from '../../ui/kit/look';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { type Task, TaskStatus } from '../../welfare/task/TaskModel';
import { progressOf } from './progressOf';

const skin = {
  self: { is: 'Self', height: 132 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labDesc: { is: 'Label', ...onInk.heading, size: 24, left: 132, top: 28 },
  labProgress: { is: 'Label', ...onInk.body, left: 132, bottom: 28 },
  grpReward: { is: 'Group', left: 18, midY: 0, width: 96, height: 96, touchable: true, childrenTouchable: false, parts: {
    icon: { is: 'BasePropItem' },
    imgMask: { is: 'Picture', ...full, source: 'kit/notice' },
    imgGot: { is: 'Badge', midX: 0, midY: 0, colour: 'green', text: '已领取' },
  } },
  btnGet: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '领取', red: true },
} satisfies Parts;

/** The last task of the maze: it brings the hero. */
export class MazeLevelExpItem2 extends BaseItemRender<Task, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // One handler serves both parts and reads the record at the tap, so the request is for the
    // task shown at that moment.
    for (const one of [this.ui.grpReward, this.ui.btnGet]) this.addTouchEvent(one, () => {
      const { Id, TaskSubId, TaskType } = this.data;
      TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
    });
  }

  protected override dataChanged(): void {
    const { icon, labDesc, labProgress, grpReward, imgMask, imgGot, btnGet } = this.ui, { Status, Rewards, Desc } = this.data;
    icon.data = Rewards[0];
    labDesc.text = Desc;
    labProgress.runs = progressOf(this.data);
    // Picture and button accept a claim only while the reward is ready, which is also why the
    // button's red mark can be fixed in the skin.
    grpReward.touchable = btnGet.visible = Status === TaskStatus.READY;
    // Once the reward is taken, the mask and badge cover the icon. An unfinished task shows
    // neither these nor the button.
    imgMask.visible = imgGot.visible = Status === TaskStatus.TAKEN;
  }
}
