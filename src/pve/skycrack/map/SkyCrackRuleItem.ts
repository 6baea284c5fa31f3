/*
 * Draws one rule for earning stars: the condition on the left, and on the right the stars it
 * brings, beside a star picture. Both come ready from the caller.
 */
import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPaper } from '../../../ui/kit/look';

/** What is worth stars against a boss. */
export interface StarRule {
  text: string;
  star: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 60 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labText: { is: 'Label', ...onPaper.body, left: 18, midY: 0 },
  grpStar: { is: 'Group', right: 18, midY: 0, row: { gap: 4, alignY: 'middle' }, parts: {
    labStar: { is: 'Label', ...onPaper.strong },
    imgStar: { is: 'Picture', width: 32, height: 32, source: 'kit/star-on' },
  } },
} satisfies Parts;

export class SkyCrackRuleItem extends BaseItemRender<StarRule, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The text goes through TextFlow, so it may carry style marks; a plain text assignment would
    // not interpret them.
    this.ui.labText.runs = TextFlow(this.data.text);
    // The plus is fixed, so 2 shows as +2.
    this.ui.labStar.text = `+${this.data.star}`;
  }
}
