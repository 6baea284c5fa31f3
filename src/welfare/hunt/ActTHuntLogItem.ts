/*
 * Draws one line of the treasure hunt log on a low row across the whole width.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 38 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row', alpha: 0.9 },
  labContent: { is: 'Label', ...onPaper.note, left: 20, midY: 0 },
} satisfies Parts;

/** A line of a log; it may be styled. */
export class ActTHuntLogItem extends BaseItemRender<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The string is turned into styled runs, so marks for colour and the like take effect instead
    // of showing as text.
    this.ui.labContent.runs = TextFlow(this.data);
  }
}
