/*
 * Keeps a line of words between two pictures, all in one centred row, so the pictures move apart
 * as `text` grows.
 */
import { type Parts, Widget } from '../../engine';
import { onPaper } from './look';

const skin = {
  self: { is: 'Self', height: 40, row: { gap: 14, alignX: 'middle', alignY: 'middle' } },
  imgLeft: { is: 'Picture', source: 'kit/heading-left' },
  label: { is: 'Label', ...onPaper.heading },
  imgRight: { is: 'Picture', source: 'kit/heading-right' },
} satisfies Parts;

/** The heading of a section on paper. */
export class Heading extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    // Equal insets keep the middle of the row in the middle of its parent.
    this.left = 30;
    this.right = 30;
  }

  get text() {
    return this.ui.label.text;
  }
  set text(value: string) {
    this.ui.label.text = value;
  }
}
