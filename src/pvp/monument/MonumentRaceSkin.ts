/*
 * Lays out the window of a ranking: banner and buttons on top, then a row of tabs that scrolls
 * sideways, the list, and the player's own row at the foot. The list has no row class and grpOwn
 * no parts, because MonumentRankView chooses them for each ranking.
 */
import type { Parts } from '../../engine';
import { across } from '../../ui/kit/look';

/**
 * The heights depend on each other: grpOwn reaches from 28 to 140 above the bottom, the divider
 * sits at 150 and the list ends at 160.
 */
export const MonumentRaceSkin = {
  backRect: { is: 'Veil' },
  imgTop: { is: 'Picture', left: 0, right: 0, top: 0, height: 84, source: 'kit/wood-title' },
  comMoneyBar: { is: 'CommonMoneyBar', right: 14, top: 16 },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 34, height: 1116, parts: {
      imgBanner: { is: 'Picture', midX: 0, top: 70, width: 616, height: 150 },
      btnReward: { is: 'IconButton', right: 42, top: 92, icon: 'icon/funcicons/gift.png', label: '奖励' },
      btnHelp: { is: 'HelpButton', left: 36, top: 84 },
      scrTabs: {
        is: 'Scroller', left: 24, right: 24, top: 230, height: 100, scrollsY: false, parts: {
          tabs: { is: 'TabBar', rowClass: 'ComTabItem', row: { gap: 4 } },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 340, bottom: 160, parts: { list: { is: 'List', column: { gap: 10 } } } },
      imgLine: { is: 'Divider', ...across, bottom: 150 },
      grpOwn: { is: 'Group', ...across, bottom: 28, height: 112 },
    },
  },
} satisfies Parts;
