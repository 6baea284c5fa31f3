import { Conf } from '../../../framework/config/Conf';
import { Attr } from '../attributes';
import type { Battle } from '../Battle';
import type { FightEntityData } from '../data/FightTeamData';
import { FightConst } from '../FightConst';
import { FightType } from '../fightTypes';
import { Trigger } from '../passive/triggers';
import { distance2, isInRect } from './areas';
import { BaseEntity } from './BaseEntity';
import { type EntityInfo, SkillType } from './EntityInfo';
import { SideTable } from './SideTable';
import { Targets } from './Targets';

const VICE = '_vice';
const nobody: readonly BaseEntity[] = [];

/** How a fighter ended. */
export interface StateInfo {
  hp: number;
  rage: number;
}

/** Holds the fighters of a battle, finds them, and sees them come and go. */
export class EntityMgr {
  /** The sides A and B on the field. */
  readonly _heros = new SideTable();
  readonly _monsters = new SideTable();
  readonly targets = new Targets(this);
  /** Both sides, in the order in which they decide and hear events. */
  private readonly _entityList: BaseEntity[] = [];
  private readonly _diedHeros: BaseEntity[] = [];
  private readonly _dieMonsters: BaseEntity[] = [];
  private _assistA: BaseEntity[] = [];
  private _assistB: BaseEntity[] = [];
  private readonly _stateHero = new Map<string, StateInfo>();
  private readonly _stateMonster = new Map<string, StateInfo>();
  private readonly _campListHeros: number[] = [];
  private readonly _campListMonsters: number[] = [];
  private readonly byId = new Map<string, BaseEntity>();
  private _s2lMap: ReadonlyMap<string, string> = new Map();
  private _isOneSideAllDie = false;
  private _windupCnt = 0;
  /** How many `getTargets` has found. */
  private chosen = 0;

  constructor(readonly battle: Battle) {}

  // Coming

  init(
    teamA: readonly FightEntityData[], teamB: readonly FightEntityData[],
    assistA: readonly (FightEntityData | null)[] = [], assistB: readonly (FightEntityData | null)[] = [],
  ): void {
    this._isOneSideAllDie = false;
    for (const record of teamA) this.addOneEntity(record, false);
    for (const record of teamB) this.addOneEntity(record, true);
    this._assistA = assistA.flatMap((record) => (record ? [this.make(record)] : []));
    this._assistB = assistB.flatMap((record) => (record ? [this.make(record)] : []));
  }

  /** Brings a fighter onto the field. */
  addOneEntity(record: FightEntityData, isB: boolean): BaseEntity {
    const entity = this.make(record);
    this.sideOf(isB).add(entity);
    this.enlist(entity);
    if (record.twin !== 2) this.getOneSideCampList(isB).push(record.camp);
    return entity;
  }

  private make(record: FightEntityData): BaseEntity {
    const entity = new BaseEntity(this.battle, record);
    this.byId.set(entity.info._objectId, entity);
    return entity;
  }

  /** Front or back of the list, by chance. */
  private enlist(entity: BaseEntity) {
    if (this.battle.random.whole(0, 1)) this._entityList.push(entity);
    else this._entityList.unshift(entity);
  }

  /** Another wave of side B. */
  initNextFight(records: readonly FightEntityData[]): void {
    for (const entity of [...this._monsters.list, ...this._dieMonsters]) this.destroy(entity);
    this._monsters.clear();
    this._dieMonsters.length = 0;
    this._stateHero.clear();
    this._stateMonster.clear();
    this._campListMonsters.length = 0;
    this._windupCnt = this.getWindupEntitys().length;
    this._isOneSideAllDie = false;
    for (const record of records) this.addOneEntity(record, true);
  }

  private destroy(entity: BaseEntity) {
    entity.destroy();
    this.byId.delete(entity.info._objectId);
    remove(this._entityList, entity);
  }

  // The start

  initPassiveSkill(): void {
    for (const entity of this.getAllEntitysIncludeAssist()) {
      this.allocPassiveSkll(entity);
      entity.info.initHate(this.getOneSide(!entity.info._isMonster));
    }
  }

