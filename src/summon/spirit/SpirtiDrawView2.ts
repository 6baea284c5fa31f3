import { SpirtiDrawView } from './SpirtiDrawView';

/** The same before a ground of its own. */
export class SpirtiDrawView2 extends SpirtiDrawView {
  protected override showRare(rare: number): void {
    // img_lingchong_pingzhi{1..3}_png
    this.ui.imgRare.source = `img_lingchong_pingzhi${rare}_png`;
  }
}
