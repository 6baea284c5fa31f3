import type { battle } from '../../../build/types/messages';
import type { BattleJumpWay } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { call, feature } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { MAX_EQUIPRARE } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { BagModel } from '../../bag/BagModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ItemKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { BattleConfigsHelper } from './BattleConfigsHelper';
import { curtain } from './curtain';
import { type Halo, type Haloed, haloOf } from './halo';
import type { Replay, Start } from './Mode';

/** The line-up of the campaign: it counts as the player's main one. */
export interface FightFormation {
  owarlist: readonly { id: number; pos: number }[];
  /** 0 for nobody. */
  assist_id?: number | undefined;
  oelflist?: readonly battle.Elf[];
  otrees_grade?: number;
}

/** The line-up that the server keeps for a fight type. */
export interface SavedLineup {
  readonly owarlist: readonly battle.unit[];
  readonly battle_type?: number;
  readonly assist?: number | undefined;
  readonly oelflist?: readonly battle.Elf[] | undefined;
  readonly otrees_grade?: number | undefined;
  readonly hidden?: unknown;
  readonly omagiclist?: readonly battle.MagicWare[] | undefined;
}

/** How a battle ended, as the server tells it; each mode adds its own. */
export interface FightResult {
  readonly fid?: string;
  readonly result?: number;
  /** Did the battle's window hear of it? */
  dispathEv?: boolean;
  readonly [more: string]: any;
}

/** The pieces of a battle that the server has fought. With the last one it can tell that it has failed. */
export const Section = { FIRST: 1, MIDDLE: 2, LAST: 3, WHOLE: 4, BROKEN: -1 } as const;

export interface PendingSection {
  readonly type: number;
  /** There is none of a broken battle. */
  readonly record: Replay | undefined;
}

/** After so many skipped videos the player is shown no more. */
const VIDEOS = 3;
/** Weapon, armour and so on: the first of what a hero wears. */
const EQUIPMENT = 4;
const GUILD_WAY = 2;
const GUILD_WAY_FUNC = 1107;

const nobody: SavedLineup = { owarlist: [] };

/** What outlives a single battle. */
export class FightModel extends BaseModel {
  fightTimeScale = 1;
  fightAuto = true;
  playGoddess = false;
  /** While it is set, things in the bag can't be opened. */
  openView = false;
  /** The developers let a challenge be fought so often, and count these passives. */
  _pressureCnt = 0;
  _skipVideoCnt = 0;
  _pressurePassiveSkill: readonly number[] = [];
  /** A window of several battles leaves their ids here. */
  fids: readonly string[] = [];
  /** What the player had when the battle began: the result runs on from it. */
  maxExp = 0;
  exp = 0;
  grade = 0;
  /** The power that the last line-up screen showed. */
  score = '';
  /** Whom the player sent into the last battle. */
  owarlist: readonly battle.unit[] | undefined;

  // By fight type
  private readonly arrayData = new Map<number, SavedLineup>();
  private readonly arrayInfo = new Map<number, SavedLineup>();
  private readonly _fightResult = new Map<number, FightResult>();
  private readonly matchResults = new Map<number, FightResult>();
  private readonly queueReport = new Map<number, (Replay | undefined)[]>();
  /** By the id of the battle. */
  private readonly _dictSecRecord = new Map<string, PendingSection[]>();

  // The main line-up

  /** The ids of the main line-up in its order, and its assist. */
  formationIds: readonly number[] = [];
  private formation: FightFormation = { owarlist: [] };

  get fightFormation(): FightFormation {
    return this.formation;
  }
  set fightFormation(formation: FightFormation) {
    this.formation = formation;
    this.formationIds = [...formation.owarlist.map(({ id }) => id), formation.assist_id ?? 0].filter(Boolean);
    this.dispatch('EVENT_GET_ON_HERO');
  }

  isInFightFormation(id: number | string): boolean {
    return this.formationIds.includes(Number(id));
  }

  // The line-ups that the server keeps

  getArrayData(type: number, fromInfo = false): SavedLineup {
    return (fromInfo ? this.arrayInfo : this.arrayData).get(type) ?? nobody;
  }

  hasArrayData(type: number): boolean {
    return this.arrayData.has(type);
  }

  setArrayFormationData(
    battle_type: number, owarlist: readonly battle.unit[], assist?: number, oelflist?: readonly battle.Elf[],
    otrees_grade?: number, hidden?: unknown, omagiclist?: readonly battle.MagicWare[],
  ): void {
    this.arrayData.set(battle_type, { battle_type, owarlist, assist, oelflist, otrees_grade, hidden, omagiclist });
  }

  findArrayData(type: number): SavedLineup | undefined {
    return this.arrayData.get(type);
  }

  /** The server did not take another one. */
  putArrayDataBack(type: number, saved: SavedLineup | undefined): void {
    if (saved) this.arrayData.set(type, saved);
    else this.arrayData.delete(type);
    this.dispatch('ARRAYDATAEVENT', [type]);
  }

