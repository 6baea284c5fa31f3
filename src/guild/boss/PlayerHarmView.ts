/*
 * Fills the common ranking window with single members and adds rewards by place. ask passes on the
 * rows as the server lists them, without an own row, and places turns the table into rewards.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { GuildBossCtrl } from './GuildBossCtrl';
import { rewardsOf } from './GuildBountyHelp';
import { MemberHurtItem } from './MemberHurtItem';

/** Which members have hurt the bosses of the week most, and what their places bring. */
export class PlayerHarmView extends RankWin {
  protected override readonly rowClass = MemberHurtItem;

  override open(): void {
    super.open();
    this.setTitle(Lang.GUILD_TRIAL_PLAYERS);
  }

  protected override ask(show: ShowRanks): void {
    GuildBossCtrl.ins().askPlayers(({ rinfo }) => show(rinfo));
  }

  protected override places(): RankReward[] {
    // The table is keyed by id, so only its values go to rewardsOf.
    return rewardsOf(Object.values(Conf.ClubHuntRankCnf));
  }
}
