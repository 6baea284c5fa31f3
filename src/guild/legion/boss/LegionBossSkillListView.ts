/*
 * Lists a row for each map in the config, by its number, and fills the list again whenever news of
 * the maps arrive.
 */
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = listWindow('军团祝福', 560, 'LegionBlessingRow');

/** The blessings that the maps bring against the great boss. */
export class LegionBossSkillListView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(() => this.ui.list.rows.replaceAll(Object.keys(Conf.ArmyGroupBossMap).map(Number)), LegionBossModel.ins().postMapUi);
    // Asked for only after the refresh is registered, so that the answer finds it waiting.
    LegionBossCtrl.ins().sendMapUi();
  }
}
