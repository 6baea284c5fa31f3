import { Conf } from '../../../framework/config/Conf';
import { Attr } from '../attributes';
import { Float } from '../BattlePort';
import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import { Var } from '../passive/PassiveVar';
import { Control, Trigger } from '../passive/triggers';
import { type BuffRow, buffRows } from '../rows/BuffRow';
import { TestConfig } from '../TestConfig';
import { type BaseBuff, type BuffParams, BuffType } from './BaseBuff';
import { BUFF_NAME } from './buffClasses';
import { BuffEffects } from './BuffEffects';
import { BuffHolder } from './BuffHolder';
import { Fx } from './fxTypes';

/** In steps. */
const SECOND = 60;

const isShield = ({ row }: BaseBuff) => row.conf.IsShield;
const isAmong = (list: readonly BaseBuff[], buffId: number) => list.some(({ id }) => id === buffId);
const isOnce = ({ row }: BaseBuff) => row.fx[1] === 1;

/**
 * The buffs of a fighter: decides which may come, and lets them act. Coming and leaving raise passives that add and
 * remove others, so rules walk over copies; only a step goes by position.
 */
export class BuffComponent extends BuffHolder {
  static readonly place = 'buff';
  readonly effects = new BuffEffects(this._entity);
  /** The ids as they were last told to the record, or by it. */
  private _buffIdList: readonly number[] = [];
  /** What ticks in this step: one buff for each id. */
  private readonly due: BaseBuff[] = [];
  private _bombFlag = false;
  /** The ids that are coming: a buff that would follow from itself comes once. */
  private readonly coming = new Set<number>();
  private _healSteps = 0;
  private _drawCardCnt = 0;

  // Coming

  /** Puts a buff on the fighter; null where it is refused. */
  addBuff(originer: BaseEntity, buffId: number, noPassives = false, params: BuffParams = []): BaseBuff | null {
    if (this.coming.has(buffId)) return null;
    this.coming.add(buffId);
    try {
      return this.give(originer, buffId, noPassives, params);
    } finally {
      this.coming.delete(buffId);
    }
  }

  private give(originer: BaseEntity, buffId: number, noPassives: boolean, params: BuffParams): BaseBuff | null {
    const { battle, info, _entity: entity } = this;
    if (battle.isIdleFight || battle.isFinish || battle.isRecordFight || info._twinSign === 2) return null;
    const row = buffRows.get(buffId), type = row && BUFF_NAME[row.fxType];
    if (!type) {
      battle.port.log(1313, buffId);
      return null;
    }
    const { conf, isIntervalHurt } = row, kind = conf.Kind ?? 0, isCtrl = !!conf.IsCrtl;
    if (!this.outranks(row) || (isCtrl && this.resists(originer.info))) return null;
    if (!noPassives) entity.triggerPassive(Trigger.BUFF_COMING, { kind, buffId });
    if (this.isRefused(row)) return null;

    const held = this.getBuffNumByID(buffId), buff = new type(originer, entity, row, params);
    if (!buff.init()) return null;
    const isBomb = this._bombFlag;
    this._bombFlag = false;
    this.effects.onAdd(buff, held);
    this.take(buff);
    this.logBuff();

    entity.triggerPassive(Trigger.BUFF_ADDED, { buffId });
    if (!noPassives) {
      entity.triggerPassive(Trigger.BUFF_GIVEN, { kind, buffId, buffType: conf.Type, isIntervalHurt, isCtrl });
    }
    if (isCtrl) originer.triggerPassive(Trigger.CONTROL, { target: entity, action: Control.BUFF });
    if (!held || !buff.isInterval) this.triggerOnAdd(buffId);
    this.subjoin(buff);
    if (isBomb) this.removeBuffByID(buffId);
    battle.record.setActDataBuff(info._objectId, originer.info._objectId, buffId, true);
    return buff;
  }

