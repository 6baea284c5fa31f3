import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { AvatarItemView } from './AvatarItemView';
import { AvatarItemCircleViewSKin } from './headSkins';

/** A round head. */
export class AvatarItemCircleView extends AvatarItemView {
  static override skin: object = AvatarItemCircleViewSKin;

  override updateIcon(itemNo?: number, icon?: number, _paint?: string, fashion = 0): void {
    const no = itemNo || icon;
    this.ui.imageIcon.source = no ? PathUtil.getHeadImgPath(no, fashion) : null;
  }

  override setRarityImg(rare?: number): void {
    this.ui.rarityBgImg.source = CommonUtils.getCirCleBgImgByRare(rare);
  }

  override showCamp(camp: number): void {
    // img_public_camp_{1,2,3,4,5,6,8,9}_png
    this.ui.campImg.source = camp ? `img_public_camp_${camp}_png` : null;
  }
}
