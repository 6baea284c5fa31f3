import { CommonUtils } from '../../framework/util/CommonUtils';
import { AvatarItemView } from './AvatarItemView';
import { AvatarItemBigViewSkin } from './headSkins';

/** The same, larger; also as a round one. */
export class AvatarItemBigView extends AvatarItemView {
  static override skin: object = AvatarItemBigViewSkin;
  protected override _isBig = true;

  constructor(isCircle = false) {
    super();
    this._isCircle = isCircle;
  }

  override setRarityImg(rare?: number, isBig?: boolean): void {
    if (this._isCircle) this.ui.rarityBgImg.source = CommonUtils.getCirCleBgImgByRare_1(rare);
    else super.setRarityImg(rare, isBig);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { assistICon, data } = this;
    if (assistICon) assistICon.midY = 37;
    if (!data) return;
    const isHigh = (data.Rare ?? 0) >= 20;
    Object.assign(this.ui.rareStar, { bottom: isHigh ? -12 : 2, scale: isHigh ? 0.78 : 0.9 });
  }
}
