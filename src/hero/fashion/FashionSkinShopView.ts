/*
 * Lists the skins of the shop in two columns, with the shop's own currency in the bar at the top.
 * It asks for the goods when it is set up and redraws the list when FashionShopModel posts them.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { FashionModel } from './FashionModel';
import { FashionShopCtrl } from './FashionShopCtrl';
import { FashionShopModel } from './FashionShopModel';

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'icon/skinBg/festival_night.jpg' },
  comTopView: { is: 'TopStrip', title: '裁云坊' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 100, bottom: 130, parts: {
      scroll: {
        is: 'ListBox', ...across, left: 20, right: 20, top: 20, bottom: 20, empty: '裁云坊今日没有时装', parts: {
          list: { is: 'List', rowClass: 'FashionSkinShopItem', grid: { columns: 2, gap: 10, gapY: 14, alignX: 'middle' } },
        },
      },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 22 },
} satisfies Parts;

/** Sells skins for its own money, and for real money. */
export class FashionSkinShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const model = FashionShopModel.ins(), ask = () => FashionShopCtrl.ins().sendSkinShopInfo();
    this.ui.comTopView.comMoneyBar.showBagItems([Conf.SkinShopCnf.VItemNo]);
    this.refreshOn(this.showItems, model.postShopUIBack);
    // Neither notice brings a new list, so both a shop purchase and a skin gained elsewhere ask
    // the server again, which renews the owned marks on the cards.
    this.observe(model.postShopBuyBack, ask);
    this.observe(FashionModel.ins().postBuyFashion, ask);
    ask();
  }

  /**
   * Before the first answer shopInfo is null, and the list is simply empty.
   */
  private showItems() {
    this.ui.list.rows.replaceAll(FashionShopModel.ins().shopInfo?.items ?? []);
  }
}
