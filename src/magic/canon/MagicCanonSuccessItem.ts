/*
 * Adds to the plain tile its name and a touch that opens the skill's tip, then closes the success
 * window. The touch reads the data afresh, so it follows the row's present place.
 */
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { MagicCanonItem2 } from './MagicCanonItem2';

/** A skill that a canon has just won. */
export class MagicCanonSuccessItem extends MagicCanonItem2 {
  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { heroId, magicNo, magic_pos } = this.data;
      Vopen('TipsMagicCanon', heroId, magicNo, magic_pos, this.skillNo, false);
      Vclose('MagicCanonActSuccess');
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showName();
  }
}
