/*
 * Lays out the rules window as a frame with three boxes over the same area: plain text, titled
 * sections and pictures. `HelpView` makes one of them visible at a time, and replaces the frame's
 * height and the boxes' bottom margin to suit the tabs and the text.
 */
import type { Parts } from '../../engine';
import { across, full, onPaper } from '../kit/look';

/**
 * `HelpView` reaches these parts by name through `ui`; `satisfies` keeps the exact names in the
 * type, so a renamed part fails to compile there.
 */
export const HelpSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 880, parts: {
      grpBody: {
        is: 'Group', ...across, top: 80, bottom: 12, parts: {
          srcNom: {
            is: 'ListBox', ...full, parts: {
              grpText: {
                is: 'Group', parts: { descripLab: { is: 'Label', ...onPaper.body, left: 10, right: 10, top: 8, lineGap: 10 } },
              },
            },
          },
          srcTit: { is: 'ListBox', ...full, parts: { listDes: { is: 'List', column: { gap: 14, pad: { top: 4, bottom: 10 } } } } },
          boxImg: {
            is: 'Ink', ...full, parts: {
              scrImg: {
                is: 'ListBox', left: 20, right: 20, top: 16, bottom: 16, parts: {
                  gpImg: { is: 'Group', column: { gap: 10, alignX: 'middle' } },
                },
              },
            },
          },
          tabBar: { is: 'ComPopTabBar', midX: 0, bottom: 8 },
        },
      },
    },
  },
} satisfies Parts;
