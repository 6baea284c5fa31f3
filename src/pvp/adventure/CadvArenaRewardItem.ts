/*
 * Draws the place of one reward row: a medal picture for places 1 to 3, plain text for the others.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { CmnRankRewItem } from '../../ui/rank/CmnRankRewItem';
import type { RankReward } from '../../ui/rank/RankReward';
import { CmnRankRewItemSkin } from '../../ui/rank/rankSkins';

const MEDALS = 3;

export const CadvArenaRewardItemSkin = { ...CmnRankRewItemSkin } satisfies Parts;

/** What some places of the adventure arena get. */
export class CadvArenaRewardItem extends CmnRankRewItem {
  static override skin: object = CadvArenaRewardItemSkin;

  override setRank({ start = 0, end }: RankReward): void {
    const { imgBack, imgTop, bmlRank } = this.ui, isMedal = start >= 1 && start <= MEDALS;
    // img_kfjjc_rank{1..3}_png
    imgBack.source = isMedal ? `img_kfjjc_rank${start}_png` : 'img_kfjjc_putongmingci_png';
    imgTop.source = isMedal ? PathUtil.top3Rank(start) : null;
    // A row from 4 to 10 reads 4-10; without an end, or with the same one, it shows its start
    // alone. Start 0, a player without a place, leaves the text empty.
    bmlRank.text = isMedal || !start ? '' : end && end !== start ? `${start}-${end}` : start;
  }
}
