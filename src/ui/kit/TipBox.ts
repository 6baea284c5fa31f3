/*
 * Puts a label on a stretched picture, 24 from the sides and 20 from top and bottom. The label
 * itself holds `text`, so there is no second copy.
 */
import { type Parts, Widget } from '../../engine';
import { full, onInk } from './look';

const skin = {
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  label: { is: 'Label', ...onInk.body, left: 24, right: 24, top: 20, bottom: 20, maxWidth: 480, lineGap: 6 },
} satisfies Parts;

/** A short explanation beside what it explains. */
export class TipBox extends Widget<typeof skin> {
  static override skin: object = skin;

  get text() {
    return this.ui.label.text;
  }
  set text(value: string) {
    this.ui.label.text = value;
  }
}
