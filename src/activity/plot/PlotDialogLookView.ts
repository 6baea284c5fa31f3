import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { DialogLookSkin, DialogLookView } from '../../ui/dialog/DialogLookView';

const PlotDialogLookViewSkin = {
  imgScene: { is: 'Picture', ...full, source: 'plot_base_bg_jpg' },
  ...DialogLookSkin,
} satisfies Parts;

/** The same before the scene of a story. */
export class PlotDialogLookView extends DialogLookView {
  static override skin: object = PlotDialogLookViewSkin;
  static override readonly keepUnderVisible = true;
}
