import { Vopen } from '../../../framework/view/ViewMgr';
import { OthersPoItem } from '../../../hero/equip/potential/OthersPoItem';
import { DawnUnrealModel } from '../DawnUnrealModel';

/** A place of the hero of the dream for something that he has learnt; a tap chooses something else. */
export class DUPoItem extends OthersPoItem {
  protected override onTap(): void {
    const { piece, place } = this.data;
    if (DawnUnrealModel.ins().isCanEquip) Vopen('DUPotentialSelectView', piece ?? place, place);
    else super.onTap();
  }
}
