/*
 * Lists the blessing ranges handed to open, one BlessingRangeRow for each; it works nothing out
 * itself, and BaptizeView passes in the ranges of the career chosen at the tap.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import type { BlessingRange } from './BlessingRangeRow';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '祝福预览', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 80, text: '洗练可能获得的属性与数值' },
      scroll: { is: 'ListBox', ...across, top: 126, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'BlessingRangeRow', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** The least and the most that each blessing can be. */
export class BapTizePreview extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(ranges: readonly BlessingRange[]): void {
    super.open();
    // The old rows are replaced as a whole, and the list gets an array of its own, since the
    // caller's is readonly.
    this.ui.list.rows.replaceAll([...ranges]);
  }
}
