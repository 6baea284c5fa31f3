import type { RewardOrderData, SoulwarGrade, SoulwarUpgrade } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { levelsUpTo } from '../../ui/order/orderPrice';
import { type OrderRow, RewardState } from '../../ui/order/OrderRow';
import type { RewardOrderModel } from './RewardOrderModel';

/** A row of an order whose points come from chests. */
export interface RewardOrderRow extends OrderRow {
  /** It is the next one, and levels are sold. */
  buyExp: boolean;
}

/** What the tables say of the orders whose points come from chests. */
export class RewardOrderHelper {
  /** The last round that is known goes on. */
  static getCfg(round: number, type: number): RewardOrderData | undefined {
    const rounds = Conf.RewardOrderData[type] ?? {};
    return rounds[round] ?? (Object.values(rounds) as RewardOrderData[]).at(-1);
  }

  static getMaxGrade(round: number, type: number): number {
    return goalsOf(round, type).length;
  }

  /** The level that the points make, and what is left of them. */
  static getLvByExp(round: number, type: number, points: number): { lv: number; exp: number } {
    const goals = goalsOf(round, type), lv = goals.filter((goal) => goal <= points).length;
    return { lv, exp: lv < goals.length ? points - (goals[lv - 1] ?? 0) : 0 };
  }

  /** What its levels cost. */
  static getLevels(round: number, type: number): Readonly<Record<number, SoulwarUpgrade>> {
    return levelsUpTo(goalsOf(round, type), Conf.RewardOrderUnlockData[type]?.LvPrice ?? 0);
  }

  /** What they bring, as the windows that sell them want it. */
  static getGrades(round: number, type: number): SoulwarGrade['Grade'] {
    const levels = Object.values(RewardOrderHelper.getCfg(round, type)?.TaskId ?? {});
    return Object.fromEntries(levels.map(({ RewardNo, HighRewardNo }, i) => [i + 1, { ComRewardNo: RewardNo, HighRewardNo }]));
  }

  /** The rows of an order. The list begins with the first to take, the last to unlock, or the next one. */
  static getRows(order: RewardOrderModel['orders'][number], sellsLevels = false): RewardOrderRow[] {
    const { type, rounds_cnt, order_value: Score, high: IsBuyHigh, reward_info, high_reward_info } = order;
    const levels = Object.values(RewardOrderHelper.getCfg(rounds_cnt, type)?.TaskId ?? {});
    const { Gap = 1 } = Conf.RewardOrderUnlockData[type] ?? {}, { TAKEN, READY, CLOSED } = RewardState;
    const stateOf = (taken: boolean, ready: boolean) => (taken ? TAKEN : ready ? READY : CLOSED);
    const rows = levels.map(({ Condition, RewardNo, HighRewardNo, IsHight }, Index): RewardOrderRow => {
      const Id = Index + 1, isReached = Score >= Condition;
      return {
        Id, Index, type, IsBuyHigh, Score, IsOneGet: false, buyExp: false, Experience: Condition, Exp: Gap,
        LowRew: RewardNo, HighRew: HighRewardNo, IsHigh: !!IsHight, isLast: Id === levels.length, toIndex: 0,
        LowState: stateOf(reward_info.includes(Id), isReached), HighState: stateOf(high_reward_info.includes(Id), isReached && IsBuyHigh),
      };
    });
    const ready = rows.filter(({ LowState, HighState }) => LowState === READY || HighState === READY);
    const next = rows.find(({ Experience }) => Score < Experience);
    const waiting = rows.findLast(({ LowState }) => LowState === TAKEN && !IsBuyHigh);
    const toIndex = (ready[0] ?? waiting ?? next)?.Index ?? 0;
    for (const row of rows) Object.assign(row, { IsOneGet: ready.length > 1, toIndex });
    if (next) next.buyExp = IsBuyHigh && sellsLevels;
    return rows;
  }
}

const goalsOf = (round: number, type: number) =>
  Object.values(RewardOrderHelper.getCfg(round, type)?.TaskId ?? {}).map(({ Condition }) => Condition);