  /** Gives the passives of a fighter to whom they are for. An id without a row is left out. */
  allocPassiveSkll(entity: BaseEntity, reliveOnly = false): void {
    const { _passiveSkill, _extraPassiveSkill, _logName } = entity.info, { port } = this.battle;
    if (!_passiveSkill.length && !_extraPassiveSkill.length) return;
    port.log(51, _logName);
    for (const id of [..._passiveSkill, ..._extraPassiveSkill]) {
      const row = Conf.PassiveSkillData[id];
      if (!row) port.log(1099, id);
      if (!row || (reliveOnly && !row.Relive)) continue;
      for (const target of this.targets.byType(entity, row.Target)) {
        for (const buff of row.Buff ?? []) target.buff.addBuff(entity, buff);
        for (const fx of row.Fx ?? []) target.passive.addFx(fx, id, entity);
      }
    }
    port.log(52, _logName);
  }

  /** What the battle itself gives, and the events of its start. */
  onRunFight(): void {
    for (const id of this.battle.extraSkills) {
      const row = Conf.ExtraSkillData[id];
      if (!row) this.battle.port.log(1098, id);
      for (const target of row ? this.targets.byType(null, row.Target) : []) {
        for (const fx of row!.Fx ?? []) target.passive.addFx(fx, id);
        for (const buff of row!.Buff ?? []) target.buff.addBuff(target, buff);
      }
    }
    for (const entity of this._entityList.slice()) {
      entity.triggerPassive(Trigger.START);
      entity.triggerPassive(Trigger.ENTER);
    }
    for (const entity of [...this._assistA, ...this._assistB]) entity.triggerPassive(Trigger.START);
    // A battle that is carried on can begin with an assist alone; a replay is told who joins.
    if (this.battle.isRecordFight) return;
    for (const isB of [false, true]) if (!this.sideOf(isB).size) this.callAssists(isB, 1);
  }

  // Who is there

  private sideOf(isB: boolean) {
    return isB ? this._monsters : this._heros;
  }

  /** The fighters of a side, as they are: not to be kept or changed. */
  getOneSide(isB: boolean): readonly BaseEntity[] {
    return this.sideOf(isB).list;
  }

  getOneSideList(isB: boolean): BaseEntity[] {
    return this.sideOf(isB).list.slice();
  }

  getAssistData(isB: boolean): readonly BaseEntity[] {
    return isB ? this._assistB : this._assistA;
  }

  getDieOneSide(isB: boolean): readonly BaseEntity[] {
    return isB ? this._dieMonsters : this._diedHeros;
  }

  getOneSideCampList(isB: boolean): number[] {
    return isB ? this._campListMonsters : this._campListHeros;
  }

  /** All on the field, as they are: not to be kept or changed. */
  getAllEntitys(): readonly BaseEntity[] {
    return this._entityList;
  }

  getAllEntitysIncludeAssist(): BaseEntity[] {
    return [...this._entityList, ...this._assistA, ...this._assistB];
  }

  isOwnAnyDie(): boolean {
    return this._diedHeros.length > 0;
  }

  isOneSideAllDie(): boolean {
    return this._isOneSideAllDie;
  }

  /** Whom a skill or passive can act on, into `out`. Those that skills spare come only when nobody else is there. */
  getTargets(
    forSkill: boolean, skillType: number, isB: boolean, out: BaseEntity[] = [],
    withAssists = false, withDead = false, career = 0,
  ): BaseEntity[] {
    this.chosen = 0;
    const { list } = this.sideOf(isB);
    let spared = this.choose(list, forSkill, skillType, career, out);
    const assists = withAssists ? this.getAssistData(isB) : nobody;
    spared += this.choose(assists, forSkill, skillType, career, out);
    if (withDead) for (const one of this.getDieOneSide(isB)) out[this.chosen++] = one;
    if (spared && !this.chosen) {
      this.choose(list, false, skillType, career, out);
      this.choose(assists, false, skillType, career, out);
    }
    // A list that was emptied before would ask for its memory again, in every step.
    if (out.length > this.chosen) out.length = this.chosen;
    return out;
  }

  /** Answers how many of them skills spare. */
  private choose(list: readonly BaseEntity[], forSkill: boolean, skillType: number, career: number, out: BaseEntity[]) {
    let spared = 0;
    for (let i = 0; i < list.length; i++) {
      const one = list[i]!, { info } = one;
      if (info._isDied || (career && info._career !== career)) continue;
      if (info._twinSign === 2) {
        if (skillType === SkillType.NORMAL) out[this.chosen++] = one;
      } else if (forSkill && !info._isSelect4Skill) spared++;
      else out[this.chosen++] = one;
    }
    return spared;
  }

