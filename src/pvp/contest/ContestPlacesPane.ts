/*
 * Shows the place rewards of the contest in ChampionModel.uiType, or of contest 1 if none is set,
 * together with the player's own rank.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';
import { placesOf } from './ChampionRankView';

const skin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What the places of the contest bring whose windows are open, and the player's own one. */
export class ContestPlacesPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { uiType = 1, myRank } = ChampionModel.ins();
    this.refreshOn(this.showPlaces, ...ChampionModel.ins().on('SELF_RANK_BACK'));
    // Asked for only when no rank is held; ChampionRewardView clears it on opening.
    if (!myRank) ChampionCtrl.ins().sendMyRankMsg(uiType);
  }

  private showPlaces() {
    const { uiType = 1, myRank } = ChampionModel.ins();
    // A rank that is not known yet is passed as 0.
    this.ui.rewards.setData({ rank: placesOf(uiType), self: { start: myRank?.Rank ?? 0, isSelf: true } });
  }
}
