/*
 * Keeps the state of the towers and builds the slice of floors that is shown around the next one.
 * Server answers come in through refreshMainTower, setInfo and refreshTowerList, and wins through
 * refreshBattle; each stores its data first and then dispatches an event for the views. The kind
 * and mode have to be set with setSelectKind before refreshTowerList, because the top floor, the
 * players and each floor's row are looked up by them. After a win refreshBattle rebuilds the
 * slice, and challengeTowerWin then marks the statuses and animations on it.
 */
import type { tower } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { MAIN_TOWER, TowerConst, TowerModType } from './TowerConst';
import { TowerHelper } from './TowerHelper';
import type { TowerInfo, TowerPlayer } from './TowerInfo';

const { TowerStatus, BoxSataus, AnimationType } = TowerConst;
/** So long the floors move after a win. */
const WIN_MS = 1600;

/** A kind whose state is not known yet. */
const UNKNOWN = -1;

interface Fights {
  lv: number;
  fId?: string | undefined;
  fId2?: string | undefined;
}

export interface WonFloor {
  lv: number;
  kind: number;
  recode?: Fights;
}

/** The towers: how far the player is in each, and the floors around the next one. */
export class TowerModel extends BaseModel {
  hardMod = false;
  /** Is the floor that is fought now one of the server's? */
  isUnder = false;
  childTowerGuideStatus = UNKNOWN;
  /**
   * Entry 0 is an end piece with floor 0, then the floors follow in rising order; a second end
   * piece closes the list when the slice touches the top. An index is therefore not a floor
   * number: look floors up with getCurrTowerNumInfo.
   */
  towerList: TowerInfo[] = [];
  /** The floor that is fought next. */
  currTowerNum = 0;
  sweepInfo = { sweep: 0, sweepBuy: 0 };
  /** By floor: the strongest monster there, by its number in `MonsterData`. */
  readonly monstersMap = new Map<number, number>();
  private selectKind: number = MAIN_TOWER;
  private modType: number = TowerModType.NORMAL;
  private hasNewTower = false;
  private mainList: tower.Tower[] | null = null;
  /**
   * The highest floor won, by kind. Unlike mainList it is there without the main list having come.
   */
  private readonly reached = new Map<number, number>();
  private fights: Fights[] = [];
  private players = new Map<number, TowerPlayer[]>();
  /**
   * The highest floor of the chosen kind and mode. setSelectKind does not touch it, so until the
   * next refreshTowerList it still belongs to the earlier choice.
   */
  private top = 0;
  /** Of the floor that was won last. */
  private wonKind = 0;

  // What the server tells

  refreshMainTower(body?: { tower?: tower.Tower[]; guide?: number }): void {
    if (body) {
      // The wheel keeps this list: its order never changes.
      const sortOf = ({ kind }: tower.Tower) => TowerHelper.getTowOpenConfByKind(kind)?.TowerSort ?? 0;
      // Sorted as a copy, since sort works in place and would reorder the array of the message.
      this.mainList = [...(body.tower ?? [])].sort((a, b) => sortOf(a) - sortOf(b));
      this.childTowerGuideStatus = body.guide ?? 0;
    }
    this.dispatch('MAIN_REFRESH_MSG', true);
  }

  /**
   * fights, top and players must be filled before buildFloors, which reads all three. The events
   * go out last, so that listeners find the finished floors.
   */
  refreshTowerList({ fId = [], lv, same = [], sweep, buySweep = 0, kind }: Partial<tower.S2c_tower_ChooseTower> & { lv: number }): void {
    this.fights = fId;
    this.top = TowerHelper.getMaxLv(this.selectKind, this.modType);
    this.players = new Map();
    for (const player of same) {
      // Players who have won no floor have no place on the tower and are left out. The rest are
      // grouped by floor, and each group is then sorted with the highest Grade first.
      if (player.lv > 0) this.players.set(player.lv, [...(this.players.get(player.lv) ?? []), this.playerOf(player)]);
    }
    for (const group of this.players.values()) group.sort((a, b) => b.Grade - a.Grade);
    this.buildFloors(lv);
    // Compared with undefined and not by truth: 0 sweeps left is a real answer, while a missing
    // value keeps the earlier counts.
    if (sweep !== undefined) this.sweepInfo = { sweep, sweepBuy: buySweep };
    if (kind) this.dispatch('SELECT_TOWER_TYPE', true);
    this.dispatch('REFRESH_TOWER_LIST', true);
  }

  towerSweepBack({ sweep }: { sweep: number }): void {
    this.sweepInfo.sweep = sweep;
    this.dispatch('TOWER_SWEEP_BACK');
  }

  towerSweepBuyBack({ sweep, buySweep }: tower.S2c_tower_Buy): void {
    this.sweepInfo = { sweep, sweepBuy: buySweep };
    this.dispatch('TOWER_SWEEP_BACK');
  }

