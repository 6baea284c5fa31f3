import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '宝物效果', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '没有使用宝物', parts: {
        list: { is: 'List', rowClass: 'SkyCrackBoxDescItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What treasures do. */
export class SkyCrackBoxDescTips extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(boxes: readonly sky_crack.Box[]): void {
    super.open();
    this.ui.list.rows.replaceAll([...boxes]);
  }
}
