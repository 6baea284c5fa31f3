import type { FirstPaydayData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of the days after a first recharge. */
export class FirstRechargeHelper {
  static getCfgById(id: number): FirstPaydayData | undefined {
    return Conf.FirstPaydayData[id];
  }
}
