import { PROP_MAX_LEN } from '../../../framework/util/constants';
import { Attr, readAttributes } from '../attributes';
import { Float } from '../BattlePort';
import { Fx } from '../buff/fxTypes';
import type { FightElfData, FightEntityData, FightMagicData } from '../data/FightTeamData';
import { FightConst } from '../FightConst';
import type { PassiveSkillData } from '../passive/PassiveSkillData';
import { type PassiveEvent, Trigger } from '../passive/triggers';
import { noVar, type PassiveVar } from '../passive/PassiveVar';
import { hateOf } from '../rows/hates';
import { skillRows } from '../rows/SkillRow';
import { Formula } from '../skill/Formula';
import type { BaseEntity } from './BaseEntity';
import { ComEntityInfo } from './ComEntityInfo';

export type FighterData = FightEntityData | FightElfData | FightMagicData;

/** How a fighter hates one of the other side. */
export interface HateRow {
  readonly entity: BaseEntity;
  readonly PosId: number;
  /** Squared, when it was last looked at. */
  Distance: number;
  DisValue: number;
  AckValue: number;
}

/** What the skills of a fighter are. */
export const SkillType = { NONE: 0, NORMAL: 1, SMALL: 2, RAGE: 3, ELF: 4, AWAKE: 5 } as const;

const BUFF_VALUES = 66;
/** Helpers are not hated for how near they are. */
const HATED_CAREERS = 3;
/** Buff values that are never read below -100: percentages of healing. */
const isFloored = (n: number) => n === Fx.HEAL || n === Fx.HEAL_TAKEN || n === Fx.HEAL_REVERT;

/** The numbers of a fighter: who he is, what he can, how he stands, and what buffs and passives have set on him. */
export class EntityInfo {
  _com: ComEntityInfo;

  // Who he is
  readonly _objectId: string;
  readonly _heroId: number;
  /** 1 to 5, or 6 for an assist that waits. */
  _posId: number;
  readonly _isMonster: boolean;
  readonly _isAssist: boolean;
  readonly _isBoss: boolean;
  readonly _isHideBar: boolean;
  readonly _isJumpFront: boolean;
  readonly _isElf: boolean;
  readonly _isMagic: boolean;
  readonly _dbName: string;
  /** The skeleton without its fashion. */
  readonly _modelId: string;
  readonly _fashionNo: number;
  readonly _power: number;
  readonly _level: number;
  /** The level that defence is reckoned with. */
  readonly _levelF: number;
  readonly _rare: number;
  readonly _breakLv: number;
  readonly _career: number;
  readonly _camp: number;
  readonly _sId: unknown;
  readonly _rageKill: number;
  readonly _multiRage: number;
  /** What suppression leaves of damage taken. */
  readonly _suppressDrr: number;
  /** 0 alone, 1 has a second body, 2 is one. */
  readonly _twinSign: number;
  readonly _twinOffx: number;
  /** In the log of the battle. */
  readonly _logName: string;

  // What he can
  readonly _ackMode: readonly number[];
  readonly _commonAckIds: readonly number[];
  readonly _skillIds: readonly number[];
  /** The first one is his rage skill. */
  readonly _rageSkillIds: readonly number[];
  readonly _elfCmnSkill: readonly number[];
  readonly _elfAwakeSkill: readonly number[];
  readonly _passiveSkill: readonly number[];
  readonly _extraPassiveSkill: readonly number[];
  /** The rage that his rage skill needs; 0 where it needs none of its own. */
  readonly _needRageValue: number;

