import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { type OrderRow, RewardState } from '../../ui/order/OrderRow';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';

type Order = sent.league_warorder.S2c_RewardUi;

/** The honours of all platforms, and their order. */
export class LuxuryGiftModel extends BaseModel {
  mainData: Order | undefined;
  /** The level of the order, and the points of the next one. */
  level = 0;
  curExp = 0;
  /** Its levels with their rewards. */
  rewList: OrderRow[] = [];
  /** The level that the list begins with: the first that brings something, or is still to come. */
  index = 0;

  get isHigh(): boolean {
    return this.mainData?.is_buy === 1;
  }

  @post
  getOrderRewardUI(order: Order): Order {
    this.mainData = order;
    this.countLevel(order.exp);
    this.rewList = this.rowsOf(order);
    const first = this.rewList.find(({ LowState }) => LowState === RewardState.READY || LowState === RewardState.CLOSED);
    this.index = first?.Id ?? 0;
    return order;
  }

  private countLevel(exp: number) {
    const steps = LuxuryGiftHelp.getOrderLvCfg();
    let level = 0, left = exp;
    while (steps[level] && left >= steps[level]!.MaxExp) left -= steps[level++]!.MaxExp;
    this.level = steps[level] ? level : LuxuryGiftHelp.getMaxGrade();
    this.curExp = steps[level] ? left : 0;
  }

  private rowsOf({ exp, reward_com = [], reward_high = [] }: Order): OrderRow[] {
    const low = reward_com.toSorted((a, b) => a.grade - b.grade), high = reward_high.toSorted((a, b) => a.grade - b.grade);
    const IsOneGet = low.filter(({ reward_state }) => reward_state === RewardState.READY).length > 1;
    let Experience = 0;
    return low.map(({ grade: Id, reward_state: LowState }, Index) => {
      const { ComRewardNo = 0, HighRewardNo = 0, IsNode } = LuxuryGiftHelp.getGradeRewCfg(Index) ?? {};
      const Exp = LuxuryGiftHelp.getGradeExp(Math.max(0, Index - 1));
      if (Index) Experience += Exp;
      return {
        Id, Index, type: 1, LowRew: ComRewardNo, HighRew: HighRewardNo,
        LowState, HighState: high[Index]?.reward_state ?? RewardState.CLOSED,
        IsHigh: !!IsNode, IsBuyHigh: this.isHigh, IsOneGet, Experience, Exp, Score: exp, isLast: Index === low.length - 1, toIndex: 0,
      };
    });
  }
}
