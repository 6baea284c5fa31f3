import type { OnlineGiftRewardCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of gifts for staying. */
export class OnlineGiftHelp {
  static getRewardCnfMap(): Readonly<Record<number, OnlineGiftRewardCnf>> {
    return Conf.OnlineGiftRewardCnf;
  }

  static getRewardCnf(id: number): OnlineGiftRewardCnf | undefined {
    return Conf.OnlineGiftRewardCnf[id];
  }
}
