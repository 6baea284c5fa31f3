/*
 * Lists the goods of the sky crack's shop below a bar with the player's sky crack coins. Opening
 * requests the shop's data, and the rows are filled from the model when it arrives. Buying is left
 * to the row class.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { MoneyType } from '../../../role/MoneyType';
import { RoleModel } from '../../../role/RoleModel';
import { across } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '裂隙商店', parts: {
      comMoney: { is: 'CommonMoneyBar', midX: 0, top: 76 },
      scroll: { is: 'ListBox', ...across, top: 142, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'SkyCrackGoodsItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the coins of the sky crack buy, so often in a period. */
export class SkyCrackShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { comMoney, list } = this.ui, model = SkyCrackModel.ins();
    comMoney.initMoneyTypes([MoneyType.skycash]);
    // The rows are also rebuilt when the role's attributes change, not only with new shop data.
    // Before the first answer shopUi may be missing, and the list is then empty.
    this.refreshOn(() => list.rows.replaceAll(model.shopUi?.ginfo ?? []), model.postShopUi, ...RoleModel.ins().on('ATTRS_CHANGED'));
    SkyCrackCtrl.ins().sendGetShopUi();
  }
}
