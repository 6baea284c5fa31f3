/*
 * Lays out the two states of the match window as layers over one background. The search layer is
 * visible from the start; the other, with tier, list, counts and buttons, stays hidden until
 * AbattoirMatchView swaps them. That view finds the parts by the names given here, so renaming one
 * means changing the view too.
 */
import type { Parts } from '../../engine';
import { beyond, colours, full, onInk, onPicture, small } from '../../ui/kit/look';

/**
 * Heights in the second layer depend on each other: the tier plate ends at 94 + 108 = 202 and the
 * list begins at 212, while the lower plate reaches 146 + 128 = 274 from the bottom and the list
 * stops at 286. Changing a plate's height means moving the list's edge with it. The rows are named
 * by a string, which must match the class AbattoirMatchRoleItem.
 */
export const AbattoirMatchViewSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/cloud_arena.jpg' },
  grpSearch: {
    is: 'Group', ...full, parts: {
      imgDark: { is: 'Plate', ...beyond, colour: 0x120c26, alpha: 0.75, touchable: true },
      pair: { is: 'SeekPair', midX: 0, midY: -40 },
      grpDb: { is: 'Group', midX: 0, midY: -40 },
      labSearch: { is: 'Label', ...onPicture.heading, midX: 0, midY: 190 },
    },
  },
  grpAll: {
    is: 'Group', ...full, visible: false, parts: {
      imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.3 },
      grpTier: {
        is: 'Ink', left: 14, right: 14, top: 94, height: 108, alpha: 0.94, parts: {
          imgTier: { is: 'Picture', left: 12, midY: 0, width: 92, height: 92 },
          imgTierName: { is: 'Picture', left: 116, top: 12, scale: 0.9 },
          labTime: { is: 'Label', ...onInk.note, colour: colours.ink.word, right: 18, top: 18 },
          bar: { is: 'Bar', left: 116, right: 18, bottom: 18, colour: 'gold' },
        },
      },
      scroll: {
        is: 'ListBox', left: 14, right: 14, top: 212, bottom: 286, parts: {
          list: { is: 'List', rowClass: 'AbattoirMatchRoleItem', column: { gap: 12 } },
        },
      },
      grpFoot: {
        is: 'Ink', left: 14, right: 14, bottom: 146, height: 128, alpha: 0.94, parts: {
          labCount: { is: 'Label', ...onInk.body, left: 22, top: 20 },
          labBuy: { is: 'Label', ...onInk.body, left: 22, top: 70 },
          btnBuy: { is: 'PlusButton', left: 268, top: 56, width: 52, height: 52 },
          boxSkip: { is: 'InkCheck', right: 20, top: 10, width: 180 },
          btnRefresh: { is: 'BlueButton', ...small, right: 20, bottom: 12, width: 200, height: 60 },
        },
      },
      foot: {
        is: 'BottomStrip', parts: {
          backBtn: { is: 'BackButton', left: 20, midY: 0 },
          grpButtons: {
            is: 'Group', right: 24, midY: 0, row: { gap: 22 }, parts: {
              btnDefence: { is: 'IconButton', icon: 'icon/funcicons/lineup.png', label: '防守' },
              btnRecord: { is: 'IconButton', icon: 'icon/funcicons/book.png', label: '战报' },
            },
          },
        },
      },
      comTopView: { is: 'TopStrip', title: '匹配对手', moneys: [0, 2] },
    },
  },
} satisfies Parts;
