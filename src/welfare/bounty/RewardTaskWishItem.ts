/*
 * Shows one condition of a bounty as a mark with a line of text. Whether it is met is not judged
 * here: isMet comes with the data, worked out as in conditionsOf.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onPaper } from '../../ui/kit/look';
import type { Condition } from './bountyRules';
import { RewardTaskHelper } from './RewardTaskHelper';

const skin = {
  self: { is: 'Self', height: 36, row: { gap: 6, alignY: 'middle' } },
  imgMark: { is: 'Picture', width: 30, height: 30 },
  labText: { is: 'Label', ...onPaper.strong, size: 22 },
} satisfies Parts;

/** What a bounty wants of the heroes, and whether they are that. */
export class RewardTaskWishItem extends BaseItemRender<Condition, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgMark, labText } = this.ui, { isMet } = this.data;
    // Mark and colour both follow isMet, so they cannot contradict each other.
    imgMark.source = isMet ? 'kit/check-on' : 'kit/check-off';
    labText.text = RewardTaskHelper.nameOf(this.data);
    labText.colour = isMet ? colours.paper.good : colours.paper.bad;
  }
}
