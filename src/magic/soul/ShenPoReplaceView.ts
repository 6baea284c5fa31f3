import { BagModel } from '../../bag/BagModel';
import { Vopen } from '../../framework/view/ViewMgr';
import { copyOf, EquipReplaceView } from '../../hero/equip/EquipReplaceView';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { souls } from './elements';
import { ShenPoReplaceItem } from './ShenPoReplaceItem';

/** Its ways are those of all pieces. */
const ANY_PIECE = 160001;

/** The player chooses a soul piece for a place. */
export class ShenPoReplaceView extends EquipReplaceView {
  override readonly kindArr = [ItemKind.SOUL];

  /** Pieces of all elements fit, whoever wears them. */
  override getEquipArrByIndex(): BagItemInfo[] {
    return BagModel.ins().getBagArrByGoodsKindAndSubKind(this.kindArr, souls).map(copyOf);
  }

  override setItemRender(): void {
    this.rowClass = ShenPoReplaceItem;
  }

  override onGetWayHandler(): void {
    Vopen('ItemGetWayView', ANY_PIECE);
  }
}
