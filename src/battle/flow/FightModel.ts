import type { battle } from '../../../build/types/messages';
import type { BattleJumpWay } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { Toast } from '../../ui/toast/Toast';
import { above } from '../sim/data/above';
import { answers } from './answers';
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

/** A piece of a battle that the server has fought: 1 to 3 first, middle, last; 4 all of it. */
export interface PendingSection {
  readonly type: number;
  readonly record: Replay;
}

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
  private readonly queueReport = new Map<number, (Replay | undefined)[]>();
  /** By the id of the battle. */
  private readonly _dictSecRecord = new Map<string, PendingSection[]>();

  override init(): void {
    Object.assign(above, answers);
  }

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

  /** Forgets the line-up of a type, or all. */
  clearArrayData(type?: number): void {
    if (type === undefined) this.arrayData.clear();
    else this.arrayData.delete(type);
  }

  // Results

  /** Keeps how a battle of that type ended; its window hears of it, unless `tells` is false. */
  setFightResult(result: FightResult, type: number, tells = true): void {
    result.dispathEv = tells;
    this._fightResult.set(type, result);
    if (tells) this.dispatch('EVENT_FIGHT_RESULT', result.fid);
  }

  getFightResult(type: number): FightResult | undefined {
    return this._fightResult.get(type);
  }

  cleanFightResult(type: number): void {
    this._fightResult.delete(type);
  }

  // Records of several teams, by the place of the team; some may be missing yet

  saveQueueRp(type: number, record: Replay, index?: number): void {
    const list = this.queueReport.get(type) ?? [];
    list[index ?? list.length] = record;
    this.queueReport.set(type, list);
  }

  cleanQueueRp(type: number): void {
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

  setSectionRecord({ fid, type }: { fid: string; type: number }, record: Replay): void {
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

  // Team matches

  /** A record of the current match. */
  serData(_record: Replay): void {}

  serWorldTeamData(_record: Replay): void {}

  serResult(_result: FightResult): void {}

  // Advice

  /** Says that only heroes of that camp may fight. */
  getShowBattleTips(camp: number): void {
    Toast.popTip(StringUtils.format(Lang.UP_HERO_TIPS, HeroConfigsHelper.getCampName(camp)));
  }

  /** What a player can do who has lost a battle. */
  getBattleJump(): BattleJumpWay[] {
    return Object.values(Conf.BattleJumpWay);
  }
}
