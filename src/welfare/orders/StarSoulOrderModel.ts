import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { type OrderRow, RewardState } from '../../ui/order/OrderRow';
import { SSOH } from '../../ui/order/SSOH';

type Told = sent.soulwar.S2c_RewardUi;

interface Known {
  told: Told;
  rew: OrderRow[];
  index: number;
}

/** How far the player is in the orders that fill levels, by their type. */
export class StarSoulOrderModel extends BaseModel {
  /** The one that the player looks at. */
  type = 1;
  /** The points that he has just bought. */
  buyExp = 0;
  private readonly known: Record<number, Known> = {};

  get rounds(): number {
    return this.known[this.type]?.told.rounds ?? 1;
  }

  get rew(): OrderRow[] {
    return this.known[this.type]?.rew ?? [];
  }

  /** The place of the first level that brings something, or is still to come. */
  get index(): number {
    return this.known[this.type]?.index ?? 0;
  }

  /** All his points. */
  get sum_exp(): number {
    return this.rew[0]?.Score ?? 0;
  }

  getLv(type: number): number {
    return this.known[type]?.told.lv ?? 0;
  }

  /** The points of the level that is not full yet. */
  getExp(type: number): number {
    return this.known[type]?.told.exp ?? 0;
  }

  isHigh(type: number): boolean {
    return !!this.known[type]?.told.is_high;
  }

  @post
  postMain(info: sent.soulwar.S2c_MainUi) {
    return info;
  }

  /** The round ends at another time. */
  @post
  postExit(info: Pick<sent.soulwar.S2c_MainUi, 'act_type' | 'end_time'>) {
    return info;
  }

  /** The tasks of an order have run out of time. */
  @post
  postTaskTimeOut(type: number) {
    return type;
  }

  @post
  postRew(told: Told): OrderRow[] {
    const rew = rowsOf(told), { READY, CLOSED } = RewardState;
    const first = rew.findIndex(({ LowState, HighState }) => LowState === READY || HighState === READY || LowState === CLOSED);
    const index = first < 0 ? rew.length - 1 : first;
    for (const row of rew) row.toIndex = Math.max(0, index - 1);
    this.known[told.act_type] = { told, rew, index };
    return rew;
  }

  @post
  postGetRew({ act_type, soul_grade }: sent.soulwar.S2c_GetReward) {
    const told = this.known[act_type]?.told;
    if (!told) return false;
    const { low = [], high = [], is_high } = told;
    this.postRew({ ...told, low: [...low, soul_grade], high: is_high ? [...high, soul_grade] : high });
    return { soul_grade };
  }
}

function rowsOf({ act_type: type, lv, exp, rounds, is_high: IsBuyHigh, low = [], high = [] }: Told): OrderRow[] {
  const levels = Conf.SoulwarUpgrade[type] ?? {}, grades = Object.entries(SSOH.getCfg(rounds, type)?.Grade ?? {});
  const { TAKEN, READY, CLOSED } = RewardState;
  const stateOf = (taken: boolean, ready: boolean) => (taken ? TAKEN : ready ? READY : CLOSED);
  let Experience = 0;
  const rows = grades.map(([grade, { ComRewardNo, HighRewardNo, IsHigh }], Index): OrderRow => {
    const Id = Number(grade), Exp = levels[Id - 1]?.MaxExp ?? 1;
    Experience += Exp;
    return {
      Id, Index, type, IsBuyHigh, IsOneGet: false, Experience, Exp, Score: 0, toIndex: 0,
      IsHigh: !!IsHigh, isLast: Index === grades.length - 1, LowRew: ComRewardNo, HighRew: HighRewardNo,
      LowState: stateOf(low.includes(Id), Id <= lv), HighState: stateOf(high.includes(Id), Id <= lv && IsBuyHigh),
    };
  });
  const Score = (rows[lv - 1]?.Experience ?? 0) + exp;
  const ready = rows.filter(({ LowState, HighState }) => LowState === READY || HighState === READY).length;
  for (const row of rows) Object.assign(row, { Score, IsOneGet: ready > 1 });
  return rows;
}
