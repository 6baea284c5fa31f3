/*
 * Lays out the match tab as plain data: line-up buttons on the left, lists on the right, the grade
 * and its points in the middle, and a sheet with chests and the match button at the bottom. The
 * keys are the names under which ChooseMatchView reaches the parts through its ui, whatever group
 * they are nested in, so a renamed key has to be renamed there too.
 */
import type { Parts } from '../../engine';
import { across, onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Shared by the five icon buttons, so that both columns keep one size. The const keeps
 * 'IconButton' a literal type; as a plain string it would not name a kind of part.
 */
const way = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * Checked with satisfies instead of a type annotation, so the exact keys stay known to the view
 * that takes typeof ChooseMatchSkin. Heights on the sheet depend on each other: grpGo begins at
 * 614 - 26 - 168 = 420, which leaves 158 for the grade list that starts at 262.
 */
export const ChooseMatchSkin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  grpLineups: {
    is: 'Group', left: 22, top: 24, column: { gap: 20 }, parts: {
      btnArray: { ...way, icon: 'icon/funcicons/battle.png', label: '进攻' },
      btnDefence: { ...way, icon: 'icon/funcicons/lineup.png', label: '防守' },
    },
  },
  grpLists: {
    is: 'Group', right: 22, top: 24, column: { gap: 20 }, parts: {
      btnRank: { ...way, icon: 'icon/funcicons/rank.png', label: '排行' },
      btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '记录' },
      btnGrades: { ...way, icon: 'icon/funcicons/medal.png', label: '段位奖励' },
    },
  },
  imgGlow: { is: 'Picture', midX: 0, top: -40, width: 380, height: 380, source: 'kit/glow', alpha: 0.7, touchable: false },
  badge: { is: 'ChooseGradeBadge', midX: 0, top: 22 },
  labGrade: { is: 'Label', ...onPicture.title, size: 40, midX: 0, top: 262 },
  grpPoint: {
    is: 'Ink', midX: 0, top: 322, width: 400, height: 92, parts: {
      labPoint: { is: 'Label', ...onInk.strong, left: 22, top: 12 },
      labNext: { is: 'Label', ...onInk.note, size: 20, right: 22, top: 14 },
      barPoint: { is: 'Bar', left: 22, right: 22, bottom: 16, height: 22, colour: 'gold', showText: false },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, bottom: 12, height: 614, parts: {
      labRank: { is: 'Label', ...onPaper.heading, left: 30, top: 22 },
      labTime: { is: 'Label', ...onPaper.note, right: 30, top: 26 },
      labCount: { is: 'Label', ...onPaper.note, left: 30, top: 74 },
      chests: { is: 'ChestBar', left: 40, right: 40, top: 112 },
      imgLine: { is: 'Divider', ...across, top: 240 },
      listGrade: { is: 'List', rowClass: 'ChooseGradeItem', midX: 0, top: 262, row: { gap: 4 } },
      grpGo: {
        is: 'Group', ...across, bottom: 26, height: 168, parts: {
          btnSkip: { is: 'Check', left: 4, top: 6, width: 220, label: '跳过战斗' },
          grpLeft: {
            is: 'Group', right: 0, top: 0, height: 64, row: { gap: 12, alignY: 'middle' }, parts: {
              labLeft: { is: 'Label', ...onPaper.strong },
              btnBuy: { is: 'PlusButton' },
            },
          },
          btnMatch: { is: 'GoldButton', midX: 0, bottom: 0, width: 320, height: 84, label: '开始匹配' },
        },
      },
    },
  },
} satisfies Parts;
