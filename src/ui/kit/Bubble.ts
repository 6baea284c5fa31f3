import { type Parts, type Picture, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { full, onPaper } from './look';

const PAD = { x: 28, y: 18 } as const;
const LOWEST = 62;

const skin = {
  imgBack: { is: 'Picture', ...full, source: 'kit/chat-left', in: { own: { source: 'kit/chat-right' } } },
  label: { is: 'Label', ...onPaper.body, left: PAD.x, top: PAD.y, maxWidth: 360, lineGap: 6 },
} satisfies Parts<'own'>;

/** What somebody says, as large as his words; `state: 'own'` says it from the right. */
export class Bubble extends Widget<typeof skin> {
  static override skin: object = skin;
  private said = '';

  /** May be styled. */
  get text() {
    return this.said;
  }
  set text(value: string) {
    const { label } = this.ui;
    this.said = value;
    label.runs = TextFlow(value);
    this.width = label.width + 2 * PAD.x;
    this.height = Math.max(LOWEST, label.height + 2 * PAD.y);
  }

  /** Players have bubbles of their own. */
  get source() {
    return this.ui.imgBack.source;
  }
  set source(value: Picture['source']) {
    this.ui.imgBack.source = value;
  }
}