  /** Takes the ids of replays for the long ones of this battle. */
  setShort2LongtMap(map: Readonly<Record<string, string>>): void {
    this._s2lMap = new Map(Object.entries(map));
  }

  getObjectFromShort(key: string): string | undefined {
    return this._s2lMap.get(key);
  }

  /** Anybody of this battle, waiting or dead ones too. */
  getEntityByObjID(id: string | number): BaseEntity | undefined {
    return this.byId.get(this._s2lMap.get(`${id}`) ?? `${id}`);
  }

  getDierByObjId(id: string | number): BaseEntity | undefined {
    const entity = this.getEntityByObjID(id);
    return entity && this.getDieOneSide(entity.info._isMonster).includes(entity) ? entity : undefined;
  }

  /** The second body of a fighter, or the first. */
  getTwin(objectId: string, toShadow: boolean): BaseEntity | undefined {
    return this.byId.get(toShadow ? objectId + VICE : objectId.replace(VICE, ''));
  }

  getEntityByPos(posId: number, isB: boolean): BaseEntity | undefined {
    return this.getOneSide(isB).find(({ info }) => info._posId === posId);
  }

  getBoss(): BaseEntity | undefined {
    return this.getOneSide(true).find(({ info }) => info._isBoss);
  }

  /** The position that an assist has taken. */
  getAssistReplace(isB: boolean): number | undefined {
    return this.getOneSide(isB).find(({ info }) => info._isJoinAssist)?.info._posId;
  }

  /** The strongest attacker of a side, waiting ones too. */
  getMaxAcker(isB: boolean): BaseEntity | undefined {
    let best: BaseEntity | undefined, most = -Infinity;
    for (const one of [...this.getOneSide(isB), ...this.getAssistData(isB)]) {
      const ack = one.info.getAttribute_f(Attr.Ack);
      if (ack > most) {
        most = ack;
        best = one;
      }
    }
    return best;
  }

  /** The lowest percentage of hit points on a side. */
  getMinHP(isB: boolean): number {
    let least = 100;
    for (const { info } of this.getOneSide(isB)) least = Math.min(least, info.hpPercent());
    return least;
  }

  /** Whose skill still runs. */
  isSomeOneRunSkill(): boolean {
    const busy = this._entityList.find(({ skill }) => skill.IsRunSkill());
    if (busy) this.battle.port.log(123, busy.info._logName);
    return !!busy;
  }

  /** The name of who casts a skill during which nobody else casts a rage skill. */
  isSomeOneRunOnlyRageSkill(): string {
    const list = this._entityList;
    for (let i = 0; i < list.length; i++) {
      const { skill, info } = list[i]!;
      if (skill.IsRunSkill() && skill.IsOnlyRage()) return info._logName;
    }
    return '';
  }

  // Places

  /** The others of a list within a radius of somebody alive. */
  getOneSideInCircle(centre: BaseEntity, list: readonly BaseEntity[], radius: number): BaseEntity[] {
    if (centre.info._isDied) return [];
    const { _x: x, _ry: y } = centre;
    return list.filter((one) => one !== centre && distance2(x, y, one._x, one._ry) <= radius * radius);
  }

  /** The others of his side in a rectangle that reaches backwards from him. */
  getOneSideInRect(entity: BaseEntity, width: number, height: number): BaseEntity[] {
    const { _x: x, _ry: y, info } = entity;
    if (info._isDied) return [];
    const left = info._isMonster ? x : x - width;
    return this.getOneSide(info._isMonster).filter((one) => {
      return one !== entity && isInRect(one, left, y - height / 2, width, height);
    });
  }

  /** Around whom of a side most of it stand. */
  getDensInRect(width: number, height: number, isB: boolean): BaseEntity | undefined {
    const side = this.getOneSide(isB);
    let best: BaseEntity | undefined, most = 0;
    for (const one of side) {
      const left = one._x - width / 2, top = one._ry - height / 2;
      const count = side.filter((other) => isInRect(other, left, top, width, height)).length;
      if (count > most) {
        most = count;
        best = one;
      }
    }
    return best;
  }

  getInCircleCnt(x: number, y: number, radius: number, list: readonly BaseEntity[]): number {
    return list.filter((one) => Math.floor(distance2(x, y, one._x, one._ry)) <= radius * radius).length;
  }

