import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { onSetback } from '../../framework/net/setback';
import { Vopen } from '../../framework/view/ViewMgr';
import { ORE_TEAMS } from './OreConst';
import { OreModel } from './OreModel';

/** The two teams with which the player fights for pillars, or defends his own. */
export class OreArrayView extends ArrayQueueView {
  private isSaving = false;

  /** Opens the saved defence; its line-ups must be there. */
  static showArrayView(): void {
    Vopen(OreArrayView, ORE_TEAMS.map((type) => ArraySystemHelper.getArrayDisplayData(type, DEFENCE)), true, undefined, DEFENCE);
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAY_SUCCESS_EVENT', this.saved, this);
    // Refused or lost: what the player has set stays on the screen.
    onSetback(() => (this.isSaving = false), this);
  }

  override dealFight(): void {
    const { oreBattleInfo } = OreModel.ins();
    if (this.adType === DEFENCE) this.save();
    else if (oreBattleInfo) {
      const one = this.chosen(0), two = this.chosen(1);
      FightCtrl.ins().sendStartOreFight(oreBattleInfo, one.owarlist, two.owarlist, one.assist_id, two.assist_id);
    }
  }

  private save() {
    this.isSaving = true;
    FightCtrl.ins().arraySetMoreFormation(this.parseFormations());
  }

  private saved() {
    if (this.isSaving) this.closeSelf();
  }
}
