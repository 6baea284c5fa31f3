import type { spirittower } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { LimitActivateModel } from '../../welfare/limited/LimitActivateModel';
import { TowerHelperYL } from './TowerHelperYL';
import { TowerInfoYL } from './TowerInfoYL';
import { TowerYLConst } from './TowerYLConst';

const { ACTIVITY, LAST_DAYS, TowerStatus: { PASS, BATTLE, UNLOCK } } = TowerYLConst;

/** The spirit tower: how far the player is, and what he has left of the boss who is next. */
export class TowerYLModel extends BaseModel {
  /** The fight that is opened begins with a whole boss. */
  isRestartFight = false;
  /** Does the next floor begin in the window of the last battle? Here the player always sets his heroes first. */
  readonly isNextLayer: boolean = false;
  mainUIInfo: spirittower.S2c_MainUI = { pass_no: 0, battle_cnt: 0, buy_cnt: 0, max_hp: 0, left_hp: 0 };
  myRankInfo: spirittower.RankPlayer | undefined;
  private bosses = new Map<number, number>();
  private fids = new Map<number, string>();

  /** The floor that is fought for next. */
  get currTowerNum(): number {
    return this.mainUIInfo.pass_no + 1;
  }

  get isAtTop(): boolean {
    return this.currTowerNum > TowerHelperYL.topFloor;
  }

  /** Are the challenges of this week over? Then its ranking stands. */
  get isOver(): boolean {
    const end = LimitActivateModel.ins().getActTimeByActType(ACTIVITY);
    return end > 0 && GameSceneModel.ins().serverTime >= end - LAST_DAYS;
  }

  /** Those of the boss who is next. */
  getHpValues(): { maxHp: number; left_hp: number } {
    const { max_hp: maxHp, left_hp } = this.mainUIInfo;
    return { maxHp, left_hp: this.isRestartFight ? maxHp : left_hp };
  }

  /** Who stands on a floor: `first` is the boss, by his number in `MonsterData`. */
  getMonsters(floor: number): { first: number } | undefined {
    const first = this.bosses.get(floor);
    return first ? { first } : undefined;
  }

  /** The floors as they stand: the highest one first, below the end of the tower. */
  get towerList(): TowerInfoYL[] {
    const { currTowerNum: next, fids } = this, top = TowerHelperYL.topFloor;
    const statusOf = (floor: number) => (floor < next ? PASS : floor === next ? BATTLE : UNLOCK);
    const floors = Array.from({ length: top }, (_, i) => new TowerInfoYL(top - i, statusOf(top - i), fids.get(top - i)));
    return [TowerInfoYL.createTopTower(top + 1), ...floors];
  }

  // What the server tells

  setMonsters({ floors = [] }: Partial<spirittower.S2c_Monsters>): void {
    this.bosses = new Map(floors.map(({ pass_no, first }) => [pass_no, first]));
    this.dispatch('REFRESH_TOWER_LIST');
  }

  setPassInfo({ floors = [] }: Partial<spirittower.S2c_PassInfo>): void {
    this.fids = new Map(floors.map(({ pass_no, fid }) => [pass_no, fid]));
    this.dispatch('REFRESH_TOWER_LIST');
  }

  @post
  postSetMainUIInfo(info: spirittower.S2c_MainUI): spirittower.S2c_MainUI {
    this.mainUIInfo = info;
    this.dispatch('REFRESH_TOWER_LIST');
    return info;
  }

  @post
  postSetBuyBattleBack(counts: spirittower.S2c_BuyBattle): spirittower.S2c_BuyBattle {
    this.mainUIInfo = { ...this.mainUIInfo, ...counts };
    return counts;
  }

  @post
  postSetRankListBack({ list = [], own }: spirittower.S2c_Rank): spirittower.RankPlayer[] {
    this.myRankInfo = own;
    return list;
  }
}
