/*
 * A bag cell whose red point follows the spirit tree's model instead of the general bag rules.
 */
import { BagItemRenderer } from '../../bag/BagItemRenderer';
import { SpiritTreeModel, TreeRed } from './SpiritTreeModel';

/** A cell of the spirits' bag. */
export class SpiritBagItem extends BagItemRenderer {
  protected override addEvents(): void {
    const model = SpiritTreeModel.ins();
    this.refreshOn(this.updateRed, model.postTotal, model.postSpirtCanUpInBag);
  }

  protected override updateRed(): void {
    const { Id, ItemNo } = this.data;
    // Cells that only fill up the bag have no Id and so never get a red point.
    this.ui.item.setRed(!!Id && SpiritTreeModel.ins().getRedPoint(TreeRed.IN_BAG, ItemNo));
  }
}
