/*
 * Shows the records of past research in a window. It keeps none itself: on start it asks for them
 * through SourceWareCtrl, and the model's signal brings the answer that fills the list.
 */
import type { chipcall } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 860, title: '探测记录', parts: {
      scroll: {
        is: 'ListBox', ...across, top: 88, bottom: 34, empty: '还没有探测过', parts: {
          list: { is: 'List', rowClass: 'SourceResearchLogRow', column: { gap: 12, pad: { top: 4, bottom: 8 } } },
        },
      },
    },
  },
} satisfies Parts;

/** What research has found lately. */
export class SourceResearchLogView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.observe(SourceWareModel.ins().researchRecordCB, ({ records }: Partial<chipcall.S2c_records>) => {
      // An answer may come without records; the list is then emptied and shows its own text for
      // that.
      this.ui.list.rows.replaceAll(records ?? []);
    });
    // Sent after the observer is set, so that the answer finds it listening.
    SourceWareCtrl.ins().sendRecords();
  }
}
