/*
 * Lets the player edit the attacking line-up for this contest and turns the fight button of the
 * base view into a save. dealFight sends the line-up and marks a save as pending; the array event
 * that follows is taken as its success, shows a toast and closes the view.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { ArrayView } from '../../hero/formation/ArrayView';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';

/** The line-up with which the player takes part. It is kept, and no battle follows. */
export class SkyPeakArrayView extends ArrayView {
  private isSaving = false;

  static showArrayView(): void {
    Vopen(SkyPeakArrayView, ArraySystemHelper.getArrayDisplayData(FightType.SKY_PEAK, ATTACK), true, FightType.SKY_PEAK, ATTACK);
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.saved, this);
  }

  override dealFight(): void {
    const { oelflist, otrees_grade } = this._displayData, lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos }));
    this.isSaving = true;
    // Clears the mark without closing, so the player can go on editing and a later array event is
    // not mistaken for this save.
    const refused = () => (this.isSaving = false), assist = this.getAssistId();
    FightCtrl.ins().arraySetFormation(FightType.SKY_PEAK, lineup, ATTACK, assist, oelflist, otrees_grade, undefined, true, refused);
  }

  /** Only what the server has taken closes it. */
  private saved(types: readonly number[]) {
    // The event carries a list of fight types and may concern another line-up, so both the pending
    // mark and the type must fit.
    if (!this.isSaving || !types.includes(FightType.SKY_PEAK)) return;
    this.isSaving = false;
    Toast.popTip(Lang.ARRAYSAVESUCCESS);
    this.closeSelf();
  }
}
