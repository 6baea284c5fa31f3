/*
 * Draws one gift of the row with its count, grey when the player has none, and a frame around the
 * chosen one.
 */
import type { Parts, Visual } from '../../../engine';
import { BasePropItem } from '../../../ui/item/BasePropItem';
import { itemSkin } from '../../../ui/item/itemSkin';
import type { Gift } from './FavorGifts';

/**
 * The frame is 96 + 14 = 110 wide and starts at -7, so it stands out by 7 on each side.
 */
const SIDE = 96;

const skin = {
  ...itemSkin(SIDE),
  imgChosen: { is: 'Picture', x: -7, y: -7, width: SIDE + 14, height: SIDE + 14, source: 'kit/chosen', touchable: false },
} satisfies Parts;

/** A gift, with how many of it the player has. */
export class FavorPropItem extends BasePropItem {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    const { Num, isChoose } = this.data as Gift;
    this.setItemNum(Num, true);
    this.marks.scaleCount(1);
    this.setGray(!Num);
    this.part<Visual>('imgChosen')!.visible = isChoose;
  }
}
