/*
 * Fills the list with a row for each entry of `Conf.GodsHurt`, and does so anew on main view
 * updates.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GodComeModel } from './GodComeModel';

const skin = listWindow('伤害奖励', 960, 'GodComeRewardItem');

/** What the damage of the day brings. */
export class GodComeRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.show, ...GodComeModel.ins().on('UP_MAIN_VIEW'));
  }

  private show() {
    // Object keys are strings, but `taken.includes` in the row compares strictly with numbers,
    // hence `Number`.
    this.ui.list.rows.replaceAll(Object.keys(Conf.GodsHurt).map((no) => ({ no: Number(no) })));
  }
}
