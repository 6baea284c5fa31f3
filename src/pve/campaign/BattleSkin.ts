import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

export const BattleSkin = {
  imgBg: { is: 'Picture', ...full, source: 'ui_1/commonBg/idle_map1.jpg' },
  grpTitle: {
    is: 'Group', midX: 0, top: 150, column: { gap: 12, alignX: 'middle' }, parts: {
      plate: { is: 'NamePlate', text: '战 役' },
      lblHint: { is: 'Label', ...onPicture.strong, text: '前路云雾未散，群侠整装待发' },
    },
  },
  grpHeroes: { is: 'Group', midX: 0, midY: 90, width: 620, height: 420, childrenTouchable: false },
  btnHook: { is: 'BlueButton', midX: -128, bottom: 190, label: '挂 机' },
  btnFight: { is: 'GoldButton', midX: 128, bottom: 190, label: '挑 战' },
} satisfies Parts;
