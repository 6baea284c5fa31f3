import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { ShopModel } from '../ShopModel';

const skin = listWindow('心愿商品', 900, 'ShopWishRow', '这里还没有商品');

/** Lets the player choose a good that stays on its shelf through the next refreshes. */
export class ShopLockShoping extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = ShopModel.ins();
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.iList), model.postXinYuanInfo, ...model.on('MAIN_UI_BACK', 'SHOP_REFRESH_BACK'));
  }
}
