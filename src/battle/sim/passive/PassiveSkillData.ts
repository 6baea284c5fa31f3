import { isOver } from '../buff/isOver';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import type { PassiveFxRow } from '../rows/PassiveFxRow';
import { fitsEvent } from './eventConditions';
import { others } from './fxTerms';
import { filterCondition } from './selfConditions';
import { type PassiveEvent, Trigger } from './triggers';

/** What the buffs of a field have kept back of heals, and the most that counts. */
export interface HealPool {
  readonly healLimit: number;
  healValue: number;
}

/** One effect of a passive skill on one fighter: when it comes, how often it came, and its timers. */
export class PassiveSkillData {
  _trigNum = 0;
  /** When it came last, on the clock of its component. */
  private lastTime = 0;
  private _curTriggerTimer = 0;

  // What events of some kinds are measured against, in percent of hit points: where the last one left the owner while
  // it waits for a fall and for a rise, where his steps are counted from, and the lowest of his enemies.
  readonly _curHPTotalAry: [falling: number, rising: number];
  _curHPEach: number;
  _enemyMinHP = -1;
  _beHitCnt21 = 0;
  _beHitCnt25 = 0;
  _rageReduceVal = 0;

  /** Milliseconds that its field still lasts. */
  private _durationTime = 0;
  private _passData63: HealPool | null = null;

  constructor(
    readonly _owner: BaseEntity, readonly row: PassiveFxRow, readonly passiveSkillId: number,
    readonly giver: BaseEntity | null = null,
  ) {
    this._curHPEach = _owner.info.hpPercent();
    this._curHPTotalAry = [this._curHPEach, 0];
  }

  /** Whether an event raises it; then it counts as having come. Every event that gets as far as the roll draws once. */
  isTrigger(event: PassiveEvent): boolean {
    const { row: { conf, conditions }, _owner: { battle, passive } } = this;
    for (let i = 0; i < conditions.length; i++) if (!filterCondition(this._owner, conditions[i]!, this)) return false;
    if (conf.MaxNum && this._trigNum >= conf.MaxNum) return false;
    if (conf.Interval && this._trigNum && !isOver(passive.time - this.lastTime, conf.Interval)) return false;
    if (battle.random.next() > (conf.Rate ?? 100) / 100 || !fitsEvent(event, this)) return false;
    this.lastTime = passive.time;
    this._trigNum++;
    return true;
  }

  update(ms: number): void {
    if (this._durationTime > 0) {
      this._durationTime -= ms;
      if (isOver(0, this._durationTime)) this.triggerComplete();
    }
    if (this.row.conf.TriggerType !== Trigger.TIMER) return;
    const [period = NaN, delay = 0] = this.row.conf.Condition ?? [];
    this._curTriggerTimer += ms;
    if (!isOver(this._curTriggerTimer, this._trigNum ? period : delay || period)) return;
    this._owner.triggerPassive(Trigger.TIMER, { passive: this });
    this._curTriggerTimer = 0;
  }

  /** The hit points of its owner changed: he can fall again from where he rose to, and the reverse. */
  onHPChange(percent: number, rose: boolean): void {
    this._curHPTotalAry[rose ? 0 : 1] = percent;
  }

  // A field in which heals are kept back, and become damage when it ends

  setPassData63(pool: HealPool): void {
    this._passData63 = pool;
  }

  /** How long the field lasts. */
  setDurationTime(ms: number): void {
    this._durationTime = ms;
    this._owner.passive.watch(this);
  }

  /** A buff that it gave kept so much healing back; answers how much room was left for it. */
  setPassDataHeal(amount: number): number {
    const pool = this._passData63;
    if (!pool) return 0;
    const room = pool.healLimit - pool.healValue;
    pool.healValue = Math.min(pool.healLimit, pool.healValue + amount);
    return room;
  }

  /** Ends the field, if there is one: [, , , buff for a full pool, , , how many, percent of the pool as damage]. */
  triggerComplete(): void {
    const { _owner: owner, _passData63: pool } = this, [, , , buffId = 0, , , count = 0, percent = 0] = this.row.fx;
    this._passData63 = null;
    this._durationTime = 0;
    if (!pool) return;
    if (pool.healValue >= pool.healLimit) for (let i = 0; i < count; i++) owner.buff.addBuff(owner, buffId);
    const enemies = others(owner), damage = (pool.healValue * percent) / 100 / enemies.length;
    for (const one of enemies) one.reduceHP(owner.info, damage, Hurt.PASSIVE);
  }
}
