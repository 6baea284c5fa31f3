import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onInk } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 72 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labText: { is: 'Label', ...onInk.body, size: 22, left: 22, midY: 0 },
} satisfies Parts;

/** A styled line. */
export class LotteryNoteRow extends BaseItemRender<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labText.runs = TextFlow(this.data);
  }
}
