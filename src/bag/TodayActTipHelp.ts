import type { TodayActTipsCnf } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';

/** Knows what tips say of the events of a day. */
export class TodayActTipHelp {
  static getRewardCnf(key: string): TodayActTipsCnf | undefined {
    return Conf.TodayActTipsCnf[key];
  }
}
