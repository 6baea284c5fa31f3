/*
 * Draws a small text tab whose background and text colour change in the `selected` state. Its data
 * is a number, from which it looks up its label.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { full, onInk } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';

const skin = {
  self: { is: 'Self', width: 84, height: 46 },
  imgBottom: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  lblName: { is: 'Label', ...onInk.strong, size: 22, colour: onInk.body.colour, midX: 0, midY: 0, in: { selected: { colour: 0x5a2c0c } } },
} satisfies Parts<'selected'>;

/** What the list below the field shows: 1 heroes, 2 holy wares, 3 spirits, 4 pets. */
export class PeakArrayTypeTab extends SoundTabItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The numbers count from 1 and the texts from 0, so tab 2 reads entry 1. A number without a
    // text leaves the label empty.
    this.ui.lblName.text = Lang.NEW_SETTING_TIP6[this.data - 1] ?? '';
  }
}
