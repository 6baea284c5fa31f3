/*
 * Shows the goods of the dungeon shop in a grid of three columns. The model holds the list, and
 * `showGoods` copies it into the grid again when the list arrives, something is bought or the
 * player's attributes change.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleModel } from '../../role/RoleModel';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, parts: {
      scroll: { is: 'ListBox', midX: 0, width: 618, top: 84, bottom: 20, parts: {
        list: { is: 'List', rowClass: 'DungeonFloorShopItemRender', grid: { columns: 3 } },
      } },
    },
  },
} satisfies Parts;

/** The shop of the dungeon. */
export class DungeonFloorShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.setTitle(Lang.DUNGEON_FLOOR_TITLE_SHOP);
    const model = DungeonFloorModel.ins();
    this.refreshOn(this.showGoods, model.postShopListRspn, model.postShopItemBuy, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // Set only when the list has come, so that a shop still loading is not called empty.
    this.observe(model.postShopListRspn, () => (this.ui.scroll.empty = Lang.DUNGEON_FLOOR_SHOP_EMPTY_TIPS));
    // Stands last, so the handlers are bound before the answer can arrive.
    DungeonFloorCtrl.ins().C2sShop();
  }

  private showGoods() {
    this.ui.list.rows.replaceAll(DungeonFloorModel.ins().getShopList());
  }
}
