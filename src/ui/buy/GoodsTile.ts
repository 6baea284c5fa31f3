import type { Parts } from '../../engine';
import { onPaper, rowBack } from '../kit/look';
import { GoodsRow, priced } from './GoodsRow';

const skin = {
  self: { is: 'Self', width: 190, height: 246 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 14, maxWidth: 176, alignX: 'middle' },
  icon: { is: 'BasePropItem', midX: 0, top: 52 },
  labNote: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 154 },
  grpPrice: { ...priced, midX: 0, bottom: 18 },
  btnBuy: { is: 'Group', left: 0, right: 0, top: 150, bottom: 0, touchable: true },
  imgDiscount: { is: 'Badge', left: -4, top: 46, height: 30, colour: 'red' },
  imgSold: { is: 'Badge', midX: 0, top: 86, height: 34, colour: 'blue', text: '已售罄' },
} satisfies Parts;

/** The same for shops with three goods in a row. */
export abstract class GoodsTile<T> extends GoodsRow<T> {
  static override skin: object = skin;
}
