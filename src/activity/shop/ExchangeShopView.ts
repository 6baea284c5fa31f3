import { uiHooks } from '../../ui/uiHooks';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ExchangeShopModel } from './ExchangeShopModel';
import { shopPage } from './shopPage';

const skin = shopPage('ExchangeShopItem', '用多余的寻常物件\n换来正缺的好东西');

/** The shop of an event that takes things for things. */
export class ExchangeShopView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const model = ExchangeShopModel.ins();
    model.actType = this.actType;
    this.setActTitleImg();
    // What the player has of the prices changes with his bag.
    this.refreshOn(this.refresh, model.postUIInfo, model.postExchangebuy, ...uiHooks.itemsChanged());
    this.sentViewUiMsg();
  }

  private refresh() {
    const { act_type, tab_no, list = [] } = ExchangeShopModel.ins().uiInfo ?? {};
    if (act_type !== this.type || tab_no !== this.tab_no) return;
    this.fillList(this.ui.list, list);
    this.updateTime();
  }
}
