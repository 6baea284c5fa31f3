/*
 * Lets the parent fill the row, then overwrites both colours, including those that the data asked
 * for.
 */
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { TipsEleAttrItem_1 } from './TipsEleAttrItem_1';

/** The same on ink, always white. */
export class TipsEleAttrItem_2 extends TipsEleAttrItem_1 {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.labName.colour = this.ui.labValue.colour = ColorUtil.DARK_COMMON_WHITE;
  }
}
