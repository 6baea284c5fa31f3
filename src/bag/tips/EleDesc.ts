/*
 * Shows styled text in the width of a tip, in the colours for ink or for paper.
 */
import { type Parts, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { onInk, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560 },
  label: { is: 'Label', ...onInk.body, width: 560, lineGap: 8, in: { paper: onPaper.body } },
} satisfies Parts<'paper'>;

/** What a tip says of a thing. */
export class EleDesc extends Widget<typeof skin> {
  static override skin = skin;

  constructor(text = '', ground: 'paper' | '' = '') {
    super();
    // 'paper' picks the look under `in` in the skin; the empty default keeps `onInk.body`.
    this.state = ground;
    this.ui.label.runs = TextFlow(text);
  }
}
