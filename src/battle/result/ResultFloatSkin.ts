/*
 * Lays out the small result window for two states, `gamewin` and `gamelose`, which
 * `ResultFloatPanel` sets by name. A defeat drops the player's level, moves the list up into its
 * place and makes the window lower.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Takes a part out of a state.
 */
const gone = { absent: true } as const;

/**
 * The heights hang together. The list is at most 190 high: below the level it ends at 118 + 190 =
 * 308 of 310, after a defeat at 24 + 190 = 214 of 220. Both groups lose 90 then, and as the window
 * is centred its top sinks by 45, which `comRewardView` follows from -330 to -285.
 */
export const ResultFloatSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      gpMain: {
        is: 'Group', midX: 0, midY: 60, width: 720, height: 560, in: { gamewin: { height: 560 }, gamelose: { height: 470 } }, parts: {
          ground: { is: 'Picture', ...full, top: -120, source: 'kit/band', touchable: false },
          typeLabel: { is: 'Label', ...onPicture.heading, size: 26, midX: 0, top: 24 },
          btnData: { is: 'InkButton', right: 44, top: 14, width: 112, height: 64, label: '数据' },
          dataUiGroup: {
            is: 'Group', midX: 0, top: 78, width: 520, height: 310, in: { gamelose: { height: 220 } }, parts: {
              grpRole: {
                is: 'Group', left: 0, right: 0, height: 96, in: { gamelose: gone }, parts: {
                  head: { is: 'BaseHeadView', left: 0, midY: 0 },
                  metarilNumLab: { is: 'Label', ...onInk.strong, left: 108, top: 10 },
                  barDanExp: { is: 'ResultProgressBar', left: 108, right: 0, bottom: 14, colour: 'blue' },
                },
              },
              scroller: {
                is: 'ListBox', midX: 0, top: 118, in: { gamelose: { top: 24 } }, parts: { listAward: { is: 'List' } },
              },
            },
          },
          labFailed: { is: 'Label', ...onPicture.note, midX: 0, top: 272, in: { gamewin: gone } },
          buttons: {
            is: 'Group', midX: 0, bottom: 66, row: { gap: 24 }, parts: {
              strengBtn: { is: 'BlueButton' },
              lookBtn: { is: 'GoldButton' },
            },
          },
          labTips: { is: 'Label', ...onPicture.note, midX: 0, bottom: 22 },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -330, in: { gamelose: { midY: -285 } } },
} satisfies Parts<'gamewin' | 'gamelose'>;
