import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';

const skin = listWindow('跨服分组', 900, 'GuildScopeItem', '还没有分组');

/** The guilds of several servers that play with the player's. */
export class GuildScopeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showGuilds, ...GuildModel.ins().on('GUILD_GROUP_CHANGE'));
    GuildCtrl.ins().sendClubCrossGroup();
  }

  private showGuilds() {
    this.ui.list.rows.replaceAll(GuildModel.ins().crossGroup);
  }
}
