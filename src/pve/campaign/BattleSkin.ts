/*
 * Lays out the campaign screen as plain data, from the map down to the bar with the two buttons.
 * The coins' group is as large as the background but takes no touches, so it does not keep them
 * from the buttons.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * `satisfies` checks the parts and still keeps their exact types, from which the view's `ui` gets
 * its own.
 */
export const BattleSkin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  grpMap: { is: 'Group', midX: 0, midY: -165, width: 720, height: 1560 },
  field: { is: 'IdleField', left: 0, right: 0, bottom: 0, height: 442 },
  plate: { is: 'NamePlate', right: 12, top: 132 },
  icons: { is: 'BattleIcons', right: 10, top: 196 },
  grpReward: { is: 'Group', left: 14, top: 112 },
  groupFight: {
    is: 'Ink', left: 14, right: 14, bottom: 142, height: 104, parts: {
      btnHook: { is: 'IconButton', left: 14, midY: 0, scale: 0.84, icon: 'kit/chest', label: '挂机' },
      lblPass: { is: 'Label', ...onInk.heading, left: 122, top: 17 },
      lblFoe: { is: 'Label', ...onInk.note, left: 122, top: 59 },
      btnFight: { is: 'GoldButton', right: 20, midY: 0, label: '挑 战' },
    },
  },
  grpCoins: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
} satisfies Parts;