  /** The fighter has it from now on, and stops where it stops him. The oldest of its id leaves where there are too many. */
  private take(buff: BaseBuff) {
    const { info, _entity: entity } = this, { id, row: { conf } } = buff;
    if (conf.IsCrtl) {
      entity.skill.interrCurSkill();
      info._ctrlBuffCnt++;
    }
    if (conf.IsUnable) {
      entity.stopAction();
      info._unableBuffCnt++;
    }
    this.hold(buff);
    if (!conf.IsAdd && this.getBuffNumByID(id) > 1) this.removeBuffByID(id, 1, false);
    if (conf.MaxNum && this.getBuffNumByID(id) > conf.MaxNum) this.removeBuffByID(id, 1, false);
  }

  /** Of a group only one is held: the one of the higher priority, else the newer one. */
  private outranks({ conf }: BuffRow): boolean {
    const rival = conf.Group && this._buffList.find(({ row }) => row.conf.Group === conf.Group);
    if (!rival) return true;
    if ((rival.row.conf.Priority ?? 0) > (conf.Priority ?? 0)) return false;
    this.removeBuff(rival);
    return true;
  }

  private resists(originer: EntityInfo): boolean {
    const chance = this.info.getAttribute_use(Attr.CtrlResist) - originer.getAttribute_use(Attr.CtrlHit);
    return 0.0001 * chance > this.battle.random.next();
  }

  /** Whether something that he has keeps the buff off. What does so only once is used up. */
  private isRefused({ conf }: BuffRow): boolean {
    const { info, _entity: entity, _buffList: list } = this, kind = conf.Kind ?? 0;
    const refused = info.getPassiveVar(Var.REFUSED_KINDS).v1;
    if (refused?.length) {
      info.clearPassiveVar(Var.REFUSED_KINDS);
      if (refused.includes(kind)) return true;
    }
    if ((conf.IsCrtl || conf.IsUnable) && list.some(({ row }) => row.conf.IsAvoidCtrl)) {
      this.battle.floats.floatFontMsg(Float.IMMUNE, entity, 0);
      return true;
    }
    const immunities = this.ofFx(Fx.AVOID_KIND).filter(({ row }) => row.fx.includes(kind, 2));
    if (immunities.length) {
      if (immunities.every(isOnce)) this.removeBuff(immunities[0]!);
      return true;
    }
    const toHeal = conf.IsCrtl && this.ofFx(Fx.AVOID_CTRL_ONCE)[0];
    if (!toHeal) return false;
    const percent = toHeal.row.fx[1];
    if (percent !== undefined) entity.onHealEx(info, info.getAttribute(Attr.MaxHp) * percent * 0.01);
    this.removeBuff(toHeal);
    return true;
  }

  /** All of an id tick at once, and wait a whole interval again. */
  private triggerOnAdd(buffId: number) {
    const all = this.ofId(buffId);
    for (const buff of all) buff.setTriggerTime();
    const value = this.getValueById(buffId);
    if (value) all.at(-1)!.trigger(value);
  }

  /** What passives have laid ready comes with a buff, and leaves with it. */
  private subjoin(buff: BaseBuff) {
    const ids = this.info.getPassiveVar(Var.SUBJOINED).v1;
    if (!ids?.length) return;
    this.info.clearPassiveVar(Var.SUBJOINED);
    for (const id of ids) {
      const one = this.addBuff(this._entity, id);
      if (one) buff.setSubjoinBuff(one);
    }
  }

  /** All of the id that is being added leave as soon as it is there: it explodes. */
  setBombFlag(): void {
    this._bombFlag = true;
  }

  // Leaving

  /** True when it was held. */
  removeBuff(buff: BaseBuff, isDisper = false): boolean {
    if (!this.letGo(buff)) return false;
    const { row } = buff, { conf } = row, { info, _entity: entity } = this;
    this.effects.onRemove(buff, this.getBuffNumByID(row.id));
    entity.triggerPassive(Trigger.BUFF_REMOVED, { kind: conf.Kind ?? 0, buffId: row.id });
    if (conf.IsCrtl) info._ctrlBuffCnt--;
    if (conf.IsUnable) info._unableBuffCnt--;
    this.battle.record.setActDataBuff(info._objectId, '', row.id, false);
    this.logBuff();
    buff._disperRemove = isDisper;
    buff.stop();
    return true;
  }

