/*
 * Adapts the general picker for equipment to fires: it supplies the title, the row class and the
 * item for which ways to get it are shown.
 */
import { MAGIC_ELF_EQUIP_NO, MAGIC_ELF_EQUIP_TYPE } from '../../../bag/bagConstants';
import { Conf } from '../../../framework/config/Conf';
import { Vopen } from '../../../framework/view/ViewMgr';
import { EquipReplaceView } from '../../../hero/equip/EquipReplaceView';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { RelicForceWearItem } from './RelicForceWearItem';

/** The player chooses the strange fire for a place: by the kind, or by what burns there. */
export class RelicForceWearView extends EquipReplaceView {
  override titNameSource = '';

  override open(worn: number | BagItemInfo): void {
    super.open(worn);
    this.setTitle('选择异火');
  }

  override setItemRender(): void {
    this.rowClass = RelicForceWearItem;
  }

  override onGetWayHandler(): void {
    // A number is the sub-kind itself; otherwise it is looked up from the worn item. The two
    // constants run in parallel, so the index found in one picks the entry of the other.
    const { arg } = this, kind = typeof arg === 'number' ? arg : Conf.ItemData[arg?.ItemNo ?? 0]?.SubKind;
    Vopen('ItemGetWayView', MAGIC_ELF_EQUIP_NO[MAGIC_ELF_EQUIP_TYPE.indexOf(kind ?? 0)]!);
  }
}