  // How he stands
  _isDied = false;
  _totalDamage = 0;
  _isJoinAssist = false;
  _isBanRelive = false;
  /** He faces left. */
  _isDBFilp = false;
  /** Where on the screen he died. */
  _dieScreenX = 0;
  _curAckerId = '';
  _aiTarget: BaseEntity | null = null;
  /** Whom he must go for, in the opening story. */
  _specAITarget: BaseEntity | null = null;
  /** The rage skill that waits for the end of all decisions of this step. */
  _runRageSkillId = 0;
  _isInsertRageSkill = false;
  /** The battle time at which his rage was full; 0 while it is not. */
  _fullRageTime = 0;
  _isRunRageState = false;
  _playBombState = false;
  _isWindup = false;
  /** His head bar is hidden while he winds up. */
  _isHeadHidden = false;
  _insertSkills: number[] = [];
  /** Skills whose landing on him has been told. */
  _trig25Skills: number[] = [];
  /** A jump that waits until he can act. */
  _jumpArgs: readonly number[] | null = null;
  /** The passive whose jump it is, and the event that raised it. */
  _passive37Data: PassiveSkillData | null = null;
  _passive37Param: PassiveEvent | null = null;
  _isCrit = false;
  _isDodge = false;
  _killATK = 0;
  _fxBuffHurt = 0;
  /** The hit at which a looped action is; 0 none. */
  _whiteBoneHitIdx = 0;

  // What buffs set
  _buffAllDrr = 1;
  _buffPDrr = 1;
  _buffMDrr = 1;
  /** The factors that the three are made of. */
  readonly _drrFactors: number[][] = [];
  _hitRate = 0;
  _dodgeRate = 0;
  _isSelect4Skill = true;
  _isDisorderBuff = false;
  _isBanRageBuff = false;
  _slienceSkillCnt = 0;
  _slienceRageCnt = 0;
  _curSneer: BaseEntity | null = null;
  _unableBuffCnt = 0;
  _ctrlBuffCnt = 0;
  _sleepBuffCnt = 0;
  _shareHurtBuffCnt = 0;
  _buff64Cnt = 0;
  /** The most that one hit may take; 0 without limit. */
  _limitHurts: number[] = [];
  _limitHurt = 0;
  _jessicardCnt = 0;

  // What passives set
  readonly _passiveCD = new Map<number, { start: number; count: number }>();
  _trig8Cnt = 0;
  /** Who takes rage from him right now, and how often. */
  readonly _rageReducers = new Map<string, number>();

  _hateEntitys: HateRow[] = [];

  private readonly _attri = new Float64Array(PROP_MAX_LEN);
  private readonly _attri_f = new Float64Array(PROP_MAX_LEN);
  private readonly _attri_fix = new Float64Array(PROP_MAX_LEN);
  private readonly _buffData = new Float64Array(BUFF_VALUES);
  private readonly _mapPassiveVars: (PassiveVar | undefined)[] = [];
  private _actionSpeed = 0;

  constructor(readonly _owner: BaseEntity, record: FighterData) {
    const data = record as FighterData & Partial<FightEntityData & Omit<FightElfData, 'isElf'>>;
    this._objectId = `${data.objectId}`;
    this._heroId = data.heroId;
    this._posId = data.posId;
    this._isMonster = data.isMonster;
    this._isAssist = !!data.isAssist;
    this._isBoss = !!data.isBoss;
    this._isHideBar = data.hideBar === 1;
    this._isJumpFront = data.jumpFront === 1;
    this._isElf = 'isElf' in data;
    this._isMagic = 'isMagic' in data;
    this._dbName = data.model ?? '';
    this._modelId = this._dbName.split('_s')[0]!;
    this._fashionNo = data.fashionNo ?? 0;
    this._power = data.power ?? 0;
    this._level = data.grade;
    this._levelF = data.fgrade ?? data.grade;
    this._rare = data.rare ?? 0;
    this._breakLv = data.breakLv;
    this._career = data.career ?? 0;
    this._camp = data.camp ?? 0;
    this._sId = data.sId;
    this._rageKill = data.rageKill ?? 0;
    this._multiRage = data.multiRage || 1;
    this._suppressDrr = 1 - 0.01 * (data.suppress ?? 0);
    this._twinSign = data.twin ?? 0;
    this._twinOffx = [0, -35, 35][this._twinSign]! * (data.isMonster ? -1 : 1);
    this._logName = `${data.isMonster ? 'B' : 'A'}${data.posId}:${data.heroId}`;

    this._ackMode = data.ackMode ?? [];
    this._commonAckIds = data.commonSkillId ?? [];
    this._skillIds = data.skillList ?? [];
    this._rageSkillIds = data.rageSkillId ?? [];
    this._elfCmnSkill = data.elfCmnSkill ?? [];
    this._elfAwakeSkill = data.elfAwakeSkill ?? [];
    this._passiveSkill = data.passiveSkill;
    this._extraPassiveSkill = data.extraPassskills;
    this._needRageValue = this.needOfRageSkill();

    readAttributes(this._attri, data.attribute);
    this._attri_f.set(this._attri);
    this._com = this.sharedCom() ?? this.makeCom(data.curHP, data.curRage, data.maxRage);
  }

