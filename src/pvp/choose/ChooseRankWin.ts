import { EndLessTrialRankRewardView } from '../../pve/endless/EndLessTrialRankRewardView';
import { ChooseRankRewView } from './ChooseRankRewView';
import { ChooseRankView } from './ChooseRankView';

/** The ranking of a season, and its rewards. */
export class ChooseRankWin extends EndLessTrialRankRewardView {
  protected override readonly panes = [ChooseRankView, ChooseRankRewView];
}
