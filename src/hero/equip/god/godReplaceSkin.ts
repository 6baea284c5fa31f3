import type { Parts } from '../../../engine';
import { across, onPaper } from '../../../ui/kit/look';
import { equipReplaceSkin } from '../equipReplaceSkin';

const { backRect, groupBg } = equipReplaceSkin({});
const line = { is: 'Label', ...onPaper.note } as const;

/** Below the tabs the best piece for the hero, with what its suit brings. The bar lies in front of the list that it sorts. */
export const godReplaceSkin = {
  backRect,
  groupBg: {
    ...groupBg, height: 1130, in: {}, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 78 },
      grpRec: {
        is: 'Card', ...across, top: 146, height: 200, parts: {
          itemRec: { is: 'BasePropItem', left: 18, midY: 0 },
          grpLines: {
            is: 'Group', left: 132, top: 14, column: { gap: 3 }, parts: {
              grpTui: {
                is: 'Group', row: { gap: 4 }, parts: { labHero: { is: 'Label', ...onPaper.strong }, labTui: { is: 'Label', ...onPaper.strong, size: 22 } },
              },
              labSuit0: line, labSuit1: line, labSuit2: line, labSkill: { ...line, size: 20, width: 470 },
            },
          },
        },
      },
      ...groupBg.parts,
      btnGetWay: { is: 'BlueButton', right: 30, bottom: 32, label: '获取途径' },
      bar: { is: 'GodEquipSelectBar', left: 30, bottom: 42, width: 300 },
    },
  },
} satisfies Parts<'wearState' | 'noWearState'>;
