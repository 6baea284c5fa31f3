import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { listWindow } from '../../ui/kit/listWindow';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';

const skin = listWindow('心愿商品', 900, 'ShopWishRow', '这里还没有商品');

/** Lets the player choose a good that stays on its shelf through the next refreshes. */
export class ShopLockShoping extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  private shop = 0;

  override initUI(): void {
    super.initUI();
    const model = ShopModel.ins();
    this.refreshOn(this.showGoods, model.postXinYuanInfo, ...model.on('MAIN_UI_BACK', 'SHOP_REFRESH_BACK'));
  }

  override open(): void {
    super.open();
    this.shop = ShopModel.ins().curShopId;
    this.showGoods();
  }

  /** Other shops that were open over it have left their page in the model. */
  override broughtBack(): void {
    if (this.shop && !this.isCurrent && Vmgr.isTop(this)) ShopCtrl.ins().sendMainUiMsg(this.shop);
  }

  private get isCurrent(): boolean {
    return ShopModel.ins().shopInfo?.shop_no === this.shop;
  }

  private showGoods() {
    if (this.isCurrent) this.ui.list.rows.replaceAll(ShopModel.ins().iList);
  }
}
