/*
 * Lays out the window of the rates: a veil, a titled frame and a scrolling list, with a text of
 * its own for when there are no rows. Opening it here puts no rows into the list.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 650, title: '概率详情', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '暂无奖励', parts: {
        listRate: { is: 'List', rowClass: 'ActTHuntLotteryRateViewItem', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** A window that says what a draw can bring, and how likely that is. */
export class LotteryRateWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(_kind?: number): void {
    super.open();
  }
}
