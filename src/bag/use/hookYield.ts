/*
 * Works out what an item for idle earnings would bring at the player's present campaign level.
 * Dust items take a fixed amount from a reward row, the money items multiply the level's sure
 * reward by a number of rounds. Missing config leads to an amount of 0, not to an error.
 */
import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';
import { PropItemInfo } from '../../records/PropItemInfo';
import { BREAK_STONE } from '../../records/itemKinds';
import { HOOKCASH, HOOKDUSTITEM, HookHeroExp } from '../bagConstants';

const moneys: Readonly<Record<string, string>> = { [HOOKCASH]: 'cash', [HookHeroExp]: 'heroexp' };

/** Does it stand for idle earnings? */
export const isHookItem = ({ RelaKey }: Partial<ItemData>): boolean =>
  !!RelaKey && [HOOKDUSTITEM, HOOKCASH, HookHeroExp].some((key) => key in RelaKey);

/** What so many of an item bring that stands for idle earnings, at the present level of the campaign. */
export function hookYield(no: number, { RelaKey = {}, Rare }: ItemData, count: number): { icon: string; amount: number } {
  const level = feature('CampaignHelper')?.getCurrLevelCnf();
  if (RelaKey.HookDustItem) {
    const [[first] = []] = Conf.RewardData[level?.HookDustItemsRewardNo[no] ?? 0] ?? [];
    return { icon: PropItemInfo.getSmallIconUrl(BREAK_STONE), amount: (first?.AmountMin ?? 0) * count };
  }
  // The first key of RelaKey decides which sure reward is looked up.
  const money = moneys[Object.keys(RelaKey)[0]!] ?? '';
  const { Cnt = 0 } = level?.SureReward.find(({ Type }) => Type === money) ?? {};
  // A started round counts in full: a Time of 100 with a SureTime of 30 gives 4. Without a level
  // the division by Infinity gives 0 rounds.
  const times = Math.ceil((Conf.ItemHookData[Rare]?.Time ?? 0) / (level?.SureTime ?? Infinity));
  return { icon: PropItemInfo.getSmallIconUrl(RelaKey.HookCash ? 'cash' : 'heroexp'), amount: Cnt * times * count };
}
