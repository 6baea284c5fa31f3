import type { MonthlyCardData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { PropType } from '../../records/PropType';

/** What the tables say of monthly cards. */
export class MonthlyCardHelp {
  static getCardCnf(kind: number): MonthlyCardData | undefined {
    return Conf.MonthlyCardData[kind];
  }

  /** How much there is of the first thing of each day. */
  static getRewardNum({ DayReward }: MonthlyCardData): { dayRewardNum: number } {
    return { dayRewardNum: PropType.getRewardList(DayReward)[0]?.Num ?? 0 };
  }
}
