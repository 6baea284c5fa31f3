/*
 * Describes the window of the god as plain data, which `GodComeView` uses as its skin. The view
 * reaches nested parts directly through `ui` by their keys, so a key must be unique in the whole
 * tree and not just in its group. `satisfies` checks the tree against `Parts` but keeps its exact
 * type, from which `BaseWin` knows the parts.
 */
import type { Parts } from '../../engine';
import { onInk, onPaper, onPicture, rowBack } from '../../ui/kit/look';

/**
 * `as const` keeps `is` a literal type; without it the type would widen to `string`.
 */
const round = { is: 'IconButton', width: 84, height: 112 } as const;
/**
 * Both tab pages spread this, so they cover the same place: 90 + 176 = 266, within the 282 of
 * `grpDown`.
 */
const inside = { left: 20, right: 20, top: 90, height: 176 } as const;

/**
 * `grpBoss` starts empty: the view puts the figure into it and takes its height, 380, as the
 * figure's y. `grpSkill` and `imgTop` start hidden, as the first tab is the damage and the badge
 * replaces `grpReward` only when no goal is left.
 */
export const GodComeViewSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/godcome.jpg' },
  grpBoss: { is: 'Group', left: 0, right: 0, midY: 20, height: 380, touchable: false, childrenTouchable: false },
  comRank: { is: 'GodComeRankCom', left: 18, top: 98 },
  grpUpper: {
    is: 'Group', right: 18, top: 98, row: { gap: 10 }, parts: {
      btnReward: { ...round, icon: 'kit/chest', label: '奖励' },
      btnRank: { ...round, icon: 'icon/funcicons/rank.png', label: '排行' },
      btnForeshow: { ...round, icon: 'icon/funcicons/time.png', label: '预告' },
    },
  },
  labBoss: { is: 'Label', ...onPicture.title, midX: 0, top: 290 },
  labTime: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 338 },
  grpDown: {
    is: 'Ink', left: 18, right: 18, bottom: 150, height: 282, touchable: true, parts: {
      btnTab0: { is: 'DreamLandTab', x: 16, y: 14 },
      btnTab1: { is: 'DreamLandTab', x: 226, y: 14 },
      grpHurt: {
        is: 'Group', ...inside, parts: {
          labHurt: { is: 'Label', ...onInk.body, size: 22, left: 4, top: 0 },
          comProgress: { is: 'GodComeProgress', left: 0, right: 0, top: 36, height: 30 },
          grpReward: {
            is: 'Group', left: 0, right: 0, top: 76, height: 100, parts: {
              imgBack: rowBack,
              labReward: { is: 'Label', ...onPaper.strong, left: 22, midY: 0 },
              listReward: { is: 'List', rowClass: 'BasePropItem', right: 16, midY: 0, scale: 0.84, row: { gap: 14 } },
            },
          },
          imgTop: { is: 'Badge', midX: 0, bottom: 30, height: 36, text: '已达成全部目标', colour: 'gold', visible: false },
        },
      },
      grpSkill: {
        is: 'Group', ...inside, visible: false, parts: {
          listSkill: { is: 'List', rowClass: 'DreamLandBossSkillView', row: { gap: 8 } },
          listDesc: { is: 'List', rowClass: 'GuildBountySkillDescItem', left: 0, right: 0, bottom: 0, column: { gap: 4 } },
        },
      },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      btnEnter: { is: 'GoldButton', midX: 0, midY: 0, width: 200, label: '挑 战' },
      labChance: { is: 'Label', ...onInk.body, size: 22, right: 20, midY: 0 },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
} satisfies Parts;
