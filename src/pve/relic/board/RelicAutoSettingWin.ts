/*
 * Shows the model's list of event types as rows, the first being the most wanted. The rows do the
 * reordering; this window only redraws when postMotionList has stored a new list.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { RelicModel } from '../RelicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '自动前进', parts: {
      labDesc: { is: 'Label', ...onPaper.note, midX: 0, top: 88, text: '自动前进时，优先前往排在前面的事件' },
      list: { is: 'List', rowClass: 'RelicAutoSettingItem', ...across, top: 134, column: { gap: 12 } },
    },
  },
} satisfies Parts;

/** The events that the hero looks for when he goes on by himself, in their order. */
export class RelicAutoSettingWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.show, RelicModel.ins().postMotionList);
  }

  private show() {
    // The model's list is readonly and is replaced as a whole, so the rows get a copy and not the
    // model's own array.
    this.ui.list.rows.replaceAll([...RelicModel.ins().autoSetEleTypes]);
  }
}
