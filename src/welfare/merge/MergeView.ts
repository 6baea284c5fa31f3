/*
 * Lists the events of merged servers from the model's entries, and asks for them each time the
 * window is set up.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { MergeCtrl } from './MergeCtrl';
import { MergeModel } from './MergeModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '合服庆典', parts: {
      scroll: { is: 'ListBox', left: 24, right: 24, top: 76, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'MergeItem', column: { gap: 18, pad: { left: 6, top: 8 } } },
      } },
    },
  },
} satisfies Parts;

/** The hall of the events that follow when servers are merged. */
export class MergeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = MergeModel.ins();
    // Tabs count as well as entries, so the rows are handed over again when only the tabs were
    // replaced.
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.entries), model.postEntries, model.postTabs);
    // Asked last, so that the answer finds the listeners in place.
    MergeCtrl.ins().requestMain();
  }
}
