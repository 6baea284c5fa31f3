import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { EquipRenderer } from './EquipRenderer';

/** A piece in place of another one, whose awakening it can take over. */
export class EquipNormalRenderer extends EquipRenderer {
  protected override putOn(): void {
    if (!Vmgr.getView('EquipReplaceView')) return;
    const { selectEquipInfo: old } = this;
    if (old?.AwakeLv) HeroCtrl.ins().sendEquipMsg(HeroModel.ins().currentHeroId, this.data.Id, old, this.data);
    else super.putOn();
  }
}
