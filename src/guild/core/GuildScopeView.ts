/*
 * Lists one of two groups of guilds, chosen when the window opens: open sends the matching
 * request, and showGuilds fills the rows from GuildModel when the group changes.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';

const skin = listWindow('跨服分组', 900, 'GuildScopeItem', '还没有分组');

/** The guilds of several servers that play with the player's, or hunt the same boss. */
export class GuildScopeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  private isHunt = false;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showGuilds, ...GuildModel.ins().on('GUILD_GROUP_CHANGE'));
  }

  override open(isHunt = false): void {
    super.open();
    // One event serves both lists, so this flag alone tells showGuilds which of them to read.
    this.isHunt = isHunt;
    if (isHunt) GuildCtrl.ins().sendHelpScopeDetail();
    else GuildCtrl.ins().sendClubCrossGroup();
  }

  private showGuilds() {
    const { bountyGroup, crossGroup } = GuildModel.ins();
    this.ui.list.rows.replaceAll(this.isHunt ? bountyGroup : crossGroup);
  }
}
