/*
 * Opens a window that lists what the preview table holds under an item number. Each entry becomes
 * a LifeItemPreInfoRow, which takes it as an item number in turn.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 560, title: '神通预览', parts: {
      scroll: { is: 'ListBox', ...across, top: 88, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'LifeItemPreInfoRow', reuse: false, column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** Shows what the life runes of an item can become. */
export class LifeItemPreInfoView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(itemNo: number): void {
    super.open();
    // The whole list is replaced, so no rows of an earlier item stay behind; an item without an
    // entry gives an empty list.
    this.ui.list.rows.replaceAll(Conf.LifeRunePrevie[itemNo]?.Runes ?? []);
  }
}
