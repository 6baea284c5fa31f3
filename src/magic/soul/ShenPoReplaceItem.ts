import { Vclose } from '../../framework/view/ViewMgr';
import { EquipRenderer } from '../../hero/equip/EquipRenderer';
import { HeroModel } from '../../hero/HeroModel';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

/** A soul piece that could lie at the place. */
export class ShenPoReplaceItem extends EquipRenderer {
  protected override onPutOnBtnHandler(): void {
    if (this.isOwn) UniverseCtrl.ins().godsoulOffReq(this.data.Id);
    else this.putOn();
    this.closePicker();
  }

  /** Where another one would go, that one's place is meant, from wherever the picker was opened. */
  protected override putOn(): void {
    const { selectEquipInfo: old } = this;
    const hero = Number(old?.WearId) || HeroModel.ins().currentHeroId, pos = old?.Pos || UniverseModel.ins().recordPos;
    if (hero && pos) UniverseCtrl.ins().godsoulWearReq(hero, this.data.Id, pos);
  }

  protected override closePicker(): void {
    Vclose('ShenPoReplaceView');
  }
}
