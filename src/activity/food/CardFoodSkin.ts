/*
 * Lays out the kitchen page from top to bottom: time, menu, slots, pot, skill with its chests,
 * foods and buttons. It holds only places and fixed labels; CardFoodView fills in the rest and
 * listens to the taps.
 */
import type { Parts } from '../../engine';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onPaper } from '../../ui/kit/look';

/**
 * One description serves all three slots; icon and rank are set on each by the view.
 */
const slot = { is: 'ItemSlot' } as const;
const sides = { left: 14, right: 14 } as const;
/**
 * The buttons stand at -222, 0 and 222 and are 206 wide, which leaves 16 between two of them.
 */
const button = { width: 206, midY: 0 } as const;

/**
 * The view reaches nested parts by name straight from ui, such as ui.slot1 inside grpSlots and
 * grpRow. A name must therefore be used once in the whole skin, and renaming one means changing
 * the view too.
 */
export const CardFoodSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/cooking_hall.jpg' },
  grpTime: drawTime,
  menus: {
    is: 'Card', ...sides, top: 76, height: 166, parts: {
      listMenu: { is: 'List', midX: 0, midY: 0, rowClass: 'CardFoodMenuItem', row: { gap: 4 } },
    },
  },
  /** What goes in, and what comes out. */
  grpSlots: {
    is: 'Ink', midX: 0, top: 250, width: 560, height: 128, parts: {
      grpRow: {
        is: 'Group', midX: 0, midY: 0, row: { gap: 14, alignY: 'middle' }, parts: {
          slot1: slot, slot2: slot, slot3: slot, imgTo: { is: 'Picture', source: 'kit/becomes' }, icon: { is: 'BasePropItem' },
        },
      },
    },
  },
  pot: { is: 'FeastPot', midX: 0, bottom: 412, scale: 0.56 },
  btnLog: { is: 'IconButton', right: 16, bottom: 448, icon: 'icon/funcicons/mail.png', label: '记录' },
  grpSkill: {
    is: 'Card', ...sides, bottom: 286, height: 146, parts: {
      labSkill: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 10 }, chests: { is: 'ChestBar', left: 26, right: 26, top: 24 },
    },
  },
  grpFoods: {
    is: 'Card', ...sides, bottom: 124, height: 154, parts: {
      listFood: { is: 'List', midX: 0, midY: 0, rowClass: 'CardFoodItem', row: { gap: 6 } },
    },
  },
  grpButtons: {
    is: 'Ink', ...sides, bottom: 12, height: 104, parts: {
      btnAsk: { is: 'BlueButton', ...button, midX: -222 }, btnCook: { is: 'GoldButton', ...button, midX: 0, label: '烹 饪' },
      btnFill: { is: 'BlueButton', ...button, midX: 222, label: '放入食材' },
    },
  },
} satisfies Parts;
