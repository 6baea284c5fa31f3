import type { PfOrderBase, PfOrderLevel, PfOrderReward, PfOrderTask } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of the order of all platforms. */
export class LuxuryGiftHelp {
  /** Among the orders whose high side is sold. */
  static readonly type = 4;

  static getBaseCfg(): PfOrderBase {
    return Conf.PfOrderBase;
  }

  static getCfg(): PfOrderReward {
    return Conf.PfOrderReward;
  }

  /** What a level brings, by its place in the list. The first level is 0: place and level are the same. */
  static getGradeRewCfg(place: number): PfOrderReward['Grade'][number] | undefined {
    return Conf.PfOrderReward.Grade[place];
  }

  static getOrderLvCfg(): Readonly<Record<number, PfOrderLevel>> {
    return Conf.PfOrderLevel;
  }

  static getMaxGrade(): number {
    return Math.max(...Object.keys(Conf.PfOrderReward.Grade).map(Number));
  }

  /** The points that fill a level. */
  static getGradeExp(level: number): number {
    return Conf.PfOrderLevel[level]?.MaxExp ?? 0;
  }

  static getOpenCfg(engineNo: number): PfOrderTask | undefined {
    return Conf.PfOrderTask[engineNo];
  }
}
