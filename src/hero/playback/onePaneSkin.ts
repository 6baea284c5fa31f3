/*
 * Lays out the work area for a single hero: his slot and name at the left, the scrolling list of
 * what he returns beside them, then costs and buttons, with the paper of heroes to choose from
 * below. Both buttons share one spot and the free one starts hidden, so the pane's code must show
 * one at a time.
 */
import { field, heroesPaper, labDesc, self, workPaper } from './playBackSkin';
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/**
 * The slot ends at 22 + 128 = 150, which leaves 20 clear before the list.
 */
const INSET = 170;
const slot = { left: 22, top: 54, width: 128, height: 128 } as const;

/** One hero on the left, and what he brings beside him. */
export const onePaneSkin = {
  self,
  work: {
    ...workPaper, parts: {
      inset: {
        is: 'Inset', ...field, top: 26, height: 278, parts: {
          imgPlace: { is: 'Picture', ...slot, source: 'kit/slot' },
          imgPlus: { is: 'Picture', left: 64, top: 96, source: 'kit/plus' },
          labDesc: { ...labDesc, midX: 70, top: 122, width: 400 },
          grpSelected: {
            is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
              heroSlot: { is: 'AvatarItemBigView', left: slot.left, top: slot.top },
              labName: { is: 'Label', ...onPaper.strong, left: 12, top: 190, width: 140, alignX: 'middle' },
              rewardScroll: {
                is: 'ListBox', left: INSET, right: 8, top: 12, bottom: 8, foot: 'kit/slot', parts: {
                  rewardList: { is: 'List', rowClass: 'BasePropItem', grid: { columns: 4, gap: 18, gapY: 12, pad: { left: 10, top: 4 } } },
                },
              },
            },
          },
        },
      },
      costs: { is: 'CostRows', midX: 0, top: 312 },
      btnPaid: { is: 'GoldButton', midX: 0, bottom: 20 },
      btnFree: { is: 'GoldButton', midX: 0, bottom: 20, visible: false },
    },
  },
  heroes: heroesPaper,
} satisfies Parts;
