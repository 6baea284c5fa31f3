/*
 * Lays out the tower screen as plain data: trees at the back, the boss figure, the floor list, the
 * panel about the boss, and the buttons. StellarTowerView fills the parts by name and switches
 * their visibility, and treeFlight animates the six tree pictures by name, so a renamed part must
 * be renamed there too. The trees are anchored at half their size, 600 of 1200 and 1040 of 2080,
 * so that they grow from their middle.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

/**
 * Shared by the picture buttons at the upper right and the lower right. With as const,
 * 'IconButton' stays a literal type when this is spread into the tree below.
 */
const button = { is: 'IconButton', width: 76, height: 104 } as const;
/** The trees that one flies through from floor to floor: those of this floor, and behind them those of the next. */
const tree = (source: string, alpha: number) =>
  ({ is: 'Picture', midX: 0, width: 1200, height: 2080, anchorX: 600, anchorY: 1040, source, alpha }) as const;

/**
 * At rest the trees with alpha 1 are seen, and their _1 partners wait at alpha 0. The midY values
 * 52, 70 and 60 are also the middles in treeFlight; if they differed, the trees would jump when a
 * flight begins. In grpPassInfo, rewardList at top 216 overlaps labHighest at 222, so
 * showBossPanel shows either the list or the two labels. In the same way btnChallenge and
 * imgFinish take turns at the bottom. grpStage has no size, so its children are placed around a
 * point.
 */
export const StellarTowerSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/stellar_tower.jpg' },
  grpTrees: {
    is: 'Group', ...full, touchable: false, childrenTouchable: false, parts: {
      imgShu1_1: { ...tree('stellar_grove_1_png', 0), midY: 52 },
      imgShu2_1: { ...tree('stellar_grove_2_png', 0), midY: 70 },
      imgShu3_1: { ...tree('stellar_grove_3_png', 0), midY: 60 },
      imgShu3: { ...tree('stellar_grove_3_png', 1), midY: 60 },
      imgShu2: { ...tree('stellar_grove_2_png', 1), midY: 70 },
      imgShu1: { ...tree('stellar_grove_1_png', 1), midY: 52 },
    },
  },
  grpStage: {
    is: 'Group', midX: 20, midY: -16, width: 0, height: 0, touchable: false, childrenTouchable: false, parts: {
      // The figures are small ones.
      groupEntity: {
        is: 'Group', width: 0, height: 0, scale: 1.8,
        parts: { imgDais: { is: 'Picture', x: -126, y: -37, scale: 0.6, source: 'login/dais.png' } },
      },
      grpEft: { is: 'Group', y: -120, width: 0, height: 0 },
    },
  },
  scroller: {
    is: 'Scroller', left: 14, top: 210, width: 118, bottom: 570, parts: {
      listLevel: { is: 'List', rowClass: 'StellarTowerLevelItem', column: { gap: 10 } },
    },
  },
  labRestTime: { is: 'Label', ...onPicture.strong, size: 22, left: 18, top: 104 },
  grpUpper: {
    is: 'Group', right: 14, top: 98, row: { gap: 12 }, parts: {
      btnReward: { ...button, icon: 'kit/chest', label: '奖励' },
      btnRank: { ...button, icon: 'icon/funcicons/rank.png', label: '排行' },
    },
  },
  grpBoss: {
    is: 'Group', right: 14, top: 230, width: 116, height: 420, parts: {
      listBoss: { is: 'List', rowClass: 'StellarTowerBossHead', column: { gap: 8 } },
    },
  },
  grpPassInfo: {
    is: 'Ink', left: 14, right: 14, bottom: 232, height: 328, parts: {
      labName: { is: 'Label', ...onInk.title, size: 30, left: 20, top: 16 },
      grpPower: { is: 'Group', right: 20, top: 16, row: { gap: 6, alignY: 'middle' }, parts: {
        imgPower: { is: 'Picture', width: 34, height: 34, source: 'icon/funcicons/power.png' },
        fightNum: { is: 'Label', ...onInk.heading, size: 26 },
      } },
      skillList: { is: 'List', left: 20, top: 68, rowClass: 'StellarTowerSkillCardItem', row: { gap: 12 } },
      btnSkill: { is: 'InkButton', ...small, width: 130, right: 170, top: 78, label: '技能' },
      btnRecord: { is: 'InkButton', ...small, width: 130, right: 20, top: 78, label: '记录' },
      line: { is: 'Picture', left: 20, right: 20, top: 164, source: 'kit/line-ink' },
      labTips: { is: 'Label', ...onInk.strong, size: 22, left: 20, top: 180 },
      rewardList: { is: 'List', left: 20, top: 216, rowClass: 'SkyCrackBossRewardItem', row: { gap: 14 } },
      labHighest: { is: 'Label', ...onInk.body, left: 20, top: 222 },
      labSumVal: { is: 'Label', ...onInk.body, left: 20, top: 264 },
    },
  },
  btnChallenge: { is: 'GoldButton', midX: 0, bottom: 144, label: '挑 战' },
  grpSkip: {
    is: 'Group', right: 24, bottom: 160, row: { gap: 8, alignY: 'middle' }, parts: {
      cbxSkip: { is: 'InkCheck' },
      labSkip: { is: 'Label', ...onPicture.body, size: 22, text: '快速战斗' },
    },
  },
  imgFinish: { is: 'NamePlate', midX: 0, bottom: 160, text: '已通关全部楼层', visible: false },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      buttons: {
        is: 'Group', right: 22, midY: 0, row: { gap: 26 }, parts: {
          btnRecommend: { ...button, icon: 'icon/funcicons/book.png', label: '推荐' },
          btnBaoWu: { ...button, icon: 'icon/funcicons/treasure.png', label: '宝物' },
          btnJiaChi: { ...button, icon: 'icon/funcicons/power.png', label: '加持' },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [42, 2] },
} satisfies Parts;