  private removeAll(gone: readonly BaseBuff[], isDisper = false): number {
    return gone.filter((buff) => this.removeBuff(buff, isDisper)).length;
  }

  /** Removes so many of an id, the oldest first, 0 all; and all that share its break type. */
  removeBuffByID(buffId: number, count = 0, followBreakType = true, isDisper = false): void {
    const all = this.ofId(buffId), breakType = all[0]?.row.conf.BreakType;
    this.removeAll(count ? all.slice(0, count) : all, isDisper);
    if (followBreakType && breakType) this.removeBuffByBreakType(breakType);
  }

  removeBuffByBreakType(breakType: number): void {
    this.removeAll(this._buffList.filter(({ row }) => row.conf.BreakType === breakType));
  }

  /** Removes so many of these by chance, 0 all; answers how many. */
  private randomRemove(rows: BuffRow[], count: number, isDisper = false): number {
    const most = count ? Math.min(count, rows.length) : rows.length;
    for (let i = 0; i < most; i++) {
      const at = Math.floor(this.battle.chance.next() * rows.length);
      this.removeBuffByID(rows.splice(at, 1)[0]!.id, 0, true, isDisper);
    }
    return most;
  }

  removeBuffByKind(kind: number, count = 0, undispellableToo = true): void {
    const isGone = ({ conf }: BuffRow) => (conf.Kind ?? 0) === kind && (undispellableToo || conf.IsBreak);
    this.randomRemove(this.rowsOf(isGone), count);
  }

  /** Removes the kinds of a set of `SkillCmnData`, counted from 1. */
  removeDebuffSet(set: number, count = 0, undispellableToo = true): void {
    const kinds = Conf.SkillCmnData.DebuffKinds[set - 1] ?? [];
    for (const kind of kinds) this.removeBuffByKind(kind, count, undispellableToo);
  }

  removeCtrlBuff(count = 0): number {
    return this.randomRemove(this.rowsOf(({ conf }) => conf.IsCrtl), count);
  }

  removeUnableBuff(count = 0): number {
    return this.randomRemove(this.rowsOf(({ conf }) => conf.IsUnable), count);
  }

  /** Removes dispellable buffs of a `Type`. */
  removeDisperBuff(type: number, count = 0): number {
    return this.randomRemove(this.rowsOf(({ conf }) => conf.IsBreak && conf.Type === type), count);
  }

  /** Dispels so many ids of a `Type`, 0 all: of harmful ones what stops the fighter first, of others by chance. */
  disperseRand(count: number, type: number): void {
    const rows = this.rowsOf(({ conf }) => conf.IsBreak && conf.Type === type);
    if (type !== BuffType.HARM) {
      this.randomRemove(rows, count, true);
      return;
    }
    rows.sort((a, b) => harmRank(a) - harmRank(b));
    for (const { id } of count ? rows.slice(0, count) : rows) this.removeBuffByID(id, 0, true, true);
  }

  /** Dispels all of a `Type`; answers how many ids. */
  disperseBuffByType(type: number): number {
    const ids = this.rowsOf(({ conf }) => conf.IsBreak && conf.Type === type).length;
    this.disperseBuffByParams(type, 0, 0);
    return ids;
  }

  /** Dispels by `Type`, or by kind, or by id; answers how many buffs. */
  disperseBuffByParams(type: number, kind: number, buffId: number): number {
    const isGone = ({ id, conf }: BuffRow) => {
      if (kind) return conf.Kind === kind && (!type || conf.Type === type);
      return buffId ? id === buffId : conf.Type === type;
    };
    return this.removeAll(this._buffList.filter(({ row }) => row.conf.IsBreak && isGone(row)), true);
  }

