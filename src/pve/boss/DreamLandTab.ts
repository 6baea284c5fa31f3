/*
 * A tab button whose picture and text colour follow its state, up or down. Its label property
 * reads and writes the inner label directly, so there is no second copy of the text to keep in
 * step.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 200, height: 60 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { down: { source: 'kit/tab-ink-on' } } },
  labName: { is: 'Label', ...onInk.body, bold: true, size: 26, midX: 0, midY: 0, in: { up: {}, down: { colour: 0x5a2c0c } } },
} satisfies Parts<'up' | 'down'>;

/** A tab that stands by itself: "down" is the chosen one, "up" any other. */
export class DreamLandTab extends BaseView<typeof skin> {
  static override skin: object = skin;

  get label(): string {
    return this.ui.labName.text;
  }
  set label(value: string) {
    this.ui.labName.text = value;
  }
}
