/*
 * Opens the shared reward window with the title picture of a summon. The title is set after the
 * caller's options are spread, so it wins over theirs.
 */
import type { RewardOptions } from '../../ui/reward/CommonRewardView';
import { RewardView } from '../../ui/reward/RewardView';

/** Shows who has come, and what. */
export class LimitedTimeDrawRewView extends RewardView {
  override open(options?: RewardOptions): void {
    super.open({ ...options, imgTitle: 'img_js_jiesuan_zhaohuanjieguo_ysz_png' });
  }
}
