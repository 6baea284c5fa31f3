/*
 * Makes a row of the fire picker put its fire on or take it off, and closes the picker right after
 * the request.
 */
import { Vclose } from '../../../framework/view/ViewMgr';
import { EquipRenderer } from '../../../hero/equip/EquipRenderer';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';

const NOTHING = 0;

/** A strange fire that could burn there. */
export class RelicForceWearItem extends EquipRenderer {
  protected override setState(): void {
    super.setState();
    this.common.wearItem.visible = false;
  }

  protected override onPutOnBtnHandler(): void {
    const { Id, ItemNo } = this.data;
    // For the fire already worn there, 0 is sent in place of its id, which empties the slot.
    RelicCtrl.ins().sendWearMsg(this.isOwn ? NOTHING : Id, RelicHelp.getSlotByItemNo(ItemNo));
    this.closePicker();
  }

  protected override closePicker(): void {
    Vclose('RelicForceWearView');
  }
}
