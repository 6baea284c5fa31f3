/*
 * Lays out the notice window as data: a frame with tabs, a text box and a check box. The box's top
 * of 152 leaves room for the tabs; `NewServerNoticeView` moves it to 90 when they are hidden.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

export const NewServerNoticeSkin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 652, height: 820, title: '公 告', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 80 },
      boxText: {
        is: 'ListBox', left: 34, right: 34, top: 152, bottom: 104, parts: {
          grpText: {
            is: 'Group', width: 584, column: { gap: 16 }, parts: {
              labHead: { is: 'Label', ...onPaper.heading, maxWidth: 580 },
              labText: { is: 'Label', ...onPaper.body, maxWidth: 580, lineGap: 10 },
            },
          },
        },
      },
      chkToday: { is: 'Check', midX: 0, bottom: 24, label: '今日不再显示' },
    },
  },
} satisfies Parts;
