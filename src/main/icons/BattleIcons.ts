/*
 * Fills a column beside the campaign with the icons that have a battle order and may show on the
 * screen of fights. A change of level, of opened functions or of icon news fills it anew.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RoleModel } from '../../role/RoleModel';
import { ActivateModel } from '../../gate/ActivateModel';
import { CommonIconsHelp } from './CommonIconsHelp';
import { fillIcons, From } from './fillIcons';
import { ICON_NEWS } from './iconNews';

const skin = {
  self: { is: 'Self', column: { gap: 8 } },
} satisfies Parts;

/** The icons beside the campaign. */
export class BattleIcons extends BaseView<typeof skin> {
  static override skin: object = skin;

  updateIcons(): void {
    // These numbers come from the same table, so getCnf finds each row.
    const rows = CommonIconsHelp.getBattleIcons().map((id) => CommonIconsHelp.getCnf(id)!);
    fillIcons(this, rows.filter((row) => CommonIconsHelp.battleCheckIsOpen(row)), From.right);
  }

  protected override addEvents(): void {
    const gate = ActivateModel.ins();
    this.refreshOn(this.updateIcons, RoleModel.ins().postGrade, gate.postNewOpenFunc, gate.postUpdateIcon, ...ICON_NEWS);
  }
}
