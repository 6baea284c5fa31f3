/*
 * Lists the goals of the server under a line with the number of privilege holders. It requests the
 * info when it is built, and redraws from `HangUpModel` at each change of the goals, also after a
 * reward was taken.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { HangUpCtrl } from './HangUpCtrl';
import { HangUpModel } from './HangUpModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 820, title: '全服挂机目标', parts: {
      lblCount: { is: 'Label', ...onPaper.body, midX: 0, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 132, bottom: 40, empty: '暂无目标', parts: {
        list: { is: 'List', rowClass: 'HangUpTaskItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The goals of all players of the server. */
export class HangUpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Subscribed before the request below, so that its answer finds the listener in place.
    this.refreshOn(this.showGoals, ...HangUpModel.ins().on('GOALS_CHANGE'));
    HangUpCtrl.ins().requestInfo();
  }

  private showGoals() {
    const { count, goals } = HangUpModel.ins(), { lblCount, list } = this.ui;
    lblCount.text = `全服已有${count}人拥有快速挂机特权`;
    // The model has already sorted the goals by rising count, so they are shown as they come.
    list.rows.replaceAll(goals);
  }
}
