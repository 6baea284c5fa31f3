/*
 * Fills the shared reward list once, when the pane is added. The places and their rewards come
 * from the configuration, the player's own rank from the model as it stands at that moment.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { onPaper } from '../../ui/kit/look';
import { ChooseModel } from './ChooseModel';

const skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  labWhen: { is: 'Label', ...onPaper.note, midX: 0, top: 0 },
  rewards: { is: 'CmnRankRewView', left: 0, right: 0, top: 40, bottom: 0 },
} satisfies Parts;

/** What the places bring when the season ends. */
export class ChooseRankRewView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { labWhen, rewards } = this.ui, { Season_reward } = Conf.TXRankingCnf;
    labWhen.text = Lang.CHOOSE_SEASON_REWARD;
    // A row without To covers a single place: From 4 alone gives start 4 and end 4. Until the
    // model has its main data, the own rank is 0.
    rewards.setData({
      rank: Season_reward.map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId })),
      self: { start: ChooseModel.ins().main?.rank ?? 0, isSelf: true },
    });
  }
}
