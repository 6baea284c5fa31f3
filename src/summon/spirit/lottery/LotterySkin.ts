import type { Parts } from '../../../engine';
import { full, onInk, onPaper, onPicture } from '../../../ui/kit/look';

const cost = { is: 'Group', top: 16, height: 36, row: { gap: 6, alignY: 'middle' } } as const;
const money = { is: 'Picture', width: 36, height: 36 } as const;

export const LotterySkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpNotice: {
    is: 'Ink', left: 14, right: 14, top: 12, height: 92, visible: false, parts: {
      labNotice: { is: 'Label', ...onInk.body, size: 22, left: 22, midY: 0, lineGap: 8 },
      btnNote: { is: 'InkButton', right: 16, midY: 0, width: 110, height: 64, label: '更多' },
    },
  },
  held: { is: 'CommonMoneyBarItem', left: 24, top: 122 },
  btnRate: { is: 'IconButton', right: 14, top: 116, icon: 'icon/funcicons/book.png', label: '概率' },
  comAssemble: { is: 'LotteryWish', midX: 0, midY: -150 },
  grpProgress: {
    is: 'Card', left: 14, right: 14, bottom: 234, height: 176, parts: {
      labProgress: { is: 'Label', ...onPaper.strong, left: 24, top: 16, text: '召唤进度' },
      chests: { is: 'ChestBar', left: 30, right: 24, top: 50 },
    },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 210, parts: {
      grpCost1: { ...cost, midX: -165, parts: { imgCost1: money, labCost1: { is: 'Label', ...onInk.strong } } },
      btnOnce: { is: 'BlueButton', midX: -165, top: 58, width: 250 },
      labTime: { is: 'Label', ...onInk.body, size: 22, midX: -165, bottom: 22, visible: false },
      grpCost2: { ...cost, midX: 165, parts: { imgCost2: money, labCost2: { is: 'Label', ...onInk.strong } } },
      btnTen: { is: 'GoldButton', midX: 165, top: 58, width: 250 },
      labDaily: { is: 'Label', ...onInk.body, size: 22, midX: 165, bottom: 22 },
    },
  },
  rectCover: { is: 'Plate', ...full, colour: 0, alpha: 0.7, visible: false },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
} satisfies Parts;

export const LotteryWishSkin = {
  self: { is: 'Self', width: 420, height: 400, touchable: true, childrenTouchable: false },
  imgLight: { is: 'Picture', midX: 0, midY: -30, width: 420, height: 420, source: 'kit/glow' },
  grpSpirit: { is: 'Group', midX: 0, top: 290 },
  labNobody: { is: 'Label', ...onPicture.title, size: 96, midX: 0, midY: -40, text: '?' },
  labWish: { is: 'Label', ...onPicture.heading, midX: 0, bottom: 30 },
  labHint: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0, text: '点击选择心愿灵宠' },
} satisfies Parts;