  towerResetInfo(): void {
    this.dispatch('TOWER_RESET_BACK');
  }

  otherResetBack(): void {
    this.dispatch('OTHER_TOWER_RESERT_BACK');
  }

  getRankListBack({ player, myInfo }: { player?: tower.TowerPlayer[]; myInfo?: tower.TowerPlayer }): void {
    if (!player) return;
    const rankList = player.map((one) => this.playerOf(one));
    // On equal floors the earlier time wins, and a missing time counts as 0 and so comes first.
    // Ranks are given by position afterwards, so two equal players still get different numbers.
    rankList.sort((a, b) => b.TowerNum - a.TowerNum || (a.Time ?? 0) - (b.Time ?? 0));
    rankList.forEach((one, i) => (one.RankNum = i + 1));
    const own = myInfo && this.playerOf(myInfo);
    // The own rank is looked up in the sorted list by Uid. Whoever is not in it gets rank 0, and
    // without myInfo the floor is 0 too.
    const myRankInfo = { TowerNum: 0, ...own, RankNum: rankList.find(({ Uid }) => Uid === own?.Uid)?.RankNum ?? 0 };
    this.dispatch('REFRESH_RANK_LIST', { myRankInfo, rankList });
  }

  setInfo({ towers = [] }: { towers?: tower.Tower[] }): void {
    for (const { kind, lv } of towers) this.reached.set(kind, lv);
  }

  setMonsters(offset: number, list: readonly number[]): void {
    // Floors count from 1 behind the offset: with offset 100 the first entry belongs to floor 101.
    list.forEach((one, i) => this.monstersMap.set(offset + i + 1, one));
  }

  getMonsters(floor: number): number | undefined {
    return this.monstersMap.get(floor);
  }

  @post
  postTowerPassInfo<T>(value: T): T {
    return value;
  }

  // What the battles tell

  /** A floor is won. Only the tower that is chosen shows its floors anew. */
  refreshBattle({ lv, kind, recode }: WonFloor): void {
    // Noted before the checks below, because challengeTowerWin compares it with the chosen kind
    // even when this method returns early.
    this.wonKind = kind;
    if (!this.mainList) return;
    // A lower floor cannot pull the progress back: with 12 reached, a win of floor 5 leaves 12.
    this.reached.set(kind, Math.max(lv, this.getInfoByKind(kind)));
    for (const one of this.mainList) {
      if (one.kind !== kind) continue;
      one.lv = lv;
      this.dispatch('MAIN_REFRESH_MSG', true);
    }
    if (kind !== this.selectKind) return;
    if (recode) {
      const before = this.fights.find((one) => one.lv === recode.lv);
      // A record of the same floor is overwritten in place, so that the lookup in floorOf, which
      // takes the first match, finds the new ids.
      if (before) Object.assign(before, { fId: recode.fId, fId2: recode.fId2 });
      else this.fights.push(recode);
    }
    this.buildFloors(lv);
    this.dispatch('PASS_TOWER_REWARD_UPDATE', [{ lv }, kind]);
  }

  /** The player leaves the battle: the won floor falls, and the next one comes. */
  challengeTowerWin(floor: number, [FId, FId2]: readonly string[] = []): void {
    // A win of floor 13 has already set currTowerNum to 14 in refreshBattle, so 13 passes here (14
    // > 14 is false), while a late call for floor 12 stops (14 > 13). A win in a tower that is not
    // chosen stops as well, as the floors in the list are not its own.
    if (!floor || this.currTowerNum > floor + 1 || this.wonKind !== this.selectKind) return;
    const won = this.getCurrTowerNumInfo(floor), next = this.getCurrTowerNumInfo(floor + 1), isEnd = floor === this.top;
    if (won) {
      Object.assign(won, {
        FId, FId2, BoxStatus: BoxSataus.YETGET, Status: isEnd ? TowerStatus.END : TowerStatus.PASS,
        AnimationType: isEnd ? AnimationType.ENDWIN : AnimationType.WIN,
      });
    }
    // Above the last floor lies the end piece, which must keep its TOP status and not become a
    // floor to fight.
    if (next && next.Status !== TowerStatus.TOP) Object.assign(next, { Status: TowerStatus.BATTLE, AnimationType: AnimationType.ENTER });
    this.currTowerNum = floor + 1;
    this.dispatch('REFRESH_TOWER_LIST', false);
    CommonUtils.lock_delayUnlock(WIN_MS);
  }

  // What is chosen

  setSelectKind(kind: number, modType: number = TowerModType.NORMAL): void {
    this.selectKind = kind;
    this.modType = modType;
  }

  getSelectKind(): number {
    return this.selectKind;
  }

  get towerModType(): number {
    return this.modType;
  }

  /** A sub-tower has just opened. Whoever reads it takes it. */
  get subTowerActivate(): boolean {
    // Read before the reset: the first read after setting it gives true, the second false.
    const { hasNewTower } = this;
    this.hasNewTower = false;
    return hasNewTower;
  }
  set subTowerActivate(value: boolean) {
    this.hasNewTower = value;
  }

