/*
 * Draws a place that can be locked, adding a lock and a dark plate to the common stone skin. The
 * model decides by circle id whether the place is open, and that answer steers both the look and
 * the tap.
 */
import type { Parts, Ui } from '../../engine';
import { BaseMYZLStoneRender, stoneSkin } from './BaseMYZLStoneRender';

const skin = {
  ...stoneSkin,
  imgMask: { is: 'Plate', midX: 0, top: 6, width: 100, height: 100, corner: 50, colour: 0x0c0a20, alpha: 0.45, touchable: false },
  imgLock: { is: 'Picture', midX: 0, top: 32, width: 42, height: 48, source: 'kit/lock', touchable: false },
} satisfies Parts;

/** The last place of a circle, which opens late. */
export class MYZLStoneRender2 extends BaseMYZLStoneRender {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    const { imgLock, imgMask, imgAdd } = this.ui as unknown as Ui<typeof skin>;
    const isOpen = this.model.isSpecialOpen(this.data.circleId);
    imgLock.visible = !isOpen;
    // Must follow super.dataChanged(), whose setting of imgAdd it overrides while the place is
    // locked.
    if (!isOpen) imgAdd.visible = false;
    imgMask.visible = !this.bagItem?.Id;
  }

  protected override onTap(): void {
    if (this.model.isSpecialOpen(this.data.circleId, true)) super.onTap();
  }
}
