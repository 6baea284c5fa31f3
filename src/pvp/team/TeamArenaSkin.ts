/*
 * Describes the arena's main window as data: a picture with a shade at the back, room for the
 * leading players at the top, a paper with the team and the match controls below it, and a strip
 * at either end. The keys are the names by which TeamArenaView reaches the parts, so the two have
 * to change together. Labels without a text and imgStage without a source get theirs from the view
 * at run time.
 */
import type { Parts } from '../../engine';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The common part of the buttons in the foot, spread into each before its icon and label. The
 * const assertion keeps the kind a literal, where it would otherwise widen to string.
 */
const way = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * Several distances depend on each other. grpTop ends at 82 + 360 = 442, about where the paper
 * begins. Inside the paper figGroup reaches up to 14 + 120 = 134, labHint sits above it at 146,
 * and the list ends at 178 to leave room for both. grpOff lies over the list's area and is shown
 * only while the season rests, when the list has no rows.
 */
export const TeamArenaSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/team_harbour.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpTop: { is: 'Group', midX: 0, top: 82, width: 528, height: 360 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 440, bottom: 148, parts: {
      imgStageBack: { is: 'Picture', left: 22, top: 14, width: 112, height: 40, source: 'kit/ink' },
      imgStage: { is: 'Picture', left: 30, top: 18, height: 32 },
      labTime: { is: 'Label', ...onPaper.note, left: 26, top: 60 },
      btnMember: { is: 'Check', right: 20, top: 18, width: 270, label: '队员可发起比赛' },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 92, bottom: 178, parts: {
          list: { is: 'List', rowClass: 'TeamAreRenderer', column: { gap: 8 } },
        },
      },
      grpOff: {
        is: 'Group', midX: 0, midY: -40, column: { gap: 14, alignX: 'middle' }, parts: {
          imgOff: { is: 'Picture', source: 'kit/empty' },
          labOff: { is: 'Label', ...onPaper.heading, text: '今天休整，组队期很快开始' },
        },
      },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 146, text: '队伍未满三人，可以邀请队友一起出战' },
      figGroup: {
        is: 'Group', ...across, bottom: 14, height: 120, parts: {
          labCountWord: { is: 'Label', ...onPaper.note, left: 0, top: 12, text: '比赛次数' },
          labCount: { is: 'Label', ...onPicture.strong, left: 100, top: 10 },
          btnBuy: { is: 'PlusButton', left: 196, top: 0 },
          labLeft: { is: 'Label', ...onPaper.note, size: 20, left: 0, top: 52 },
          labRecover: { is: 'Label', ...onPaper.note, size: 20, left: 0, top: 82 },
          btnFight: { is: 'GoldButton', right: 0, midY: 6, width: 260, label: '开始匹配' },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [20, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      grpWays: {
        is: 'Group', right: 20, midY: 2, row: { gap: 8 }, parts: {
          btnTeam: { ...way, icon: 'icon/funcicons/friends.png', label: '组队' },
          btnLineup: { ...way, icon: 'icon/funcicons/lineup.png', label: '布阵' },
          btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '战报' },
          btnRank: { ...way, icon: 'icon/funcicons/rank.png', label: '排行' },
          btnReward: { ...way, icon: 'icon/funcicons/gift.png', label: '奖励' },
          btnShop: { ...way, icon: 'icon/funcicons/shop.png', label: '商店' },
        },
      },
    },
  },
} satisfies Parts;
