import type { SpiritTowerBaseData, SpiritTowerData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of the spirit tower. */
export class TowerHelperYL {
  static getTowerBaseConf(): SpiritTowerBaseData {
    return Conf.SpiritTowerBaseData;
  }

  static getTowerDataYLByKey(floor: number): SpiritTowerData | undefined {
    return Conf.SpiritTowerData[floor];
  }

  /** The rewards of the ranking by their numbers, the first places first. */
  static getRankRewadDatas(): number[] {
    return Object.keys(Conf.SpiritRewardData).map(Number).sort((a, b) => a - b);
  }

  static get topFloor(): number {
    return Math.max(...Object.keys(Conf.SpiritTowerData).map(Number));
  }

  /** What the next challenge costs after so many. */
  static getBuySpend(bought: number): number {
    const { BattlePrices } = Conf.SpiritTowerBaseData;
    return BattlePrices[bought] ?? BattlePrices.at(-1) ?? 0;
  }
}
