import { Lang } from '../../framework/config/Lang';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { EquipRenderer } from '../equip/EquipRenderer';
import { MYZLCtrl } from './MYZLCtrl';

/** A bone that fits the place that is to be filled. */
export class MYZLEquipReplaceItem extends EquipRenderer {
  protected override setState(): void {
    super.setState();
    this.common.putOnBtn.label = this.selectEquipInfo ? Lang.EQUIP_REPALCE : Lang.EQUIP;
  }

  protected override onPutOnBtnHandler(): void {
    // Another place may have been tapped since.
    MYZLCtrl.ins().sendWearRock(Vmgr.getView('MYZLEquipReplaceView')!.pos, this.data.Id);
    Vclose('MYZLEquipReplaceView');
  }
}
