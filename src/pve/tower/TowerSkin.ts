import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

const round = { is: 'IconButton', width: 84, height: 84 } as const;

export const TowerSkin = {
  imgBg: { is: 'Picture', ...full, source: 'ui2/bg/tower.jpg' },
  grpEffMid: { is: 'Group', left: 0, top: 0, childrenTouchable: false },
  wheel: { is: 'TowerWheel', midX: 0, top: 92 },
  passGroup: { is: 'MainTowerRewarCom', midX: 0, top: 584 },
  grpFloors: {
    is: 'Group', midX: 0, bottom: 246, width: 720, height: 340, parts: {
      floors: { is: 'TowerFloors', visible: false },
      grpEffDown: { is: 'Group', x: 350, y: 170, childrenTouchable: false },
    },
  },
  groupDown: {
    is: 'Group', midX: 0, bottom: 118, width: 720, height: 122, parts: {
      labDes: { is: 'Label', ...onPicture.strong, size: 20, x: 146, y: 8 },
      btnAdd: { is: 'PlusButton', x: 306, y: -6, width: 44, height: 44 },
      btnSweep: { is: 'BlueButton', x: 146, y: 38, width: 160, label: '扫 荡' },
      btnChallenge: { is: 'GoldButton', x: 280, y: 38, width: 160, label: '挑 战' },
      labLimit: { is: 'Label', ...onPicture.bad, size: 20, x: 280, width: 160, y: 104, alignX: 'middle', visible: false },
    },
  },
  grpTips: {
    is: 'Ink', midX: 0, bottom: 590, width: 520, height: 52, touchable: false, visible: false, parts: {
      txtTips: { is: 'Label', ...onInk.strong, midX: 0, midY: 0 },
    },
  },
  btnRank: { ...round, right: 18, top: 104, icon: 'icon/funcicons/rank.png', label: '排行' },
  btnReward: { ...round, left: 18, top: 104, icon: 'kit/chest', label: '限时' },
  shopBtn: { is: 'BlueButton', ...small, right: 18, bottom: 30, label: '命运商店' },
  comTopView: { is: 'TopStrip', moneys: [2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
