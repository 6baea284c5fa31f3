/*
 * Shows one milestone as a single label of two pieces, a lead text and a description, with size
 * and colour taken from the entry.
 */
import type { Parts } from '../../engine';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import type { Milestone } from './milestones';

const skin = {
  self: { is: 'Self', percentWidth: 100, touchable: false, childrenTouchable: false },
  tipsLab: { is: 'Label', ...onPaper.body, left: 0, right: 0, lineGap: 4 },
} satisfies Parts;

/** What a level or a star of a badge brings. */
export class BadgeLabItem extends BaseItemRender<Milestone, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // An entry without a size gets 24; one with a size keeps it.
    const { tipsLab } = this.ui, { str, str1, color, size = 24, marked } = this.data;
    Object.assign(tipsLab, { size, colour: color });
    // The truthy value of `marked` is also the second argument for colouring the numbers in the
    // text; a falsy one leaves str1 to the plain TextFlow().
    tipsLab.runs = [
      { text: `${str} ` }, ...(marked ? StringUtils.parseNumColorTextFlow(str1, marked) : TextFlow(str1)),
    ];
  }
}
