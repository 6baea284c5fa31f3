/*
 * Lays out the trial's page from top to bottom: head, ranking, two reward boxes, buttons, and the
 * fight button at the foot. EndLessTrialView reaches the parts by these names, gives listRank its
 * row class and chooses between parts that share a place.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

/**
 * Both reward boxes stand at the same height and differ only in their side. From top 566, with the
 * renderer's height of 224, they end at 790, just above the buttons at 804.
 */
const box = { is: 'EndLessTrialRewardRenderer', top: 566, width: 328 } as const;
/**
 * The three buttons stand 116 apart, at 44, 160 and 276, which leaves 32 between widths of 84.
 */
const way = { is: 'IconButton', width: 84, top: 804 } as const;

/**
 * btnGet and labCanGet both lie over the lower part of the left box, and grpFight and grpSweep
 * share one spot, so the view has to show no more than one of each pair.
 */
export const EndLessTrialViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBg: { is: 'Picture', ...full },
  grpHead: {
    is: 'Ink', left: 24, right: 24, top: 12, height: 112, parts: {
      labPoint: { is: 'Label', ...onInk.heading, left: 22, top: 18 },
      labBegin: { is: 'Label', ...onInk.body, left: 22, bottom: 18 },
      labGadGo: { is: 'Label', ...onInk.body, left: 290, bottom: 18 },
      btn_autoSet: { is: 'InkButton', ...small, right: 16, midY: 0, label: '增益设置' },
    },
  },
  grpRank: {
    is: 'Ink', left: 24, right: 24, top: 136, height: 412, parts: {
      labRank: { is: 'Label', ...onInk.strong, midX: 0, top: 14, text: '试炼排行' },
      grp_lookRank: {
        is: 'Group', right: 8, top: 0, width: 140, height: 50, touchable: true, parts: { labLookRank: { is: 'Label', ...onInk.note, midX: 0, midY: 0 } },
      },
      listRank: { is: 'List', left: 12, right: 12, top: 52, column: { gap: 6 } },
    },
  },
  firReward: { ...box, left: 24 },
  rankReward: { ...box, right: 24 },
  btnGet: { is: 'GreenButton', ...small, left: 113, top: 706, label: '领取', visible: false },
  labCanGet: { is: 'Label', ...onInk.note, left: 24, width: 328, top: 722, alignX: 'middle' },
  btnReward: { ...way, left: 44, icon: 'icon/funcicons/tasks.png', label: '奖励一览' },
  shopBtn: { ...way, left: 160, icon: 'icon/funcicons/shop.png', label: '试炼商店' },
  btnFriend: { ...way, left: 276, icon: 'icon/funcicons/friends.png', label: '支援英雄' },
  groupHelp: {
    is: 'Group', right: 24, top: 816, width: 312, height: 74, visible: false, touchable: false, parts: {
      imgHelp: { is: 'Picture', ...full, source: 'kit/tip' },
      txtHelp: { is: 'Label', ...onInk.body, size: 20, left: 16, right: 16, midY: 0, alignX: 'middle' },
    },
  },
  labGetMsg: { is: 'Label', ...onPicture.note, midX: 0, bottom: 108 },
  grpFight: { is: 'Group', midX: 0, bottom: 28, parts: { btnFight: { is: 'GoldButton', label: '开始试炼' } } },
  grpSweep: { is: 'Group', midX: 0, bottom: 28, visible: false, parts: { btnSweep: { is: 'GoldButton' } } },
} satisfies Parts;
