import type { BagItemInfo } from '../records/BagItemInfo';
import type { PropItemInfo } from '../records/PropItemInfo';
import { BagHelp } from './BagHelp';
import { BagItemRenderer } from './BagItemRenderer';

/** A cell with fragments: how many there are of those that are needed. */
export class BagItemRenderer1 extends BagItemRenderer {
  protected override iconOf(stack: BagItemInfo): PropItemInfo {
    return Object.assign(super.iconOf(stack), { needNum: BagHelp.getMergeCount(stack.ItemNo) });
  }
}
