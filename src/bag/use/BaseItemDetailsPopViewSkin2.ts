import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

export const BaseItemDetailsPopViewSkin2 = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 560, parts: {
      grpThings: {
        is: 'Inset', ...across, top: 84, height: 216, parts: {
          grpIcons: {
            is: 'Group', midX: 0, top: 24, row: { gap: 30, alignY: 'middle' }, parts: {
              item: { is: 'BasePropItemBig' },
              imgBecomes: { is: 'Picture', source: 'kit/becomes' },
              product: { is: 'BasePropItemBig' },
            },
          },
          labName: { is: 'Label', ...onPaper.heading, midX: 0, top: 158 },
        },
      },
      labCount: { is: 'Label', ...onPaper.title, letterGap: 0, midX: 0, top: 316 },
      slider: { is: 'ItemSliderBar', midX: 0, top: 374 },
      btnUse: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;