  private needOfRageSkill(): number {
    const id = this._rageSkillIds[0];
    if (this._isElf || this._isMagic || this._twinSign === 2 || !id) return 0;
    const row = skillRows.get(id);
    if (!row) this._owner.battle.port.log(1097, id);
    return row?.conf.NeedRage ?? 0;
  }

  private sharedCom(): ComEntityInfo | undefined {
    if (this._twinSign !== 2) return undefined;
    return this._owner.battle.entityMgr.getTwin(this._objectId, false)?.info._com;
  }

  private makeCom(hp: number | undefined, rage = 0, maxRage = 0): ComEntityInfo {
    const maxHp = this.getAttribute(Attr.MaxHp), shield = this.getAttribute(Attr.Shield);
    return new ComEntityInfo(maxHp, Math.min(hp ?? maxHp, maxHp), rage, maxRage || FightConst.HERO_RANG_MAX, shield);
  }

  /** Takes over new attributes: the hit points are full, or as many as the cap allows. */
  resetAttrri(list: readonly { key: string; value: number }[], hpCap = 0): void {
    this._attri.fill(0);
    for (const { key, value } of list) {
      const at = Attr[key as keyof typeof Attr];
      if (at !== undefined) this._attri[at] = value;
    }
    this._attri_f.set(this._attri);
    this._attri_fix.fill(0);
    const com = this._com, maxHp = this.getAttribute(Attr.MaxHp);
    com._curHp = Math.min(maxHp, hpCap || maxHp);
    com._lShieldHp = this.getAttribute(Attr.Shield);
    com._hpUpper = maxHp;
    com._hpFloor = 0;
    com._hpUppers = [];
    com._hpFloors = [];
  }

  isDie(): boolean {
    return this._isDied;
  }

  // Attributes: base, effective (what the formulas last worked out), and what buffs add

  getAttribute(i: number): number {
    return this._attri[i]!;
  }

  setAttribute(i: number, value: number): void {
    this._attri[i] = value;
    this._owner.battle.record.setActDataAttriBute(this._objectId, i, value);
  }

  getAttribute_f(i: number): number {
    return this._attri_f[i]!;
  }

  setAttribute_f(i: number, value: number): void {
    this._attri_f[i] = value;
  }

  getAttribute_fix(i: number): number {
    return this._attri_fix[i]!;
  }

  setAttribute_fix(i: number, value: number): void {
    this._attri_fix[i] = value;
  }

  changeAttribute_fix(i: number, delta: number): void {
    this._attri_fix[i]! += delta;
  }

  /** Base and what buffs add. */
  getAttribute_use(i: number): number {
    return this._attri[i]! + this._attri_fix[i]!;
  }

  // Buff values and passive variables

  getBuffData(n: number): number {
    const value = this._buffData[n]!;
    return value < -100 && isFloored(n) ? -100 : value;
  }

  changeBuffData(n: number, delta: number): void {
    this._buffData[n]! += delta;
  }

