/*
 * Gives DialogLookView the background of a story: the skin puts one scenery before the parts of
 * DialogLookSkin, and the behaviour is inherited.
 */
import type { Parts } from '../../engine';
import { DialogLookSkin, DialogLookView } from '../../ui/dialog/DialogLookView';

const PlotDialogLookViewSkin = {
  imgScene: { is: 'Scenery', midY: 0, source: 'plot_base_bg_jpg' },
  ...DialogLookSkin,
} satisfies Parts;

/** The same before the scene of a story. */
export class PlotDialogLookView extends DialogLookView {
  static override skin: object = PlotDialogLookViewSkin;
  static override readonly keepUnderVisible = true;
}
