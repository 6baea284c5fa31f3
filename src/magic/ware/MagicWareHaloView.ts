/*
 * Shows a framed window with one row for each entry of BOX_PLACES, marked as met once the shown
 * number of wares reaches that entry. Without an argument the number comes from MagicModel.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { BOX_PLACES, MagicModel } from '../MagicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 620, title: '光环', parts: {
      list: { is: 'List', left: 24, right: 24, top: 94, rowClass: 'MagicHaloRow', column: { gap: 12 } },
    },
  },
} satisfies Parts;

/** What the number of wares in the box or in a line-up brings. */
export class MagicWareHaloView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(shown: number = MagicModel.ins().getDisplayNum()): void {
    super.open();
    // With 3 wares shown, an entry of 3 is met and an entry of 4 isn't.
    this.ui.list.rows.replaceAll(BOX_PLACES.map((count) => ({ count, isMet: shown >= count })));
  }
}
