/*
 * Shows either a hero or a thing in the same row. The class of the data decides which of two views
 * is filled, and the frame of a chosen row is switched separately through setSelected.
 */
import type { Parts } from '../../engine';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { iconOf } from '../equip/iconOf';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  heroItem: { is: 'AvatarItemView', x: 4, y: 4 },
  item: { is: 'BasePropItem', x: 4, y: 4 },
  imgLock: { is: 'Picture', right: 8, top: 8, width: 26, height: 30, source: 'kit/lock' },
  imgDown: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false },
} satisfies Parts;

/** A hero or a thing that can be used up. */
export class MaterialRow extends BaseItemRender<HeroItemInfo | BagItemInfo, typeof skin> {
  static override skin: object = skin;

  setSelected(on: boolean): void {
    this.ui.imgDown.visible = on;
  }

  protected override dataChanged(): void {
    const { heroItem, item, imgLock } = this.ui;
    const { data } = this;
    const hero = data instanceof HeroItemInfo ? data : null;
    // Both views are set at every change of data, the unused one to null, so nothing of a former
    // entry stays behind.
    heroItem.visible = !!hero;
    heroItem.data = hero;
    item.data = data instanceof HeroItemInfo ? null : iconOf(data);
    // For a thing, hero is null and the comparison fails, which hides the lock.
    imgLock.visible = hero?.LockType === HERO_LOCK_TYPE1;
  }
}
