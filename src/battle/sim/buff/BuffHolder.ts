import { Component } from '../component/Component';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import type { BuffRow } from '../rows/BuffRow';
import type { BaseBuff } from './BaseBuff';
import { Fx } from './fxTypes';
import { Tally } from './Tally';

const nothing: readonly BaseBuff[] = [];
const withFx = (list: readonly BaseBuff[], fxType: number) => list.filter(({ row }) => row.fxType === fxType);
const isTaunt = ({ row, _originer }: BaseBuff) => row.fxType === Fx.SNEER && !_originer.info._isDied;

/** Holds the buffs of a fighter, and answers what others ask about them. */
export abstract class BuffHolder extends Component {
  /** The oldest first. */
  protected readonly _buffList: BaseBuff[] = [];
  private readonly _dicBuffId = new Tally();
  private readonly _dicBuffKind = new Tally();
  private readonly _dicBuffFxType = new Tally();
  private readonly _dicBuffType = new Tally();

  protected hold(buff: BaseBuff): void {
    this._buffList.push(buff);
    this.tally(buff.row, 1);
  }

  /** False when it was not held. */
  protected letGo(buff: BaseBuff): boolean {
    const at = this._buffList.indexOf(buff);
    if (at < 0) return false;
    this._buffList.splice(at, 1);
    this.tally(buff.row, -1);
    return true;
  }

  private tally({ id, conf, fxType }: BuffRow, by: number) {
    this._dicBuffId.add(id, by);
    this._dicBuffKind.add(conf.Kind ?? 0, by);
    this._dicBuffFxType.add(fxType, by);
    this._dicBuffType.add(conf.Type, by);
  }

  protected ofId(buffId: number): BaseBuff[] {
    return this._buffList.filter(({ id }) => id === buffId);
  }

  protected ofFx(fxType: number): readonly BaseBuff[] {
    return this.isExistBuffByFxType(fxType) ? withFx(this._buffList, fxType) : nothing;
  }

  /** The rows of these, each once, in the order in which they came. */
  protected rowsOf(which: (row: BuffRow) => unknown): BuffRow[] {
    return [...new Set(this._buffList.map(({ row }) => row))].filter(which);
  }

  isExistBuffById(buffId: number): boolean {
    return this.getBuffNumByID(buffId) > 0;
  }

  isExistBuffByKind(kind: number): boolean {
    return this._dicBuffKind.get(kind) > 0;
  }

  isExistBuffByFxType(fxType: number): boolean {
    return this.getBuffNumByFxType(fxType) > 0;
  }

  /** One of `BuffType`. */
  isExistBuffType(type: number): boolean {
    return this.getBuffNumByType(type) > 0;
  }

  getBuffNumByID(buffId: number): number {
    return this._dicBuffId.get(buffId);
  }

  /** Milliseconds until the last buff of an id is over; 0 where no time ends it. */
  getLeftTime(buffId: number): number {
    return Math.max(0, ...this._buffList.map((buff) => (buff.id === buffId ? buff.getLeftTime() : 0)));
  }

  getBuffNumByFxType(fxType: number): number {
    return this._dicBuffFxType.get(fxType);
  }

  getBuffNumByType(type: number): number {
    return this._dicBuffType.get(type);
  }

  private count(which: (row: BuffRow) => boolean) {
    return this._buffList.filter(({ row }) => which(row)).length;
  }

  /** Counts by `Type`, kind and id: what is 0 does not count; type 3 asks for negative ones. */
  getBuffNumByParams(type: number, kind: number, buffId: number): number {
    if (type === 3) return this.getNegativeBuffCnt();
    if (!kind && !buffId) return this.getBuffNumByType(type);
    const ofKind = kind ? this.count(({ conf }) => conf.Kind === kind && (!type || conf.Type === type)) : 0;
    return ofKind + (buffId ? this.getBuffNumByID(buffId) : 0);
  }

  /** How many different negative effects he has. */
  getNegativeBuffCnt(): number {
    return new Set(this.rowsOf((row) => row.isNegative).map(({ conf }) => conf.SubKind)).size;
  }

  getIntervalBuffCnt(): number {
    return this.count((row) => row.isIntervalHurt);
  }

  /** The same without those of a kind. */
  getIntervalBuffFilterKindCnt(kind: number): number {
    return this.count((row) => row.isIntervalHurt && row.conf.Kind !== kind);
  }

  /** The oldest of an id. */
  getBuffById(buffId: number): BaseBuff | undefined {
    return this._buffList.find(({ id }) => id === buffId);
  }

  getBuffOriginerById(buffId: number): BaseEntity | undefined {
    return this.getBuffById(buffId)?._originer;
  }

  /** What all of an id do in one tick. */
  getValueById(buffId: number): number {
    let sum = 0;
    for (const buff of this._buffList) if (buff.id === buffId) sum += buff.getValue();
    return sum;
  }

  /** Who taunts him: the last one who did and lives. */
  getSneer(): BaseEntity | null {
    if (!this.isExistBuffByFxType(Fx.SNEER)) return null;
    return this._buffList.findLast(isTaunt)?._originer ?? null;
  }

  isCtrlBuff(): boolean {
    return this.info._ctrlBuffCnt > 0;
  }

  /** He cannot be moved or controlled. */
  isAvoidCtrlBuff(): boolean {
    return this.info._isBoss || this.isReliving() || this._buffList.some(({ row }) => row.conf.IsAvoidCtrl);
  }

  /** He loses no hit points. */
  isSuperBuff(): boolean {
    return this.isExistBuffByFxType(Fx.SUPER) || this.isReliving();
  }

  private isReliving() {
    return this._entity.state?.current === State.RELIVE;
  }

  /** He cannot be knocked up (0) or back (1). */
  isAvoidAction(index: 0 | 1): boolean {
    return this.ofFx(Fx.AVOID_ACTION).some(({ row }) => row.fx[1 + index]);
  }

  /** What his timed buffs do in their whole time: of kinds (1), of ids (2), or all. */
  caclIntervalBuffHurt(mode: number, list: readonly number[]): number {
    let sum = 0;
    for (const buff of this._buffList) {
      const key = mode === 1 ? (buff.row.conf.Kind ?? 0) : buff.id;
      if (buff.isDurationEnd() && (list.includes(key) || (mode !== 1 && mode !== 2))) sum += buff.getDurationHurt();
    }
    return sum;
  }
}
