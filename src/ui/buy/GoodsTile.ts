import type { Parts } from '../../engine';
import { full, onPaper, onPicture } from '../kit/look';
import { GoodsRow, priced } from './GoodsRow';

export const goodsTileSkin = {
  self: { is: 'Self', width: 206, height: 292 },
  imgShelf: { is: 'Picture', ...full, bottom: 116, source: 'kit/shelf' },
  labName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 10, maxWidth: 190, alignX: 'middle' },
  icon: { is: 'BasePropItem', midX: 0, top: 50 },
  btnBuy: { is: 'GoldButton', midX: 0, bottom: 42, width: 170, height: 64 },
  // It stands on the button.
  grpPrice: { ...priced, midX: 0, bottom: 55, touchable: false, childrenTouchable: false },
  labNote: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 10 },
  imgDiscount: { is: 'Badge', left: 6, top: 44, height: 30, colour: 'red' },
  imgSold: { is: 'Badge', midX: 0, bottom: 57, height: 34, colour: 'blue', text: '已售罄' },
} satisfies Parts;

/** The same on a shelf, for shops with three goods in a row. */
export abstract class GoodsTile<T> extends GoodsRow<T> {
  static override skin: object = goodsTileSkin;
}
