/*
 * Lists the rewards by bands of places and marks the player's own place, which has to be asked for
 * first.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { full } from '../../../ui/kit/look';
import { bandsOf } from '../../contest/bandsOf';
import { PeakTabBase } from '../PeakTabBase';

const CHAMPIONSHIP = 1;

const skin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What the places of the championship bring, and the player's own one. */
export class PeakRewardTabView extends PeakTabBase<typeof skin> {
  static override skin: object = skin;

  get cfg() {
    return Conf.LeagueChampionRank;
  }

  override onAdded(): void {
    super.onAdded();
    // The rankings share this notice, so answers of another kind are passed over.
    this.observe(this.model.postRank, ({ kind, myRank }) => kind === CHAMPIONSHIP && this.refView(myRank?.rank));
    // Shows the bands at once with place 0; the answer then fills in the real one.
    this.refView();
    this.ctrl.sendRank(CHAMPIONSHIP);
  }

  private refView(start = 0) {
    this.ui.rewards.setData({ rank: bandsOf(this.cfg), self: { start, isSelf: true } });
  }
}
