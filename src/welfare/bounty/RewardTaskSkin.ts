/*
 * Lays out the bounty board as plain data: the head with grade and points, the scrolling tasks,
 * the two privileges and the foot. RewardTaskView reaches nested parts directly by key, such as
 * ui.ring or ui.btnSetting, so a key renamed here must be renamed there too.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/**
 * The parts above the bottom strip count from its height. The privileges start at 112 + 16 = 128
 * and are 176 high, so they end at 304; the task list stops at 112 + 204 = 316, which leaves a gap
 * of 12.
 */
const BAR = 112;
const sides = { left: 24, right: 24 } as const;
const low = { height: 60 } as const;

/**
 * Two pairs in the foot share a place: grpAuto and btnOneGet at the left, btnFree and btnRefresh
 * at the right. The view's showBoard and showRefresh never show both of a pair.
 */
export const RewardTaskSkin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/bounty_wall.jpg' },
  grpHead: {
    is: 'Ink', ...sides, top: 98, height: 108, parts: {
      grpGrade: {
        is: 'Group', left: 10, top: 0, width: 230, height: 108, touchable: true, parts: {
          ring: { is: 'Ring', left: 4, midY: 0, width: 88, height: 88 },
          labGrade: { is: 'Label', ...onInk.title, letterGap: 0, left: 4, width: 88, midY: -1, alignX: 'middle' },
          labGradeTitle: { is: 'Label', ...onInk.strong, left: 102, top: 24 },
          labGradeMore: { is: 'Label', ...onInk.note, size: 20, left: 102, top: 58, text: '查看特权 ›' },
        },
      },
      imgLine: { is: 'Plate', left: 252, width: 2, top: 18, bottom: 18, colour: 0x6a74b8, alpha: 0.6 },
      imgPoints: { is: 'Picture', left: 270, top: 16, width: 40, height: 40 },
      labPoints: { is: 'Label', ...onInk.strong, left: 318, top: 22, text: '悬赏积分' },
      labHint: { is: 'Label', ...onInk.note, size: 20, right: 18, top: 24, text: '挂机时获得' },
      barPoints: { is: 'Bar', left: 270, right: 18, bottom: 18, height: 28, colour: 'gold' },
    },
  },
  scroll: {
    is: 'ListBox', ...sides, top: 220, bottom: BAR + 204, parts: {
      list: { is: 'List', rowClass: 'RewardTaskItem', column: { gap: 8, pad: { top: 2, bottom: 6 } } },
    },
  },
  labEmpty: { is: 'Label', ...onPicture.heading, midX: 0, top: 520 },
  comSuperItem: { is: 'RewardTaskPrivilegeItem', left: 18, bottom: BAR + 16 },
  comLuxuryItem: { is: 'RewardTaskPrivilegeItem', right: 18, bottom: BAR + 16 },
  comTopView: { is: 'TopStrip', moneys: [2] },
  imgBar: { is: 'BottomStrip', height: BAR },
  grpFoot: {
    is: 'Group', left: 118, right: 16, bottom: 18, height: 76, parts: {
      grpAuto: {
        is: 'Group', left: 0, midY: 0, height: 64, row: { gap: 8, alignY: 'middle' }, parts: {
          cKAccept: { is: 'InkCheck', label: '自动接受' },
          btnSetting: { is: 'InkButton', ...low, width: 96, label: '设置' },
        },
      },
      btnOneGet: { is: 'GreenButton', left: 0, midY: 0, width: 250, red: true },
      btnFree: { is: 'GoldButton', right: 0, midY: 0, width: 270 },
      btnRefresh: { is: 'GoldButton', right: 0, midY: 0, width: 270 },
    },
  },
  backBtn: { is: 'BackButton', left: 14, bottom: 14 },
} satisfies Parts;
