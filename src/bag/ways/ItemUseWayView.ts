/*
 * Lists where an item can be used, from the UseWay numbers of its row. Closed ways are left out by
 * filterCnfs, so the rows start with a button and not with a reason. An unknown item, or one
 * without UseWay, gives an empty list.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { ItemGetWayHelper } from './ItemGetWayHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 460, title: '使用途径', parts: {
      scroll: { is: 'ListBox', ...across, top: 90, bottom: 34, parts: { list: { is: 'List', rowClass: 'ItemUseWayItem', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** Says where a thing can be used, and leads there. */
export class ItemUseWayView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(no: number): void {
    super.open();
    this.ui.list.rows.replaceAll(ItemGetWayHelper.filterCnfs(Conf.ItemData[no]?.UseWay));
  }
}
