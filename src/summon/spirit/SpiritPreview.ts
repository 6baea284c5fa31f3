/*
 * Opens a window on one spirit given by item number, over a dark veil with rays behind it. The
 * number goes straight to the embedded draw view, which does the lookups and runs the animations.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { darkVeil, onPicture } from '../../ui/kit/look';

const skin = {
  backRect: darkVeil,
  imgRays: { is: 'Picture', midX: 0, midY: -90, width: 820, height: 820, source: 'kit/rays', alpha: 0.6, touchable: false },
  spirit: { is: 'SpirtiDrawView2', midX: 0, midY: -40 },
  labClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 120, text: '点击空白处关闭', touchable: false },
} satisfies Parts;

/** Shows a spirit as it is drawn. */
export class SpiritPreview extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(itemNo: number): void {
    super.open();
    // Set after super.open; a number without an item row or tree row is ignored by the draw view's
    // setter.
    this.ui.spirit.data = itemNo;
  }
}
