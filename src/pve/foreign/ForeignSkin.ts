/*
 * Describes the window of the foreign land from top to bottom: title and arrows, the way with its
 * passes and chest, the panel about one pass, and the foot with the buttons. The scene is held by
 * its distances to the top and the bottom, so it takes up a change of the window's height, while
 * the panel and the way keep their size.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

const arrow = { is: 'Picture', top: 100, width: 44, height: 48, touchable: true } as const;

/**
 * The panel grpPass reaches 150 + 382 = 532 above the bottom and the scene ends at 536, so whoever
 * makes the panel higher must lift the scene as well. grpLeft repeats place and size of btnLeft to
 * put the red dot on the arrow; the two must move together.
 */
export const ForeignSkin = {
  img_bg: { is: 'Picture', ...full },
  grpTitle: {
    is: 'Group', midX: 0, top: 96, width: 420, height: 56, touchable: false, parts: {
      imgTitle: { is: 'Picture', ...full, source: 'kit/name-plate' },
      labChap: { is: 'Label', ...onPicture.heading, midX: 0, midY: 0 },
    },
  },
  btnLeft: { ...arrow, left: 16, source: 'kit/arrow-left' },
  grpLeft: { is: 'Group', left: 16, top: 100, width: 44, height: 48, touchable: false, parts: { redLeft: { is: 'RedDot' } } },
  btnRight: { ...arrow, right: 16, source: 'kit/arrow-right' },
  scene: {
    is: 'Group', left: 0, right: 0, top: 160, bottom: 536, parts: {
      grpWay: {
        is: 'Group', midX: 0, midY: 0, width: 720, height: 500, parts: {
          grpMarks: { is: 'Group', ...full, touchable: false },
          grpPasses: { is: 'Group', ...full },
          grpChest: {
            is: 'Group', x: 600, y: 4, width: 100, height: 130, parts: {
              box: { is: 'ChestBox', midX: 0, top: 0 },
              labChest: { is: 'Label', ...onPicture.note, midX: 0, top: 88, text: '章节宝箱' },
            },
          },
        },
      },
    },
  },
  grpPass: {
    is: 'Ink', left: 14, right: 14, bottom: 150, height: 382, parts: {
      labPass: { is: 'Label', ...onInk.title, left: 26, top: 20 },
      labState: { is: 'Label', ...onInk.good, right: 26, top: 28 },
      line: { is: 'Picture', left: 20, right: 20, top: 72, source: 'kit/line-ink' },
      listLeader: { is: 'List', rowClass: 'ForeignLeaderItem', midX: 0, top: 96, row: { gap: 40 } },
      labReward: { is: 'Label', ...onInk.note, left: 30, top: 296, text: '通关奖励' },
      listReward: { is: 'List', rowClass: 'BasePropItem', left: 140, top: 262, row: { gap: 12 } },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      btnSweep: { is: 'BlueButton', left: 124, midY: 0, width: 186 },
      cbxSkip: { is: 'InkCheck', midX: 52, midY: 0, label: '跳过战斗' },
      btnFight: { is: 'GoldButton', right: 20, midY: 0, width: 186 },
    },
  },
  comTopView: { is: 'TopStrip', title: '圣神试炼', moneys: [0, 2] },
} satisfies Parts;
