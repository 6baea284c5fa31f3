/*
 * Runs a station battle that can also end by reaching a limit. The same limits make the battle's
 * goal and the rule bar on its screen. When the battle is won without a side being wiped out, the
 * goal that was reached is worked out, marked in the bar and kept for `station`, from which both
 * result windows take their lines.
 */
import { WON } from '../../../battle/sim/fightTypes';
import { call, feature } from '../../../framework/event/features';
import { type BreakLimit, breakLimit, countedBy, type Enough, enoughOf } from '../../../battle/sim/breakLimit';
import type { DisplayRecord } from '../../../battle/sim/data/StartRecord';
import { FightView } from '../../../battle/view/FightView';
import { StationFightRuleCom } from './StationFightRuleCom';

/** What the result of a station tells besides. */
export interface Station {
  /** Before the battle. */
  readonly oldGrade: number;
  readonly killAll: boolean;
  /** What was enough. */
  readonly goal: Enough | undefined;
  readonly limit: BreakLimit;
}

/** A station of the legion: it can break before a side has fallen. */
export class LegionStationFightView extends FightView {
  static override readonly result = 'LegionStationFightResult';
  static override readonly floatPanel = 'LegionStationFightResult2';
  private rules!: StationFightRuleCom;
  private goal: Enough | undefined;
  private oldGrade = 0;

  /**
   * The controller's answer comes first, then the limit stored in the battle's display; without
   * either it is an empty object, which shows no rules.
   */
  private get limit(): BreakLimit {
    const { break_limit: known = {} } = this._fightDisplay;
    return (call('StationCtrl.getBreakLimit', this.staId) as BreakLimit | undefined) ?? known;
  }

  private get staId(): number {
    return Number(this.fightParams[0] ?? 0);
  }

  protected override setFightUI() {
    const hud = super.setFightUI();
    // Read while the battle's screen is built, because the result tells the step from this grade
    // to the next one.
    this.oldGrade = feature('StationModel')?.stationDict?.[this.staId]?.grade ?? 0;
    this.rules = hud.add(Object.assign(new StationFightRuleCom(this.limit), { y: 250 }), 0);
    return hud;
  }

  protected override goalOf(_display: DisplayRecord) {
    return breakLimit(this.limit);
  }

  override onFightFinish(result: number): void {
    super.onFightFinish(result);
    const { battle, limit } = this;
    // After a wipe-out the goal stays undefined, and `station` reports killAll instead.
    if (result !== WON || battle.entityMgr.isOneSideAllDie()) return;
    this.goal = enoughOf(limit, battle, countedBy(limit, battle));
    if (this.goal) this.rules.reach(this.goal);
  }

  /** For the windows of its result. */
  get station(): Station {
    const { oldGrade, goal, battle, limit } = this, isWon = this.fightResult?.result === WON;
    return { oldGrade, limit, goal: isWon ? goal : undefined, killAll: isWon && battle.entityMgr.isOneSideAllDie() };
  }

  protected override openResultView(): void {
    super.openResultView();
    if (this.isCutOut) call('StationCtrl.sendMainInfo');
  }

  protected override outcome() {
    // The floating panel reads the station from extData, whereas the full result window asks this
    // view for it.
    return { ...super.outcome(), extData: this.station };
  }
}