  /** The percentage that buffs of type 60 add to a heal. */
  getBuff60Val(amount: number, isInterval = false): number {
    return this._owner.buff.getBuff60Val(amount, isInterval);
  }

  getPassiveVar(n: number): Readonly<PassiveVar> {
    return this._mapPassiveVars[n] ?? noVar;
  }

  setPassiveVar(n: number, record: PassiveVar): void {
    this._mapPassiveVars[n] = record;
  }

  clearPassiveVar(n: number): void {
    this._mapPassiveVars[n] = undefined;
  }

  clearPassiveVars(list: readonly number[]): void {
    for (const n of list) this._mapPassiveVars[n] = undefined;
  }

  // Hit points

  /** Changes the hit points by a whole number, within their limits. */
  onHPChange(delta: number): void {
    const { _owner: owner, _com: com } = this, { battle } = owner;
    if (delta < 0) this._totalDamage -= delta;
    if (this.getBuffData(Fx.UNHURT) > 0) {
      if (delta < 0) battle.onDamageChange(this, -delta);
      owner.triggerPassive(Trigger.NEVER_DIE);
      return;
    }
    if (delta < 0) battle.onEnemyDamage(this, -delta);
    com._curHp += delta;
    if (com._curHp < com._hpFloor) {
      com._curHp = com._hpFloor;
      if (com._hpFloors.length) battle.floats.floatFontMsg(Float.HELD, owner, 0);
    } else if (com._curHp > com._hpUpper) com._curHp = com._hpUpper;

    const value = this.hpPercent();
    owner.triggerPassive(Trigger.HP, { value });
    if (delta < 0) owner.triggerPassive(Trigger.ENEMY_HP, { value: battle.entityMgr.getMinHP(this._isMonster) });
    owner.passive.onHPChange(value, delta > 0);
    owner.triggerPassive(Trigger.HP_STEP, { value });
    if (com._curHp <= 0) owner.triggerPassive(Trigger.HP_ZERO);
    // What was raised may have healed him: these are the numbers of now.
    this.setHP(com._curHp, com._lShieldHp);
  }

  /** Against the base maximum. */
  hpPercent(): number {
    return (100 * this._com._curHp) / this.getAttribute(Attr.MaxHp);
  }

  setHP(hp: number, shield: number): void {
    const { _com: com, _owner: owner } = this, maxHp = this.getAttribute_f(Attr.MaxHp);
    com._curHp = hp;
    com._lShieldHp = shield;
    this._isDied = hp <= 0;
    owner.battle.record.setActDataHP(this._objectId, hp, shield, maxHp);
    const whole = maxHp + this.getAttribute_f(Attr.Shield);
    owner.battle.port.onHPChange(owner, (100 * hp) / whole, (100 * shield) / whole);
  }

  /** A higher maximum gives as many hit points; a lower one keeps their share. */
  changeMaxHp(delta: number): void {
    const com = this._com, old = this.getAttribute_f(Attr.MaxHp), now = old + delta;
    if (!this._isDied) com._curHp = delta > 0 ? com._curHp + delta : (com._curHp * now) / old;
    com._hpUpper += delta;
    this.setAttribute_f(Attr.MaxHp, now);
    this.setHP(com._curHp, com._lShieldHp);
    const shadow = this._twinSign === 1 && this._owner.battle.entityMgr.getTwin(this._objectId, true);
    if (!shadow) return;
    shadow.info.setAttribute_f(Attr.MaxHp, shadow.info.getAttribute_f(Attr.MaxHp) + delta);
    shadow.info.setHP(com._curHp, com._lShieldHp);
  }

  /** The shield takes at most half of a hit; answers the rest. */
  checkShieldValue(damage: number): number {
    const taken = Math.min(this._com._lShieldHp, damage / 2);
    if (taken <= 0) return damage;
    this._com._lShieldHp -= taken;
    return damage - taken;
  }

  // Rage

