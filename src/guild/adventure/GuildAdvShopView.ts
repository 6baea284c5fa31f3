/*
 * Fills the shop window with the goods that the model holds, one GuildAdvGoodsItem for each. The
 * list is built anew when the shop's message comes or the role's attributes change, so a purchase
 * shows up without reopening.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { across } from '../../ui/kit/look';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { GuildAdvModel } from './GuildAdvModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1064, title: '探险商店', parts: {
      comMoney: { is: 'CommonMoneyBar', midX: 0, top: 76 },
      scroll: { is: 'ListBox', ...across, top: 142, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'GuildAdvGoodsItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the coins of the adventure buy, so often in a season. */
export class GuildAdvShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { comMoney, list } = this.ui, model = GuildAdvModel.ins();
    comMoney.initMoneyTypes([MoneyType.RiskPebble]);
    this.refreshOn(() => {
      // What is sold out comes last.
      const goods = model.shopViewInfo?.list ?? [], isSold = ({ limit, buy_cnt }: (typeof goods)[number]) => Number(buy_cnt >= limit);
      // The spread makes a copy, as sort would otherwise reorder the model's own array. Goods with
      // limit 2 and buy_cnt 2 get 1 and go behind those with 0; itemIdx orders each part.
      list.rows.replaceAll([...goods].sort((a, b) => isSold(a) - isSold(b) || a.itemIdx - b.itemIdx));
    }, ...model.on('GUILD_ADV_SHOP'), ...RoleModel.ins().on('ATTRS_CHANGED'));
    // Asked for last, when the listeners for the answer are in place.
    GuildAdvCtrl.ins().sendShop();
  }
}
