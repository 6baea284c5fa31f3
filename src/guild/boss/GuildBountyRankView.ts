/*
 * Fills the common rank window with the hunters of the bounty boss. The rows come from the same
 * model as the main window, the rewards from the table of rank bands.
 */
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { GuildBountyCtrl } from './GuildBountyCtrl';
import { GuildBountyHelp, rewardsOf } from './GuildBountyHelp';
import { GuildBountyModel } from './GuildBountyModel';
import { MemberHurtItem } from './MemberHurtItem';

/** Which members have hurt the bounty boss most, and what their places bring. */
export class GuildBountyRankView extends RankWin {
  protected override readonly rowClass = MemberHurtItem;

  protected override ask(show: ShowRanks): void {
    const model = GuildBountyModel.ins();
    // Observed before asking, so that the answer finds its listener.
    this.observe(model.setInfo, () => show(model.info?.rinfo));
    GuildBountyCtrl.ins().ask();
  }

  protected override places(): RankReward[] {
    return rewardsOf(GuildBountyHelp.getPRankCnfs());
  }
}
