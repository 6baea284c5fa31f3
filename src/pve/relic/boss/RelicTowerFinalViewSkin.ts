/*
 * Describes the layout of the final boss window as a tree of named parts. The window gets these
 * parts by name through `ui`, nested ones included, so a renamed part breaks the code that fills
 * it. Pictures and labels without a source or text here are filled when the window opens or a boss
 * is chosen.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';

/**
 * Shared by the three entry buttons; `as const` keeps `is` a literal, which the check against
 * `Parts` needs.
 */
const entry = { is: 'IconButton' } as const;

/**
 * Some parts depend on each other. `gpNopass` and `comSkill` overlap because the tabs show one at
 * a time, as do `btnBattle` and `imgPass`. The name and power sit above `downGp` with negative
 * tops, so they vanish with it. The window sets that panel's height to 424 on low screens:
 * `comSkill` then ends at 196 + 126 = 322 and `magicGp` starts at 424 - 18 - 72 = 334, leaving 12
 * between them. The `max` of `starBar` is also the scale by which the boxes are placed.
 */
export const RelicTowerFinalViewSkin = {
  imgBg: { is: 'Picture', ...full },
  grpStage: {
    is: 'Group', midX: 0, top: 70, width: 720, height: 700, touchable: false, childrenTouchable: false, parts: {
      imgLight: { is: 'Picture', midX: 0, top: 60, width: 560, height: 560, source: 'kit/glow', alpha: 0.55 },
      grpFigure: { is: 'Group', x: 0, y: 0, width: 0, height: 0 },
    },
  },
  bossList: { is: 'List', rowClass: 'RelicTowerBossItem', left: 14, top: 104, column: { gap: 10 } },
  grpEntries: {
    is: 'Group', right: 14, top: 104, column: { gap: 10 }, parts: {
      recBtn: { ...entry, icon: 'icon/funcicons/rank.png', label: '通关记录' },
      btnExWeapons: { ...entry, icon: 'icon/funcicons/weapon.png', label: '试用专武' },
      imgBuffCnt: { ...entry, icon: 'icon/funcicons/power.png', label: '祝福' },
      itemGp: {
        is: 'Group', width: 84, height: 112, touchable: true, childrenTouchable: false, parts: {
          imgMagic: { is: 'Picture', width: 84, height: 84 },
          labMagic: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0, text: '法宝布阵' },
        },
      },
    },
  },
  labBuff: { is: 'Label', ...onPicture.heading, right: 104, top: 374, touchable: false },
  downGp: {
    is: 'Ink', left: 14, right: 14, bottom: 112, height: 524, touchable: true, parts: {
      grpName: {
        is: 'Group', midX: 0, top: -112, row: { gap: 14, alignY: 'middle' }, touchable: false, childrenTouchable: false, parts: {
          imgHard: { is: 'Picture' },
          nameLb: { is: 'Label', ...onPicture.title },
        },
      },
      grpFight: {
        is: 'Group', midX: 0, top: -56, row: { gap: 10, alignY: 'middle' }, touchable: false, childrenTouchable: false, parts: {
          labFightName: { is: 'Label', ...onPicture.body, text: '推荐战力' },
          labFight: { is: 'Label', ...onPicture.heading },
        },
      },
      imgStar: { is: 'Picture', left: 20, top: 36, width: 48, height: 48, source: 'kit/star-on' },
      starLb: { is: 'Label', ...onInk.heading, left: 74, top: 42 },
      starBar: { is: 'Bar', left: 118, right: 56, top: 50, height: 22, colour: 'gold', max: 5, showText: false },
      tabBar: { is: 'InkTabs', midX: 0, top: 134 },
      gpNopass: {
        is: 'Group', left: 20, right: 20, top: 204, height: 110, parts: {
          descLb: { is: 'Label', ...onInk.body, midX: 0, top: 12 },
          grpStars: { is: 'Stars', midX: 0, top: 52, max: 0, size: 46 },
        },
      },
      comSkill: { is: 'RelicFinalBossSkillView', left: 20, right: 20, top: 196, height: 126 },
      magicGp: {
        is: 'Group', right: 20, bottom: 18, width: 150, height: 72, touchable: false, childrenTouchable: false, parts: {
          labRecom: { is: 'Label', ...onInk.note, left: 0, midY: 0, text: '推荐' },
          imgRecom: { is: 'Picture', right: 14, midY: 0, width: 72, height: 72 },
        },
      },
      btnBattle: { is: 'GoldButton', midX: 0, bottom: 16, label: '挑 战' },
      imgPass: { is: 'Badge', midX: 0, bottom: 34, colour: 'green', text: '已通关', scale: 1.4 },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [30] },
  timeLb: { is: 'Label', ...onInk.note, right: 20, top: 28, touchable: false },
  backBtn: { is: 'BackButton', left: 18, bottom: 14 },
} satisfies Parts;
