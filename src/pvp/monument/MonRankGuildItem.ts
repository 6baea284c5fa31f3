/*
 * Fills a row with the name, leader, members and score of a guild, and hands a tap to showGuild,
 * which a subclass can replace. It overrides refreshScore as a whole and not just showScore, so
 * the base code for a player's head and for the kinds of score does not run here.
 */
import type { role } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { GuildCtrl } from '../../guild/core/GuildCtrl';
import { RoleHelper } from '../../role/RoleHelper';
import { MonRaceGuildItemSkin } from './monRaceSkins';
import { MonRankItem } from './MonRankItem';

/** A row of guilds. A tap shows the guild. */
export class MonRankGuildItem extends MonRankItem<typeof MonRaceGuildItemSkin> {
  static override skin: object = MonRaceGuildItemSkin;
  protected override readonly nameRoom = 260;

  override refreshMyRankUI(own: role.MonumentRank): void {
    const { grpGuild, labNoGuild } = this.ui;
    super.refreshMyRankUI(own);
    // Just one of the two is seen: an own row without a Uid means that the player has no guild.
    grpGuild.visible = !!own.Uid;
    labNoGuild.visible = !own.Uid;
    labNoGuild.text = Lang.NOT_IN_GUILD;
  }

  protected override addEvents(): void {
    // Uid is the number of the guild here, not of a player.
    this.addTouchEvent(this, () => this.data.Uid && this.showGuild(this.data.Uid));
  }

  protected showGuild(guild: number): void {
    GuildCtrl.ins().sendGuildDetail(guild);
  }

  protected override refreshScore(): void {
    const { labLeader, labMember, labScore } = this.ui;
    const { ServerName, Name, LeaderServerName, Leader, Member, MaxMember, Score = 0 } = this.data;
    // Goes through showName, so that the name with its server is fitted to nameRoom.
    this.showName(RoleHelper.serAndName(ServerName, Name));
    labLeader.text = StringUtils.format(Lang.MONUMENT_LEADER, RoleHelper.serAndName(LeaderServerName, Leader));
    labMember.text = StringUtils.format(Lang.MONUMENT_MEMBERS, `${Member}/${MaxMember}`);
    labScore.text = CommonUtils.transNum(Score);
  }
}
