/*
 * Opens a window for one item number and fills its list with one DestinyRangeRow for each
 * attribute in the washing pool. The ranges are worked out once on opening, from configuration
 * alone, so no event refreshes them.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { DestinyHelper } from './DestinyHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 760, title: '洗练范围', parts: {
      scroll: { is: 'ListBox', ...across, top: 76, bottom: 34, parts: { list: { is: 'List', rowClass: 'DestinyRangeRow', column: { gap: 8 } } } },
    },
  },
} satisfies Parts;

/** Between which values washing can bring each attribute. */
export class DestinyRangeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(itemNo: number): void {
    super.open();
    this.ui.list.rows.replaceAll(DestinyHelper.getMaxPreview(itemNo));
  }
}