  /** Somebody dies: the buffs that last only as long as he lives end. */
  removeBuffWithOrigDie(entity: BaseEntity): void {
    this.removeAll(this._buffList.filter((buff) => buff.isRemoveWithDie(entity)));
  }

  /** The skill of the fighter is over. */
  removeKeepupSkillBuff(): void {
    this.removeAll(this._buffList.filter((buff) => buff.isKeepupSkill()).reverse());
  }

  /** His death begins. Answers how many buffs left. */
  onEnterDie(): number {
    const cards = Conf.HeroCfgData.CardBuffIds.slice(0, -1);
    this.info._jessicardCnt = this._buffList.filter(({ id }) => cards.includes(id)).length;
    return this.removeAll(this._buffList.filter((buff) => !buff.isKeepupFight()));
  }

  /** What fell on his corpse ends, and so does what somebody gave for as long as he lives who has died meanwhile. */
  override onRelive(): void {
    const there = this.battle.entityMgr.getAllEntitysIncludeAssist();
    const isLeft = (buff: BaseBuff) => !buff.isKeepupFight()
      || (buff.isRemoveWithDie(buff._originer) && !there.includes(buff._originer));
    this.removeAll(this._buffList.filter(isLeft));
  }

  /** He leaves for good: what his buffs did to others ends. When the battle is over nothing acts any more. */
  override stop(): void {
    if (this.battle.isEnd) return;
    this.effects.clear();
    for (const buff of this._buffList.slice()) {
      this.letGo(buff);
      buff.stop();
    }
  }

  // Time

  override update(): void {
    if (this.battle.isFinish || this.info._isDied) return;
    if (this._buffList.length) this.updateBuffs();
    if (++this._healSteps % SECOND) return;
    const heal = this.info.getAttribute_use(Attr.Heal);
    if (heal > 0) this._entity.onHealEx(this.info, heal);
    this.publish();
  }

  private updateBuffs() {
    const { _buffList: list, due } = this;
    for (let i = 0, n = list.length; i < n && i < list.length; i++) {
      const buff = list[i]!;
      buff.updata();
      if (buff._isRemoved) {
        i--;
        n--;
      } else if (due.length && isAmong(due, buff.id)) buff.setTriggerTime();
      else if (buff.checkTrigger()) due.push(buff);
    }
    if (due.length) this.tick();
  }

  /** What is due ticks in the order of ids, with the sum of all of its id. */
  private tick() {
    for (const buff of this.due.splice(0).sort((a, b) => a.id - b.id)) {
      if (this.isExistBuffById(buff.id)) buff.trigger(this.getValueById(buff.id));
    }
  }

  /** Tells the record which buffs he has, when they are others than before. */
  private publish() {
    const { _buffList: list, _buffIdList: old, battle } = this;
    if (battle.isRecordFight || (list.length === old.length && list.every(({ id }, i) => id === old[i]))) return;
    this.setAllBuffId(list.map(({ id }) => id));
    battle.record.setBuffIdList(this.info._objectId, this._buffIdList);
  }

  /** A replay tells which buffs he has. */
  setAllBuffId(ids: readonly number[]): void {
    this._buffIdList = ids;
  }

  getAllBuffId(): readonly number[] {
    return this._buffIdList;
  }

  /** Lets all of an id last longer, but those that were extended so often already; 0 without limit. */
  extendBuffTime(buffId: number, ms: number, most = 0): void {
    for (const buff of this._buffList) {
      if (buff.id === buffId && (!most || buff._extendTimeCnt < most)) buff.extendBuffTime(ms);
    }
  }

  // What damage, heals and rage pass through

  /** Buff shields take damage, the oldest first; answers the rest. */
  onDamage(damage: number, attacker: EntityInfo): number {
    if (damage <= 0) return damage;
    let rest = damage;
    for (const buff of this._buffList.filter(isShield)) {
      if (rest > 0 && !buff._isRemoved) rest = buff.onDamange(rest, attacker);
    }
    if (rest > 0) return rest;
    this.battle.floats.floatFontMsg(Float.ABSORBED, this._entity, 0);
    return 0;
  }

