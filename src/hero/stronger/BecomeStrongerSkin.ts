/*
 * Lays out a window with two tabs and a page for each: the growth of the player's line-up, and a
 * grid of recommended heroes. The lists and labels that have no text here are filled by
 * BecomeStrongerWin, which also switches between the pages.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * Both pages lie on the same area, so just one of them may be visible at a time.
 */
const page = { is: 'Group', left: 0, right: 0, top: 160, bottom: 24 } as const;

/**
 * The order of the tab titles counts: index 0 belongs to grpGrow and index 1 to grpHeroes, which
 * starts hidden to match the first tab.
 */
export const BecomeStrongerSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1100, title: '我要变强', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '阵容成长|推荐英雄' },
      grpGrow: {
        ...page, parts: {
          strip: {
            is: 'Inset', left: 24, right: 24, top: 0, height: 124, parts: {
              heroes: { is: 'List', rowClass: 'StrongerHero', midX: 0, midY: 0, row: { gap: 2 } },
            },
          },
          lblHero: { is: 'Label', ...onPaper.heading, left: 36, top: 136 },
          lblPower: { is: 'Label', ...onPaper.strong, right: 36, top: 140 },
          scroll: { is: 'ListBox', left: 24, right: 24, top: 184, bottom: 0, empty: '阵容里还没有英雄', parts: {
            list: { is: 'List', rowClass: 'StrongerLine', column: { gap: 10 } },
          } },
        },
      },
      grpHeroes: {
        ...page, visible: false, parts: {
          lblHint: { is: 'Label', ...onPaper.note, midX: 0, top: 0, text: '围绕核心英雄组建阵容，事半功倍' },
          scrollHeroes: { is: 'ListBox', left: 24, right: 24, top: 40, bottom: 0, parts: {
            recommended: { is: 'List', rowClass: 'RecommendListHeroItem', grid: { columns: 4, gap: 16, gapY: 18, pad: { top: 12, left: 4 } } },
          } },
        },
      },
    },
  },
} satisfies Parts;
