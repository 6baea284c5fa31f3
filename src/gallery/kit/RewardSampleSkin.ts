/*
 * Lays out the reward window: a veil, the backdrop with its title above the middle, and the items
 * in a grid.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * Six items in four columns make one full row and one of two. `RewardSample` takes them by the
 * keys `item1` to `item6`, so a new item has to be added there as well.
 */
export const RewardSampleSkin = {
  backRect: { is: 'Veil' },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -260 },
  twContainer: {
    is: 'Group', ...full, parts: {
      list: { is: 'Group', midX: 0, midY: 10, grid: { columns: 4, gap: 26, gapY: 26 }, parts: {
        item1: { is: 'ItemSlot', rank: 4, icon: 'icon/item/10003.png', amount: 10 },
        item2: { is: 'ItemSlot', rank: 3, icon: 'icon/item/10010.png', amount: 30 },
        item3: { is: 'ItemSlot', rank: 2, icon: 'icon/item/10005.png', amount: 200 },
        item4: { is: 'ItemSlot', rank: 5, icon: 'icon/item/10007.png', amount: 1 },
        item5: { is: 'ItemSlot', rank: 2, icon: 'icon/item/10009.png', amount: 8 },
        item6: { is: 'ItemSlot', rank: 1, icon: 'icon/item/10019.png', amount: 3 },
      } },
    },
  },
} satisfies Parts;
