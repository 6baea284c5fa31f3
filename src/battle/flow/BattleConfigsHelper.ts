import type { HaloCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Tables that several screens of battles read. */
export class BattleConfigsHelper {
  /** The halos of camps, by number. */
  static getHaloCnfMap(): Readonly<Record<number, HaloCnf>> {
    return Conf.HaloCnf;
  }
}
