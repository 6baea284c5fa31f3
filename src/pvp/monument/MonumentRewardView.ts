/*
 * Lists the milestones of one ranking. open notes the ranking and asks for its rewards; once they
 * are in MonumentModel, showGoals joins the score and the taken numbers with the goals from the
 * table. A claim comes back the same way and refreshes the list.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { MonumentCtrl } from './MonumentCtrl';
import { MonumentHelper } from './MonumentHelper';
import { MonumentModel } from './MonumentModel';
import type { Milestone } from './MonumentRewardItem';

const skin = listWindow('榜单奖励', 960, 'MonumentRewardItem');

/** What players get for how far they have come in a ranking; what can be taken comes first. */
export class MonumentRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private rankId = 0;

  override initUI(): void {
    super.initUI();
    MonumentModel.ins().onEv('REFRESH_REWARD_VIEW', this.showGoals, this);
  }

  override open(rankId: number): void {
    super.open();
    this.rankId = rankId;
    MonumentCtrl.ins().requestReward(rankId);
  }

  private showGoals() {
    const { rankId } = this, { rank_id, score = 0, taken = [] } = MonumentModel.ins().rewards;
    // The model may hold the rewards of another ranking, which must not be mixed with these goals.
    if (rank_id !== rankId) return;
    const { Goal = '', Rewards = [] } = MonumentHelper.getRewardCnfByType(MonumentHelper.getMonumentCnfById(rankId)?.RewardType ?? 0) ?? {};
    const goals = Rewards.map(({ Score: goal, RewardNo: rewId }, i): Milestone => {
      // The numbers are fixed before sorting, because taken and the claim go by the order of the
      // table.
      return { rankId, no: i + 1, words: Goal, goal, score, rewId, isTaken: taken.includes(i + 1) };
    });
    // Taken ones sink to the end and the rest keep their order: with 1 of 3 taken the rows run 2,
    // 3, 1.
    this.ui.list.rows.replaceAll(goals.toSorted((a, b) => Number(a.isTaken) - Number(b.isTaken)));
  }
}
