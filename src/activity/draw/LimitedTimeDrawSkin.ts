import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

const cost = { is: 'CostRows', top: 14, height: 36, isDark: true } as const;
const light = { is: 'Group', midX: 0, bottom: 700, alpha: 0.5, touchable: false, childrenTouchable: false } as const;

export const LimitedTimeDrawSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', ...full, source: 'ui2/bg/summon_hall.jpg' },
  grpBack: light,
  figure: { is: 'HeartFigure', midX: 0, bottom: 452 },
  grpFore: { ...light, alpha: 1 },
  grpTime: {
    is: 'Ink', left: 14, top: 12, width: 250, height: 52, parts: {
      imgClock: { is: 'Picture', left: 14, midY: 0, source: 'kit/clock' }, labCountDown: { is: 'Label', ...onInk.strong, left: 56, midY: 0 },
    },
  },
  held: { is: 'MoneySlot', right: 20, top: 14 },
  btnHelp: { is: 'IconButton', left: 10, top: 76, icon: 'icon/funcicons/book.png', label: '概率' },
  btnCheck: { is: 'IconButton', left: 10, top: 196, icon: 'icon/funcicons/search.png', label: '详情' },
  imgAdd: { is: 'HeartSlot', right: 24, top: 90 },
  grpSkill: {
    is: 'Ink', right: 16, top: 256, width: 132, height: 136, visible: false, parts: { gpSkill: { is: 'SkillTile', midX: 0, midY: 0 } },
  },
  shown: {
    is: 'Ink', left: 14, right: 14, bottom: 334, height: 112, parts: {
      list: { is: 'List', midX: 0, midY: 0, rowClass: 'BasePropItem', scale: 0.92, row: { gap: 18 } },
    },
  },
  comReward: { is: 'SummonGoals', midX: 0, bottom: 176 },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 156, parts: {
      cost1: { ...cost, midX: -165 },
      labFree: { is: 'Label', ...onInk.good, midX: -165, top: 18, visible: false },
      btnOne: { is: 'BlueButton', label: '召唤1次', midX: -165, top: 58, width: 250, tapSound: 103 },
      cost10: { ...cost, midX: 165 },
      btnTen: { is: 'GoldButton', label: '召唤10次', midX: 165, top: 58, width: 250, tapSound: 103 },
    },
  },
  grpTouch: { is: 'Plate', ...full, colour: 0, alpha: 0.7, visible: false, touchable: true },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
} satisfies Parts;
