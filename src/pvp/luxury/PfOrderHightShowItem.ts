import { PfOrderItem } from './PfOrderItem';

/** The next level that is worth more than the others: only shown. */
export class PfOrderHightShowItem extends PfOrderItem {
  protected override dataChanged(): void {
    super.dataChanged();
    const { btnTake, btnMore, imgFinish, imgUpper, imgUpperOn, imgLower, imgLowerOn } = this.ui;
    for (const part of [btnTake, btnMore, imgFinish, imgUpper, imgUpperOn, imgLower, imgLowerOn]) part.visible = false;
  }
}
