/*
 * Draws a jade with its count and a mark when it is chosen. The constructor takes the skin, which
 * lets subclasses bring their own as long as it has the parts used here.
 */
import { type Parts, type Ui } from '../../engine';
import { delayFrame } from '../../framework/event/marks';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { iconOf } from '../equip/iconOf';

/** They come in one after another, where their list wants that. */
const [STEP, MOST] = [16, 25];

/** A jade that can be chosen. */
export interface JadeChoice {
  BagItem: BagItemInfo;
  IsSelect: boolean;
}

export const SoulJadeSmeltItemSkin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  comProp: { is: 'BasePropItem', x: 4, y: 4 },
  gpSelect: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false },
} satisfies Parts;

/** A piece in a list from which the player chooses. */
export class SoulJadeSmeltItem<T extends JadeChoice | null = JadeChoice> extends BaseItemRender<T> {
  constructor(skin: object = SoulJadeSmeltItemSkin) {
    super();
    this.skin = skin;
  }

  protected get cell(): Ui<typeof SoulJadeSmeltItemSkin> {
    // The base class is not given a skin type here, so the cast supplies one.
    return this.ui as unknown as Ui<typeof SoulJadeSmeltItemSkin>;
  }

  protected override dataChanged(): void {
    const { BagItem } = this.data ?? {};
    // A single piece gets 0 as its number, three pieces get 3.
    this.cell.comProp.data = BagItem ? Object.assign(iconOf(BagItem), { Num: BagItem.Amount > 1 ? BagItem.Amount : 0 }) : null;
    this.showChosen();
    // The delay grows by 16 per row up to index 25, so rows 25 and 40 both get 400.
    ItemRendererEffect.zoomInAuto(this, Math.min(this.index, MOST) * STEP);
  }

  @delayFrame(1)
  private showChosen(): void {
    this.cell.gpSelect.visible = !!this.data?.IsSelect;
  }
}
