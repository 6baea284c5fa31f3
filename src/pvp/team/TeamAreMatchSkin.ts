/*
 * Describes the layout of the match window in its two phases. grpAni belongs to the search, while
 * grpBack, grpVs and grpMatch belong to the result, and TeamAreMatch switches between them. The
 * window reaches the parts by their keys, and the lists name their row classes as strings, so a
 * renamed key or class has to change on both sides.
 */
import type { Parts } from '../../engine';
import { across, onInk, onPicture } from '../../ui/kit/look';

/**
 * The group grpAni has no size of its own, so its parts and the animation added at 0, 0 are placed
 * around a single point. The list columns are 320 wide and pinned to opposite edges, matching the
 * width of the headings above them.
 */
export const TeamAreMatchSkin = {
  backRect: { is: 'Veil', dark: 0.92, touchable: true },
  grpAni: {
    is: 'Group', midX: 0, midY: -40, width: 0, height: 0, touchable: false, parts: {
      pair: { is: 'SeekPair', midX: 0, y: -58 },
      labSeek: { is: 'Label', ...onPicture.title, midX: 0, y: 150, text: '正在寻找对手…' },
    },
  },
  grpBack: {
    is: 'Group', left: 0, right: 0, midY: 0, height: 760, touchable: false, parts: {
      imgBand: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/band' },
    },
  },
  grpVs: {
    is: 'Group', left: 16, right: 16, midY: -40, height: 560, parts: {
      labLeft: { is: 'Label', ...onInk.heading, left: 0, width: 320, alignX: 'middle', top: 0, text: '我方' },
      labRight: { is: 'Label', ...onInk.heading, right: 0, width: 320, alignX: 'middle', top: 0, text: '对手' },
      listLeft: { is: 'List', rowClass: 'TeamAreMaLeftRenderer', left: 0, top: 52, width: 320, column: { gap: 14 } },
      listRight: { is: 'List', rowClass: 'TeamAreMaRightRenderer', right: 0, top: 52, width: 320, column: { gap: 14 } },
      labVs: { is: 'Label', ...onPicture.title, size: 48, midX: 0, top: -16, text: 'VS', touchable: false },
    },
  },
  grpMatch: {
    is: 'Group', ...across, midY: 290, height: 130, parts: {
      labTime: { is: 'Label', ...onPicture.strong, midX: 0, top: 0 },
      grpButtons: {
        is: 'Group', midX: 0, top: 44, row: { gap: 26 }, parts: {
          btnAgain: { is: 'InkButton', width: 250 },
          btnOrder: { is: 'BlueButton', width: 250, label: '调整顺序' },
        },
      },
    },
  },
} satisfies Parts;
