/*
 * Draws the shops held by `MaidModel` as tabs, the goods of the chosen one as rows, and a strip of
 * what has been bought. News from the model rebuilds tabs, strip and goods together, while a tap
 * on a tab changes just the goods. Changed attributes or a new day send a new request through
 * `MaidCtrl`; the window keeps no copy of the data itself.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper } from '../../ui/kit/look';
import { MaidCtrl } from './MaidCtrl';
import { MaidModel } from './MaidModel';

/** The room below the goods, with what she has bought and without it. */
const [BOUGHT, REST] = [204, 36];
const MODIFY = 2428;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, title: '侍女代购', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 158, text: '勾选商品并设定数量，侍女每分钟前往采购' },
      scroll: { is: 'ListBox', ...across, top: 196, bottom: BOUGHT, empty: '侍女暂无可买的商品', parts: {
        list: { is: 'List', rowClass: 'MaidShopItem', column: { gap: 12, pad: { top: 6 } } },
      } },
      groupBought: {
        is: 'Inset', ...across, bottom: 36, height: 154, parts: {
          labBought: { is: 'Label', ...onPaper.note, left: 18, top: 10, text: '今日已购' },
          stripBought: {
            is: 'RunningStrip', left: 16, right: 16, top: 44, height: 100, isCentred: false, parts: {
              listBought: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** What the maid is to buy, and what she has brought home today. */
export class MaidShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const ask = () => MaidCtrl.ins().maidshopReq();
    this.addEUIEvent(this.ui.tabs, 'selected', () => this.showShop());
    this.refreshOn(this.showShops, MaidModel.ins().postMaidShop);
    // She has been out when the money has changed.
    this.refreshOn(ask, ...RoleModel.ins().on('ATTRS_CHANGED'), ...GameSceneModel.ins().newDay);
    // A setback with this code draws the goods again from the model, without asking the server.
    onSetback(() => this.showShop(), this, MODIFY);
  }

  private showShops() {
    const { tabs, scroll, groupBought, listBought } = this.ui, { shops, bought } = MaidModel.ins();
    const titles = shops.map(({ shop_no }) => Conf.ShopData[shop_no]?.ShopName ?? `${shop_no}`);
    // Both lists are compared as comma-joined text. Equal titles leave the tabs alone, so a
    // refresh does not throw the player back to the first shop.
    if (`${titles}` !== `${tabs.rows.items}`) {
      tabs.rows.replaceAll(titles);
      tabs.selectedIndex = 0;
    }
    listBought.rows.replaceAll(bought.flatMap(({ tagtype, count, no }) => PropItemInfo.createInfo(tagtype, count, no) ?? []));
    groupBought.visible = bought.length > 0;
    // The inset ends 36 + 154 = 190 above the bottom, so 204 leaves a gap of 14 over it.
    scroll.bottom = bought.length ? BOUGHT : REST;
    this.showShop();
  }

  private showShop() {
    // With no shops, or no tab chosen, this is undefined and the list is emptied.
    const shop = MaidModel.ins().shops[this.ui.tabs.selectedIndex];
    this.ui.list.rows.replaceAll(shop?.linfo?.map((linfo) => ({ shop_no: shop.shop_no, linfo })) ?? []);
  }
}
