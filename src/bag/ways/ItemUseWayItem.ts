/*
 * Draws a way as ItemGetWayItem does, but closes its own window first and then jumps.
 */
import { Vclose } from '../../framework/view/ViewMgr';
import { ItemGetWayItem } from './ItemGetWayItem';
import { ItemGetWayJump } from './ItemGetWayJump';

/** A way to use something. */
export class ItemUseWayItem extends ItemGetWayItem {
  protected override go(): void {
    Vclose('ItemUseWayView');
    ItemGetWayJump.jumpFun(this.data);
  }
}
