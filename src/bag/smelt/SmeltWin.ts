import type { Parts } from '../../engine';
import { across } from '../../ui/kit/look';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 980, title: '熔 炼', parts: {
      smelt: { is: 'SmeltPane', ...across, top: 88, bottom: 34 },
    },
  },
} satisfies Parts;

/** Melts pieces of one kind down. Windows derive from it, and say which ones and who is asked. */
export abstract class SmeltWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(): void {
    super.open();
    this.refresh();
  }

  /** What can go: nobody wears it. */
  protected abstract pieces(): BagItemInfo[];

  /** Asks the server; `refresh` then shows what is left. */
  protected abstract send(ids: number[]): void;

  protected refresh(): void {
    const pieces = this.pieces();
    this.ui.smelt.offer({ pieces, send: (ids) => this.confirm(ids) });
  }

  private confirm(ids: number[]) {
    ConfirmWin.showTips(`确定熔炼所选的${ids.length}件物品吗？`, () => this.send(ids));
  }
}
