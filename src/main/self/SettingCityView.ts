/*
 * Lets the player pick a decoration for his city: the window lists the names, marks the one
 * RoleModel holds, and hands a new choice to RoleCtrl when it is confirmed. Rows count from 0 and
 * stored choices from 1, so opening subtracts one and confirming adds it.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, parts: {
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 88 },
      list: { is: 'List', midX: 0, top: 128, rowClass: 'CityLookRow', row: { gap: 20 } },
      btnConfirm: { is: 'GoldButton', midX: 0, bottom: 32 },
    },
  },
} satisfies Parts;

/** How the player's city is decorated, while there is something to celebrate. */
export class SettingCityView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { labTips, list, btnConfirm } = this.ui;
    this.setTitle(Lang.CITY_TITLE);
    labTips.text = Lang.CITY_TIPS;
    btnConfirm.label = Lang.CONFIRM;
    list.rows.replaceAll(Lang.CITY_NAMES.map((name, i) => ({ name, look: i + 1 })));
    this.addTouchEvent(btnConfirm, this.confirm);
  }

  override open(): void {
    super.open();
    // A stored 2 selects row 1; a stored 0 gives -1, which is no row.
    this.ui.list.selectedIndex = RoleModel.ins().choose - 1;
  }

  private confirm() {
    const choice = this.ui.list.selectedIndex + 1;
    // An unchanged choice sends nothing. The window closes without waiting for the reply.
    if (choice !== RoleModel.ins().choose) RoleCtrl.ins().sfDecorationChooseReq(choice);
    this.closeSelf();
  }
}
