import { RewardItemTipsView } from '../../ui/tips/RewardItemTipsView';

const SGameRewardItemTipsViewSkin = RewardItemTipsView.skin;

/** What a small game brings, beside the finger. */
export class SGameRewardItemTipsView extends RewardItemTipsView {
  static override skin: object = SGameRewardItemTipsViewSkin;
}
