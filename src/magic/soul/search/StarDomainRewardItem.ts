/*
 * Shows one row of a reward preview: the star and name of a domain beside the goods that can be
 * found there. The picture follows `pool`, the goods follow `RewardNo`, but the name and its
 * colour follow the row's place in the list.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropType } from '../../../records/PropType';
import { onPaper, rankOnPaper, rowBack } from '../../../ui/kit/look';

/** A part of the star domain, and what can be found there. */
export interface PoolReward {
  pool: number;
  RewardNo: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 184 },
  imgBack: rowBack,
  imgStar: { is: 'Picture', left: 42, top: 28, width: 84, height: 84 },
  labName: { is: 'Label', ...onPaper.strong, left: 14, width: 140, bottom: 34, alignX: 'middle' },
  list: { is: 'List', rowClass: 'BasePropItem', right: 20, midY: 0, scale: 0.9, reuse: false, grid: { columns: 4, gap: 6, gapY: 0 } },
} satisfies Parts;

export class StarDomainRewardItem extends BaseItemRender<PoolReward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Row 0 takes the last name and `rankOnPaper[1]`, row 1 the last but one and `rankOnPaper[2]`.
    // The rows must therefore come with the poorest domain first, or names and stars disagree.
    const { data: { pool, RewardNo }, index, ui: { imgStar, labName, list } } = this;
    imgStar.source = `fz_${pool}_png`;
    // The texts begin with the richest one.
    labName.runs = TextFlow(StringUtils.format(Lang.SHENPO_EXPLORENAME.at(-1 - index)!, rankOnPaper[index + 1]!));
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
  }
}
