import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import { EquipRenderer } from '../EquipRenderer';
import { GodEquipModel } from './GodEquipModel';

/** A piece that can be strengthened; its red dot says that it can be paid. */
export class GodEquipStrengthRpRenderer extends EquipRenderer {
  protected override setState(): void {
    super.setState();
    this.common.putOnBtn.label = Lang.MENU_STRENGTHEN;
  }

  protected override setBtnRed(): void {
    this.common.putOnBtn.red = GodEquipModel.ins().getRedPoint(3, this.data.Id);
  }

  protected override onPutOnBtnHandler(): void {
    Vopen('GodEquipStrengView', this.data);
  }
}
