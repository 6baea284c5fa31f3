/*
 * Fits the endless run to the trial, where a single step number says how far it is. For the battle
 * on screen the step comes from the fight data, for the next one from the result; requests go out
 * through EndLessTrialCtrl. In goOn either the choice of a buff opens or the next battle is
 * requested at once with the buff that the model picks.
 */
import { Vopen } from '../../../framework/view/ViewMgr';
import type { StepResult } from '../EndLessCommonModel';
import { EndLessTrialCtrl } from '../EndLessTrialCtrl';
import { EndLessTrialModel } from '../EndLessTrialModel';
import type { StepFinish } from '../StepFinish';
import { lineupOf } from '../../../battle/flow/lineupOf';
import { EndlessView } from './EndlessView';

/** The steps of the endless trial, one after the other. */
export class EndlessFightView extends EndlessView {
  static override readonly fightType = 23;
  protected readonly run = EndLessTrialModel.ins();
  protected override readonly buffView = 'EndLessTrialBuffView';

  override get round(): number {
    return this._fightData.endlessfight?.step ?? 0;
  }

  protected finishStep(fid: string, result: number, checked: StepFinish, assistReplace?: number): void {
    EndLessTrialCtrl.ins().requestEndlessFightFinish(this.round, fid, result, checked, assistReplace);
  }

  /** While nobody looks, the buff that the player likes best is taken. */
  protected goOn({ buffs = [], step = 0 }: StepResult): void {
    const { run, startRecord: start } = this;
    // Set before the branch, because both ways lead to the next battle. A result without a step
    // sets it to 0.
    run.step = step;
    if (run.allInfo.autoSatus || this.isCutOut) EndLessTrialCtrl.ins().restartEndlessFight(run.judgeBuff(buffs), lineupOf(start));
    else Vopen(this.buffView, { ...start, buffs });
  }

  protected endRun(): void {
    EndLessTrialCtrl.ins().sendOverFight();
  }

  protected askInfo(): void {
    EndLessTrialCtrl.ins().reqEndlessInfo();
  }
}
