/*
 * Lists the privileges that the model holds. Opening the window sends a message through the
 * controller; the rows are filled from the model again whenever it raises `REFRESH` or `BUY`.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { listWindow } from '../../ui/kit/listWindow';
import { PrivilegeShopCtrl } from './PrivilegeShopCtrl';
import { PrivilegeShopModel } from './PrivilegeShopModel';

const skin = listWindow('特权商店', 1060, 'PrivilegeShopItem', '这里还没有特权');

/** Advantages that are sold for a time. */
export class PrivilegeShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.PRIVILEGE_SHOP;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = PrivilegeShopModel.ins();
    // The rows are replaced by a copy of the model's list, so the window keeps no goods of its
    // own.
    this.refreshOn(() => this.ui.list.rows.replaceAll([...model.getInfo()]), ...model.on('REFRESH', 'BUY'));
  }

  override open(): void {
    super.open();
    PrivilegeShopCtrl.ins().sendPrivilegeMsg();
  }
}
