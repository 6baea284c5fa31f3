/*
 * Lays out the window in two states. For active a single item stands in the middle; for upGrade it
 * moves left and the arrow and the next item appear beside it. Below them a column stacks
 * attributes, skill and costs, so longer contents push down what follows.
 */
import type { Parts } from '../../../engine';
import { SoundId } from '../../../framework/sound/SoundId';
import { across } from '../../../ui/kit/look';

/**
 * Shared by both items. The centre suits the lone item of an activation; for upGrade they stand at
 * -150 and 150.
 */
const head = { is: 'BasePropItemBigWithName', midX: 0, top: 88, childrenTouchable: false } as const;

export const ExclusiveEqActViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 990, parts: {
      itemNow: { ...head, in: { upGrade: { midX: -150 } } },
      imgBecomes: { is: 'Picture', midX: 0, top: 132, source: 'kit/becomes', scale: 1.3, visible: false, in: { upGrade: { visible: true } } },
      itemNext: { ...head, midX: 150, visible: false, in: { upGrade: { visible: true } } },
      body: {
        is: 'Group', ...across, top: 276, column: { gap: 14, alignX: 'middle' }, parts: {
          inset: {
            is: 'Inset', percentWidth: 100, parts: {
              listAttr: { is: 'AttrSteps', left: 10, right: 10, top: 8, column: { pad: { bottom: 8 } } },
            },
          },
          listSkill: { is: 'List', percentWidth: 100, rowClass: 'ExclusivePopSkillRenderer', reuse: false, column: {} },
          headCost: { is: 'Heading', text: '消耗材料' },
          listCost: { is: 'List', rowClass: 'ExclusiveEqCostItem', reuse: false, tapSound: SoundId.TAP, row: { gap: 36 } },
        },
      },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 34, label: '强 化', in: { active: { label: '激 活' } } },
    },
  },
} satisfies Parts<'active' | 'upGrade'>;
