import type { MercenaryCnf, MercenaryLimitCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Reads what limits hired heroes. */
export class MercenaryConfHelper {
  static getMercenaryCnf(): MercenaryCnf {
    return Conf.MercenaryCnf;
  }

  static getMercenaryLimitCnfByType(fightType: number): MercenaryLimitCnf | undefined {
    return Conf.MercenaryLimitCnf[fightType];
  }

  /** The fight type that its battles count for. */
  static getMapFightType(fightType: number): number {
    return Conf.MercenaryMapCnf[fightType]?.MapFightType || fightType;
  }
}
