/*
 * Lists the rewards for places and marks those that the player's rank has reached. The observer is
 * registered before the request is sent, and `fill` joins each answered number with its row in
 * `Conf.JetGuardTarget`.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropType } from '../../../records/PropType';
import type { DegreeTarget } from '../board/RelicDegreeRewardItem';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { listWindow } from '../../../ui/kit/listWindow';

const skin = listWindow('目标奖励', 880, 'RelicGuardTargetItem');

/** What the player gets for his place among the guardians. */
export class RelicGuardTargetsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.observe(RelicModel.ins().postGuardTargetRewards, this.fill);
    RelicCtrl.ins().sendGuardTargetRewards();
  }

  private fill({ reward_info = [] }: Partial<jet_throne.S2c_TargetReward>) {
    const { rank } = RelicModel.ins();
    this.ui.list.rows.replaceAll(reward_info.flatMap(({ no, reward_state: state }): DegreeTarget[] => {
      const row = Conf.JetGuardTarget[no];
      // A number without a row in the table is left out.
      if (!row) return [];
      // A smaller rank is better: place 10 is reached with rank 7 but not with 12. Rank 0 means no
      // place and must be shut out, as it would pass the second test.
      return [{ no, state, degree: row.Rank, isReached: rank > 0 && rank <= row.Rank, rewards: PropType.getRewardList(row.RewardNo) }];
    }));
  }
}
