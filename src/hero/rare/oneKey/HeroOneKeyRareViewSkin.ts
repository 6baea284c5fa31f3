/*
 * Lays out, as plain data, a page with the states default, tab1 and tab2. In default the target
 * area reaches down to just above the list and labHint shows. Both tabs bring in the panel and
 * btnCheck and lift the target's lower edge above that panel; tab2 also reveals two more places.
 * The pieces are stacked from the bottom by sums of two heights, so a change to either height
 * moves what stands above it.
 */
import type { Parts } from '../../../engine';
import { full, onPicture } from '../../../ui/kit/look';

/** How high the list is, and the panel above it. */
const LIST = 400;
/**
 * The panel starts at 404, 4 above the list, and so ends at 672; `standing` comes to 674, just
 * clear of it.
 */
const PANEL = 268;
/** Where the hero stands. */
const standing = { bottom: LIST + PANEL + 6 };

const place = { is: 'HeroOneKeyLeftItem' } as const;
/** Only who is lifted far needs them. */
const farPlace = { ...place, visible: false, inLayout: false, in: { tab2: { visible: true, inLayout: true } } } as const;
/**
 * Comes to 682, which is 10 above the panel's upper edge.
 */
const way = { is: 'IconButton', bottom: LIST + PANEL + 14, scale: 0.86 } as const;
/**
 * Each tab has to be named, because the base value hides the part.
 */
const chosen = { visible: false, in: { tab1: { visible: true }, tab2: { visible: true } } } as const;

export const HeroOneKeyRareViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  target: { is: 'OneKeyTarget', left: 0, right: 0, top: 0, bottom: LIST + 4, in: { tab1: standing, tab2: standing } },
  labHint: { is: 'Label', ...onPicture.body, midX: 0, bottom: LIST + 16, visible: false, in: { default: { visible: true } } },
  topBtn: { is: 'HeroOneKeyRareTopBtn', left: 130, right: 130, top: 14 },
  btnCheck: { ...way, left: 16, icon: 'icon/funcicons/handbook.png', label: '品阶一览', ...chosen },
  btnSacrifice: { ...way, right: 16, icon: 'icon/funcicons/heroes.png', label: '献祭设置' },
  panel: {
    is: 'Ink', midX: 0, bottom: LIST + 4, width: 692, height: PANEL, ...chosen, parts: {
      grpPlaces: {
        is: 'Group', midX: 0, top: 12, row: { gap: 8 }, parts: {
          cost1: place, cost2: place, cost3: place, cost4: farPlace, cost5: farPlace,
        },
      },
      grpGo: {
        is: 'Group', ...full, parts: {
          moneyItem: { is: 'CommonMoneyBarItem', left: 24, bottom: 26 },
          btnAuto: { is: 'BlueButton', right: 226, bottom: 16, width: 194, height: 66, label: '自动放入' },
          btnOneKey: { is: 'GoldButton', right: 18, bottom: 16, width: 194, height: 66, label: '一键直升' },
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: LIST - 4, parts: {
      scroll: {
        is: 'ListBox', left: 14, right: 14, top: 16, bottom: 16, foot: 'kit/slot', parts: {
          list: {
            is: 'List', rowClass: 'HeroOneKeyRareItem', grid: { columns: 6, gap: 8, gapY: 12, pad: { left: 12, top: 8, bottom: 8 } },
          },
        },
      },
      noItem: { is: 'CommonNoMsgBar', midX: 0, midY: 0, visible: false },
    },
  },
} satisfies Parts<'default' | 'tab1' | 'tab2'>;
