/*
 * Lists all rewards of an investment above a button that pays for it. Whoever opens the window
 * passes the charge number, the title and the finished list of items, so it reads no model or
 * table itself.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { across, onPaper } from '../../ui/kit/look';

/**
 * The list has four columns, so nine rewards make three rows inside the fixed height of the inset.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 460, parts: {
      labWords: { is: 'Label', ...onPaper.body, midX: 0, top: 84, text: '投资后，通关指定关卡可获得以下全部奖励' },
      inset: { is: 'Inset', ...across, top: 130, height: 176, parts: {
        scroll: { is: 'ListBox', left: 0, right: 0, top: 4, bottom: 4, parts: {
          list: { is: 'List', rowClass: 'BasePropItemBig', grid: { columns: 4, gap: 20, gapY: 20, pad: { left: 22, top: 18 } } },
        } },
      } },
      btnBuy: { is: 'PayButton', midX: 0, bottom: 42, width: 280 },
    },
  },
} satisfies Parts;

/** All that an investment brings, and its price. */
export class InvestBuyPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(chargeId: number, title: string, rewards: readonly PropItemInfo[]): void {
    super.open();
    this.setImgTitle(title);
    this.ui.list.rows.replaceAll(rewards);
    // The button is told just the charge number; no price is passed to this window.
    this.ui.btnBuy.show({ id: chargeId });
  }
}
