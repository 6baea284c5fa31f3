import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { SSOH } from '../../ui/order/SSOH';
import type { OrderReward } from '../../ui/order/StarSoulOrderBuyWinView';

export const RewardState = { TAKEN: 1, CLOSED: 2, READY: 3 } as const;

/** A level of an order. */
export interface OrderRow extends OrderReward {
  Index: number;
  type: number;
  IsBuyHigh: boolean;
  /** The points at which it is reached, in all. */
  Experience: number;
}

type Told = sent.soulwar.S2c_RewardUi;

/** The orders of the player, by their type. One runs at a time. */
export class StarSoulOrderModel extends BaseModel {
  rounds = 1;
  /** The place of the first level that brings something, or is still to come. */
  index = 0;
  /** The points of the order that was told last. */
  sum_exp = 0;
  /** The points that the player has just bought. */
  buyExp = 0;
  rew: OrderRow[] = [];
  private readonly told: Record<number, Told> = {};

  getLv(type: number): number {
    return this.told[type]?.lv ?? 0;
  }

  /** The points of the level that is not full yet. */
  getExp(type: number): number {
    return this.told[type]?.exp ?? 0;
  }

  isHigh(type: number): boolean {
    return !!this.told[type]?.is_high;
  }

  @post
  postMain(info: sent.soulwar.S2c_MainUi) {
    return info;
  }

  @post
  postRew(told: Told): OrderRow[] {
    const { act_type: type, lv, exp, rounds, is_high: IsBuyHigh, low = [], high = [] } = told;
    const levels = Conf.SoulwarUpgrade[type] ?? {}, stateOf = (id: number, taken: readonly number[], isOpen: boolean) =>
      taken.includes(id) ? RewardState.TAKEN : isOpen && id <= lv ? RewardState.READY : RewardState.CLOSED;
    let Experience = 0;
    this.told[type] = told;
    this.rounds = rounds;
    this.rew = Object.entries(SSOH.getCfg(rounds, type)?.Grade ?? {}).map(([grade, { ComRewardNo, HighRewardNo }], Index) => {
      const Id = Number(grade);
      Experience += levels[Id - 1]?.MaxExp ?? 0;
      return {
        Id, Index, type, IsBuyHigh, Experience, LowRew: ComRewardNo, HighRew: HighRewardNo,
        LowState: stateOf(Id, low, true), HighState: stateOf(Id, high, IsBuyHigh),
      };
    });
    this.sum_exp = (this.rew[lv - 1]?.Experience ?? 0) + exp;
    const isDone = ({ LowState, HighState }: OrderRow) => LowState === RewardState.TAKEN && (!IsBuyHigh || HighState === RewardState.TAKEN);
    this.index = Math.max(0, this.rew.findIndex((row) => !isDone(row)));
    return this.rew;
  }

  @post
  postGetRew({ act_type, soul_grade }: sent.soulwar.S2c_GetReward) {
    const told = this.told[act_type];
    if (!told) return false;
    const low = [...(told.low ?? []), soul_grade], high = told.is_high ? [...(told.high ?? []), soul_grade] : told.high;
    this.postRew({ ...told, low, ...(high && { high }) });
    return { soul_grade };
  }
}