  /** The place from which a circle covers most of his enemies. */
  getDensePos(entity: BaseEntity, radius: number): { x: number; y: number; count?: number } {
    const others = this.getOneSide(!entity.info._isMonster), { _x, _y } = entity;
    const points = others.map((one) => ({ x: Math.floor(one._x), y: Math.floor(one._y) }));
    const places: { x: number; y: number; count: number; away: number }[] = [];
    const add = (x: number, y: number) => {
      places.push({ x, y, count: this.getInCircleCnt(x, y, radius, others), away: distance2(x, y, _x, _y) });
    };
    points.forEach((a, i) => {
      for (const b of points.slice(i + 1)) {
        const d2 = distance2(a.x, a.y, b.x, b.y);
        if (d2 <= 0 || d2 > 4 * radius * radius) continue;
        // Both circles of this radius through the two points: half way along, and aside.
        const d = Math.sqrt(d2), along = d / 2, aside = Math.sqrt(radius * radius - along * along);
        const ux = (b.x - a.x) / d, uy = (b.y - a.y) / d;
        add(a.x + ux * along - uy * aside, a.y + uy * along + ux * aside);
        add(a.x + ux * along + uy * aside, a.y + uy * along - ux * aside);
      }
    });
    const best = places.sort((a, b) => b.count - a.count || a.away - b.away)[0];
    if (best) return best;
    const nearest = this.targets.first(entity, [2, 0], null, SkillType.NONE) ?? entity;
    return { x: nearest._x, y: nearest._y };
  }

  /** False when somebody of his side attacks the same target from so near that he need not walk on. */
  isCloseInOneLine(entity: BaseEntity, target: BaseEntity): boolean {
    const side = this.getOneSide(entity.info._isMonster);
    for (let i = 0; i < side.length; i++) {
      const one = side[i]!;
      if (one.info._aiTarget !== target || Math.abs(one._ry - target._ry) >= 1) continue;
      const near = FightConst.FIGHT_MOVE_R ** 2;
      return one === entity || distance2(entity._x, entity._ry, one._x, one._y) > near;
    }
    return true;
  }

  /** Where the camera should be: the middle of all on the field. */
  getMidXAndUpdatePos(): number {
    const list = this._entityList;
    if (!list.length) return 0;
    let least = Infinity, most = -Infinity;
    for (let i = 0; i < list.length; i++) {
      const { _x } = list[i]!;
      if (_x < least) least = _x;
      if (_x > most) most = _x;
    }
    return (least + most) / 2 - FightConst.STAGE_WIDTH / 2;
  }

  // Wind-ups and pauses

  setWindup(info: EntityInfo, on: boolean): void {
    this._windupCnt += on ? 1 : -1;
    info.setWindup(on);
  }

  getWindupEntitys(): BaseEntity[] {
    return this._entityList.filter(({ info }) => info._isWindup);
  }

  isWinguping(): boolean {
    return this._windupCnt > 0;
  }

  pause(): void {
    for (const entity of this._entityList) entity.pause();
  }

  resume(): void {
    for (const entity of this._entityList) entity.resume();
  }

  // Dying and coming back

  /** A death begins: a side may be as good as beaten. */
  onEnterDie(entity: BaseEntity): void {
    const isB = entity.info._isMonster, dead = this.getDieOneSide(isB);
    if (dead.includes(entity)) return;
    const isLast = this.getOneSide(isB).every((one) => one === entity || dead.includes(one));
    if (isLast && !this.getAssistData(isB).length) this._isOneSideAllDie = true;
  }

  /** Who was falling got hit points back: his side is not beaten. */
  onSurvive(): void {
    this._isOneSideAllDie = false;
  }

  /** A death has played out. */
  onEntityDie(objectId: string): void {
    const entity = this.byId.get(objectId), { battle } = this;
    if (!entity || !this.sideOf(entity.info._isMonster).has(entity)) return battle.port.log(120, objectId);
    const { info } = entity, isB = info._isMonster, side = this.sideOf(isB);
    if (!info._isDied) return;
    (isB ? this._stateMonster : this._stateHero).set(objectId, { hp: 0, rage: info._com._curRage });
    remove(this._entityList, entity);
    (isB ? this._dieMonsters : this._diedHeros).push(entity);
    side.remove(entity);

    entity.triggerPassive(Trigger.DEAD, { stage: 1 });
    if (!info._isDied) return;
    entity.die();
    entity.triggerPassive(Trigger.DEAD, { stage: 2 });
    if (battle.isRecordFight) return;
    if (info._twinSign !== 2) this.replaceFallen(isB);
    if (side.size || battle.fightType === FightType.DRAMA) return;
    this._isOneSideAllDie = true;
    battle.port.log(122);
    battle.onFightFinish(isB ? 1 : 0);
  }

