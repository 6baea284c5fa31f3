/*
 * Lays out the two states of the search window, one over the other around the middle: grpAnim
 * while an opponent is sought, grpResult once he is found. The skin does not hide either;
 * ChooseMatchingView switches their visibility and must keep just one of them on.
 */
import type { Parts } from '../../engine';
import { beyond, onPicture } from '../../ui/kit/look';

/**
 * The backdrop and its shade come first and the back button stands outside both groups, so it is
 * there in either state.
 */
export const ChooseMatchingSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/choose_ruins.jpg' },
  imgShade: { is: 'Plate', ...beyond, colour: 0x140e2e, alpha: 0.55 },
  grpAnim: {
    is: 'Group', midX: 0, midY: -60, width: 600, height: 560, parts: {
      pair: { is: 'SeekPair', midX: 0, y: 172 },
      grpDb: { is: 'Group', x: 300, y: 230 },
      labMatching: { is: 'Label', ...onPicture.heading, midX: 0, bottom: 0 },
    },
  },
  grpResult: {
    is: 'Group', midX: 0, midY: -20, width: 700, height: 1010, parts: {
      labTime: { is: 'Label', ...onPicture.heading, midX: 0, top: 0 },
      left: { is: 'ChooseCard', x: 10, y: 70 },
      right: { is: 'ChooseCard', x: 364, y: 70 },
      labVs: { is: 'Label', ...onPicture.title, size: 84, letterGap: 0, midX: 0, y: 270, text: 'VS' },
      grpMore: {
        is: 'Group', midX: 0, top: 610, row: { gap: 30 }, parts: {
          btnCheck: { is: 'BlueButton', width: 230, label: '查看阵容' },
          btnArray: { is: 'BlueButton', width: 230, label: '调整阵容' },
        },
      },
      btnFight: { is: 'GoldButton', midX: 0, top: 726, width: 320, height: 90, label: '立即开战' },
      btnSkip: { is: 'InkCheck', midX: 0, top: 842, width: 200, label: '跳过战斗' },
    },
  },
  backBtn: { is: 'BackButton', left: 24, bottom: 24 },
} satisfies Parts;
