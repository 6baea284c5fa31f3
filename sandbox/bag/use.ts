import type { ItemData } from '../../build/types/tables';
import { ItemKind } from '../../src/ui/item/itemKinds';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { take } from './bag';
import { merge } from './merge';
import { drawReward, type Reward, showRewards } from './rewards';

const MOST = 9999;

/** Idle earnings of some time, as high as the player has come. */
function earn(player: Player, { Rare, RelaKey = {} }: ItemData, count: number): Reward[] {
  const minutes = ((tables.ItemHookData[Rare]?.Time ?? 0) / 60) * count;
  const grade = numberOf(player, 'Grade');
  if (RelaKey.HookCash) return [{ tagtype: 'cash', count: minutes * (20 + 4 * grade) }];
  if (RelaKey.HookHeroExp) return [{ tagtype: 'heroexp', count: minutes * (16 + 3 * grade) }];
  if (RelaKey.HookDustItem) return [{ tagtype: 'item', no: 100005, count: minutes / 10 }];
  return refuse(213);
}

function inside(player: Player, row: ItemData, count: number): Reward[] {
  if (row.Kind === ItemKind.FRAGMENT) return [merge(row, count)];
  const { RewardNo } = row.RelaKey ?? {};
  if (row.CanUse !== 1) return refuse(213);
  return RewardNo ? Array.from({ length: count }, () => drawReward(RewardNo)).flat() : earn(player, row, count);
}

export default handlers({
  /** Opens, uses or merges. */
  47: (player, { itemno, use_cnt }) => {
    const row = tables.ItemData[itemno] ?? refuse(213);
    if (!(use_cnt > 0 && use_cnt <= MOST)) refuse(213);
    take(player, itemno, use_cnt);
    showRewards(player, inside(player, row, use_cnt));
    return { itemno, skin_reward: [] };
  },

  2548: (player, { itemNo }) => player.push(2547, { desc: tables.ItemData[itemNo]?.Info ?? '' }),
});
