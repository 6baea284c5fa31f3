import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import type { PassiveSkillData } from '../passive/PassiveSkillData';
import { FightConst } from '../FightConst';
import { type BuffRow, End } from '../rows/BuffRow';
import { isOver } from './isOver';

/** The classes of buffs, `Type`. */
export const BuffType = { HELP: 1, HARM: 2 } as const;

/** What whoever adds a buff can give along: a dividing line of the field, or the amount of a shield. */
export type BuffParams = readonly number[];

/** These tick at once only when the fighter has none of them yet. */
const INTERVAL: readonly number[] = [4, 17, 18, 19, 31];

/**
 * A buff that one fighter put on another. It ends by itself and carries flags; what else it does is in the classes that
 * `buffClasses.ts` names by effect type. They override `init` and `stop`, and the hooks at the end.
 */
export class BaseBuff {
  /** How long it is there, in steps: whole numbers need no memory. */
  _durationSteps = 0;
  _extendTimeCnt = 0;
  /** It ended because its time was over. */
  _normalEnd = false;
  /** It was dispelled. */
  _disperRemove = false;
  _isRemoved = false;
  /** The passive that gave it, where that one counts what it does. */
  _releationPassive: PassiveSkillData | null = null;
  /** Its owner must stand on his own side of this line; a class that knows one takes it from `params`. */
  protected _halfArenaX: number | undefined;
  private _halfAffect: boolean | undefined;
  /** Milliseconds between two ticks. */
  protected _intervalTime = 0;
  private endValue1: number;
  private endValue2: number;
  private readonly subjoined: BaseBuff[] = [];

  constructor(
    readonly _originer: BaseEntity, readonly _owner: BaseEntity, readonly row: BuffRow, readonly params: BuffParams,
  ) {
    this.endValue1 = row.endValue1;
    this.endValue2 = row.endValue2;
  }

  get id(): number {
    return this.row.id;
  }

  get isInterval(): boolean {
    return INTERVAL.includes(this.row.fxType);
  }

  /** Takes effect; false where it cannot, and is not added. */
  init(): boolean {
    return true;
  }

  /** Has ended: takes back what it did. What came with it leaves a step later. */
  stop(): void {
    this._isRemoved = true;
    this._releationPassive = null;
    const { buff, battle } = this._owner;
    battle.nextStep(() => {
      for (const one of this.subjoined) buff.removeBuff(one);
    });
  }

  /** Lets a step pass. */
  updata(): void {
    // Two ends by time share one clock, and each lets it run.
    if (this.row.endType1 === End.TIME) this.age(this.endValue1);
    if (this.row.endType2 === End.TIME && !this._isRemoved) this.age(this.endValue2);
    if (this._halfArenaX === undefined || this._isRemoved) return;
    const affects = this.checkHalfArena();
    if (affects === this._halfAffect) return;
    this._halfAffect = affects;
    this._owner.buff.effects.setEffectVisible(this.id, affects);
  }

  private age(end: number) {
    if (!isOver(++this._durationSteps * FightConst.FRAME_INTERVAL, end)) return;
    this._normalEnd = true;
    this.removeSelf();
  }

  /** Milliseconds until its time is over; 0 where no time ends it. */
  getLeftTime(): number {
    const { endType1, endType2 } = this.row, passed = this._durationSteps * FightConst.FRAME_INTERVAL;
    const end = endType1 === End.TIME ? this.endValue1 : endType2 === End.TIME ? this.endValue2 : 0;
    return Math.max(0, end - passed);
  }

  removeSelf(): void {
    this._owner.buff.removeBuff(this);
  }

  extendBuffTime(ms: number): void {
    if (this.row.endType1 === End.TIME) this.endValue1 += ms;
    if (this.row.endType2 === End.TIME) this.endValue2 += ms;
    this._extendTimeCnt++;
  }

  /** Begins its time anew. */
  cover(): void {
    this._durationSteps = 0;
  }

  /** That buff leaves with this one. */
  setSubjoinBuff(buff: BaseBuff): void {
    this.subjoined.push(buff);
  }

  isRemoveWithDie(entity: BaseEntity): boolean {
    return this._originer === entity && this.endsBy(End.GIVER);
  }

  /** It survives the death of its owner. */
  isKeepupFight(): boolean {
    return this.endsBy(End.GIVER) || this.endsBy(End.NEVER);
  }

  isKeepupSkill(): boolean {
    return this.endsBy(End.SKILL);
  }

  isDurationEnd(): boolean {
    return this.endsBy(End.TIME);
  }

  private endsBy(type: number) {
    return this.row.endType1 === type || this.row.endType2 === type;
  }

  /** What all its ticks do together. */
  getDurationHurt(): number {
    const { endType1, endType2 } = this.row, value = this.getValue();
    if ((endType1 || endType2) !== End.TIME || !this._intervalTime || !value) return 0;
    return ((this.endValue1 || this.endValue2) * value) / this._intervalTime;
  }

  /** Whether its owner stands on his own side of the line. */
  checkHalfArena(): boolean {
    const { _halfArenaX: line, _owner: { _x, info } } = this;
    return line === undefined || (info._isMonster ? _x >= line : _x < line);
  }

  // Hooks: what classes do at their moments. `BuffComponent` calls most of them for one effect type alone.

  /** Damage comes to a buff that is a shield; answers what is left. Without a class of its own it takes all. */
  onDamange(_damage: number, _attacker: EntityInfo): number {
    return 0;
  }

  /** The amount of one tick. */
  getValue(): number {
    return 0;
  }

  /** Lets its ticks come nearer; true when one is due. */
  checkTrigger(): boolean {
    return false;
  }

  /** Does one tick. */
  trigger(_amount: number): void {}

  /** Waits a whole interval again. */
  setTriggerTime(): void {}

  /** A skill hit its owner. */
  saveHurt(_damage: number, _skillType: number): void {}

  /** It has stored all it can. */
  isFinish(): boolean {
    return false;
  }

  /** Takes its part of a damage that comes to its owner; answers how much he is spared. */
  allocHurt(_attacker: EntityInfo, _damage: number): number {
    return 0;
  }

  /** Its owner did damage with a skill. */
  backBite(_damage: number): void {}

  /** A loss of hit points that buffs turn into healing; answers what it leaves to the next one. */
  touchBuff64(loss: number): number {
    return loss;
  }

  /** Its owner is healed: the percentage that it adds. */
  getBuff60Val(_amount: number, _isInterval: boolean): number {
    return 0;
  }

  /** It did the one thing that it was there for, and is about to leave. */
  earlyTerminate(): void {}
}
