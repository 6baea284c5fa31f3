import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPicture } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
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
    this.ui.spirit.data = itemNo;
  }
}
