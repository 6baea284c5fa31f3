/*
 * Describes the capsule machine's screen as data: the machine, its buttons, the strip of big
 * prizes and the card with the goals. CapsuleToysView finds the parts by key, so the keys of both
 * must agree.
 */
import type { Parts } from '../../engine';
import { drawPanel, drawTime } from '../../ui/draw/drawSkin';
import { full, onInk, onPaper } from '../../ui/kit/look';

/**
 * Neither base has a top, so each button must set its own: 76 for the upper row, 196 for the
 * lower.
 */
const left = { is: 'IconButton', left: 10 } as const;
const right = { is: 'IconButton', right: 10 } as const;

/**
 * The lower blocks are stacked by fixed distances from the bottom. The goals card reaches from 176
 * to 326 and the strip of prizes starts at 334, so a card more than 8 taller would run into it.
 */
export const CapsuleToysSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/capsule_market.jpg' },
  grpMachine: { is: 'Group', midX: 0, midY: -200, scale: 0.9, touchable: false, childrenTouchable: false },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  btnHelp: { ...left, top: 76, icon: 'icon/funcicons/book.png', label: '概率' },
  btnLog: { ...left, top: 196, icon: 'icon/funcicons/mail.png', label: '记录' },
  btnRank: { ...right, top: 76, icon: 'icon/funcicons/rank.png', label: '排行' },
  btnShop: { ...right, top: 196, icon: 'icon/funcicons/shop.png', label: '商店' },
  grpBig: {
    is: 'Ink', left: 14, right: 14, bottom: 334, height: 116, parts: {
      labLuck: { is: 'Label', ...onInk.strong, left: 22, top: 20 },
      barLuck: { is: 'Bar', left: 22, top: 62, width: 210, colour: 'gold' },
      list: { is: 'List', left: 254, midY: 0, rowClass: 'CapSuleToyPropItem', scale: 0.82, row: { gap: 10 } },
      btnLook: { is: 'InkButton', right: 12, midY: 0, width: 76, height: 76, label: '全部' },
    },
  },
  grpGoals: {
    is: 'Card', left: 14, right: 14, bottom: 176, height: 150, parts: {
      labCount: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 }, chests: { is: 'ChestBar', left: 26, right: 26, top: 36 },
    },
  },
  panel: drawPanel,
} satisfies Parts;
