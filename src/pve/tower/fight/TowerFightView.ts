import type { Group } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { QueueFightView } from '../../../battle/view/QueueFightView';
import { askFloor, challengeTowerWin, floorLabel, passBox, refreshBattle } from './towerFloor';

/** A floor of a tower, which one team or two fight for. The next floors go on in its place. */
export class TowerFightView extends QueueFightView {
  static override readonly fightType = undefined;
  static override readonly result = 'ToweFightResultView';
  static override readonly floatPanel = 'TowerFightResultFloatPanel';
  private readonly lab = floorLabel();
  private readonly passGroup = passBox();

  /** It begins behind other screens where the battle did whose place it takes. */
  constructor(parent: Group | null, starts: readonly StartRecord[], private readonly needCutOut = false) {
    super(parent, starts);
  }

  /** That of the first team. */
  override getFightType(): number {
    return this._dataQueue[0]!.battle_type ?? 0;
  }

  protected override get round(): number {
    return this._dataQueue.length > 1 ? super.round : 0;
  }

  override initData(): void {
    super.initData();
    if (this.needCutOut) this.cutOutFight(true);
  }

  override open(starts: readonly StartRecord[], needCutOut?: boolean): void {
    super.open(starts, needCutOut);
    this._UILayer.add(this.lab, 0);
    this._UILayer.add(this.passGroup, 1);
    this.setTowerLevel();
  }

  private setTowerLevel() {
    this.lab.text = askFloor();
  }

  protected override onFightResult(): void {
    super.onFightResult();
    // While a team is still to fight, nothing is won.
    if (!this.isBetween) refreshBattle(this.fightResult, this.getFids());
  }

  protected override outcome() {
    return { ...super.outcome(), fids: this.getFids() };
  }

  // The next floor

  override nextFight4CutOut(start: StartRecord | undefined, type: number): void {
    this.nextFightQueue4CutOut(start && [start], type);
  }

  override nextFightQueue4CutOut(starts: readonly StartRecord[] | undefined, type: number): void {
    if (type !== this.getFightType()) return;
    if (!starts?.length) return this.closeSelf();
    const kind = call('TowerModel.getSelectKind');
    FightCtrl.ins().setParams(type, [feature('TowerModel')?.currTowerNum, kind]);
    Toast.popTip(Lang.TOWER_FIGHT_TIPS);
    this.beginQueue(starts);
    this.setTowerLevel();
  }

  /** Whoever leaves after a win has climbed; whoever begins anew has not. */
  override close(isAgain?: unknown): void {
    const { fightResult } = this;
    super.close(isAgain);
    if (isAgain !== true) challengeTowerWin(fightResult, this.getFids());
  }
}
