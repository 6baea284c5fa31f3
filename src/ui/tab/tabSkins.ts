import type { Parts } from '../../engine';
import { colours, full, onPaper } from '../kit/look';
import { inkTab } from '../kit/tabSkin';

const onGold = 0x5a2c0c;
const lock = { is: 'Locked', right: -2, top: -21, visible: false } as const;

/** A part of the long field that pop-up windows have their tabs in. */
export const ComPopTabSkin = {
  self: { is: 'Self', width: 160, height: 60 },
  imgLine: { is: 'Picture', right: -2, midY: 0, width: 3, height: 30, source: 'kit/scroll-thumb', alpha: 0.55, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-on', alpha: 0, in: { selected: { alpha: 1 } } },
  label: { is: 'Label', midX: 0, midY: 0, size: 26, bold: true, colour: colours.paper.weak, in: { selected: { colour: onGold } } },
  imgLock: lock,
  imgRed: { is: 'RedDot', right: 0, top: -5 },
} satisfies Parts<'selected'>;

export const ComPopTabBarSkin = {
  self: { is: 'Self', width: 600, height: 64 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  eScr: {
    is: 'Scroller', left: 2, right: 2, top: -20, bottom: 2, scrollsY: false, parts: {
      tabList: { is: 'List', reuse: false, row: { pad: { top: 22 } } },
    },
  },
} satisfies Parts;

/** Over the line that shows which one is chosen. */
export const Com1Tab1Skin = {
  self: { is: 'Self', width: 98, height: 64 },
  imgLine: { is: 'Picture', right: -1, midY: 0, width: 2, height: 26, source: 'kit/scroll-thumb', alpha: 0.9, touchable: false },
  label: { is: 'Label', midX: 0, midY: -2, size: 20, bold: true, colour: colours.ink.weak, in: { selected: { colour: colours.wood } } },
  imgRed: { is: 'RedDot', right: 0, top: 2 },
} satisfies Parts<'selected'>;

export const ComTabBarSkin = {
  self: { is: 'Self', height: 64 },
  imgBack: { is: 'Picture', left: -8, right: -8, top: 0, bottom: 0, source: 'kit/row-ink' },
  grpLine: {
    is: 'Group', width: 98, height: 64, parts: {
      imgGlow: { is: 'Picture', left: 3, right: 3, top: 5, bottom: 5, source: 'kit/tab-ink-off' },
      imgLine: { is: 'Picture', left: 18, right: 18, bottom: 8, height: 6, source: 'kit/fill-gold' },
    },
  },
  tabList: { is: 'List', reuse: false, row: {} },
} satisfies Parts;

/** The ground can be a picture of the entry's own. */
export const Com1Tab4Skin = {
  ...inkTab,
  imgBg: { is: 'Picture', ...full, touchable: false },
  label: inkTab.label,
  imgRed: inkTab.imgRed,
} satisfies Parts<'selected'>;

const pictures = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, in: { selected: { visible: false } } },
  imgSelect: { is: 'Picture', midX: 0, midY: 0, visible: false, in: { selected: { visible: true } } },
  imgRed: { is: 'RedDot', right: 2, top: 2 },
} satisfies Parts<'selected'>;

/** A picture; the chosen one stands in light. */
export const ComTab2Skin = {
  self: { is: 'Self', height: 96 },
  imgLight: { is: 'Picture', ...full, source: 'kit/tab-ink-on', visible: false, in: { selected: { visible: true } } },
  ...pictures,
} satisfies Parts<'selected'>;

/** The same on the wooden bar at the foot of the screen, each with an edge to its neighbours. */
export const ComBottomTabItemSkin = {
  self: { is: 'Self', width: 120, height: 132 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
  lineLift: { is: 'Picture', left: -1, top: 22, bottom: 22, width: 2, source: 'kit/scroll-thumb' },
  lineRight: { is: 'Picture', right: -1, top: 22, bottom: 22, width: 2, source: 'kit/scroll-thumb' },
  ...pictures,
} satisfies Parts<'selected'>;

export const ComPopTagSKin = {
  self: { is: 'Self', height: 40 },
  imgBack: { is: 'Picture', ...full, source: 'kit/badge-gold' },
  label: { is: 'Label', left: 22, right: 22, midY: -1, size: 22, bold: true, colour: onGold },
} satisfies Parts;

export const ComPopTag2SKin = {
  self: { is: 'Self', height: 40, row: { gap: 12, alignX: 'middle', alignY: 'middle' } },
  imgLeft: { is: 'Picture', source: 'kit/heading-left' },
  label: { is: 'Label', ...onPaper.strong },
  imgRight: { is: 'Picture', source: 'kit/heading-right' },
} satisfies Parts;
