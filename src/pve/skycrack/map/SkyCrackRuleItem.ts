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
  self: { is: 'Self', percentWidth: 100, height: 36 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot', alpha: 0.5 },
  labText: { is: 'Label', ...onPaper.body, size: 22, left: 14, midY: 0 },
  grpStar: { is: 'Group', right: 14, midY: 0, row: { gap: 4, alignY: 'middle' }, parts: {
    labStar: { is: 'Label', ...onPaper.strong, size: 22 },
    imgStar: { is: 'Picture', width: 26, height: 26, source: 'kit/star-on' },
  } },
} satisfies Parts;

export class SkyCrackRuleItem extends BaseItemRender<StarRule, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labText.runs = TextFlow(this.data.text);
    this.ui.labStar.text = `+${this.data.star}`;
  }
}
