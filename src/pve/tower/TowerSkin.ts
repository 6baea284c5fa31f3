/*
 * Lays out the tower window as plain data, from the wheel at the top to the strip of buttons at
 * the bottom. The lower parts are stacked by sums of FOOT and FLOORS, so a change of either moves
 * what stands above it. The named parts are the handles by which a view reaches them.
 */
import type { Parts } from '../../engine';
import { onInk } from '../../ui/kit/look';

const round = { is: 'IconButton', width: 84, height: 84 } as const;
/** How high the foot is, and the floors above it. */
const FOOT = 136;
/**
 * The floors begin at 136 + 8 = 144 and end at 484. The rewards start at 136 + 340 + 18 = 494,
 * which leaves a gap of 10, and the tips at 516.
 */
const FLOORS = 340;
/**
 * Shared by the sweep and challenge buttons; labLimit takes the same width, so that its centred
 * text spans as much as a button.
 */
const act = { width: 176, bottom: 14 } as const;

export const TowerSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/tower.jpg' },
  grpEffMid: { is: 'Group', left: 0, top: 0, childrenTouchable: false },
  wheel: { is: 'TowerWheel', midX: 0, top: 96 },
  passGroup: { is: 'MainTowerRewarCom', midX: 0, bottom: FOOT + FLOORS + 18 },
  grpFloors: {
    is: 'Group', midX: 0, bottom: FOOT + 8, width: 720, height: FLOORS, parts: {
      floors: { is: 'TowerFloors', visible: false },
      grpEffDown: { is: 'Group', x: 350, y: 170, childrenTouchable: false },
    },
  },
  grpTips: {
    is: 'Ink', midX: 0, bottom: FOOT + FLOORS + 40, width: 520, height: 52, touchable: false, visible: false, parts: {
      txtTips: { is: 'Label', ...onInk.strong, midX: 0, midY: 0 },
    },
  },
  btnRank: { ...round, right: 18, top: 104, icon: 'icon/funcicons/rank.png', label: '排行' },
  btnReward: { ...round, left: 18, top: 104, icon: 'kit/chest', label: '限时' },
  groupDown: {
    is: 'BottomStrip', height: FOOT, parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      labDes: { is: 'Label', ...onInk.body, size: 20, x: 140, y: 14 },
      btnAdd: { is: 'PlusButton', x: 284, y: 2, width: 44, height: 44 },
      btnSweep: { is: 'BlueButton', ...act, x: 136, label: '扫 荡' },
      btnChallenge: { is: 'GoldButton', ...act, label: '挑 战' },
      labLimit: { is: 'Label', ...onInk.bad, size: 20, width: act.width, y: 14, alignX: 'middle', visible: false },
      shopBtn: { is: 'IconButton', right: 22, midY: 0, width: 76, height: 104, icon: 'icon/funcicons/shop.png', label: '商店' },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [2] },
} satisfies Parts;
