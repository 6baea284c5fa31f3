import type { ItemData } from '../../build/types/tables';
import { ItemKind } from '../../src/records/itemKinds';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { levelOf } from '../pve/levels';
import { handlers } from '../rules';
import { take } from './bag';
import { merge } from './merge';
import { drawReward, type Reward, showRewards } from './rewards';
import { isUnlocked, unlock } from './unlock';

const MOST = 9999;

/** Idle earnings of some time, where the player stands in the campaign. */
function earn(player: Player, no: number, { Rare, RelaKey = {} }: ItemData, count: number): Reward[] {
  const { SureTime, SureReward, HookDustItemsRewardNo } = levelOf(player);
  if (RelaKey.HookDustItem) return drawReward(HookDustItemsRewardNo[no] ?? 0).map((one) => ({ ...one, count: one.count * count }));
  const tagtype = RelaKey.HookCash ? 'cash' : RelaKey.HookHeroExp ? 'heroexp' : refuse(213);
  const times = Math.ceil((tables.ItemHookData[Rare]?.Time ?? 0) / SureTime);
  return [{ tagtype, count: (SureReward.find(({ Type }) => Type === tagtype)?.Cnt ?? 0) * times * count }];
}

function inside(player: Player, no: number, row: ItemData, count: number): Reward[] {
  if (row.Kind === ItemKind.FRAGMENT) return [merge(row, count)];
  const { RewardNo } = row.RelaKey ?? {};
  if (row.CanUse !== 1 || row.RelaKey?.ChoseAward) return refuse(213);
  return RewardNo ? Array.from({ length: count }, () => drawReward(RewardNo)).flat() : earn(player, no, row, count);
}

export default handlers({
  /** Opens, uses or merges. */
  47: (player, { itemno, use_cnt }) => {
    const row = tables.ItemData[itemno] ?? refuse(213);
    if (!(use_cnt > 0 && use_cnt <= MOST)) refuse(213);
    take(player, itemno, use_cnt);
    if (isUnlocked(itemno, row)) return { itemno, skin_reward: unlock(player, itemno, use_cnt) };
    showRewards(player, inside(player, itemno, row, use_cnt));
    return { itemno, skin_reward: [] };
  },

  2548: (player, { itemNo }) => player.push(2547, { desc: tables.ItemData[itemNo]?.Info ?? '' }),
});
