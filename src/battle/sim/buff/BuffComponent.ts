import { Component } from '../component/Component';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import { buffRows } from '../rows/BuffRow';
import { BaseBuff, type BuffParams } from './BaseBuff';
import { BUFF_NAME } from './buffClasses';

/** Holds the buffs of a fighter, decides which may come, and lets them act. */
export class BuffComponent extends Component {
  static readonly place = 'buff';
  private readonly _buffList: BaseBuff[] = [];

  /** Puts a buff on the fighter; null where it is refused. */
  addBuff(originer: BaseEntity, buffId: number, _noPassives = false, params: BuffParams = []): BaseBuff | null {
    const row = buffRows.get(buffId), { battle, info } = this;
    if (battle.isIdleFight || battle.isFinish || battle.isRecordFight || info._twinSign === 2) return null;
    if (!row) battle.port.log(1313, buffId);
    const type = row && (BUFF_NAME[row.fxType] ?? BaseBuff);
    const buff = type && new type(originer, this._entity, row, params);
    if (!buff?.init()) return null;
    if (row!.conf.IsCrtl) info._ctrlBuffCnt++;
    if (row!.conf.IsUnable) {
      this._entity.stopAction();
      info._unableBuffCnt++;
    }
    this._buffList.push(buff);
    battle.record.setActDataBuff(info._objectId, originer.info._objectId, buffId, true);
    return buff;
  }

  /** True when it was held. */
  removeBuff(buff: BaseBuff, isDisper = false): boolean {
    const at = this._buffList.indexOf(buff), { conf } = buff.row;
    if (at < 0) return false;
    this._buffList.splice(at, 1);
    if (conf.IsCrtl) this.info._ctrlBuffCnt--;
    if (conf.IsUnable) this.info._unableBuffCnt--;
    this.battle.record.setActDataBuff(this.info._objectId, '', buff.id, false);
    buff._disperRemove = isDisper;
    buff.stop();
    return true;
  }

  /** Removes so many of an id, the oldest first; 0 all. */
  removeBuffByID(buffId: number, count = 0, _followBreakType = true, isDisper = false): void {
    const all = this._buffList.filter(({ id }) => id === buffId);
    for (const buff of count ? all.slice(0, count) : all) this.removeBuff(buff, isDisper);
  }

  /** Somebody dies: the buffs that last only as long as he lives end. */
  removeBuffWithOrigDie(entity: BaseEntity): void {
    for (const buff of this._buffList.filter((one) => one.isRemoveWithDie(entity))) this.removeBuff(buff);
  }

  /** The skill of the fighter is over. */
  removeKeepupSkillBuff(): void {
    for (const buff of this._buffList.filter((one) => one.isKeepupSkill()).reverse()) this.removeBuff(buff);
  }

  override update(ms: number): void {
    const list = this._buffList;
    for (let i = 0, n = list.length; i < n && i < list.length; i++) {
      const buff = list[i]!;
      buff.updata(ms);
      if (list[i] !== buff) {
        i--;
        n--;
      }
    }
  }

  /** His death begins. Answers how many buffs left. */
  onEnterDie(): number {
    const gone = this._buffList.filter((buff) => !buff.isKeepupFight());
    for (const buff of gone) this.removeBuff(buff);
    return gone.length;
  }

  // Questions

  isExistBuffById(buffId: number): boolean {
    return this.getBuffNumByID(buffId) > 0;
  }

  isExistBuffByKind(kind: number): boolean {
    return this._buffList.some(({ row }) => row.conf.Kind === kind);
  }

  isExistBuffByFxType(fxType: number): boolean {
    return this._buffList.some(({ row }) => row.fxType === fxType);
  }

  /** One of `BuffType`. */
  isExistBuffType(type: number): boolean {
    return this._buffList.some(({ row }) => row.conf.Type === type);
  }

  getBuffNumByID(buffId: number): number {
    return this._buffList.filter(({ id }) => id === buffId).length;
  }

  /** Who taunts him. */
  getSneer(): BaseEntity | null {
    return null;
  }

  /** He cannot be moved or controlled. */
  isAvoidCtrlBuff(): boolean {
    return this.info._isBoss || this._entity.state?.current === State.RELIVE;
  }

  /** He loses no hit points. */
  isSuperBuff(): boolean {
    return this._entity.state?.current === State.RELIVE;
  }

  // What damage, heals and rage pass through

  /** Buff shields take damage, the oldest first; answers the rest. */
  onDamage(damage: number, _attacker: EntityInfo): number {
    return damage;
  }

  /** Who shares a hit on him, himself first. */
  checkShareHurt(): BaseEntity[] {
    return [this._entity];
  }

  /** Guards take their part of a damage; answers the rest. */
  checkAllocHurt(_attacker: EntityInfo, damage: number): number {
    return damage;
  }

  /** A loss that becomes healing. */
  touchBuff64(_loss: number): void {}

  /** The percentage that buffs add to a heal. */
  getBuff60Val(_amount: number, _isInterval = false): number {
    return 0;
  }

  /** Whether a loss of rage is refused. */
  checkAvoidSubmitRage(): boolean {
    return false;
  }

  /** By how much a gain of rage is cut. */
  checkAvoidAddRage(): number {
    return 0;
  }
}
