/*
 * Varies the guild row in two ways: the own row shows either the rank picture or labNoRank, and
 * the request for details also carries the ServerId.
 */
import type { role } from '../../../build/types/messages';
import { GuildCtrl } from '../../guild/core/GuildCtrl';
import { MonRankGuildItem } from './MonRankGuildItem';

/** The same for the guilds of all servers. */
export class MonRankCrossGuildItem extends MonRankGuildItem {
  override refreshMyRankUI(own: role.MonumentRank): void {
    const { labNoRank, imgRank } = this.ui;
    super.refreshMyRankUI(own);
    // Uid alone decides between the two, whatever the rank.
    labNoRank.visible = !own.Uid;
    imgRank.visible = !!own.Uid;
  }

  protected override showGuild(guild: number): void {
    GuildCtrl.ins().sendGuildDetail(guild, this.data.ServerId, 1);
  }
}
