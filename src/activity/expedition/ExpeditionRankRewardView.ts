/*
 * Reuses the window of the helpers with another title picture and two other tabs, the ranking at
 * index 0 and its rewards at index 1. The closing at the end of the event is inherited.
 */
import { Lang } from '../../framework/config/Lang';
import { ExpeditionPosView } from './ExpeditionPosView';
import { ExpeditionRankView } from './ExpeditionRankView';
import { ExpeditionRewardView } from './ExpeditionRewardView';

/** Who has come furthest, and what the places bring. */
export class ExpeditionRankRewardView extends ExpeditionPosView {
  override titNameSource = 'img_biaoti_phb_ysz_png';

  protected override tabs() {
    const [ranks = '', rewards = ''] = Lang.EXPEDITION_TAB_NAME1;
    return [{ title: ranks, pane: ExpeditionRankView }, { title: rewards, pane: ExpeditionRewardView }];
  }
}
