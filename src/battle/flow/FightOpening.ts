import type { battle, Messages } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { layers } from '../../framework/view/layers';
import type { View, ViewClass } from '../../framework/view/View';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { lineupScore } from '../../records/lineupScore';
import type { DisplayRecord, StartRecord } from '../sim/data/StartRecord';
import { FightType, MAX_FIGHT_COUNT } from '../sim/fightTypes';
import { arrived } from './arrived';
import { curtain } from './curtain';
import type { FightCtrl } from './FightCtrl';
import { FightLineups } from './FightLineups';
import type { Display, Params } from './Mode';
import { modeOf } from './modes';
import { tell } from './pieces';

/** Taps that come faster than this open one battle. */
const PAUSE = 1000;
const TOWERS = [13, 14, 15, 16, 17];

type Battle = View & { getFightType?(): number; cutOutFight?(cut: boolean): void };

/** What the player tapped in the ore war: a spot, or whom he helps. */
interface Ore {
  BattleState: number;
  TierNum?: number;
  AreaNo?: number;
  OreIndex?: number;
  AidIndex?: number;
  PlunderUid?: number;
}

/** From the tap to the line-up: asks for a battle, opens its line-up screen, and tells the server who fights. */
export class FightOpening extends FightLineups {
  /** By fight type: what it was opened with last, and the display that came. */
  private readonly allParam = new Map<number, Params>();
  private readonly displays = new Map<number, Display | Display[]>();
  /** Teams whose battles were asked for, and have not begun: the server says nothing when it refuses them. */
  protected unbegun: Messages[1271]['request']['cinfo'] = [];
  private _opening = false;
  private openWait = true;

  constructor() {
    super();
    this.listen(1179, (display) => this.onRequestDisplay(display));
    this.listen(1978, this.onFightFail);
  }

  // Asking

  /** Opens a battle of that type, or brings back the one that goes on. */
  openFight(type: number, ...params: unknown[]): void {
    if (this.returnFightView(type)) return;
    if (layers.LAYER_FIGHT.count >= MAX_FIGHT_COUNT) return Toast.popTip(Lang.TO_MANY_FIGHT);
    if (!this.takesOpen()) return;
    this.model.cleanQueueRp(type);
    this.ask(type, params);
  }

  /** Asks for a battle, without a look at those that go on. */
  todoOpen(type: number, params: Params): void {
    if (this.takesOpen()) this.ask(type, params);
  }

  /** The same battle again. One that the player has not asked for himself cannot be asked for anew. */
  restartFight(type: number, params = this.getParams(type)): void {
    if (params) this.todoOpen(type, modeOf(type).again?.(params) ?? params);
  }

  /** With false, the next opening may follow at once. */
  setNextOpenWait(wait: boolean): this {
    this.openWait = wait;
    return this;
  }

  private takesOpen(): boolean {
    const waits = this.openWait;
    this.openWait = true;
    if (!waits) return true;
    if (this._opening) return false;
    this._opening = true;
    TimerMgr.ins().delayTimer(PAUSE, () => (this._opening = false), this);
    return true;
  }

  private ask(type: number, params: Params) {
    this.setParams(type, params);
    modeOf(type).ask?.(this.whole, params, type);
  }

  /** The rows of fight types know the whole controller. */
  protected get whole(): FightCtrl {
    return this as unknown as FightCtrl;
  }

  getParams(type: number): Params | undefined {
    return this.allParam.get(type);
  }

  setParams(types: number | readonly number[], params: Params): void {
    for (const type of [types].flat() as number[]) this.allParam.set(type, params);
  }

  // The battles that go on

  /** Brings the battle of that type to the front; false where there is none. */
  returnFightView(type: number): boolean {
    const view = this.getFightViewByType(type);
    if (!view) return false;
    view.cutOutFight?.(false);
    // Some end when they are brought back.
    if (Vmgr.getView(view)) Vmgr.setTop(view.constructor as ViewClass);
    return true;
  }

  /** The battle of that type that goes on, in front or behind. */
  getFightViewByType(type: number): Battle | undefined {
    const { LAYER_FIGHT: layer } = layers;
    for (let i = 0; i < layer.count; i++) {
      const view = layer.at(i) as Battle;
      if (view.getFightType?.() === type) return view;
    }
    return undefined;
  }

  getFightTypesExist(types: readonly number[]): boolean {
    return types.some((type) => this.getFightViewByType(type));
  }

  // The line-up screen

  getDisplay(type: number): Display | Display[] | undefined {
    return this.displays.get(type);
  }

