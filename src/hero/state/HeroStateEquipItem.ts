import { HeroDetialEquipItem } from './HeroDetialEquipItem';

/** The last two places hold what belongs to him alone. */
const OWN = 4;

export class HeroStateEquipItem extends HeroDetialEquipItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.imgFrame.source = this.itemIndex < OWN ? 'img_yingxiong_goldframe_png' : 'img_yingxiong_daojukuang2_png';
  }
}
