/*
 * Fills the common ranking window with guilds. RankWin calls for the data through ask, which
 * requests the list and passes it to show together with the own row.
 */
import { Lang } from '../../framework/config/Lang';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { GuildModel } from '../core/GuildModel';
import { ownGuild } from '../core/joining';
import { GuildBossCtrl } from './GuildBossCtrl';
import { GuildHarmItem } from './GuildHarmItem';

/** Which guilds have hurt the bosses of the week most. */
export class GuildHarmView extends RankWin {
  protected override readonly rowClass = GuildHarmItem;

  override open(): void {
    super.open();
    this.setTitle(Lang.GUILD_TRIAL_GUILDS);
  }

  protected override ask(show: ShowRanks): void {
    const { Name: name, Photo: photo, HeadBtm: frame, MemberNum: members, Grade: grade } = GuildModel.ins().myGuildInfo ?? {};
    const id = ownGuild();
    GuildBossCtrl.ins().askGuilds(({ rinfo = [] }) => {
      // A guild outside the list still gets its own row, built from myGuildInfo, which was read
      // before the request. That row carries no damage.
      show(rinfo, rinfo.find((guild) => guild.id === id) ?? { id, name, photo, frame, members, grade });
    });
  }
}
