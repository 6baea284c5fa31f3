import type { RewardData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { PropItemInfo } from './PropItemInfo';

const infoOf = ({ RewardTag = 'item', ItemNo, AmountMin }: RewardData) => {
  const row = RewardTag === 'hero' ? Conf.HeroData[ItemNo ?? 0] : undefined;
  const hero = row && { HeroNo: ItemNo!, Rare: row.Rare };
  const info = PropItemInfo.createInfo(RewardTag, AmountMin, ItemNo, hero);
  return info ? [Object.assign(info, { Num: AmountMin })] : [];
};

/** Makes icon records of the rewards that the tables name. */
export class PropType {
  /** All that a reward can give, by its number. */
  static getRewardList(reward: number): PropItemInfo[] {
    return (Conf.RewardData[reward] ?? []).flat().flatMap(infoOf);
  }

  /** The first thing of each group. */
  static getFirstRewardList(reward: number): PropItemInfo[] {
    return (Conf.RewardData[reward] ?? []).flatMap(([first]) => (first ? infoOf(first) : []));
  }

  /** Each thing once, with its counts added. */
  static combinePropItemInfos(infos: readonly PropItemInfo[]): PropItemInfo[] {
    const sums = new Map<string, PropItemInfo>();
    for (const info of infos) {
      const { PropType: type, ItemNo, Rare, FashionNo, extend = '' } = info;
      const key = [type, ItemNo, type === 'hero' && Rare, FashionNo, extend].join();
      const sum = sums.get(key);
      if (sum) sum.Num = (sum.Num ?? 0) + (info.Num ?? 0);
      else sums.set(key, Object.assign(new PropItemInfo(), info));
    }
    return [...sums.values()];
  }
}
