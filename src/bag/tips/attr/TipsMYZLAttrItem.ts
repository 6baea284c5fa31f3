import { TipsEleAttrItem } from './TipsEleAttrItem';

/** What a circle of bones gives; its icon is grey until it is complete. */
export class TipsMYZLAttrItem extends TipsEleAttrItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.imgAttr.greyed = !this.data?.extra?.isActivate;
  }
}