  /** Changes the rage. What he gains by his own actions is multiplied. */
  onRageChange(delta: number, ownAction = false): void {
    const { _com: com, _owner: owner } = this, old = com._curRage;
    let change = delta;
    if (ownAction && delta > 0) change *= this._multiRage * (100 + this.getBuffData(Fx.RAGE_GAIN)) * 0.01;
    const value = old + change;
    com._curRage = Math.max(0, value);
    owner.triggerPassive(Trigger.RAGE, { from: old, value });
    if (change < 0 && !ownAction) owner.triggerPassive(Trigger.RAGE_LOST, { value: -change });
    const most = com._maxRage + this.getAttribute_use(Attr.RageEx);
    com._curRage = Math.min(com._curRage, most);
    if (com._curRage < (this._needRageValue || most)) this._fullRageTime = 0;
    else this._fullRageTime ||= owner.battle._duringTime || 1;
    owner.battle.record.setActDataRage(this._objectId, delta);
  }

  /** Pays for a rage skill. */
  onRunRageSkill(skillId: number): void {
    this._owner.onRageChange(-(skillRows.get(skillId)?.conf.NeedRage ?? 0), false, true, true);
  }

  // Speed, skills, and what a cast leaves for its later hits

  changeActionSpeed(): void {
    Formula.calcRealHast(this);
    this._actionSpeed = this.getAttribute_f(Attr.Haste);
    this._owner.battle.record.setActDataSpeed(this._objectId, this._actionSpeed);
  }

  setActionSpeed(haste: number): void {
    this._actionSpeed = haste;
  }

  /** 0.2 to 1.8: how fast he acts and walks. */
  getActionSpeed(): number {
    return 0.01 * (this._actionSpeed + 100);
  }

  getSkillType(skillId: number): number {
    if (this._isElf) return this._elfAwakeSkill.includes(skillId) ? SkillType.AWAKE : SkillType.ELF;
    if (this._isMagic) return SkillType.RAGE;
    if (this._skillIds.includes(skillId)) return SkillType.SMALL;
    return this._rageSkillIds.includes(skillId) ? SkillType.RAGE : SkillType.NORMAL;
  }

  setWindup(on: boolean): void {
    this._isWindup = on;
    this._owner.battle.record.setActDataFShake(this._objectId, on);
  }

  /** True when it was his target before. */
  setAITarget(target: BaseEntity | null): boolean {
    const isSame = this._aiTarget === target;
    this._aiTarget = target;
    return isSame;
  }

  // Hate

  initHate(others: readonly BaseEntity[]): void {
    this._hateEntitys = others.map((entity) => {
      return { entity, PosId: entity.info._posId, Distance: 0, DisValue: 0, AckValue: 0 };
    });
  }

  /** Looks how far away the others are: of each career the nearest is hated more. */
  setDistanceHate(x: number, y: number, candidates: readonly BaseEntity[]): void {
    for (let career = 1; career <= HATED_CAREERS; career++) {
      const hate = hateOf(this._career, career);
      if (!hate) continue;
      let nearest: HateRow | undefined, least = Infinity;
      for (const one of candidates) {
        if (one.info._career !== career) continue;
        const dx = one._x - x, dy = one._ry - y, distance = dx * dx + dy * dy;
        const row = this.hateRow(one);
        if (row) {
          row.Distance = distance;
          row.DisValue = hate.Hatred;
        }
        if (distance < least) {
          least = distance;
          nearest = row;
        }
      }
      if (nearest) nearest.DisValue = hate.NearHatred;
    }
  }

  /** Who struck him first of all is hated for it. */
  setAckHateValue(attacker: BaseEntity): void {
    const row = this.hateRow(attacker);
    if (row && !row.AckValue) row.AckValue = hateOf(this._career, attacker.info._career)?.AtkHatred ?? 0;
  }

  private hateRow(entity: BaseEntity): HateRow | undefined {
    const rows = this._hateEntitys;
    for (let i = 0; i < rows.length; i++) if (rows[i]!.entity === entity) return rows[i];
    return undefined;
  }
}
