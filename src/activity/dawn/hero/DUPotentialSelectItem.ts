/*
 * Turns the row of the general potential picker into one for the dream hero: it shows no red point
 * and no worn mark, and its button sends the choice for the place that the open picker holds.
 */
import { Lang } from '../../../framework/config/Lang';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { PotentialSelectItem } from '../../../hero/equip/potential/PotentialSelectItem';
import { DawnUnrealCtrl } from '../DawnUnrealCtrl';
import { DawnUnrealModel } from '../DawnUnrealModel';

/** Something that a hero of the dream could learn. */
export class DUPotentialSelectItem extends PotentialSelectItem {
  protected override setBtnRed(): void {}

  protected override setState(): void {
    const { wearItem, imgArrow, putOnBtn } = this.common;
    wearItem.visible = imgArrow.visible = false;
    putOnBtn.label = Lang.EQUIP;
  }

  /**
   * The place comes from the picker that is open, or 0 without one. Without a current hero nothing
   * is sent.
   */
  protected override putOn(): void {
    const { curHeroData } = DawnUnrealModel.ins(), { runePos = 0 } = Vmgr.getView('DUPotentialSelectView') ?? {};
    if (curHeroData) DawnUnrealCtrl.ins().sendEquipRune(curHeroData.Id, runePos, this.data.ItemNo);
  }

  protected override closePicker(): void {
    Vclose('DUPotentialSelectView');
  }
}
