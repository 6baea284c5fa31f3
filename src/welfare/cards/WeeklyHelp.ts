/*
 * Reads the table of weekly cards, whole or by card number; a number that is not in the table
 * gives undefined, which callers must expect.
 */
import type { BlackGoldWeekCardCfg } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of weekly cards. */
export class WeeklyHelp {
  static getWeeklyDataCnfsMap(): Readonly<Record<number, BlackGoldWeekCardCfg>> {
    return Conf.BlackGoldWeekCardCfg;
  }

  static getWeeklyItemDataCnfsMap(card: number): BlackGoldWeekCardCfg | undefined {
    return Conf.BlackGoldWeekCardCfg[card];
  }
}
