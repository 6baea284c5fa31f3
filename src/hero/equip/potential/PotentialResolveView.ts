/*
 * Fits the smelting window to potential pieces: it says which pieces are offered, which bag events
 * refresh them and how the chosen ones are sent.
 */
import { BagModel } from '../../../bag/BagModel';
import { SmeltWin } from '../../../bag/smelt/SmeltWin';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { PotentialCtrl } from './PotentialCtrl';

/** Melts pieces down that no hero has learnt. */
export class PotentialResolveView extends SmeltWin {
  override initUI(): void {
    super.initUI();
    const bag = BagModel.ins();
    this.refreshOn(this.refresh, bag.postUpdatePotentialItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  protected override pieces(): BagItemInfo[] {
    return BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.POTENTIAL], undefined, true);
  }

  protected override send(ids: number[]): void {
    // Every id goes out as one piece, so [4, 7] becomes two entries with Cnt 1.
    PotentialCtrl.ins().sendResolve(ids.map((EquipId) => ({ EquipId, Cnt: 1 })));
  }
}
