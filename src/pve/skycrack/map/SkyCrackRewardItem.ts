/*
 * Draws a titled row of reward items, with a different background for big rewards. The caller
 * gives reward numbers, and the items are looked up only when the row is drawn.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropType } from '../../../records/PropType';
import { full, onPaper } from '../../../ui/kit/look';

/** Rewards under a name; great ones stand out. */
export interface CrackReward {
  desc: string;
  RewardNos: readonly number[];
  /**
   * Left out or 0, it gives the ordinary background.
   */
  isBig?: number | undefined;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full },
  labName: { is: 'Label', ...onPaper.strong, left: 22, top: 14 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 22, bottom: 14, row: { gap: 12 } },
} satisfies Parts;

export class SkyCrackRewardItem extends BaseItemRender<CrackReward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labName, list } = this.ui, { desc, RewardNos, isBig } = this.data;
    imgBack.source = isBig ? 'kit/row-own' : 'kit/row';
    labName.text = desc;
    // One number can bring several items; they are joined into one flat list in the order of the
    // numbers.
    list.rows.replaceAll(RewardNos.flatMap((reward) => PropType.getFirstRewardList(reward)));
  }
}
