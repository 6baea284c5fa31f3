/*
 * Lays out the window that raises a badge, one skin for both levels and stars. The 'star' state
 * changes just the title and the button's label; everything else that differs is set by
 * BadgeUpView. The attribute labels are generated under numbered names, which the view looks up by
 * name and number.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/** How high the window is, and how high when nothing rises any more. */
export const [HEIGHT, AT_END] = [990, 776];
/**
 * The view counts up until a label is missing, so it follows this number by itself. The room
 * doesn't: a fifth row would start at 356, close to the inset at 372.
 */
const ATTRS = 4;

/** Name, value and gain of each attribute: `attrLab1`, `numLab1`, `addLab1` and on. */
const attrs: Parts = Object.fromEntries(
  Array.from({ length: ATTRS }, (_, i) => {
    // The four rows start at 196, 236, 276 and 316, while their names count from 1.
    const top = 196 + i * 40, no = i + 1;
    return [
      [`attrLab${no}`, { is: 'Label', ...onPaper.body, left: 272, top }],
      [`numLab${no}`, { is: 'Label', ...onPaper.strong, right: 162, top }],
      [`addLab${no}`, { is: 'Label', ...onPaper.good, left: 530, top }],
    ] as const;
  }).flat(),
);

/**
 * Both light groups lie on the middle of the icon: 52 + 188 / 2 is 146 across, and 98 + 188 / 2 is
 * 192 down. Moving or resizing iconImg means changing these too.
 */
const effect = { is: 'Group', x: 146, y: 192, touchable: false, childrenTouchable: false } as const;

/**
 * The costs and the isMax picture share the place at 626. The view empties the cost list when it
 * shows the picture, so they don't overlap.
 */
export const BadgeUpSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: HEIGHT, title: '妖灵升级', in: { star: { title: '妖灵升星' } }, parts: {
      iconImg: { is: 'Picture', x: 52, y: 98, width: 188, height: 188 },
      grpLvUp: effect,
      grpStarUp: effect,
      list: { is: 'List', rowClass: 'BadgeStarItem', reuse: false, x: 146, y: 312, row: { gap: -4 } },
      imgType: { is: 'Picture', left: 268, top: 92, width: 46, height: 46 },
      itemName: { is: 'Label', ...onPaper.heading, left: 324, top: 98 },
      labLv: { is: 'Label', ...onPaper.note, left: 272, top: 150, text: '等级' },
      lvLab: { is: 'Label', ...onPaper.strong, left: 330, top: 149 },
      ...attrs,
      inset: {
        is: 'Inset', ...across, top: 372, height: 226, parts: {
          scroll: {
            is: 'ListBox', left: 16, right: 16, top: 14, bottom: 14, empty: '该妖灵没有等级特性', parts: {
              skillList: { is: 'List', rowClass: 'BadgeLabItem', left: 0, right: 0, column: { gap: 12 } },
            },
          },
        },
      },
      mList: { is: 'List', rowClass: 'BadgeUpCostItem', reuse: false, midX: 0, top: 626, row: { gap: 30 } },
      isMax: { is: 'Picture', midX: 0, top: 626 },
      tipsLab: { is: 'Label', ...onPaper.note, midX: 0, bottom: 136 },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 42, label: '升 级', in: { star: { label: '升 星' } } },
    },
  },
} satisfies Parts<'star'>;