  /** Forgets the line-up of a type, or all. */
  clearArrayData(type?: number): void {
    if (type === undefined) this.arrayData.clear();
    else this.arrayData.delete(type);
  }

  // Results

  /**
   * Keeps how a battle of that type ended; its window hears of it, unless `tells` is false: so modes say how a match of
   * several battles has ended, whose single battles are answered for themselves.
   */
  setFightResult(result: FightResult, type: number, tells = true): void {
    result.dispathEv = tells;
    this._fightResult.set(type, result);
    if (tells) this.dispatch('EVENT_FIGHT_RESULT', result.fid);
    else this.matchResults.set(type, result);
  }

  /** What a mode has said of the match that is watched, by the type of its first team. */
  getMatchResult(type: number): FightResult | undefined {
    return this.matchResults.get(type);
  }

  getFightResult(type: number): FightResult | undefined {
    return this._fightResult.get(type);
  }

  cleanFightResult(type: number): void {
    this._fightResult.delete(type);
  }

  /** Notes what the player has before a battle. */
  noteProgress(): void {
    const role = RoleModel.ins(), value = (id: number) => Number(role.getAttrValue(id)) || 0;
    this.maxExp = value(RoleAttr.ExpMax);
    this.exp = value(RoleAttr.Exp);
    this.grade = value(RoleAttr.Grade);
  }

  // Records of several teams, by the place of the team; some may be missing yet

  saveQueueRp(type: number, record: Replay, index?: number): void {
    const list = this.queueReport.get(type) ?? [];
    list[index ?? list.length] = record;
    this.queueReport.set(type, list);
  }

  /** Another match begins: of the last one nothing counts any more. */
  cleanQueueRp(type: number): void {
    this.matchResults.delete(type);
    for (const one of this.getQueueRp(type)) if (one) this._dictSecRecord.delete(one.fid);
    this.queueReport.set(type, []);
  }

  getQueueRp(type: number): (Replay | undefined)[] {
    return this.queueReport.get(type) ?? [];
  }

  /** Takes the first one out. */
  splicQueueRp(type: number): (Replay | undefined)[] {
    return this.getQueueRp(type).splice(0, 1);
  }

  checkFids(fids: readonly string[]): string[] {
    return fids.filter(Boolean);
  }

  // Sections that wait for the window of the first one

  setSectionRecord({ fid, type }: { fid: string; type: number }, record?: Replay): void {
    const list = this._dictSecRecord.get(fid) ?? [];
    list.push({ type, record });
    this._dictSecRecord.set(fid, list);
  }

  /** Takes what has come since the last time. */
  getSectionRecord(fid: string): PendingSection[] {
    const list = this._dictSecRecord.get(fid) ?? [];
    this._dictSecRecord.delete(fid);
    return list;
  }

  // What battles and those who show them tell each other

  /** Its window goes on with the next battle, or ends without one. */
  nextFight(start: Start | undefined, type: number): void {
    this.dispatch('EVENT_NEXT_FIGHT', start, type);
  }

  nextFightQueue(next: unknown, type: number): void {
    this.dispatch('EVENT_NEXT_FIGHT_QUEUE', next, type);
  }

  /** All battles go behind. */
  cutOutFight(): void {
    this.dispatch('EVENT_CUT_OUT_FIGHT');
  }

  cutOverFight(): void {
    this.dispatch('EVENT_CUT_OVER_FIGHT');
  }

  clostFight(type: number): void {
    this.dispatch('EVENT_CLOSE_FIGHT', type);
  }

  fightRecordFinish(type: number): void {
    this.dispatch('EVENT_FIGHT_RECORD_FINISH', type);
  }

  playVideoComplete(wasSeen = false): void {
    this.dispatch('EVENT_VIDEO_COMPLETE', wasSeen);
  }

  /** Where an enemy of the idle battle has fallen. */
  onIdleShowAward(x: number, y: number, pos: number): void {
    this.dispatch('EVENT_IDLE_SHOW_AWARD', x, y, pos);
  }

  /** A row asks the window of that key for a record. */
  @post
  postRequestFightRecord(fid: number | string | readonly string[], viewKey: unknown) {
    return { fid, viewKey };
  }

  @post
  postArraySetMoreFormationError(code: number) {
    return code;
  }

  // Team matches: their battles arrive as records

  /** Those of the current match. */
  teSerData: Replay[] = [];
  result: FightResult | undefined;
  /** The line was lost in a match, or the player has left it: what still arrives of it is ignored. */
  onRecontSuc = false;

  /** A match is sought: nothing of the last one counts any more. */
  beginMatch(): void {
    this.teSerData = [];
    this.result = undefined;
    this.onRecontSuc = false;
  }

  /** The player does not wait for the match that was found: it is fought without him, and he finds it in the reports. */
  leaveMatch(): void {
    this.beginMatch();
    this.onRecontSuc = true;
  }

