import { EndLessTrialRankRewardView } from '../../pve/endless/EndLessTrialRankRewardView';
import { WorldTeamGradePan } from './WorldTeamGradePan';
import { WorldTeamPlacePan } from './WorldTeamPlacePan';

/** What grades bring once, and places at the end of the season. */
export class WorldTeamRewardMainView extends EndLessTrialRankRewardView {
  override titNameSource = 'img_biaoti_jiangli_ysz_png';
  protected override readonly panes = [WorldTeamGradePan, WorldTeamPlacePan];

  override initUI(): void {
    super.initUI();
    this.ui.tabs.items = '段位奖励|排名奖励';
  }
}
