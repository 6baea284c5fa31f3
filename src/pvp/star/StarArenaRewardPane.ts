/*
 * Lists what each range of places brings, together with the player's own place. The ranges come
 * from the config and the place from the model's mainUI; the list is drawn anew with each
 * postMainUI. A new day only sends a request, and its answer comes back through that same path.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { across, full, onPaper } from '../../ui/kit/look';
import { StarArenaRankRewItem } from '../../ui/rank/StarArenaRankRewItem';
import { StarArenaTabBase } from './StarArenaTabBase';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 16, bottom: 12, parts: {
      labWhen: { is: 'Label', ...onPaper.note, midX: 0, top: 24 }, rewards: { is: 'CmnRankRewView', ...across, top: 66, bottom: 20 },
    },
  },
} satisfies Parts;

/** What the places bring when the season ends. */
export class StarArenaRewardPane extends StarArenaTabBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.ui.labWhen.text = Lang.STAR_ARENA_SEASON_REWARD;
    this.refreshOn(this.showPlaces, this.model.postMainUI);
    // A season may end while the player looks.
    this.refreshOn(() => this.ctrl.sendMainUIMsg(), ...this.sceneModel.newDay);
  }

  private showPlaces() {
    // An entry without To covers a single place: From 4 alone gives start 4 and end 4. As long as
    // mainUI is missing, the player's own place is 0.
    this.ui.rewards.setData({
      rank: Conf.StarArenaCfg.RankReward.map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId })),
      self: { start: this.model.mainUI?.rank ?? 0, isSelf: true, showData: true }, cls: StarArenaRankRewItem,
    });
  }
}
