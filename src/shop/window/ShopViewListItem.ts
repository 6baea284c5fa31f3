/*
 * Draws one row of the shop list by giving each good of its group a tile, showing a bare shelf in
 * the places left over, and letting the tiles land when the shop is newly opened.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { landInTurn } from '../../ui/kit/arriveNow';
import { ShopModel } from '../ShopModel';
import type { GoodsGroup } from '../shopRows';

const shelf = { is: 'Picture', top: 0, width: 206, height: 176, source: 'kit/shelf', alpha: 0.55 } as const;
const tile = { is: 'ShopGoodsTile', top: 0 } as const;
/**
 * Shelves are 206 wide with gaps of 10, so the steps are 216 and the last one ends at 432 + 206 =
 * 638, the row's width.
 */
const [LEFT, MIDDLE, RIGHT] = [0, 216, 432];

const skin = {
  self: { is: 'Self', width: 638, height: 292 },
  shelf1: { ...shelf, x: LEFT }, shelf2: { ...shelf, x: MIDDLE }, shelf3: { ...shelf, x: RIGHT },
  tile1: { ...tile, x: LEFT }, tile2: { ...tile, x: MIDDLE }, tile3: { ...tile, x: RIGHT },
} satisfies Parts;

/** Three goods of a shop side by side; where there are none the shelf is empty. */
export class ShopViewListItem extends BaseItemRender<GoodsGroup, typeof skin> {
  static override skin: object = skin;
  private shown = 0;

  protected override dataChanged(): void {
    const { tile1, tile2, tile3, shelf1, shelf2, shelf3 } = this.ui, { shop_no, list } = this.data, model = ShopModel.ins();
    const tiles = [tile1, tile2, tile3], shelves = [shelf1, shelf2, shelf3];
    tiles.forEach((one, i) => {
      one.visible = !!list[i];
      shelves[i]!.visible = !list[i];
      if (list[i]) one.data = list[i];
    });
    // Lands if the list was not scrolled, the shop is not marked as seen, and this row last drew
    // another shop.
    const isNew = model.isPlayItemZoom && !model.hadShowTab[shop_no] && this.shown !== shop_no;
    if (isNew) landInTurn(tiles.filter(({ visible }) => visible));
    this.shown = shop_no;
  }
}
