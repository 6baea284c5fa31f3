/*
 * Draws one stack in the grid of the sale and turns taps into steps of one. The cell never changes
 * its own count: it raises CHANGE_SEL on the list's rows, BagEquipSellView puts a new row in
 * place, and dataChanged draws that.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper } from '../../ui/kit/look';

/** A stack that can be sold, and how many of it are. */
export interface SaleRow {
  /**
   * The stack's Amount; `sel` stays between 0 and this.
   */
  max: number;
  sel: number;
  item: BagItemInfo;
}

const skin = {
  self: { is: 'Self', width: 104, height: 142 },
  item: { is: 'BasePropItem', midX: 0, top: 8, touchable: false, childrenTouchable: false },
  imgChosen: {
    is: 'Picture', midX: 0, top: 4, width: 104, height: 104, source: 'kit/chosen', visible: false, touchable: false, in: { chosen: { visible: true } },
  },
  labCount: { is: 'Label', ...onPaper.note, midX: 0, bottom: 0, in: { chosen: onPaper.good } },
  btnMinus: { is: 'MinusButton', right: -4, top: 0, width: 44, height: 44, visible: false, in: { chosen: { visible: true } } },
} satisfies Parts<'chosen'>;

/** A stack of the sale: a tap takes one more of it, one on the minus gives one back. */
export class BagEquipSellItem extends BaseItemRender<SaleRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnMinus } = this.ui;
    // One handler serves the whole cell, and the place of the tap decides. With 1/1 chosen a
    // further tap gives 0, and so does the minus at 0; neither raises a signal.
    this.addTouchEvent(this, ({ hit }) => {
      const { sel, max } = this.data;
      if (btnMinus.holds(hit)) this.change(sel > 0 ? -1 : 0);
      else this.change(sel < max ? 1 : 0);
    });
  }

  protected override dataChanged(): void {
    const { item, labCount } = this.ui;
    const { item: stack, sel, max } = this.data;
    // The picture is made from the table with an amount of 1, since the label carries the count. A
    // stack with a Rare of its own overrides the table's; without one, Object.assign skips the
    // falsy value.
    item.data = Object.assign(PropItemInfo.createCfgItem(stack.ItemNo, 1, false)!, stack.Rare && { Rare: stack.Rare });
    labCount.text = `${sel}/${max}`;
    this.state = sel > 0 ? 'chosen' : '';
  }

  private change(val: number) {
    if (val) this.list?.rows.raise('CHANGE_SEL', { id: this.data.item.Id, val });
  }
}
