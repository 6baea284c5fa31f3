/*
 * Shows the goods of one shop in the maze and lets the player buy from it. open clears the list
 * and asks MazeCtrl for the goods of passId; the answer comes back through show, which turns each
 * of the goods into a row. A purchase passes the same show along, so the list can be drawn again
 * from what the shop then holds.
 */
import type { maze } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { across, onPaper } from '../../ui/kit/look';
import { MazeCtrl } from './MazeCtrl';
import type { ShopPlace } from './MazeGoodsItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 780, title: '神秘商店', parts: {
      comMoney: { is: 'CommonMoneyBar', midX: 0, top: 76 },
      scroll: { is: 'ListBox', ...across, top: 142, bottom: 72, parts: {
        list: { is: 'List', rowClass: 'MazeGoodsItem', column: { gap: 12 } },
      } },
      labFar: { is: 'Label', ...onPaper.note, midX: 0, bottom: 32 },
    },
  },
} satisfies Parts;

/** A shop on the way: what it has is there once. */
export class MazeMysticalShopPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(passId: number, mayBuy: boolean): void {
    super.open();
    const { comMoney, labFar, list } = this.ui, ctrl = MazeCtrl.ins();
    comMoney.initMoneyTypes([MoneyType.MazeCash]);
    // Goods are listed even where the player may not buy; the hint says why, and each row gets
    // mayBuy too.
    labFar.text = mayBuy ? '' : Lang.MAZE_FAR;
    list.rows.replaceAll([]);
    const show = (goods: readonly maze.Goods[]) => {
      const buy = (id: number) => ctrl.buy(passId, id, show);
      // An answer may come after the window has left the stage, and is then dropped.
      if (this.stage) list.rows.replaceAll(goods.map((one): ShopPlace => ({ ...one, mayBuy, buy: () => buy(one.id) })));
    };
    ctrl.askShop(passId, show);
  }
}
