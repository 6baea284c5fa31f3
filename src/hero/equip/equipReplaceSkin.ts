/*
 * Builds the layout of an equipment picker: a framed window with the worn piece, the caller's own
 * parts, the scrolling list and a button below. In noWearState the worn block is hidden, the list
 * moves up into its place and the frame gets lower.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * The step from the top of the worn block to the list. With top 66 the block starts at 150, is 132
 * high and the list starts at 296, or at 150 in noWearState.
 */
const HEAD = 146;

/** What is worn now, above all that could be worn there; `parts` are those of a single picker, and `top` their height. */
export const equipReplaceSkin = <P extends Parts<any>>(parts: P, top = 0) =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 960, in: { noWearState: { height: 860 } }, parts: {
        grpWorn: {
          is: 'Inset', ...across, top: 84 + top, height: HEAD - 14, in: { noWearState: { visible: false } }, parts: {
            item: { is: 'BasePropItem', left: 18, midY: 0 },
            labName: { is: 'Label', ...onPaper.heading, left: 136, top: 22 },
            labType: { is: 'Label', ...onPaper.note, left: 136, top: 66 },
            lab_score: { is: 'Label', ...onPaper.strong, left: 136, top: 94 },
            badgeWorn: { is: 'Badge', right: -4, top: -8, text: '已穿戴', colour: 'green' },
          },
        },
        ...parts,
        scroll: {
          is: 'ListBox', ...across, top: 84 + HEAD + top, bottom: 128, in: { noWearState: { top: 84 + top } }, parts: {
            list: { is: 'List', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
          },
        },
        btnGetWay: { is: 'BlueButton', midX: 0, bottom: 32, label: '获取途径' },
      },
    },
  }) satisfies Parts<'wearState' | 'noWearState'>;
