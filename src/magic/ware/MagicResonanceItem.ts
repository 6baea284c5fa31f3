import { Picture } from '../../engine';
import { MagicItem } from './MagicItem';

/** A ware of a pair, with a lock while the pair cannot be woken. */
export class MagicResonanceItem extends MagicItem {
  private imgLock: Picture | undefined;

  setActiveStatus(isLocked: boolean): void {
    if (isLocked) this.imgLock ??= this.add(Object.assign(new Picture('img_public_suo_2_png'), { top: 0, right: 2, scale: 0.65 }));
    if (this.imgLock) this.imgLock.visible = isLocked;
  }
}
