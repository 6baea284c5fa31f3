import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType } from '../../battle/sim/fightTypes';
import { ArrayView } from '../../hero/formation/ArrayView';
import { Lang } from '../../framework/config/Lang';
import { Toast } from '../../ui/toast/Toast';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel } from './AppointFightModel';

/** The line-up with which the player fights whom he invites, or who invites him. An invitation may wait for it. */
export class AppointFightArrayView extends ArrayView {
  private isSaving = false;

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.saved, this);
  }

  override dealFight(): void {
    const { oelflist, otrees_grade } = this._displayData, lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos }));
    const refused = () => (this.isSaving = false), assist = this.getAssistId();
    this.isSaving = true;
    FightCtrl.ins().arraySetFormation(FightType.APPOINTED, lineup, this.adType, assist, oelflist, otrees_grade, undefined, true, refused);
  }

  /** Who leaves without saving sends nothing. */
  override close(): void {
    super.close();
    AppointFightModel.ins().waiting = undefined;
  }

  /** Only what the server has taken closes it. */
  private saved(types: readonly number[]) {
    const { waiting } = AppointFightModel.ins();
    if (!this.isSaving || !types.includes(FightType.APPOINTED)) return;
    this.isSaving = false;
    this.closeSelf();
    if (waiting) AppointFightCtrl.ins().goOn(waiting);
    else Toast.popTip(Lang.ARRAYSAVESUCCESS);
  }
}
