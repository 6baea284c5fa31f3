import { Conf } from '../../framework/config/Conf';
import { MagicModel } from '../MagicModel';
import { MagicWareItem2 } from './MagicWareItem2';

/** Its slot of red points. */
const LINES = 3;

/** A magic ware among those that have lines, or from which star on it will. */
export class MagicWareItem3 extends MagicWareItem2 {
  protected override addEvents(): void {
    this.refreshOn(this.showRed, MagicModel.ins().postMagicLiens);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { labLines, imgMask, imgLock } = this.ui, { MagicInfo } = this.data;
    const isShort = (MagicInfo?.Star ?? 0) < Conf.MagicDecoratBase.MagicDecoratMinStarLv;
    labLines.visible = isShort;
    if (MagicInfo) imgMask.visible = imgLock.visible = isShort;
  }

  protected override showRed(): void {
    this.ui.imgRed.visible = this.isRedShow && MagicModel.ins().getRedPoint(LINES, this.data.Id);
  }
}
