/*
 * A small row that shows one attribute of the atlas total, its value with a plus sign; the summing
 * is done before the data gets here.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { AttrRow } from '../../../records/AttrUtil';
import { onInk } from '../../../ui/kit/look';

/**
 * Three of these with gaps of 10 make 638, the width of a line in the atlas page's grid.
 */
const skin = {
  self: { is: 'Self', width: 206, height: 34 },
  labName: { is: 'Label', ...onInk.note, left: 0, midY: 0 },
  labValue: { is: 'Label', ...onInk.good, size: 22, right: 8, midY: 0 },
} satisfies Parts;

/** What all of the atlas gives of an attribute. */
export class AtlasSumRow extends BaseItemRender<AttrRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.attrName;
    this.ui.labValue.text = `+${this.data.attrValue}`;
  }
}
