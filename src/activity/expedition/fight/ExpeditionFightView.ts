/*
 * Carries an expedition from wave to wave by turning each turn of the run into a request of
 * ExpeditionCtrl. The overrides supply what EndlessView leaves open: the fight type, the
 * interface, the model, and what to send when a step ends, goes on or stops.
 */
import { lineupOf } from '../../../battle/flow/lineupOf';
import type { StepResult } from '../../../pve/endless/RunModel';
import type { StepFinish } from '../../../pve/endless/StepFinish';
import { EndlessView } from '../../../pve/endless/fight/EndlessView';
import { ExpeditionCtrl } from '../ExpeditionCtrl';
import { ExpeditionModel } from '../ExpeditionModel';
import { ExpeditionFightUIView } from './ExpeditionFightUIView';

/** The waves of an expedition, one after the other, until the heroes can no more. */
export class ExpeditionFightView extends EndlessView {
  static override readonly fightType = 92;
  static override readonly hud = ExpeditionFightUIView;
  protected readonly run = ExpeditionModel.ins();

  /**
   * Is 0 as long as the fight data has no adventure.
   */
  override get round(): number {
    return this._fightData.adventure?.step ?? 0;
  }

  protected finishStep(fid: string, result: number, checked: StepFinish, assistReplace?: number): void {
    ExpeditionCtrl.ins().sendFinishFight(fid, result, checked, assistReplace);
  }

  /**
   * No result counts as the last wave here.
   */
  protected override hasNext(): boolean {
    return true;
  }

  protected goOn(_result: StepResult): void {
    const { startRecord: start } = this;
    // The lineup comes from the record the battle started with, not from the step's result;
    // without an own_assist the hero number sent is 0.
    ExpeditionCtrl.ins().sendConfirmFight(lineupOf(start), undefined, Number(start.own_assist?.hero_id ?? 0));
  }

  protected endRun(): void {
    ExpeditionCtrl.ins().sendStopFight();
  }

  protected askInfo(): void {
    ExpeditionCtrl.ins().sendGetFightStatus();
  }
}
