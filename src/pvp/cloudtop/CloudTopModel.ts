import type { cloudtop_arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

export const CLOUD_FIGHT = 155;
/** Who has no place counts as the one after the last. */
export const LAST_PLACE = 512;

export type Climber = cloudtop_arena.Climber;
type Ladder = cloudtop_arena.S2c_cloudtop_arena_matchui;

/** The ladder above the league of all platforms. */
export class CloudTopModel extends BaseModel {
  /** How the player stands. What his place has changed is kept until he was told. */
  mainUi: Omit<Ladder, 'players'> | undefined;
  /** Whom he sees, by their places. */
  uiPlayer: Readonly<Record<number, Climber>> = {};
  someInfo: cloudtop_arena.S2c_cloudtop_arena_info | undefined;

  /** Is the player's tier high enough to take part? */
  get mayClimb(): boolean {
    return Number(RoleModel.ins().getAttrValue(RoleAttr.LeaueActTierNo)) >= Conf.CloudTopArenaCnfData.Tier;
  }

  /** Does a battle of the ladder go on, or is its result shown? */
  get isFighting(): boolean {
    return !!FightCtrl.ins().getFightViewByType(CLOUD_FIGHT) || !!Vmgr.getView('CloudTopFightResultView');
  }

  @post
  postCloudMatchUi(ladder: Partial<Ladder> & Omit<Ladder, 'players'>): void {
    const { players = [], ...own } = ladder;
    this.mainUi = { ...own, rank_change: own.rank_change + (this.mainUi?.rank_change ?? 0) };
    this.uiPlayer = Object.fromEntries(players.map((one) => [one.cloud_rank, one]));
  }

  /** The same after a wish for others. */
  @post
  postRefList(ladder: Ladder): void {
    this.postCloudMatchUi(ladder);
  }

  @post
  postCloudInfoBack(info: cloudtop_arena.S2c_cloudtop_arena_info): void {
    this.someInfo = info;
  }

  /** The result comes before the battle, whose view shows it at its end. */
  setFinish(result: cloudtop_arena.S2c_battle_finish): void {
    FightModel.ins().setFightResult({ ...result }, CLOUD_FIGHT, false);
  }

  /** A battle is over, and the player has seen how it ended. */
  @post
  postCloudTopBattleFinish(): void {}

  @post
  postCloudBuyCnt(counts: cloudtop_arena.S2c_cloudtop_arena_buy_cnt): void {
    if (this.mainUi) Object.assign(this.mainUi, counts);
  }

  @post
  postCloudtoparenaRank(ranks: Partial<cloudtop_arena.S2c_cloudtop_arena_rank>) {
    return ranks;
  }
}
