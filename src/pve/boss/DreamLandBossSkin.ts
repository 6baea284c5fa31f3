/*
 * Describes the dreamland boss window as data: the scaled stage for the figure, rankings and
 * counters around it, the list of heads at the left, and a lower panel whose two tabs share one
 * area. Row classes are given by name. The window's code reaches the parts by their keys, so a
 * renamed key must be renamed there too.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture, small } from '../../ui/kit/look';

/**
 * `as const` keeps the kind as the literal 'IconButton', which a spread into a checked skin needs.
 */
const round = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * grpModel is anchored at its own position, so scaling by 3 grows it around (360, 670): a point
 * 100 above, at y 570, is drawn at 370, while the feet stay put. grpFirstRewards and grpSkill
 * overlap and both start visible; the window has to hide one of them.
 */
export const DreamLandBossViewSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/dreamland.jpg' },
  grpStage: {
    is: 'Group', midX: 0, midY: 6, width: 720, height: 1280, touchable: false, childrenTouchable: false, parts: {
      // The figures are small ones.
      grpModel: { is: 'Group', x: 360, y: 670, width: 720, height: 1280, anchorX: 360, anchorY: 670, scale: 3 },
    },
  },
  comRankInfo: { is: 'DreamLandRankInfoCom', left: 18, top: 98 },
  grpUpper: {
    is: 'Group', right: 18, top: 98, row: { gap: 10 }, parts: {
      btnRewards: { ...round, icon: 'kit/chest', label: '次数' },
      btnRank: { ...round, icon: 'icon/funcicons/rank.png', label: '排行' },
    },
  },
  grpCounts: {
    is: 'Group', right: 22, top: 220, column: { gap: 2, alignX: 'end' }, parts: {
      labCntReward: { is: 'Label', ...onPicture.note },
      labCountDown: { is: 'Label', ...onPicture.note },
    },
  },
  grpName: {
    is: 'Group', midX: 0, top: 278, row: { gap: 14, alignY: 'middle' }, parts: {
      imgDifficulty: { is: 'Picture' },
      lblBossName: { is: 'Label', ...onPicture.title },
    },
  },
  bossList: { is: 'List', rowClass: 'DreamLandBossHeadRender', left: 18, top: 350, column: { gap: 8 } },
  btnBossRankLink: { is: 'InkButton', ...small, right: 18, top: 350, label: '首领排行' },
  grpDown: {
    is: 'Ink', left: 18, right: 18, bottom: 150, height: 282, touchable: true, parts: {
      btnTab0: { is: 'DreamLandTab', x: 16, y: 14, label: '首通奖励' },
      btnTab1: { is: 'DreamLandTab', x: 226, y: 14, label: '首领技能' },
      labHurtSum: { is: 'Label', ...onInk.body, size: 20, right: 18, y: 18 },
      labHurtNum: { is: 'Label', ...onInk.body, size: 20, right: 18, y: 46 },
      grpFirstRewards: {
        is: 'Group', left: 18, right: 18, top: 90, bottom: 18, parts: {
          itemList: { is: 'List', rowClass: 'BasePropItem', midY: 0, row: { gap: 14 } },
          labEmptyTips1st: { is: 'Label', ...onInk.note, midX: 0, midY: 0, visible: false },
        },
      },
      grpSkill: {
        is: 'Group', left: 18, right: 18, top: 94, height: 172, parts: {
          skillList: { is: 'List', rowClass: 'DreamLandBossSkillView', row: { gap: 8 } },
          labBossDesc: { is: 'Label', ...onInk.note, size: 20, left: 0, right: 0, bottom: 0 },
        },
      },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      labChance: { is: 'Label', ...onInk.body, size: 22, left: 122, midY: 0 },
      btnFight: { is: 'GoldButton', right: 22, midY: 0, label: '挑 战' },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [2] },
} satisfies Parts;
