import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import { type BuffRow, End } from '../rows/BuffRow';

/** The classes of buffs, `Type`. */
export const BuffType = { HELP: 1, HARM: 2 } as const;

/** What whoever adds a buff can give along: a dividing line of the field, or the amount of a shield. */
export type BuffParams = readonly number[];

/**
 * A buff that one fighter put on another. It ends by itself and carries flags; what else it does is in the classes that
 * `buffClasses.ts` names by effect type.
 */
export class BaseBuff {
  _durationTime = 0;
  _extendTimeCnt = 0;
  /** It ended because its time was over. */
  _normalEnd = false;
  _disperRemove = false;
  _isRemoved = false;
  protected endValue1 = this.row.endValue1;
  protected endValue2 = this.row.endValue2;
  private readonly subjoined: BaseBuff[] = [];

  constructor(
    readonly _originer: BaseEntity, readonly _owner: BaseEntity, readonly row: BuffRow, readonly params: BuffParams,
  ) {}

  get id(): number {
    return this.row.id;
  }

  /** Takes effect; false where it cannot, and is not added. */
  init(): boolean {
    return true;
  }

  /** Has ended: takes back what it did. */
  stop(): void {
    this._isRemoved = true;
    if (!this.subjoined.length) return;
    const { buff, battle } = this._owner;
    battle.nextStep(() => {
      for (const one of this.subjoined) buff.removeBuff(one);
    });
  }

  updata(ms: number): void {
    const { endType1, endType2 } = this.row;
    if (endType1 === End.TIME) this.age(ms, this.endValue1);
    if (endType2 === End.TIME && !this._isRemoved) this.age(ms, this.endValue2);
  }

  private age(ms: number, end: number) {
    this._durationTime += ms;
    if (this._durationTime < end || !(end >= 0)) return;
    this._normalEnd = true;
    this.removeSelf();
  }

  removeSelf(): void {
    this._owner.buff.removeBuff(this);
  }

  extendBuffTime(ms: number): void {
    this.endValue1 += ms;
    this.endValue2 += ms;
    this._extendTimeCnt++;
  }

  /** Begins its time anew. */
  cover(): void {
    this._durationTime = 0;
  }

  /** Leaves with this one. */
  setSubjoinBuff(buff: BaseBuff): void {
    this.subjoined.push(buff);
  }

  isRemoveWithDie(entity: BaseEntity): boolean {
    return this.endsBy(End.GIVER) && this._originer === entity;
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

  // What the classes do at their moments

  /** Damage comes; answers what is left of it. */
  onDamange(_damage: number, _attacker: EntityInfo): number {
    return 0;
  }

  /** The amount of one tick, and whether one is due. */
  getValue(): number {
    return 0;
  }

  checkTrigger(_ms: number): boolean {
    return false;
  }

  trigger(_amount: number): void {}

  setTriggerTime(): void {}
}
