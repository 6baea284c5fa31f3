/*
 * Draws one row of a reward list: a label on the left and the prize items on the right. When the
 * row is given data, both are filled from the same reward entry, and then the pull-down effect
 * starts on the row itself.
 */
import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack } from '../../ui/kit/look';

interface PlaceReward {
  rank: number;
  rewardCnf: dreamland.RankReward;
}

const DreamLandRewardPopRendSkin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  lblRankNum: { is: 'Label', ...onPaper.heading, left: 28, midY: 0 },
  listReward: { is: 'List', rowClass: 'BasePropItem', right: 24, midY: 0, row: { gap: 12 } },
} satisfies Parts;

/** What so many of the best get. */
export class DreamLandRewardPopRend extends BaseItemRender<PlaceReward, typeof DreamLandRewardPopRendSkin> {
  static override skin: object = DreamLandRewardPopRendSkin;

  protected override dataChanged(): void {
    const { lblRankNum, listReward } = this.ui, { rate, rinfo } = this.data.rewardCnf;
    lblRankNum.text = rate;
    // All items are replaced at once, so a row that is reused for another entry keeps nothing of
    // the one before.
    listReward.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    ItemRendererEffect.pullDownAuto(this);
  }
}
