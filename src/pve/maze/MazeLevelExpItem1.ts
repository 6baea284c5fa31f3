/*
 * Draws one task as a row whose right side depends on its status: claim, go or claimed.
 * `dataChanged` turns the status into one of three skin states, and the `in` entries of the skin
 * take away the parts that do not belong to that state.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose } from '../../framework/view/ViewMgr';
import { full, onInk, small } from '../../ui/kit/look';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { type Task, TaskStatus } from '../../welfare/task/TaskModel';
import { progressOf } from './progressOf';

/**
 * Shared by the state entries below: a part marked with it is left out in that state.
 */
const absent = { absent: true } as const;

const skin = {
  self: { is: 'Self', height: 132 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  icon: { is: 'BasePropItem', left: 18, midY: 0 },
  labDesc: { is: 'Label', ...onInk.heading, size: 24, left: 132, top: 28 },
  labProgress: { is: 'Label', ...onInk.body, left: 132, bottom: 28 },
  btnGet: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '领取', in: { unfinish: absent, got: absent } },
  btnGo: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '前往', in: { canget: absent, got: absent } },
  imgGot: { is: 'Badge', right: 42, midY: 0, colour: 'green', text: '已领取', in: { canget: absent, unfinish: absent } },
} satisfies Parts<'canget' | 'got' | 'unfinish'>;

/** A task of the maze. */
export class MazeLevelExpItem1 extends BaseItemRender<Task, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => {
      const { Id, TaskSubId, TaskType } = this.data;
      TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
    });
    // Going to the task only means closing the window that holds this row.
    this.addTouchEvent(this.ui.btnGo, () => Vclose('MazeLevelExpWin'));
  }

  protected override dataChanged(): void {
    const { icon, labDesc, labProgress, btnGet } = this.ui, { Status, Rewards, Desc } = this.data;
    // Only the first reward is shown, even if the task lists more.
    icon.data = Rewards[0];
    labDesc.text = Desc;
    labProgress.runs = progressOf(this.data);
    // These names must be the ones used in the skin. Any status other than ready or taken counts
    // as unfinished, so the go button is the fallback.
    this.state = Status === TaskStatus.READY ? 'canget' : Status === TaskStatus.TAKEN ? 'got' : 'unfinish';
    btnGet.red = Status === TaskStatus.READY;
  }
}
