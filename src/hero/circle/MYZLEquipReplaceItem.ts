/*
 * Adapts the common equipment row to bones: the button sends the bone to the place named in the
 * row's `param` and closes the window.
 */
import { Lang } from '../../framework/config/Lang';
import { Vclose } from '../../framework/view/ViewMgr';
import { EquipRenderer } from '../equip/EquipRenderer';
import { MYZLCtrl } from './MYZLCtrl';
import type { BoneCandidate } from './MYZLEquipReplaceView';

/** A bone that fits the place that is to be filled. */
export class MYZLEquipReplaceItem extends EquipRenderer {
  protected override setState(): void {
    super.setState();
    this.common.putOnBtn.label = this.selectEquipInfo ? Lang.EQUIP_REPALCE : Lang.EQUIP;
  }

  protected override onPutOnBtnHandler(): void {
    // The list view puts this on each bone; without it the row would not know the target place.
    const { pos }: BoneCandidate = this.data.param;
    MYZLCtrl.ins().sendWearRock(pos, this.data.Id);
    Vclose('MYZLEquipReplaceView');
  }
}
