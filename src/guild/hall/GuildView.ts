import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

/** The way into the guild: its hall, or the list of guilds for who has none. */
export class GuildView extends BaseEuiView {
  static override readonly openLevel = 1;
  static override readonly navMask = 9;

  constructor() {
    super(layers.UI_MAIN);
  }

  /** `openType` is the building that opens at once, see `GuildHallView`. */
  override open(openType = 0): void {
    super.open();
    if (RoleModel.ins().getAttrValue(RoleAttr.ClubId)) void Vmgr.openNamed('GuildHallView', [openType]);
    else void Vmgr.openNamed('GuildListView');
    this.closeSelf();
  }
}