  /** Who shares a hit on him, himself first. */
  checkShareHurt(): BaseEntity[] {
    const { _entity: entity, battle, info } = this, side = battle.entityMgr.getOneSide(info._isMonster);
    return [entity, ...side.filter((one) => one !== entity && one.buff.isExistBuffByFxType(Fx.SHARE_HURT))];
  }

  /** Guards take their part of a damage; answers the rest. Where some take less than they spare, only those act. */
  checkAllocHurt(attacker: EntityInfo, damage: number): number {
    const guards = this.ofFx(Fx.GUARD), cutting = guards.filter(({ row }) => row.fx[2]);
    let spared = 0;
    for (const guard of cutting.length ? cutting : guards) spared += guard.allocHurt(attacker, damage);
    return Math.max(0, damage - spared);
  }

  /** A skill hit him: some buffs store it. */
  saveSkillHurt(damage: number, skillType: number): void {
    const stores = this.ofFx(Fx.SKILL_HURT);
    for (const buff of stores) buff.saveHurt(damage, skillType);
    this.removeAll(stores.filter((buff) => buff.isFinish()));
  }

  /** His skill did damage: some buffs give it back. */
  checkBackBite(damage: number): void {
    for (const buff of this.ofFx(Fx.BACK_BITE)) buff.backBite(damage);
  }

  /** A loss that becomes healing, as far as the buffs for it reach. */
  touchBuff64(loss: number): void {
    let rest = loss;
    for (const buff of this.ofFx(Fx.HURT_TO_HEAL)) rest = buff.touchBuff64(rest);
  }

  /** The percentage that buffs add to a heal. */
  getBuff60Val(amount: number, isInterval = false): number {
    let sum = 0;
    for (const buff of this.ofFx(Fx.HEAL_REVERT)) sum += buff.getBuff60Val(amount, isInterval);
    return sum;
  }

  /** Whether a loss of rage is refused: always, or once. */
  checkAvoidSubmitRage(): boolean {
    const all = this.ofFx(Fx.AVOID_SUB_RAGE);
    if (!all.length || !all.every(isOnce)) return all.length > 0;
    all[0]!.earlyTerminate();
    return this.removeBuff(all[0]!);
  }

  /** By how much a gain of rage is cut, once. */
  checkAvoidAddRage(): number {
    const buff = this.ofFx(Fx.AVOID_ADD_RAGE)[0];
    if (!buff) return 0;
    this.removeBuff(buff);
    return buff.row.fx[1] ?? 0;
  }

  // Cards

  /** Who comes back to life draws a card: one that he lacks, or the final one. */
  JessicaDrawaCard(isForced: boolean): void {
    const { CardBuffIds: ids, CardCount, CardRate } = Conf.HeroCfgData, { random } = this.battle;
    const final = ids.at(-1), cards = ids.slice(0, -1), missing = cards.filter((id) => !this.isExistBuffById(id));
    if (!final) return;
    this._drawCardCnt++;
    if (this.isExistBuffById(final)) {
      if (missing.length) this.addBuff(this._entity, random.pick(missing)!);
      else this.getBuffById(random.pick(cards) ?? final)?.cover();
      return;
    }
    const isFinal = !missing.length
      || (isForced && (this._drawCardCnt >= CardCount || CardRate * 0.01 >= random.next()));
    this.addBuff(this._entity, isFinal ? final : random.pick(missing)!);
  }

  private logBuff() {
    if (!TestConfig.logtest) return;
    const held = this.rowsOf(() => true).map(({ id }) => `${id} x ${this.getBuffNumByID(id)}`);
    this.battle.trace(`buffs of ${this.info._logName}: ${held.join(', ')}`);
  }
}

/** What stops a fighter is dispelled first, then what controls him. */
const harmRank = ({ conf }: BuffRow) => (conf.IsUnable ? 0 : conf.IsCrtl ? 1 : 2);
