import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { typeOfSubKind } from './elements';
import type { Place, ShenPoAddItem } from './ShenPoAddItem';

/** A ring: is it open, which element does it have by itself, and what lies on it? */
export interface RingRecord {
  ring: number;
  lock: boolean;
  /** Do all four elements meet on it? */
  isLit: boolean;
  Fix: number;
  items: readonly Place[];
}

const place = { is: 'ShenPoAddItem' } as const;

const skin = {
  self: { is: 'Self', width: 208, height: 208 },
  imgLight: { is: 'Picture', left: -26, right: -26, top: -26, bottom: -26, source: 'img_shenpo_guang_png', touchable: false },
  imgRing: { is: 'Picture', ...full, touchable: false },
  imgType: { is: 'Picture', midX: 0, midY: 0, width: 48, height: 48, touchable: false },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 48, height: 56, source: 'kit/lock', touchable: false },
  // Clockwise, from the upper left.
  gpItems: {
    is: 'Group', ...full, parts: {
      item1: { ...place, left: 8, top: 8 }, item2: { ...place, right: 8, top: 8 },
      item3: { ...place, right: 8, bottom: 8 }, item4: { ...place, left: 8, bottom: 8 },
    },
  },
} satisfies Parts;

/** A ring of a soul disk, with the pieces on it. */
export class ShenPoPenItem extends BaseItemRender<RingRecord, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgLight, imgRing, imgType, imgLock, gpItems } = this.ui;
    const { ring, lock, isLit, Fix, items } = this.data;
    imgLight.visible = isLit;
    // img_shenpo_huan{1..4}_png
    imgRing.source = `img_shenpo_huan${ring}_png`;
    imgRing.greyed = !lock;
    imgRing.alpha = isLit ? 1 : 0.7;
    imgType.source = `ys_ty_${typeOfSubKind(Fix)}_png`;
    imgType.visible = gpItems.visible = lock;
    imgLock.visible = !lock;
    if (!lock) return;
    items.toSorted((a, b) => a.pos - b.pos).forEach((item, i) => {
      const child = gpItems.at(i) as ShenPoAddItem | null;
      if (child) child.data = item;
    });
  }
}
