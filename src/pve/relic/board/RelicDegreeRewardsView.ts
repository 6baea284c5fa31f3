/*
 * Lists the degree targets of the current board with their rewards. On opening it asks for the
 * target states through `RelicCtrl`; `fill` then joins what the model holds with the
 * `Conf.JetThroneTarget` rows of the board's difficulty and replaces the whole list.
 */
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropType } from '../../../records/PropType';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { listWindow } from '../../../ui/kit/listWindow';
import type { DegreeTarget } from './RelicDegreeRewardItem';

const skin = listWindow('目标奖励', 880, 'RelicDegreeRewardItem');

/** What the player gets for the cells that he has gained. */
export class RelicDegreeRewardsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins();
    this.refreshOn(this.fill, model.postTowerTargetRewards);
    // A new battle record can change which targets are reached, so the states are asked for again.
    this.observe(model.postGetTowerBattleRecord, () => RelicCtrl.ins().sendTowerTargetRewards());
    RelicCtrl.ins().sendTowerTargetRewards();
  }

  private fill() {
    const { uiInfo, towerTargetReward } = RelicModel.ins();
    if (!uiInfo) return;
    const { hard_no, init_degree, get_degree } = uiInfo, [first] = RelicHelp.getAreaDegreeLimitsByScore(init_degree);
    // A target without a row in the table is left out. `DegreeCnt` counts from the board's first
    // degree: with `first` 101 and `DegreeCnt` 20 the row names degree 121, and is reached once
    // `get_degree` is 20.
    this.ui.list.rows.replaceAll((towerTargetReward?.reward_info ?? []).flatMap(({ no, reward_state: state }): DegreeTarget[] => {
      const row = Conf.JetThroneTarget[hard_no]?.[no];
      if (!row) return [];
      const { DegreeCnt, RewardNo } = row;
      return [{ no, state, degree: first + DegreeCnt, isReached: get_degree >= DegreeCnt, rewards: PropType.getRewardList(RewardNo) }];
    }));
  }
}
