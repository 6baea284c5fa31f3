import { Vopen } from '../framework/view/ViewMgr';
import { RoleHelper } from '../login/role/RoleHelper';
import type { BagItemInfo } from '../ui/records/BagItemInfo';
import { PropItemInfo } from '../ui/records/PropItemInfo';

/** Shows what a thing is that the player taps. */
export class TipWin {
  static showTips(info: PropItemInfo): void {
    Vopen('TipItem', info);
  }

  /** Of a stack of the bag, or of a piece that is worn. */
  static showItemTips(info: BagItemInfo): void {
    TipWin.showTips(Object.assign(new PropItemInfo(), { PropType: 'item' }, info));
  }

  static showItemTipsByNo(no: number): void {
    const info = PropItemInfo.createCfgItem(no, 0);
    if (info) TipWin.showTips(info);
  }

  /** Of a currency, by its money type or its key. */
  static showVirtualTips(money: number | string): void {
    const key = typeof money === 'number' ? RoleHelper.getMoneyAttrKey(money)?.toLowerCase() : money;
    if (key) TipWin.showTips(PropItemInfo.createVirtualdItem(key, 0));
  }
}
