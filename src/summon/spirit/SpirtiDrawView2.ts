import type { Parts } from '../../engine';
import { SpiritDrawSkin, SpirtiDrawView } from './SpirtiDrawView';

export const SpiritDraw1Skin = {
  ...SpiritDrawSkin,
  btnFind: { is: 'IconButton', right: 20, top: 40, icon: 'icon/funcicons/search.png' },
} satisfies Parts;

/** The same before a ground of its own. */
export class SpirtiDrawView2 extends SpirtiDrawView {
  static override skin: object = SpiritDraw1Skin;

  protected override showRare(rare: number): void {
    this.ui.imgRare.source = `img_lingchong_pingzhi${rare}_png`;
  }
}
