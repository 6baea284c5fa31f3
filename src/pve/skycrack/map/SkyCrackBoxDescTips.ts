/*
 * Lists the effects of the treasures it is opened with, one row each; an empty array leaves the
 * window's own text for no treasures.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';

const skin = listWindow('宝物效果', 760, 'SkyCrackBoxDescItem', '没有使用宝物');

/** What treasures do. */
export class SkyCrackBoxDescTips extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(boxes: readonly sky_crack.Box[]): void {
    super.open();
    // The list gets its own array, since the caller's is readonly.
    this.ui.list.rows.replaceAll([...boxes]);
  }
}
