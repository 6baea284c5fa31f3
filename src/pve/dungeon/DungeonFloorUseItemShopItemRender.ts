/*
 * Draws one row of a trader: the dungeon shop's tile with a price button of its own. The button
 * opens the buying window through the tile. When the model posts a purchase, the row compares the
 * id with its own and redraws itself.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';
import { DungeonFloorShopItemRender } from './DungeonFloorShopItemRender';

const BOUGHT = 1;

const skin = {
  self: { is: 'Self', width: 206, height: 292 },
  item: { is: 'DungeonFloorShopItemRender' },
  btnBuy: { is: 'ComPriceBtn1View', midX: 0, bottom: 42, width: 170, height: 64 },
} satisfies Parts;

/** Something that a trader on the board sells. */
export class DungeonFloorUseItemShopItemRender extends BaseItemRender<dungeon.ShopRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.ui.item.onShowBuyItemView());
    this.observe(DungeonFloorModel.ins().postShopItemBuy, (itemId: number) => this.updateView(itemId));
  }

  protected override dataChanged(): void {
    this.updateView();
  }

  private updateView(bought?: number) {
    const { item, btnBuy } = this.ui, { img_icon, lab_price } = btnBuy.ui;
    // `bought` is undefined when new data arrives. The mark goes into the row object itself and
    // must be set before the tile reads `stat` from it.
    if (bought === this.data.itemId) this.data.stat = BOUGHT;
    item.data = this.data;
    // The button says it.
    item.ui.grpPrice.visible = item.ui.btnBuy.visible = false;
    // The tile hides itself for goods that no table knows, so this has to follow `item.data`.
    btnBuy.visible = item.visible && this.data.stat !== BOUGHT;
    DungeonFloorShopItemRender.setPrice(img_icon, lab_price, DungeonFloorConfHelp.parseShopItem2BuyItem(this.data));
  }
}