  // What is asked

  get currentTowerInfo(): TowerInfo | undefined {
    return this.getCurrTowerNumInfo(this.currTowerNum);
  }

  getCurrTowerNumInfo(floor: number): TowerInfo | undefined {
    return this.towerList.find(({ TowerNum }) => TowerNum === floor);
  }

  getCenterIndex(): number {
    // At the last floor or beyond it the answer is index 0. Otherwise a floor that is not in the
    // list, found as -1, is raised to 0 too.
    if (this.currTowerNum >= this.top) return 0;
    return Math.max(0, this.towerList.findIndex(({ TowerNum }) => TowerNum === this.currTowerNum));
  }

  clearTowerAnimation(): void {
    for (const floor of this.towerList) floor.AnimationType = AnimationType.DEFAULT;
  }

  /** By their places on the wheel. */
  getMainTowList(): readonly tower.Tower[] {
    return this.mainList ?? [];
  }

  getTowerSweep(): { sweep: number; sweepBuy: number } {
    return this.sweepInfo;
  }

  getInfoByKind(kind: number): number {
    return this.reached.get(kind) ?? 0;
  }

  get isUnlockHard(): boolean {
    return this.getInfoByKind(MAIN_TOWER) >= TowerHelper.hardUnlockNum;
  }

  /** Does that floor open the hard mode? */
  checkIsOpenHard(kind: number, floor: number): boolean {
    return kind === MAIN_TOWER && floor === TowerHelper.hardUnlockNum;
  }

  getCurFightType(): number | undefined {
    return FightCtrl.ins().getTowerFightType(this.selectKind);
  }

  // The floors

  private playerOf({ lv, uid, name, photo, grade, totalScore, pType, headFrame, fId, fId2, time }: tower.TowerPlayer): TowerPlayer {
    // The ids and numbers go through Number, so that Uid can be compared with === in the ranking.
    // TowerKind is the kind chosen at this moment, not one the message names.
    return {
      TowerNum: lv, Uid: Number(uid), Name: name, Photo: photo, Grade: grade, TotalScore: Number(totalScore), PType: pType,
      HeadFrame: headFrame, TowerKind: this.selectKind, Time: time && Number(time), ...(fId && { FId: fId }), ...(fId2 && { FId2: fId2 }),
    };
  }

  /**
   * Hard floors are counted from 1 above hardUnlockNum while the edges are worked out, and the
   * offset is added back at the end; for other floors the offset is 0.
   */
  private buildFloors(reached: number) {
    const { top, selectKind, modType } = this, isHard = modType === TowerModType.HARD && selectKind === MAIN_TOWER;
    const below = isHard ? TowerHelper.hardUnlockNum : 0, usable = top - below;
    this.currTowerNum = reached + 1;
    const centre = isHard ? this.currTowerNum - below : Math.min(this.currTowerNum, top);
    // If downCnt were 3, upCnt 5 and top 100, 50 reached floors would give a centre of 51 and the
    // floors 48 to 56. With 0 reached they would be 1 to 6, and with 100 reached 97 to 100,
    // followed by the end piece 101.
    const first = Math.max(1, centre - TowerHelper.downCnt) + below, last = Math.min(usable, centre + TowerHelper.upCnt) + below;
    const end = (TowerNum: number) => ({ TowerNum, selectKind, modType, Status: TowerStatus.TOP, AnimationType: AnimationType.DEFAULT });
    this.towerList = [end(0)];
    for (let floor = first; floor <= last; floor++) this.towerList.push(this.floorOf(floor));
    if (last === top) this.towerList.push(end(top + 1));
  }

  private floorOf(TowerNum: number): TowerInfo {
    // The next floor gets BATTLE, those below it PASS and those above it UNLOCK. A won top floor
    // gets END instead: with top 100 and 101 next, floor 100 is END.
    const { currTowerNum: next, top, selectKind, modType } = this, isWon = TowerNum < next;
    const { Reward, BattleNo2 } = TowerHelper.getTowerDataByKey(TowerNum, selectKind) ?? {};
    const { fId, fId2 } = this.fights.find(({ lv }) => lv === TowerNum) ?? {};
    const status = TowerNum === next ? TowerStatus.BATTLE : isWon ? TowerStatus.PASS : TowerStatus.UNLOCK;
    return {
      TowerNum, selectKind, modType, Status: isWon && TowerNum === top ? TowerStatus.END : status,
      BoxStatus: isWon ? BoxSataus.YETGET : BoxSataus.NOTGET, AnimationType: AnimationType.DEFAULT, PlayerInfo: this.players.get(TowerNum),
      RewardsId: Reward, BattleNo2, MeHeroModel: `${RoleModel.ins().getAttrValue(RoleAttr.AdventureImage)}`, FId: fId, FId2: fId2,
    };
  }
}
