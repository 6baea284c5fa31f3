/*
 * Supplies the melting window with god equipment from the bag and sends the chosen ids to
 * GodEquipCtrl. The window refreshes when god equipment changes or the whole bag arrives, so
 * melted pieces leave the list.
 */
import { BagModel } from '../../../bag/BagModel';
import { SmeltWin } from '../../../bag/smelt/SmeltWin';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { GodEquipCtrl } from './GodEquipCtrl';

/** Melts god equipment down that nobody wears. */
export class GodEquipResolveView extends SmeltWin {
  override initUI(): void {
    super.initUI();
    const bag = BagModel.ins();
    this.refreshOn(this.refresh, bag.postUpdateGodEquipItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  protected override pieces(): BagItemInfo[] {
    return BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.HOLY_DRESS], undefined, true);
  }

  protected override send(ids: number[]): void {
    GodEquipCtrl.ins().sendSmelt(ids);
  }
}
