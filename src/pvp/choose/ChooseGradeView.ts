/*
 * Lists the grades that have a reward and marks those already taken. The opening message gives the
 * first state; after each claim the model passes on the new list of taken grades and all rows are
 * rebuilt, with the best points kept from the opening.
 */
import type { txranking } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { GradeGoal } from './ChooseGradeRow';
import { ChooseModel } from './ChooseModel';

const skin = listWindow('段位奖励', 1040, 'ChooseGradeRow');

/** What each grade brings who reaches it for the first time. */
export class ChooseGradeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private best = 0;

  override open({ best, taken = [] }: txranking.S2c_txranking_grade_reward): void {
    super.open();
    this.best = best;
    this.observe(ChooseModel.ins().onFstRewSuc, (now) => this.showGoals(now));
    this.showGoals(taken);
  }

  private showGoals(taken: readonly number[]) {
    this.ui.list.rows.replaceAll(Object.entries(Conf.TXRankingGrade).flatMap(([key, { RewardNo }]): GradeGoal[] => {
      // Keys of an object are strings, while taken holds numbers; without the conversion includes
      // would never match.
      const grade = Number(key);
      return RewardNo ? [{ grade, best: this.best, isTaken: taken.includes(grade) }] : [];
    }));
  }
}
