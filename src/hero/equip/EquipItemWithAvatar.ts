/*
 * Draws a piece of equipment with a small round portrait of its wearer in the corner. The wearer
 * is looked up in the hero model by the piece's WearId, and without one the portrait stays empty.
 */
import type { Fits, Parts, Ui } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HeroModel } from '../HeroModel';
import { iconOf } from './iconOf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';

export const equipWithAvatar = {
  self: { is: 'Self', width: 108, height: 112, childrenTouchable: false, touchable: true },
  icon: { is: 'BasePropItem', x: 4, y: 4 },
  imgRing: { is: 'Picture', right: 0, bottom: 0, width: 48, height: 48, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', right: 4, bottom: 4, width: 40, height: 40, source: 'kit/round-gold' },
  imgHead: { is: 'Picture', right: 4, bottom: 4, width: 40, height: 40 },
} satisfies Parts;

/** A piece of equipment, with the face of the hero who wears it. */
export class EquipItemWithAvatar<S extends Fits<S> = any> extends BaseItemRender<BagItemInfo, S> {
  static override skin: object = equipWithAvatar;

  protected override dataChanged(): void {
    const { icon, imgRing, imgMask, imgHead } = this.ui as unknown as Ui<typeof equipWithAvatar>;
    // The empty object stands in when no hero is found, so HeroNo is simply undefined and the ring
    // and face go away.
    const { HeroNo } = HeroModel.ins().heroInfo[Number(this.data.WearId)] ?? {};
    icon.data = this.iconOf(this.data);
    imgRing.visible = !!HeroNo;
    // Setting null clears the face left by the piece shown before.
    imgHead.source = HeroNo ? PathUtil.getAvatarSmallImgPath(HeroNo) : null;
    imgHead.clip = imgMask;
  }

  /**
   * A step of its own, so that a subclass can draw another icon and keep the portrait.
   */
  protected iconOf(piece: BagItemInfo): PropItemInfo {
    return iconOf(piece);
  }
}
