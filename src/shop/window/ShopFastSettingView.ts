import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';

const skin = listWindow('自动购买', 960, 'ShopTickRow', '这里还没有商品');

/** Lets the player tick what the daily shop buys by itself at each refresh. */
export class ShopFastSettingView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = ShopModel.ins();
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.quickGoods), model.postQuickList);
    ShopCtrl.ins().sendQuickBuyListMsg();
  }
}
