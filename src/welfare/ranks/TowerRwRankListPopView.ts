/*
 * Fills the common ranking window for one kind. That kind is turned into a board for the request
 * and into an activity type for the table of rewards, since the two are numbered differently: kind
 * 2 is board 3 and type 27.
 */
import type { LimitRankConditionRewardConfig } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { OSLimitActTypes, OSLimitRankIds } from '../rankKinds';
import { LimitRankCtrl } from './LimitRankCtrl';
import { LimitRankModel } from './LimitRankModel';
import { rankLooks } from './rankLooks';
import { TowerRwRankListItem } from './TowerRwRankListItem';

/** All who are listed in a kind of ranking, and what the places bring. */
export class TowerRwRankListPopView extends RankWin {
  protected override readonly rowClass = TowerRwRankListItem;
  private kind = 0;

  override open(kind = 0): void {
    // The kind is set before the base class opens, because ask and places both depend on it.
    this.kind = kind;
    super.open();
    this.setTitle(rankLooks[kind]!.name);
  }

  protected override ask(show: ShowRanks): void {
    const model = LimitRankModel.ins(), board = OSLimitRankIds[this.kind]!;
    // The listener is in place before the request goes out. RANKUI doesn't say which board it is
    // about, so the handler looks up its own and shows nothing until that one has arrived.
    model.onEv('RANKUI', () => {
      const { roleInfo, selfInfo } = model.rankInfo[board] ?? {};
      if (selfInfo) show(roleInfo, { rank: selfInfo.Rank, point: selfInfo.Score });
    }, this);
    LimitRankCtrl.ins().limitRankUI(board);
  }

  protected override places(): RankReward[] {
    const rows: LimitRankConditionRewardConfig[] = Object.values(Conf.LimitRankConditionRewardConfig[OSLimitActTypes[this.kind]!] ?? {});
    return rows.map(({ RankMin: start, RankMax: end, RewardNo: rewId }) => ({ start, end, rewId }));
  }
}
