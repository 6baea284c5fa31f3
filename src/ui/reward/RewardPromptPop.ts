import type { PropItemInfo } from '../../records/PropItemInfo';
import { CommonRewardView, type RewardOptions } from './CommonRewardView';

interface Returned extends RewardOptions {
  data?: readonly PropItemInfo[];
  /** A styled text. */
  content?: string;
}

/** Shows what came back, and says why. */
export class RewardPromptPop extends CommonRewardView {
  override open({ data = [], content = '', ...more }: Returned = {}): void {
    super.open({ ...more, rewards: data, tipStr: content });
  }
}
