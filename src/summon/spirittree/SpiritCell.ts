/*
 * Shows one spirit as an item, with a frame over it while the row is selected.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { SpiritHelper } from '../spirit/SpiritHelper';

/**
 * Touches don't reach the children, so a tap counts for the cell and not for the item inside it.
 */
const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  item: { is: 'BasePropItem', midX: 0, midY: 0 },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** A spirit to choose from. */
export class SpiritCell extends BaseItemRender<BagItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.item.data = SpiritHelper.ItemInfo(this.data);
  }
}
