/*
 * Shows one string as a centred label on a row back; it adds just a skin to `SoundTabItemRender`,
 * and both lists of `ProSettingView` use it.
 */
import type { Parts } from '../../engine';
import { onPaper, rowBack } from '../../ui/kit/look';
import { SoundTabItemRender } from '../../ui/tab/SoundTabItemRender';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 64 },
  imgBack: rowBack,
  label: { is: 'Label', ...onPaper.strong, midX: 0, midY: 0 },
} satisfies Parts;

/** A place to choose by its name. */
export class PlaceRow extends SoundTabItemRender<string, typeof skin> {
  static override skin: object = skin;
}
