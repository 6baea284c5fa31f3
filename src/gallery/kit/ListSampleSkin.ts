/*
 * Lays out the task window: tabs, a list and a button. In a frame 960 high the list box gets 960 -
 * 160 - 130 = 670, between the tabs and the button.
 */
import type { Parts } from '../../engine';
import { across } from '../../ui/kit/look';

export const ListSampleSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '每日任务', parts: {
      tabs: { is: 'BoxTabs', left: 30, right: 30, top: 84, items: '每日|每周|成就' },
      scroll: {
        is: 'ListBox', ...across, top: 160, bottom: 130, empty: '今天的任务都做完了', parts: {
          list: { is: 'List', column: { gap: 12, pad: { top: 6 } } },
        },
      },
      btnAll: { is: 'GreenButton', midX: 0, bottom: 34, label: '一键领取' },
    },
  },
} satisfies Parts;
