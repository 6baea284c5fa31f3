import type { Group } from '../../engine';
import type { DisplayRecord, StartRecord } from '../sim/data/StartRecord';
import type { BaseEntity } from '../sim/entity/BaseEntity';
import type { BattleRecord } from '../sim/record/FightRecord';
import { FightView } from './FightView';
import { BaseFightUI } from './hud/BaseFightUI';
import { loadActions } from './loadActions';

const DRAW = 2;

/** How often each of the counted passives has worked, by its id. */
type Counts = Readonly<Record<number, number>>;

/** Hears the outcome: 1 won, 0 lost. A trial tells 2 for a draw, and all the rest. */
type Told = (result: number, hurt?: number, own?: Counts, enemy?: Counts, report?: BattleRecord) => void;

/** A battle that nobody sees: it is over as soon as it is made. */
export class SkipFightView extends FightView {
  static override readonly fightType: number | undefined = 0;
  static override readonly hud: typeof FightView.hud = BaseFightUI;
  /** What must be there before the first one. */
  static readonly ready = loadActions;
  private readonly _ownLogSkillDic: Record<number, number> = {};
  private readonly _enemyLogSkillDic: Record<number, number> = {};

  /** A trial (`_pressure`) is no matter of the server's. */
  constructor(
    parent: Group | null, start: StartRecord, private readonly _callBack: Told, private readonly _pressure = false,
    display?: DisplayRecord, private readonly _logSkills: readonly number[] = [],
  ) {
    super(parent, start, display);
    this.visible = false;
    this.addToParent();
    this.initUI();
    super.cutOutFight(true);
    this.initData();
    this.open();
    this.skipFight();
  }

  protected override async loadArt(): Promise<void> {}

  /** It stays behind. */
  override cutOutFight(): void {}

  override onTriggerPassive({ info }: BaseEntity, skillId: number): void {
    const counts = info._isMonster ? this._enemyLogSkillDic : this._ownLogSkillDic;
    if (this._logSkills.includes(skillId)) counts[skillId] = (counts[skillId] ?? 0) + 1;
  }

  override onFightEnd(result: number): void {
    if (!this._pressure) return super.onFightEnd(result);
    const { battle, _ownLogSkillDic: own, _enemyLogSkillDic: enemy } = this, { stat, record } = battle;
    const hurt = [...stat.getList('teamA'), ...stat.getList('assistA')].reduce((sum, { OutPut }) => sum + OutPut, 0);
    const isDraw = battle._realTime <= 0, report = record.createReport(result === 1);
    this.close();
    this._callBack(isDraw ? DRAW : result, hurt, own, enemy, report);
  }

  protected override onFightResult(): void {
    const { result = 0 } = this.fightResult ?? {};
    this.close();
    this._callBack(result);
  }

  protected override endWithoutResult(): void {
    this.close();
    this._callBack(0);
  }

  override close(): void {
    super.close();
    this.removeFromParent();
  }
}
