/*
 * Draws one food in the kitchen's list from a Food that the kitchen builds anew at each refresh.
 * The row keeps nothing between two draws, so whatever it should show has to be in its data.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, ticked } from '../../ui/kit/look';

/** A food, how much of it is left, and whether it lies ready to be cooked. */
export interface Food {
  /**
   * Finds the food's icon as well as its name in Conf.ItemVirtualData.
   */
  tag: string;
  cnt: number;
  isPut: boolean;
}

const skin = {
  self: { is: 'Self', width: 104, height: 132 },
  slot: { is: 'ItemSlot', midX: 0, top: 0, scale: 0.96 },
  labName: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 0 },
  imgPut: { ...ticked, top: 0 },
} satisfies Parts;

export class CardFoodItem extends BaseItemRender<Food, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { slot, labName, imgPut } = this.ui, { tag, cnt, isPut } = this.data;
    // With cnt 0 the food is greyed but keeps its place, since a tap on it then leads to the ways
    // to get it.
    Object.assign(slot, { icon: PropItemInfo.getIoncUrl(tag), rank: 2, amount: cnt, greyed: !cnt });
    labName.text = Conf.ItemVirtualData[tag]?.ItemName ?? '';
    imgPut.visible = isPut;
  }
}
