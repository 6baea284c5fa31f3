/*
 * One row that shows an attribute as icon, name and amount; dataChanged copies all three from the
 * AttrRow that the row is given.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import { onInk } from '../../ui/kit/look';

export const FashionActSkinAttrItemSKin = {
  self: { is: 'Self', height: 36, row: { gap: 8, alignY: 'middle' } },
  imgAttr: { is: 'Picture', width: 30, height: 30 },
  labName: { is: 'Label', ...onInk.body },
  labValue: { is: 'Label', ...onInk.good },
} satisfies Parts;

/** What a skin adds to its hero. */
export class FashionActSkinAttrItem extends BaseItemRender<AttrRow, typeof FashionActSkinAttrItemSKin> {
  static override skin: object = FashionActSkinAttrItemSKin;

  protected override dataChanged(): void {
    const { imgAttr, labName, labValue } = this.ui, { attrName, attrValue } = this.data;
    imgAttr.source = AttrUtil.getAttImg(this.data, true);
    labName.text = attrName;
    // The plus sign is fixed text, so the value is expected to be zero or more: 120 reads +120,
    // but -5 would read +-5.
    labValue.text = `+${attrValue}`;
  }
}
