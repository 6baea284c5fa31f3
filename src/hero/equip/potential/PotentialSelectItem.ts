/*
 * Gives the equipment row its handlers for a potential piece: showing the tip, putting it on and
 * closing the picker.
 */
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../HeroModel';
import { EquipRenderer } from '../EquipRenderer';
import { PotentialCtrl } from './PotentialCtrl';
import { PotentialModel } from './PotentialModel';

/** Something that a hero could learn. */
export class PotentialSelectItem extends EquipRenderer {
  protected override onItemBtnHandler(): void {
    Vopen('TipPotential', this.data, false);
  }

  protected override putOn(): void {
    // The target place is read from poSeIndex at this moment, so it must be set beforehand.
    PotentialCtrl.ins().potWear(HeroModel.ins().currentHeroId, this.data.Id, PotentialModel.ins().poSeIndex);
  }

  protected override closePicker(): void {
    Vclose('PotentialSelectView');
  }
}
