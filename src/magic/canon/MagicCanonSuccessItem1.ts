import { MagicCanonItem2 } from './MagicCanonItem2';

/** The last place of a canon is another one. */
const LAST = 5;

/** The same where nobody asks whose it is. */
export class MagicCanonSuccessItem1 extends MagicCanonItem2 {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.imgCorner.source = this.data.magic_pos === LAST ? 'img_dengshen_jiaobiao2_png' : 'img_dengshen_jiaobiao_png';
    this.showName();
  }
}
