/*
 * Shows a list of ways that the caller has already chosen. The rows are taken as they come,
 * neither filtered nor sorted, so the caller must do both before. They are drawn by
 * ItemGetWayItem, whose button closes this window after the jump.
 */
import type { ItemWayData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 536, parts: {
      scroll: { is: 'ListBox', midX: 0, width: 600, top: 88, bottom: 30, parts: { list: { is: 'List', rowClass: 'ItemGetWayItem', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** The ways to something that is no single item. */
export class ItemGetWayView2 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(ways: readonly ItemWayData[]): void {
    super.open();
    this.setTitle(Lang.GETWAY);
    this.ui.list.rows.replaceAll(ways);
  }
}
