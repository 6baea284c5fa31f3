/*
 * Ranks the members of the player's guild by asking the controller, and takes the rewards of the
 * places from the feast's base table.
 */
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { type Bound, toGuild } from './bind';
import { GuildDishRoleItem } from './GuildDishRoleItem';
import { placesOf } from './placesOf';

/** Which members have brought most, and what that brings them. */
export class GuildDishPerRewardWin extends RankWin {
  override winName = '成员排名';
  protected override readonly rowClass = GuildDishRoleItem;

  /**
   * Both the question and the rewards go through this, so one override moves them together.
   */
  protected initDataCC(): Bound {
    return toGuild();
  }

  protected ask(show: ShowRanks): void {
    this.initDataCC().cc.askMembers(show);
  }

  protected override places(): readonly RankReward[] {
    return placesOf(this.initDataCC().model.baseCfg.RoleRanks);
  }
}
