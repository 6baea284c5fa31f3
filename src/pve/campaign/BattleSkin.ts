import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

export const BattleSkin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  grpMap: { is: 'Group', midX: 0, midY: -44, width: 720, height: 1560 },
  plate: { is: 'NamePlate', right: 12, top: 132 },
  icons: { is: 'BattleIcons', right: 10, top: 196 },
  grpReward: { is: 'Group', left: 14, top: 112 },
  groupFight: {
    is: 'Ink', left: 14, right: 14, bottom: 172, height: 118, parts: {
      btnHook: { is: 'IconButton', left: 14, midY: 0, icon: 'kit/chest', label: '挂机' },
      lblPass: { is: 'Label', ...onInk.heading, left: 122, top: 24 },
      lblFoe: { is: 'Label', ...onInk.note, left: 122, top: 66 },
      btnFight: { is: 'GoldButton', right: 20, midY: 0, label: '挑 战' },
    },
  },
} satisfies Parts;