  /** That of a battle which has begun. Those of several teams are kept under the type of the first. */
  getDisplayOf(start: StartRecord, type = start.battle_type ?? 0): DisplayRecord {
    const { fid, battle_type, tscore = 0, owarlist = [], own_assist, oelflist } = start, known = [this.displays.get(type) ?? []].flat();
    const own = known.find((display) => display.fid === fid);
    if (own) return own;
    // The next battle of a row has only that of the one before.
    const before = known.find((display) => display.battle_type === battle_type) ?? known[0];
    const ids = [...owarlist, ...(own_assist ? [own_assist] : [])].map(({ hero_id }) => Number(hero_id));
    return { ...before, tscore, fpA: this.powerOf(ids, oelflist, before?.extra_scorerate) };
  }

  protected setDisplay(type: number, display: Display | Display[]): void {
    this.displays.set(type, display);
  }

  /** A display has come: also the answer to the questions of other controllers. `arg` is what their question said besides. */
  onRequestDisplay(display: Display, arg?: unknown): void {
    const type = this.keep(display, arg), { array = 'ArrayView', arrayArgs = [], prepare } = modeOf(type);
    Vclose('ArrayView');
    prepare?.(display, this.getParams(type) ?? []);
    this.openArray(typeof array === 'function' ? array(display) : array, [display], [display, ...arrayArgs]);
  }

  onReqQueueDisplay({ dinfo = [] }: Partial<battle.S2c_display_queue>): void {
    const type = dinfo[0]?.battle_type;
    if (type === undefined) return;
    this.asLeft(dinfo, [this.displays.get(type) ?? []].flat());
    this.setDisplay(type, dinfo);
    const { array, arrayArgs = [], arrayCloses = [] } = modeOf(type);
    this.openArray(typeof array === 'string' ? array : 'ArrayQueueView', dinfo, [dinfo, ...arrayArgs]);
    for (const one of arrayCloses) Vclose(one);
  }

  /** Where the battles did not begin, the player finds his teams as he left them. */
  private asLeft(teams: Display[], before: readonly Display[]) {
    teams.forEach((team, i) => {
      const left = this.unbegun?.find(({ fid }) => fid === before[i]?.fid);
      if (left) Object.assign(team, { owarlist: left.owarlist, own_assist: { hero_id: left.assist_id } });
    });
  }

  /** The relic war of guilds is fought with one team or with two. */
  checkIsQueueFight({ dinfo = [] }: Partial<battle.S2c_display_queue>, arg?: unknown): void {
    const [first] = dinfo as Display[];
    if (first && RoleModel.ins().getAttrValue(RoleAttr.ClubMatchBattleCnt) === 1) {
      this.keep(first, arg);
      return this.openArray('GuildRelicArrayView', [first], [first]);
    }
    this.setDisplay(FightType.RELIC_WAR, dinfo);
    this.setParams(dinfo.map((one) => one.battle_type), this.getParams(FightType.RELIC_WAR) ?? []);
    this.openArray('GuildRelicQueueArrayView', dinfo, [Object.assign(dinfo, { $arg: arg })]);
  }

  private keep(display: Display, arg: unknown): number {
    display.owarlist ??= [];
    if (arg !== undefined) display.$arg = arg;
    this.setDisplay(display.battle_type, display);
    return display.battle_type;
  }

  private openArray(name: WindowName, teams: readonly Display[], args: readonly unknown[]) {
    for (const team of teams) team.owarlist ??= [];
    void Vmgr.openNamed(name, args);
  }

  private proposed(display: Display) {
    const { fid, owarlist, own_assist, oelflist, extra_scorerate } = display, assist_id = own_assist?.hero_id;
    display.fpA = this.powerOf([...owarlist.map(({ hero_id }) => hero_id), assist_id ?? 0], oelflist, extra_scorerate);
    return { fid, owarlist, ...(assist_id && { assist_id }) };
  }

  /** How strong these heroes of the player are together, with their spirits. */
  private powerOf(ids: readonly number[], elfs?: StartRecord['oelflist'], extra?: number): number {
    return lineupScore(ids.map((id) => feature('HeroModel')?.getHeroInfo2(id)), elfs, extra);
  }

  // Who fights

  /** Tells the server who fights; it answers with the start of the battle. */
  confirmStartFight(
    fid: string, type: number, owarlist: readonly battle.unit[], assist_id?: number, oelflist: readonly battle.Elf[] = [],
    otrees_grade = 0,
  ): void {
    const { confirm, towerKind } = modeOf(type), kind = towerKind?.(this.getParams(type) ?? []);
    confirm?.({ owarlist, assist_id, oelflist, otrees_grade });
    const body = { fid, owarlist: [...owarlist], ...(kind && { towerKind: kind }), ...(assist_id && { assist_id }) };
    this.send(103, body, undefined, this.refuseStart);
  }

