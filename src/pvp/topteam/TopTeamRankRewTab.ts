/*
 * Lists what each band of places earns, for one of two moments of the contest. TopTeamRewardView
 * adds this pane twice, each time with another type.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { bandsOf } from '../contest/bandsOf';
import { SkyPeakRewardItem } from '../skypeak/SkyPeakRewardItem';

const skin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What places bring: 1 those at the end, 2 those after the selection. */
export class TopTeamRankRewTab extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  /**
   * The type completes the name of the table: 2 reads `WorldChampionRankReward2`.
   */
  constructor(private readonly type: 1 | 2) {
    super();
  }

  override onAdded(): void {
    this.ui.rewards.setData({ rank: bandsOf(Conf[`WorldChampionRankReward${this.type}`]), cls: SkyPeakRewardItem, hideSelf: true });
  }
}
