/*
 * Shows the goods that can be ticked for automatic buying, and a button that leads to
 * `MaidShopView`. The list is asked for through the controller, and the rows are filled from the
 * model when `postQuickList` is raised. The ticks are sent by the rows themselves.
 */
import type { Parts } from '../../engine';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '自动购买', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 130, empty: '这里还没有商品', parts: {
        list: { is: 'List', rowClass: 'ShopTickRow', column: { gap: 12 } },
      } },
      btnMaid: { is: 'BlueButton', midX: 0, bottom: 34, label: '侍女代购' },
    },
  },
} satisfies Parts;

const TICK = 1567;

/** Lets the player tick what the daily shop buys by itself at each refresh; or he sends his maid. */
export class ShopFastSettingView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = ShopModel.ins(), ask = () => ShopCtrl.ins().sendQuickBuyListMsg();
    this.addTouchEvent(this.ui.btnMaid, () => Vopen('MaidShopView'));
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.quickGoods), model.postQuickList);
    // The same request is registered for a setback, so the list can be fetched anew while the
    // window stays open.
    onSetback(ask, this, TICK);
    // Asked last, when the listener for the answer is in place.
    ask();
  }
}
