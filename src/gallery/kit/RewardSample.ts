/*
 * Shows a reward window at its best: title, result and closing hint are turned on by hand.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { landInTurn } from '../../ui/kit/arriveNow';
import { RewardSampleSkin } from './RewardSampleSkin';

/** What the player got, as an example. */
export class RewardSample extends BaseWin<typeof RewardSampleSkin> {
  static override skin = RewardSampleSkin;

  override open(): void {
    this.showRewardTitle();
    this.ui.comRewardView.setFightResultTitle(true);
    this.ui.comRewardView.ui.imgTipsClose.visible = true;
    const { item1, item2, item3, item4, item5, item6 } = this.ui;
    // The order of this array is the order in which the items land, so it follows their order in
    // the skin.
    landInTurn([item1, item2, item3, item4, item5, item6]);
  }
}
