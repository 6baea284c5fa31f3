/*
 * Lists the steps that have a RewardBig in the config and scrolls to the model's shownRewardStep.
 * The rows are plain numbers; EndLessTrialRewardDesItem looks up the rest.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { listWindow } from '../../ui/kit/listWindow';
import { EndLessTrialModel } from './EndLessTrialModel';

const skin = listWindow('首通奖励', 960, 'EndLessTrialRewardDesItem');

/** What the first win at the steps of the trial brings. */
export class EndLessTrialRewardDesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, scroll } = this.ui, rows = Object.entries(Conf.EndlessFightStepCnf);
    const steps = rows.flatMap(([step, { RewardBig }]) => (RewardBig ? [Number(step)] : []));
    list.rows.replaceAll(steps);
    // Aims one row earlier, so that the step before stays in sight: index 4 scrolls to 3. A step
    // that is not listed gives -1, then -2, and is held at 0.
    EuiUtils.scrollToIndex(scroll, list, Math.max(0, steps.indexOf(EndLessTrialModel.ins().shownRewardStep) - 1));
  }
}
