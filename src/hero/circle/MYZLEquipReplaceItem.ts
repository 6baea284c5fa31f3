import { Lang } from '../../framework/config/Lang';
import { Vclose } from '../../framework/view/ViewMgr';
import { EquipRenderer } from '../equip/EquipRenderer';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLModel } from './MYZLModel';

/** A bone that fits the place that was tapped. */
export class MYZLEquipReplaceItem extends EquipRenderer {
  protected override setState(): void {
    super.setState();
    this.common.putOnBtn.label = this.selectEquipInfo ? Lang.EQUIP_REPALCE : Lang.EQUIP;
  }

  protected override onPutOnBtnHandler(): void {
    MYZLCtrl.ins().sendWearRock(MYZLModel.ins().curStonePos, this.data.Id);
    Vclose('MYZLEquipReplaceView');
  }
}
