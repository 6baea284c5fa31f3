/*
 * Draws one row of an invitation: formatted words above a thin rule. A blank row gets an empty
 * string and keeps its height and rule, so a short letter still looks like ruled paper.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 58 },
  labWords: { is: 'Label', ...onPaper.body, left: 8, bottom: 12 },
  imgLine: { is: 'Plate', left: 0, right: 0, bottom: 0, height: 2, colour: 0xc7a56b },
} satisfies Parts;

/** A line of a letter; it may be empty. */
export class InviteLine extends BaseItemRender<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labWords.runs = TextFlow(this.data);
  }
}