  serData(record: Replay): void {
    this.keepMatch(record, 'TeamArenaFightView', { hideGoddess: true }, ['TeamArePlayerView', 'TeamAreMatch']);
  }

  serWorldTeamData(record: Replay): void {
    this.keepMatch(record, 'WorldTeamFightView', {}, ['WorldTeamMatchDetailView', 'WorldTeamMatchView']);
  }

  serResult(result: FightResult): void {
    if (this.onRecontSuc) return;
    this.result = result;
    const arena = feature<{ reOpenResultWin?: boolean }>('TeamArenaModel');
    if (!arena?.reOpenResultWin) return;
    arena.reOpenResultWin = false;
    Vopen('TeamAreFightRewardView');
  }

  onReconnectSucess(): void {
    const arena = feature<{ reOpenResultWin?: boolean }>('TeamArenaModel');
    if (arena) arena.reOpenResultWin = false;
    if (this.result || !this.teSerData.length) return;
    Vclose('TeamArenaFightView');
    this.leaveMatch();
  }

  private keepMatch(record: Replay, view: WindowName, more: object, closes: readonly WindowName[]) {
    if (this.onRecontSuc) return;
    const { teSerData } = this, place = teSerData.findIndex(({ fid }) => fid === record.fid);
    teSerData[place < 0 ? teSerData.length : place] = record;
    if (Vmgr.getView(view) || teSerData.length < 2) return;
    const [first] = teSerData as [Replay];
    first.extParams = { hidePause: true, isCountDown: false, battleResult: first, isResult: true, ...more };
    curtain.whenOver(() => {
      for (const window of closes) Vclose(window);
      Vopen(view, first as never);
    });
  }

  // Advice

  /** The halo that camps give together; the assist does not count. */
  getHaloIdByList(side: readonly Haloed[] = []): Halo {
    return haloOf(side, BattleConfigsHelper.getHaloCnfMap());
  }

  /** The power of a saved line-up, with its assist. */
  getArrayPower(type: number): number {
    const { owarlist, assist = 0 } = this.getArrayData(type);
    return [...owarlist.map(({ hero_id }) => hero_id), assist].reduce((sum, id) => sum + (feature('HeroModel')!.getHeroInfo2(id)?.Score ?? 0), 0);
  }

  /** The player did not want to see a video: after the third time he sees none any more. */
  onSkipVideo(): void {
    const setting = RoleModel.ins().getAllSettingData();
    if (++this._skipVideoCnt < VIDEOS || !setting) return;
    this._skipVideoCnt = 0;
    this.playGoddess = false;
    call('RoleCtrl.requestSoundEffects', { ...setting, goddess: 0 });
  }

  /** Says that only heroes of that camp may fight. */
  getShowBattleTips(camp: number): void {
    Toast.popTip(StringUtils.format(Lang.UP_HERO_TIPS, HeroConfigsHelper.getCampName(camp)));
  }

  /** What a player can do who has lost a battle: first where his heroes can still grow. */
  getBattleJump(): BattleJumpWay[] {
    const growth: Record<string, () => boolean> = {
      grade: () => this.checkCanUpgrade(), rare: () => this.checkCanUprare(), equip: () => this.checkCanUpEquip(),
    };
    const isThere = (key: string) => +key !== GUILD_WAY || ActivateUtils.checkIdAndTip(GUILD_WAY_FUNC, false);
    const rows = Object.entries(Conf.BattleJumpWay).filter(([key]) => isThere(key));
    const canGrow = rows.filter(([, { condition }]) => condition && Object.hasOwn(growth, condition) && growth[condition]!());
    return [...canGrow, ...rows.filter(([, { condition }]) => !condition)].map(([, row]) => row);
  }

  /** Those whom the player sent into the last battle. */
  private fighters(): HeroItemInfo[] {
    const { heroInfo } = feature('HeroModel')!;
    return (this.owarlist ?? []).flatMap(({ hero_id }) => heroInfo[hero_id] ?? []);
  }

  checkCanUpgrade(): boolean {
    const heroes = feature('HeroModel')!;
    return this.fighters().some(({ Grade, Rare, config }) => Grade < heroes.getMaxHeroGrade(Rare, config?.Camp ?? 0));
  }

  checkCanUprare(): boolean {
    return this.fighters().some((hero) => !feature('HeroModel')!.getHeroIsMaxRare(hero));
  }

  checkCanUpEquip(): boolean {
    return this.fighters().some(({ Id }) => {
      const worn = BagModel.ins().getEquipArrByHeroId(Id);
      const canGrow = ({ ItemNo }: BagItemInfo) => {
        const { Kind, Rare } = Conf.ItemData[ItemNo]!;
        return Kind === ItemKind.EQUIP && Rare < MAX_EQUIPRARE;
      };
      return !worn.length || worn.slice(0, EQUIPMENT).some(canGrow);
    });
  }
}
