import type { hero_war } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { RewardState } from '../../ui/order/OrderRow';
import { RewardModel } from '../../ui/reward/RewardModel';

export type OrderRecord = hero_war.S2c_RewardUi;

/** A grade of an order, as its list shows it. */
export interface HeroOrderRow {
  Id: number;
  LowState: number;
  HighState: number;
  IsBuyHigh: boolean;
  LowReward: hero_war.OrderGrade['c_rinfo'];
  HighReward: hero_war.OrderGrade['h_rinfo'];
  IsHigh: boolean;
  isNode: number;
  /** Its own experience, and what all grades up to it have. */
  Exp: number;
  Experience: number;
  type: number;
  subType: number;
  tab_no: number;
  themeact_no: number;
}

export const eHeroOrderEvent = { HEROORDER_UPDATE: 'heroOrder' } as const;
/** Rewards of many grades are shown in a window of their own. */
const MANY = 16;

/** The orders of theme events, by their sub-types. */
export class HeroOrderModel extends BaseModel {
  readonly orderData: Record<number, OrderRecord> = {};
  readonly itemD: Record<number, HeroOrderRow[]> = {};
  /** The grade that the list begins with. */
  readonly index: Record<number, number> = {};
  /** One press takes all that is ready. */
  isCangetAll = false;
  /** The order that is open: its type, its family and its event. */
  type = 0;
  actType = 1;
  themeact_no = 0;
  /** All experience of the player, and the last grade that is worth more than the others. */
  score = 0;
  maxRewardNum = 0;

  setData(record: OrderRecord): void {
    this.store(record);
    this.dispatch(eHeroOrderEvent.HEROORDER_UPDATE);
  }

  /** The same after something was taken: the list stays where it is. */
  @post
  postsetData(record: OrderRecord): void {
    this.store(record);
  }

  @post
  postGetAllReward({ rinfo }: hero_war.S2c_AllGetReward): void {
    RewardModel.ins().showRewardInfo(rinfo, MANY);
  }

  getData(subType: number): OrderRecord | undefined {
    return this.orderData[subType];
  }

  /** Is it worth a press for all? */
  setIsCanGetAll(rows: readonly HeroOrderRow[]): void {
    this.isCangetAll = rows.filter(({ LowState, HighState }) => [LowState, HighState].includes(RewardState.READY)).length > 1;
  }

  private store(record: OrderRecord) {
    const { actsub_type: subType, reward_info: grades = [] } = record;
    grades.sort((a, b) => a.no - b.no);
    this.orderData[subType] = record;
    this.index[subType] = firstToSee(grades);
    this.setIsCanGetAll((this.itemD[subType] = this.rowsOf(record)));
  }

  private rowsOf({ act_type: type, actsub_type: subType, tab_no, is_buy, reward_info = [] }: OrderRecord): HeroOrderRow[] {
    let Experience = 0;
    return reward_info.map(({ no: Id, c_reward_state, h_reward_state, c_rinfo, h_rinfo, is_node, MaxExp }) => {
      if (Id) Experience += MaxExp;
      return {
        Id, LowState: c_reward_state, HighState: h_reward_state, IsBuyHigh: !!is_buy, LowReward: c_rinfo, HighReward: h_rinfo,
        IsHigh: !!is_node, isNode: is_node, Exp: MaxExp, Experience, type, subType, tab_no, themeact_no: this.themeact_no,
      };
    });
  }
}

/** What can be taken; else where the bought side still waits; else what comes next. */
function firstToSee(grades: readonly hero_war.OrderGrade[]): number {
  const { READY, TAKEN, CLOSED } = RewardState;
  const found = grades.find(({ c_reward_state: low }) => low === READY) ??
    grades.findLast(({ c_reward_state: low, h_reward_state: high }) => low === TAKEN && high !== TAKEN) ??
    grades.find(({ c_reward_state: low }) => low === CLOSED);
  return found?.no ?? 0;
}
