import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 640, title: '召唤公告', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 34, parts: { list: { is: 'List', rowClass: 'LotteryNoteRow', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** Who has drawn what lately. */
export class LotteryNoteView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(notices: readonly string[]): void {
    super.open();
    this.ui.list.rows.replaceAll(notices);
  }
}
