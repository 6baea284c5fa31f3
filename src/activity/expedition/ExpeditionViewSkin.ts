/*
 * Describes the layout of the expedition page as data; the page's class fills the named parts and
 * listens to the buttons. The time and the top three stand above, the heroes in the middle, and
 * three panels at the foot: chests of the steps, help, and the way into battle. Names are the
 * contract with that class: a part renamed here must be renamed there.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper } from '../../ui/kit/look';

/**
 * Shared by the three lower panels, so that their edges stay in line.
 */
const sides = { left: 14, right: 14 } as const;

/**
 * The lower panels are stacked by fixed numbers from the bottom: grpFight ends at 12 + 168 = 180,
 * grpHelp runs from 190 to 340, grpSteps from 344 to 500, and the heroes begin at 506. A changed
 * height therefore moves the bottom of each panel above. In grpRank three rows of 40 from 12 end
 * at 132, just over the line at 184 - 46 = 138. The heroes take no touches, and neither does
 * listTop, so that a tap on the top three counts for grpRank, which opens the ranking.
 */
export const ExpeditionViewSkin = {
  self: { is: 'Self', ...full },
  /** Its deck lies under the feet of the heroes, however high the page is. */
  imgBg: { is: 'Picture', left: -50, right: -50, bottom: -361, height: 1777, source: 'ui2/bg/expedition_deck.jpg' },
  grpTeam: { is: 'Group', left: 0, right: 0, top: 262, bottom: 506, touchable: false, childrenTouchable: false },
  grpTime: {
    is: 'Ink', left: 14, top: 12, height: 52, parts: {
      row: {
        is: 'Group', midY: 0, row: { gap: 4, alignY: 'middle', pad: { left: 14, right: 18 } }, parts: {
          imgClock: { is: 'Picture', source: 'kit/clock' },
          labTime: { is: 'Label', ...onInk.note }, labCountDown: { is: 'Label', ...onInk.strong, size: 22 },
        },
      },
    },
  },
  btnHelp: { is: 'HelpButton', right: 16, top: 10 },
  grpRank: {
    is: 'Ink', left: 14, top: 76, width: 470, height: 184, touchable: true, parts: {
      listTop: { is: 'List', left: 12, right: 12, top: 12, rowClass: 'ExpeditionSmallRankItem', column: { gap: 0 }, touchable: false },
      imgLine: { is: 'Divider', left: 20, right: 20, bottom: 46 },
      labRank: { is: 'Label', ...onInk.note, left: 22, bottom: 14 },
      labStep: { is: 'Label', ...onInk.strong, size: 22, right: 22, bottom: 14 },
    },
  },
  btnReward: { is: 'IconButton', right: 120, top: 100, icon: 'icon/funcicons/rank.png', label: '排行奖励' },
  btnBox: { is: 'IconButton', right: 18, top: 100, icon: 'kit/chest', label: '每日奖励' },
  grpSteps: {
    is: 'Card', ...sides, bottom: 344, height: 156, parts: {
      labSum: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 },
      chests: { is: 'ChestBar', left: 26, right: 26, top: 40 },
    },
  },
  grpHelp: {
    is: 'Card', ...sides, bottom: 190, height: 150, parts: {
      imgBuffBack: { is: 'Picture', left: 18, midY: 0, width: 84, height: 84, source: 'kit/slot' },
      imgBuff: { is: 'Picture', left: 24, midY: 0, width: 72, height: 72, touchable: true },
      labTitle: { is: 'Label', ...onPaper.strong, left: 120, top: 16, text: '助阵加持' },
      labState: { is: 'Label', ...onPaper.strong, left: 226, top: 16 },
      labBuff: { is: 'Label', ...onPaper.body, size: 22, left: 120, right: 200, top: 52 },
      labHint: { is: 'Label', ...onPaper.note, size: 20, left: 120, bottom: 14 },
      btnPos: { is: 'BlueButton', right: 18, top: 26, width: 166, label: '助 阵' },
      labHelp: { is: 'Label', ...onPaper.note, size: 20, right: 18, width: 220, alignX: 'end', bottom: 14 },
    },
  },
  grpFight: {
    is: 'Ink', ...sides, bottom: 12, height: 168, parts: {
      labCond: { is: 'Label', ...onInk.body, size: 22, midX: 0, top: 14 },
      btnFight: { is: 'GoldButton', midX: 0, top: 48, width: 280, label: '出 征' },
      labTimes: { is: 'Label', ...onInk.note, midX: 0, bottom: 10 },
    },
  },
} satisfies Parts;
