import { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CmnRankRewItem } from './CmnRankRewItem';
import type { RankReward } from './RankReward';

/** The same; to a player without a place it says that there is no reward. */
export class StarArenaRankRewItem extends CmnRankRewItem {
  private labNone: Label | null = null;

  override setRank(row: RankReward): void {
    super.setRank(row);
    if (!row.start && !this.labNone) {
      const look = { size: 24, colour: ColorUtil.NEW_COMMON_GRAY1, midX: 70, midY: 0 };
      this.labNone = this.ui.imgSelf.parent!.add(Object.assign(new Label(Lang.NO_RANK_REW), look));
    }
    if (this.labNone) this.labNone.visible = !row.start;
  }
}
