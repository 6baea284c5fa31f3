/*
 * Shows the chosen jade above a list, or a slot picture while there is none. It borrows the parts
 * of the list item, whose drawing it runs first and which copes with null data.
 */
import type { Parts, Ui } from '../../engine';
import { type JadeChoice, SoulJadeSmeltItem, SoulJadeSmeltItemSkin } from './SoulJadeSmeltItem';

const skin = {
  self: SoulJadeSmeltItemSkin.self,
  gpHide: { is: 'Picture', width: 104, height: 104, source: 'kit/slot' },
  comProp: SoulJadeSmeltItemSkin.comProp,
  gpSelect: SoulJadeSmeltItemSkin.gpSelect,
} satisfies Parts;

/** The place above such a list: what is chosen, or nothing yet. */
export class SoulJadeSmeltTopItem extends SoulJadeSmeltItem<JadeChoice | null> {
  constructor() {
    super(skin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { comProp, gpHide } = this.ui as unknown as Ui<typeof skin>;
    comProp.visible = !!this.data;
    gpHide.visible = !this.data;
  }
}
