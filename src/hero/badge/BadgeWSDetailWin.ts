/*
 * Shows the chance of each item that the workshop can bring, with one tab for each way of casting.
 * Choosing a tab turns the reward groups of that way into rows for the list.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import type { CastRate } from './BadgeWSRateItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '铸造概率', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 88 },
      scroll: {
        is: 'ListBox', ...across, top: 166, bottom: 30, parts: {
          list: { is: 'List', rowClass: 'BadgeWSRateItem', left: 0, right: 0, column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts;

/** What each group of a reward gives, and how often. */
const ratesOf = (rewardNo: number): CastRate[] =>
  (Conf.RewardData[rewardNo] ?? []).flatMap((group) => {
    // Rates are weights within their own group, and a missing one counts as 1. Weights of 1 and 3
    // add up to 4 and give 25 and 75 percent, so each group comes to 100 by itself.
    const all = group.reduce((sum, { RewardRate = 1 }) => sum + RewardRate, 0);
    return group.map(({ ItemNo = 0, AmountMin, RewardRate = 1 }) => ({ itemNo: ItemNo, count: AmountMin, rate: (100 * RewardRate) / all }));
  });

/** How often the workshop brings what. */
export class BadgeWSDetailWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Tabs and lookup use this same array, so the index of a tab always finds its own way.
    const { tabs, list } = this.ui, ways = Object.values(Conf.WorkShopInfo);
    const show = () => list.rows.replaceAll(ratesOf(ways[tabs.selectedIndex]!.RewardNo));
    tabs.rows.replaceAll(ways.map(({ Name }) => Name));
    this.addEUIEvent(tabs, 'selected', show);
    // The listener hears later choices, so the first list is filled by hand.
    show();
  }
}
