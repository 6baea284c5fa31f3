/*
 * Fits the endless run to the camps: layer and wave are read from the fight data, while results,
 * next battles and the end of the run go out through EndLessCampCtrl. These methods are hooks for
 * EndlessView. In goOn the run takes one of three ways: the view closes, the choice of a buff
 * opens, or the next battle is requested at once.
 */
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { EndLessCampCtrl, NEXT_LAYER } from '../EndLessCampCtrl';
import { EndLessCampHelp } from '../EndLessCampHelp';
import { EndLessCampModel } from '../EndLessCampModel';
import type { StepResult } from '../EndLessCommonModel';
import type { StepFinish } from '../StepFinish';
import { EndlessView } from './EndlessView';
import { lineupOf } from '../../../battle/flow/lineupOf';

/** The waves of a camp's layers, one after the other. */
export class EndlessCampFightView extends EndlessView {
  static override readonly fightType = 41;
  protected readonly run = EndLessCampModel.ins();
  protected override readonly buffView = 'EndLessCampBuffView';

  private get place() {
    return this._fightData.camplongfight ?? {};
  }

  protected override get round(): number {
    return this.place.wave ?? 0;
  }

  protected finishStep(fid: string, result: number, checked: StepFinish, assistReplace?: number): void {
    EndLessCampCtrl.ins().requestEndlessFightFinish(this.place.level ?? 0, this.round, fid, result, checked, assistReplace);
  }

  /** The next layer begins here too, if those who fight are whom it wants. While nobody looks, the buff that the player likes best is taken. */
  protected goOn({ buffs = [], level = 0, wave = 0 }: StepResult): void {
    // The fight data still describes the battle just fought, so another level in the result means
    // that a new layer begins.
    const { run, startRecord: start } = this, isNextLayer = level !== this.place.level, ctrl = EndLessCampCtrl.ins();
    if (isNextLayer && !this.meets(level)) return Vclose(this);
    if (!run.autoStatus && !this.isCutOut) return void Vopen(this.buffView, { ...start, buffs, wave }, undefined, undefined, isNextLayer);
    const buff = run.judgeBuff(buffs), lineup = lineupOf(start), assist = Number(start.own_assist?.hero_id ?? 0);
    // A new layer is requested as a fight of its own, marked NEXT_LAYER, while a further wave
    // restarts within the same layer.
    if (isNextLayer) ctrl.requestEndlessFight(buff, lineup, undefined, assist, NEXT_LAYER);
    else ctrl.restartEndlessFight(buff, lineup, undefined, assist);
  }

  private meets(layer: number): boolean {
    const { LimitCamp, LimitCount } = EndLessCampHelp.getLimitCnf(this.run.allInfo.camp ?? 0, layer);
    // Both ids are turned into text, so that a number and a string of the same value match.
    const { leftSide = [], leftAssist } = this.place, dead = this.battle.entityMgr.getDieOneSide(false).map(({ info }) => `${info._objectId}`);
    const all = [...leftSide, ...(leftAssist ? [leftAssist] : [])].filter(({ enemy_id }) => !dead.includes(`${enemy_id}`));
    // The assisting hero counts like the others, and the dead do not count. With a LimitCount of
    // 3, four survivors of whom two belong to a wanted camp are not enough, and goOn closes the
    // view.
    return all.filter(({ camp = 0 }) => LimitCamp.includes(camp)).length >= LimitCount;
  }

  protected endRun(): void {
    EndLessCampCtrl.ins().sendOverFight();
  }

  protected askInfo(): void {
    EndLessCampCtrl.ins().reqEndlessInfo();
  }
}
