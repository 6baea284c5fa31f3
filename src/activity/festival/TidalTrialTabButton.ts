import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';

const TidalTrialTabButtonSkin = {
  self: { is: 'Self', width: 180, height: 64 },
  imgBack: rowBack,
  labText: { is: 'Label', ...onPaper.strong, midX: 0, midY: 0 },
} satisfies Parts;

/** A tab of the tidal trial; its data is what stands on it. */
export class TidalTrialTabButton extends BaseItemRender<string, typeof TidalTrialTabButtonSkin> {
  static override skin: object = TidalTrialTabButtonSkin;

  protected override dataChanged(): void {
    this.ui.labText.text = this.data;
  }
}
