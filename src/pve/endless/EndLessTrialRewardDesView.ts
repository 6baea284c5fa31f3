import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { across } from '../../ui/kit/look';
import { EndLessTrialModel } from './EndLessTrialModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '首通奖励', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'EndLessTrialRewardDesItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the first win at the steps of the trial brings. */
export class EndLessTrialRewardDesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, scroll } = this.ui, rows = Object.entries(Conf.EndlessFightStepCnf);
    const steps = rows.flatMap(([step, { RewardBig }]) => (RewardBig ? [Number(step)] : []));
    list.rows.replaceAll(steps);
    EuiUtils.scrollToIndex(scroll, list, Math.max(0, steps.indexOf(EndLessTrialModel.ins().shownRewardStep) - 1));
  }
}
