import type { DirectRewardData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of gifts that are bought at once. */
export class DirectBuyHelp {
  static getGiftCnfMap(): Readonly<Record<number, DirectRewardData>> {
    return Conf.DirectRewardData;
  }

  static getGiftCnf(id: number): DirectRewardData | undefined {
    return Conf.DirectRewardData[id];
  }
}
