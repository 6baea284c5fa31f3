import type { PaneClass } from '../../framework/view/TabPaneStack';
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { EndLessTrialRankPan } from './EndLessTrialRankPan';
import { EndLessTrialRewardPan } from './EndLessTrialRewardPan';

/** A ranking, and what its places bring. Other modes bring their own panes. */
export class EndLessTrialRankRewardView extends TabWin {
  static override skin: object = tabWindow('', 1060, '排行|奖励');
  override titNameSource = 'img_biaoti_paihangbang_ysz_png';
  /** The ranking first, then its rewards. */
  protected override readonly panes: readonly PaneClass[] = [EndLessTrialRankPan, EndLessTrialRewardPan];
}