  /** The same for several teams. */
  confirmStartQueue(body: Messages[1271]['request']): void {
    this.unbegun = body.cinfo;
    this.send(1271, body);
  }

  protected readonly refuseStart = (code: number): void => {
    Toast.popError(code);
    curtain.rise();
  };

  onFightFail(): void {
    Vclose('TransBgView');
  }

  /** Starts without a line-up screen. */
  goFight(type: number, ...params: unknown[]): void {
    this.setParams(type, params);
    if (type === FightType.CAMPAIGN) this.send(173, {}, (display) => this.goFightView(display));
  }

  goFightView(display: Display): void {
    const type = this.keep(display, undefined), { fid, owarlist, assist_id } = this.proposed(display);
    this.confirmStartFight(fid, type, owarlist, assist_id, display.oelflist, display.otrees_grade);
  }

  /** The next battle in the same window. */
  nextFight(type: number, ...params: unknown[]): void {
    modeOf(type).next?.(this.whole, params, type);
  }

  /** Asks for the start of the next battle; its window goes on with that, or ends without one. */
  askNext<K extends keyof Messages>(id: K, body: Messages[K]['request'], type: number): void {
    const next = (start?: battle.S2c_start) => {
      // Its window may have closed meanwhile.
      if (start && !this.getFightViewByType(type)) this.whole.onFightStart(start);
      else this.model.nextFight(start && arrived(start), type);
    };
    this.send(id, body as never, next as never, (code) => {
      Toast.popError(code);
      next();
    });
  }

  // Towers

  openTowerFight(floor: number, kind: number): void {
    this.openFight(this.getTowerFightType(kind)!, floor, kind, this.isQueueTower(kind, floor));
  }

  getTowerFightType(kind: number): number | undefined {
    return TOWERS[kind - 1];
  }

  /** Does that floor want two teams? */
  isQueueTower(kind: number, floor: number): boolean {
    return !!call('TowerHelper.getTowerDataByKey', floor, kind)?.BattleNo2;
  }

  // What single modes ask

  requestEndlessArray(): void {
    this.send(816, {}, (display) => this.onRequestDisplay(display));
  }

  requestEndlessCampArray(): void {
    this.send(1124, {}, (display) => this.onRequestDisplay(display));
  }

  sendGuildAdvTowerAry(pos_x: number, pos_y: number): void {
    const arg = { pos_x, pos_y, battle_state: 1 };
    this.send(1415, { pos_x, pos_y }, (display) => this.onRequestDisplay(display, arg));
  }

  sendExpeditionArray(themeact_no: number, tab_no: number): void {
    this.send(1769, { themeact_no, tab_no }, (display) => this.onRequestDisplay(display));
  }

  oreOf({ BattleState, TierNum = 0, AreaNo = 0, OreIndex = 0, AidIndex, PlunderUid }: Ore) {
    return {
      battle_state: BattleState, tier_cnt: TierNum, area_no: AreaNo, ore_index: OreIndex,
      ...(AidIndex !== undefined && { aid_index: AidIndex }), ...(PlunderUid !== undefined && { b_uid: PlunderUid }),
    };
  }

  sendStartOreFight(
    ore: Ore, owarlist_one: battle.unit[], owarlist_two: battle.unit[], assist_id_one = 0, assist_id_two = 0,
  ): void {
    curtain.fall();
    tell('OreModel', { currBattleTier: ore.TierNum ?? 0 });
    const body = { ...this.oreOf(ore), owarlist_one, owarlist_two, assist_id_one, assist_id_two };
    this.send(1249, body, undefined, this.refuseStart);
  }

  sendStartCClubMatch(uid: number, dif_type = 0): void {
    this.send(2615, { uid, dif_type }, () => {
      Vclose('GuildEmeyInformationView');
      Vclose('GuildRelicPursuitView');
    });
  }

  /** The battles come as records of the server; the window of the last ones waits for them. */
  nextForeignFight(chap: number, pass: number): void {
    tell('ForeignModel', { selPass: pass });
    this.model.dispatch('EVENT_AWAIT_FOREIGN');
    this.send(2328, { chap, pass }, undefined, (code) => {
      Toast.popError(code);
      this.model.clostFight(FightType.FOREIGN_LAND);
    });
  }

  nextRuneSpiritFight(diff_no: number, chap_no: number, pass_no: number): void {
    tell('RuneSpiritModel', { isNextFight: true });
    this.send(2668, { diff_no, chap_no, pass_no });
  }

  /** What the player does after a battle: `BATTLESTATE`. */
  sendBattleState(fid: string, battle_state: number): void {
    this.send(735, { fid, battle_state });
  }
}
