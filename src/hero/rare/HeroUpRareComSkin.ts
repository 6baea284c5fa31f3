/*
 * Lays out the panel that HeroUpRareCom fills: a centred row with the hero, an arrow and three
 * places, and beneath it the hint, the cost and the button. Places, cost and button begin hidden,
 * and refreshHeroInfo shows those that apply.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * Taken out of the layout as well as hidden, so an unused place leaves no gap in the centred row.
 */
const place = { is: 'UpRareLeftRenderer', visible: false, inLayout: false } as const;

export const HeroUpRareComSkin = {
  self: { is: 'Self', width: 688, height: 232 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink', touchable: true },
  grpPlaces: {
    is: 'Group', midX: 0, top: 10, row: { gap: 10, alignY: 'middle' }, parts: {
      target: { is: 'UpRareTargetRenderer' },
      imgFrom: { is: 'Picture', source: 'kit/becomes', mirrored: true, touchable: false },
      place0: place,
      place1: place,
      place2: place,
    },
  },
  labHint: { is: 'Label', ...onInk.body, left: 24, midY: 69 },
  img_bg: { is: 'Picture', right: 238, bottom: 24, width: 176, height: 46, source: 'kit/money', visible: false, touchable: false },
  moneyItem: { is: 'CommonMoneyBarItem', right: 246, bottom: 23, visible: false },
  upRareBtn: { is: 'GoldButton', right: 18, bottom: 14, width: 200, height: 66, label: '升 阶', visible: false },
} satisfies Parts;
