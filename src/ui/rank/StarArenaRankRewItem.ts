import { Lang } from '../../framework/config/Lang';
import { CmnRankRewItem } from './CmnRankRewItem';
import type { RankReward } from './RankReward';

/** The same; to a player without a place it says that there is no reward. */
export class StarArenaRankRewItem extends CmnRankRewItem {
  override setRank(row: RankReward): void {
    super.setRank(row);
    Object.assign(this.ui.labHint, { text: Lang.NO_RANK_REW, visible: !row.start });
  }
}
