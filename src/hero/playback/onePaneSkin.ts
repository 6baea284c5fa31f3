import { field, heroesPaper, labDesc, self, workPaper } from './playBackSkin';
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

const INSET = 170;

/** One hero on the left, and what he brings beside him. */
export const onePaneSkin = {
  self,
  work: {
    ...workPaper, parts: {
      inset: { is: 'Inset', ...field, top: 26 },
      grpSelected: {
        is: 'Group', ...field, top: 26, parts: {
          heroSlot: { is: 'AvatarItemBigView', left: 22, top: 34 },
          labName: { is: 'Label', ...onPaper.strong, left: 12, top: 166, width: 140, alignX: 'middle' },
          rewardScroll: {
            is: 'ListBox', left: INSET, right: 8, top: 12, bottom: 8, foot: 'kit/slot', parts: {
              rewardList: { is: 'List', rowClass: 'BasePropItem', grid: { columns: 4, gap: 18, gapY: 12, pad: { left: 10, top: 4 } } },
            },
          },
        },
      },
      labDesc: { ...labDesc, top: 128 },
      grpPrice: {
        is: 'Group', left: 0, right: 0, bottom: 18, height: 128, parts: {
          costs: { is: 'CostRows', midX: 0, top: 0 },
          btnPaid: { is: 'GoldButton', midX: 0, bottom: 0 },
        },
      },
      btnFree: { is: 'GoldButton', midX: 0, bottom: 18 },
    },
  },
  heroes: heroesPaper,
} satisfies Parts;
