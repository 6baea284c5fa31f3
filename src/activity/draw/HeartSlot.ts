/*
 * Shows the player's present choice in a small slot, or a plus sign while there is none. The views
 * that hold it call show on each refresh and add the tap themselves; its children take no touches,
 * so the slot is tapped as a whole.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPicture } from '../../ui/kit/look';
import { heartIcon } from './heartIcon';

const skin = {
  self: { is: 'Self', width: 116, height: 150, touchable: true, childrenTouchable: false },
  imgSlot: { is: 'Picture', ...full, bottom: 34, source: 'kit/slot' },
  imgPlus: { is: 'Picture', midX: 0, top: 34, width: 48, height: 48, source: 'kit/plus' },
  icon: { is: 'BasePropItemBig', midX: 0, top: 0 },
  labHint: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0, text: '选择心愿' },
  imgRed: { is: 'RedDot', right: -4, top: -4, visible: false },
} satisfies Parts;

/** Where the player chooses what he has at heart. */
export class HeartSlot extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** A hero by his number, a spirit by its item, or 0. */
  show(no: number): void {
    // With 0 the plus appears and the icon loses its data, so no earlier choice stays behind; with
    // a number the hint offers a change instead.
    const { imgPlus, icon, labHint } = this.ui;
    imgPlus.visible = !no;
    icon.visible = no > 0;
    icon.data = no > 0 ? heartIcon(no) : undefined;
    labHint.text = no ? '更换心愿' : '选择心愿';
  }
}