  /** The assists of a side take the place of who fell last; he cannot come back. */
  private replaceFallen(isB: boolean) {
    const fallen = this.getDieOneSide(isB).findLast(({ info }) => info._twinSign !== 2);
    if (!this.getAssistData(isB).length || !fallen) return;
    fallen.info._isBanRelive = true;
    this.callAssists(isB, fallen.info._posId);
  }

  private callAssists(isB: boolean, posId: number) {
    for (const assist of this.getAssistData(isB)) this.onAssistJoin(assist, isB, posId);
    if (isB) this._assistB = [];
    else this._assistA = [];
  }

  onAssistJoin(assist: BaseEntity, isB: boolean, posId: number): void {
    const { info } = assist, { battle } = this;
    this._isOneSideAllDie = false;
    info._posId = posId;
    const { x, y } = (isB ? FightConst.B_POS : FightConst.A_POS)[posId - 1]!;
    assist._x = x + battle.camera.x + info._twinOffx;
    assist._y = assist._ry = y;
    info._isJoinAssist = true;
    // A record lets them join one by one.
    if (battle.isRecordFight) remove(isB ? this._assistB : this._assistA, assist);
    assist.body?.onAssistJoin();
    this.sideOf(isB).add(assist);
    this.enlist(assist);
    if (info._twinSign !== 2) battle.port.onAssist(assist);
    battle.record.setActDataAssist(isB, posId, info._objectId);
    assist.triggerPassive(Trigger.ENTER);
    assist.triggerPassive(Trigger.ASSIST);
  }

  /** Brings a dead one back, with both parts of hit points; his second body too. */
  onEntityRelive(entity: BaseEntity, hp1: number, hp2: number, reliverId: string): void {
    const { info } = entity, { battle } = this, isB = info._isMonster;
    if (info._isBanRelive) return;
    remove(isB ? this._dieMonsters : this._diedHeros, entity);
    battle.record.setActDataRelive(info._objectId, reliverId, hp1, hp2);
    entity.relive(hp1, hp2, reliverId);
    this.sideOf(isB).add(entity);
    if (!this._entityList.includes(entity)) this.enlist(entity);
    battle.port.onRelive(entity);
    const facts = { target: entity };
    for (const one of this._entityList.slice()) one.triggerPassive(Trigger.RELIVE, facts);
    this.allocPassiveSkll(entity, true);
    this._isOneSideAllDie = false;
    const shadow = info._twinSign === 1 && this.getTwin(info._objectId, true);
    if (shadow) this.onEntityRelive(shadow, hp1, hp2, reliverId);
  }

  /** How the fighters stand at the end: 1 side A, 2 side B, 3 both. */
  getStateInfos(kind: number): Record<string, StateInfo> {
    const sides = kind === 1 ? [false] : kind === 2 ? [true] : kind === 3 ? [false, true] : [];
    const infos: Record<string, StateInfo> = {};
    const tell = ({ info }: BaseEntity) => {
      infos[info._objectId] = { hp: info._com._curHp, rage: info._com._curRage };
    };
    for (const isB of sides) {
      for (const [id, state] of isB ? this._stateMonster : this._stateHero) infos[id] = state;
      this.getOneSide(isB).forEach(tell);
    }
    for (const isB of sides) this.getAssistData(isB).slice(0, 1).forEach(tell);
    return infos;
  }

  /** Takes everybody out of the battle. */
  clearAllEntity(): void {
    for (const entity of this.byId.values()) entity.destroy();
    this.byId.clear();
    this._entityList.length = 0;
    this._heros.clear();
    this._monsters.clear();
    this._diedHeros.length = this._dieMonsters.length = 0;
    this._assistA = [];
    this._assistB = [];
    this._stateHero.clear();
    this._stateMonster.clear();
    this._campListHeros.length = this._campListMonsters.length = 0;
    this._windupCnt = 0;
  }
}

function remove(list: BaseEntity[], entity: BaseEntity) {
  const at = list.indexOf(entity);
  if (at >= 0) list.splice(at, 1);
}
