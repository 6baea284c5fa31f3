import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MagicWareInfo } from '../MagicWareInfo';
import { MagicModel } from '../MagicModel';
import { MagicWareItemSkin } from './MagicWareItemSkin';

const MAIN = 1;
/** Its slot of red points. */
const WARES = 2;

/** A magic ware among others: whether the player owns it, and where it stands in the box. */
export class MagicWareItem extends BaseItemRender<MagicWareInfo, typeof MagicWareItemSkin> {
  static override skin: object = MagicWareItemSkin;
  isRedShow = true;

  /** Shows an empty place. */
  setNull(): void {
    const { item, imgMask, imgLock, imgPos, imgSel, imgRed } = this.ui;
    for (const part of [imgMask, imgLock, imgSel, imgRed]) part.visible = false;
    imgPos.source = null;
    item.data = null;
  }

  /** The place in which the ware stands; 0 for none. */
  protected get place(): number {
    return MagicModel.ins().checkMagicDisplayerById(this.data.Id);
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, MagicModel.ins().postMagic);
  }

  protected override dataChanged(): void {
    const { item, imgMask, imgLock, imgPos } = this.ui, { place, data } = this;
    item.data = data;
    imgMask.visible = imgLock.visible = !data.isAct;
    imgPos.source = place ? (place === MAIN ? 'img_fabao_zhuzhanwei_png' : 'img_fabao_xiezhanwei_png') : null;
    this.showRed();
    item.showLinesBefore();
  }

  protected showRed(): void {
    this.ui.imgRed.visible = this.isRedShow && MagicModel.ins().getRedPoint(WARES, this.data.Id);
  }
}
