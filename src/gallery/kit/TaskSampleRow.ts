/*
 * Draws one task as a row: item, name, progress and a button. `dataChanged` sets everything that
 * depends on the task each time, so nothing of an earlier task remains in a row.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../ui/kit/look';

export interface SampleTask {
  icon: string;
  rank: number;
  amount: number;
  name: string;
  done: number;
  all: number;
}

/**
 * The two buttons share one place on the right; `dataChanged` shows one of them and hides the
 * other.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  slot: { is: 'ItemSlot', left: 14, midY: 0, scale: 0.9 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 126, top: 22 },
  bar: { is: 'Bar', left: 126, bottom: 24, width: 250 },
  btnTake: { is: 'GoldButton', ...small, right: 16, midY: 0, label: '领取' },
  btnGo: { is: 'BlueButton', ...small, right: 16, midY: 0, label: '前往' },
} satisfies Parts;

export class TaskSampleRow extends BaseItemRender<SampleTask, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    const { slot, labName, bar, btnTake, btnGo } = this.ui;
    const { icon, rank, amount, name, done, all } = this.data;
    Object.assign(slot, { icon, rank, amount });
    labName.text = name;
    Object.assign(bar, { max: all, value: done, colour: done < all ? 'blue' : 'green' });
    // Done 3 of 3 shows the button to take the reward, with its red mark; 2 of 5 hides that and
    // shows the one to go there.
    btnTake.visible = btnTake.red = done >= all;
    btnGo.visible = done < all;
  }
}
