import { type Parts, type Picture, Widget } from '../../engine';
import { fitWords } from './fitWords';
import { full, onPaper } from './look';

const skin = {
  self: { is: 'Self', width: 302, height: 56 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { is: 'Picture', left: 14, midY: 0, width: 34, height: 34 },
  labName: { is: 'Label', ...onPaper.body, left: 18, midY: 0 },
  grpValue: {
    is: 'Group',
    right: 16,
    midY: 0,
    row: { gap: 6, alignY: 'middle' },
    parts: {
      labValue: { is: 'Label', ...onPaper.strong },
      labGain: { is: 'Label', ...onPaper.good, bold: false, size: 22, inLayout: false },
    },
  },
} satisfies Parts;

/** A property: its name on the left, its number on the right, what it gains in green. */
export class AttrRow extends Widget<typeof skin> {
  static override skin: object = skin;

  get label() {
    return this.ui.labName.text;
  }
  set label(value: string) {
    this.ui.labName.text = value;
    this.askCommit();
  }

  get value() {
    return this.ui.labValue.text;
  }
  set value(text: string | number) {
    this.ui.labValue.text = `${text}`;
    this.askCommit();
  }

  /** As "+812"; empty for none. */
  get gain() {
    return this.ui.labGain.text;
  }
  set gain(text: string) {
    this.ui.labGain.text = text;
    this.ui.labGain.inLayout = !!text;
    this.askCommit();
  }

  get icon() {
    return this.ui.imgAttr.source;
  }
  set icon(source: Picture['source']) {
    const { imgAttr, labName } = this.ui;
    imgAttr.source = source;
    labName.left = source ? 54 : 18;
  }

  protected override commit() {
    const { labName, grpValue } = this.ui;
    fitWords(labName, onPaper.body.size, this.width - labName.left - grpValue.width - 24);
  }

  protected override resized() {
    this.commit();
  }
}
