/*
 * Fights a tower floor as a queue of battles, one for each team, and can take the next floor into
 * the same window. A win is passed to the tower's model once no team is left to fight, and closing
 * after a win may report the climb as well. The model and its helpers are reached by name through
 * call and feature, and most values read from them have a fallback for when nothing comes back.
 * Whenever a floor begins, its label and the parameters of the fight have to follow the model's
 * current floor.
 */
import { type Group, Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { StringUtils } from '../../../framework/util/StringUtils';
import { onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../flow/FightCtrl';
import type { StartRecord } from '../../sim/data/StartRecord';
import { QueueFightView } from '../QueueFightView';

const WON = 1;
const LABEL_Y = 220;

/** A floor of a tower, which one team or two fight for. The next floors go on in its place. */
export class TowerFightView extends QueueFightView {
  static override readonly fightType = undefined;
  static override readonly result = 'ToweFightResultView';
  static override readonly floatPanel = 'TowerFightResultFloatPanel';
  private readonly lab = Object.assign(new Label(), onPicture.note, { midX: 0, y: LABEL_Y });

  /** It begins behind other screens where the battle did whose place it takes. */
  constructor(parent: Group | null, starts: readonly StartRecord[], private readonly needCutOut = false) {
    super(parent, starts);
  }

  /** That of the first team. */
  override getFightType(): number {
    // The queue must hold at least one record here; a record without a type counts as 0.
    return this._dataQueue[0]!.battle_type ?? 0;
  }

  protected override get round(): number {
    // A single team has no rounds to count, so it gets 0; with two, the parent's count applies.
    return this._dataQueue.length > 1 ? super.round : 0;
  }

  override initData(): void {
    super.initData();
    // The field is assigned only after the parent's constructor has returned, so initData has to
    // run later than that.
    if (this.needCutOut) this.cutOutFight(true);
  }

  override open(starts: readonly StartRecord[], needCutOut?: boolean): void {
    super.open(starts, needCutOut);
    this._UILayer.add(this.lab, 0);
    this.setTowerLevel();
  }

  private setTowerLevel() {
    const tower = feature('TowerModel'), floor = tower?.currTowerNum;
    const task = call('TowerHelper.getTowOpenConfByKind', call('TowerModel.getSelectKind'))?.PassTaskType;
    // Asks for the task only if the selected kind of tower has a row that names one.
    if (task) call('TaskCtrl.requestTaskInfo', task);
    this.lab.text = floor ? StringUtils.format(Lang.TOWER_PASS_LEVEL, floor) : '';
  }

  protected override onFightResult(): void {
    super.onFightResult();
    const { fightResult } = this, [fId, fId2] = this.getFids();
    // While a team is still to fight, nothing is won.
    if (!fightResult || fightResult.result !== WON || this.isBetween) return;
    const { towerLv: lv, towerKind: kind } = fightResult;
    call('TowerModel.refreshBattle', { lv, kind, recode: { lv, fId, fId2 } });
  }

  protected override outcome() {
    return { ...super.outcome(), fids: this.getFids() };
  }

  // The next floor

  override nextFight4CutOut(start: StartRecord | undefined, type: number): void {
    // A missing start is passed on as it is, not wrapped in a list, so that it reaches the branch
    // that closes the window.
    this.nextFightQueue4CutOut(start && [start], type);
  }

  override nextFightQueue4CutOut(starts: readonly StartRecord[] | undefined, type: number): void {
    // An answer meant for another type of fight leaves this window as it is.
    if (type !== this.getFightType()) return;
    if (!starts?.length) return this.closeSelf();
    const kind = call('TowerModel.getSelectKind');
    // The parameters take the model's current floor and kind, so they belong to the floor about to
    // begin and not to the one just fought.
    FightCtrl.ins().setParams(type, [feature('TowerModel')?.currTowerNum, kind]);
    Toast.popTip(Lang.TOWER_FIGHT_TIPS);
    this.beginQueue(starts);
    this.setTowerLevel();
  }

  /** Whoever leaves after a win has climbed; whoever begins anew has not. */
  override close(isAgain?: unknown): void {
    // Read before the parent closes, so that the checks below do not depend on what closing does
    // to it.
    const { fightResult } = this;
    super.close(isAgain);
    // Only the value true itself means beginning anew; anything else passed in counts as leaving.
    if (isAgain === true || fightResult?.result !== WON) return;
    const { towerLv } = fightResult;
    // Reports only a win that reaches the model's current floor: with 13 there, a win at level 12
    // counts (12 + 1 >= 13) and one at 11 does not. Without the model the limit is infinite and
    // nothing is reported.
    if (towerLv + 1 >= (feature('TowerModel')?.currTowerNum ?? Infinity)) call('TowerModel.challengeTowerWin', towerLv, this.getFids());
  }
}
