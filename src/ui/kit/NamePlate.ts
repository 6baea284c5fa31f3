/*
 * Puts a name on a plate whose picture fills the whole widget; `text` passes straight to the
 * label.
 */
import { type Parts, Widget } from '../../engine';
import { full, onInk } from './look';

const skin = {
  self: { is: 'Self', height: 42 },
  imgBack: { is: 'Picture', ...full, source: 'kit/name-plate' },
  label: { is: 'Label', ...onInk.heading, size: 24, colour: 0xffe492, left: 40, right: 40, midY: 0 },
} satisfies Parts;

/** The name of a place on the scene. */
export class NamePlate extends Widget<typeof skin> {
  static override skin: object = skin;

  get text() {
    return this.ui.label.text;
  }
  set text(value: string) {
    this.ui.label.text = value;
  }
}
