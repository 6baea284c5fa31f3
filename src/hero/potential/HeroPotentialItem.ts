import { BagModel } from '../../bag/BagModel';
import { PathUtil } from '../../framework/util/PathUtil';
import { HeroDetialEquipItem } from '../state/HeroDetialEquipItem';

/** Its places are those of the sub-kinds from here on. */
const FIRST = 601;

/** A place for an art that a hero has learnt. */
export class HeroPotentialItem extends HeroDetialEquipItem {
  protected override dataChanged(): void {
    const { imgFrame, imgEmpty } = this.ui;
    const [learnt] = BagModel.ins().getEquipArrByHeroIdAnSubKind(this.data, FIRST + this.itemIndex);
    imgFrame.source = 'img_yingxiong_daojukuang2_png';
    imgEmpty.source = learnt ? PathUtil.getIconPath(learnt.ItemNo) : 'icon/item/skill_book.png';
    imgEmpty.greyed = !learnt;
    imgEmpty.alpha = learnt ? 1 : 0.5;
  }

  protected override showRed(): void {}
}
