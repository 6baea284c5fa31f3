/*
 * Lays out the tile of a ware as plain data: the item, its shade and lock, and the marks for
 * place, choice, gift and red points. The item classes switch the marks by their names here, while
 * imgChosen follows the 'selected' state by itself. The second skin spreads the first and replaces
 * `self` alone, so a change to the first reaches both.
 */
import type { Parts } from '../../engine';
import { onPicture, ticked } from '../../ui/kit/look';

/**
 * 104 with a margin of 4 on both sides fills the tile's width of 112.
 */
const inner = { left: 4, top: 4, width: 104, height: 104 } as const;

/**
 * `item` takes no touches here; MagicWareItemWithName turns them on for its own tiles.
 */
export const MagicWareItemSkin = {
  self: { is: 'Self', width: 112, height: 116 },
  item: { is: 'MagicItem', left: 4, top: 4, touchable: false, childrenTouchable: false },
  imgMask: { is: 'Plate', ...inner, corner: 12, colour: 0x120c1e, alpha: 0.5, touchable: false },
  imgLock: { is: 'Picture', left: 40, top: 36, width: 32, height: 38, source: 'kit/lock' },
  labLines: { is: 'Label', ...onPicture.note, midX: 0, top: 42, text: '未刻纹', visible: false },
  imgChosen: { is: 'Picture', width: 112, height: 112, source: 'kit/chosen', visible: false, touchable: false, in: { selected: { visible: true } } },
  imgPos: { is: 'Picture', left: -2, top: -2, height: 26, width: 52 },
  imgSel: { ...ticked, top: 68, visible: false },
  imgGift: { is: 'Picture', left: 0, bottom: 6, width: 36, height: 36, source: 'icon/funcicons/gift.png', visible: false },
  imgRed: { is: 'RedDot', right: -2, top: -4, visible: false },
} satisfies Parts<'selected'>;

/** The same with room for the name below. */
export const MagicWareNamedSkin = {
  ...MagicWareItemSkin,
  self: { is: 'Self', width: 112, height: 148 },
} satisfies Parts<'selected'>;
