/*
 * Shows one line of the winners' list, whose data is a text with style marks that `TextFlow` turns
 * into runs for the label.
 */
import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPaper } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';

const skin = {
  self: { is: 'Self', height: 38 },
  lblText: { is: 'Label', ...onPaper.body, midY: 0 },
} satisfies Parts;

/** Somebody who has won in a draw. */
export class PeakPackageListItem extends PeakItemBase<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.lblText.runs = TextFlow(this.data);
  }
}
