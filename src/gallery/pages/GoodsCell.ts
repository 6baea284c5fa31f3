/*
 * Shows a thing as a bare slot for the grid; selecting the row marks the slot as chosen, and new
 * data is copied onto it whole.
 */
import { type Parts, Row } from '../../engine';
import type { Goods } from './goods';

const skin = {
  self: { is: 'Self', width: 112, height: 112 },
  slot: { is: 'ItemSlot', midX: 0, midY: 0, in: { selected: { chosen: true } } },
} satisfies Parts<'selected'>;

/** A thing alone. */
export class GoodsCell extends Row<Goods, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    const { icon, rank, amount } = this.data;
    Object.assign(this.ui.slot, { icon, rank, amount });
  }
}
