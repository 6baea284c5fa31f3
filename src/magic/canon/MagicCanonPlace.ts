import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { MagicCanonItem2 } from './MagicCanonItem2';

/** The middle of its picture. */
export const PLACE_MIDDLE = [55, 52] as const;

/** A place of a canon that the player fills. */
export class MagicCanonPlace extends MagicCanonItem2 {
  /** A skill has come into it. */
  playEffect(): void {
    const effect = createDB({ dbName: 'yingxiongfuneng', loopTime: 1 }, ...PLACE_MIDDLE, this);
    effect.removeAfterPlayOnce = true;
    effect.play('effect2');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showName();
    const { imgAdd, imgRed, grpName, labLockTips } = this.ui, isEmpty = !this.skillNo;
    imgAdd.visible = imgRed.visible = isEmpty;
    if (!isEmpty) return;
    labLockTips.text = Lang.CANON_EMPTY;
    grpName.visible = true;
  }
}
