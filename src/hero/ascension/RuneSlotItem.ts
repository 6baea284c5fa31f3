import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

interface Slot {
  slot: number;
  isLit: boolean;
  isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 112, height: 112, childrenTouchable: false },
  imgSelect: { is: 'Picture', midX: 0, midY: 0, width: 146, height: 146, source: 'dengshen_chosen_png', visible: false },
  imgRune: { is: 'Picture', midX: 0, midY: 0, width: 112, height: 112 },
} satisfies Parts;

/** A slot of a rune page, dark or lit. */
export class RuneSlotItem extends BaseItemRender<Slot, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { slot, isLit, isChosen } = this.data;
    // dengshen_rune_{1..7}_{0,1}_png
    this.ui.imgRune.source = `dengshen_rune_${slot}_${isLit ? 1 : 0}_png`;
    this.ui.imgSelect.visible = isChosen;
  }
}
