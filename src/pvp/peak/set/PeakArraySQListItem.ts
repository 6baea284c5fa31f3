/*
 * Wraps a `PeakArraySQItem` as a cell of the list and adds a tick to it. The whole data object is
 * handed to the inner item, and only `isChoose` is read here; when it is absent the tick is
 * hidden.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { ticked } from '../../../ui/kit/look';
import type { WornWare } from './PeakArraySQItem';

const skin = {
  self: { is: 'Self', width: 156, height: 192, touchable: true, childrenTouchable: false },
  item: { is: 'PeakArraySQItem' },
  imgChoose: { ...ticked, top: 0 },
} satisfies Parts;

/** A holy ware of the list; it is marked where the team uses it. */
export class PeakArraySQListItem extends BaseItemRender<WornWare & { readonly isChoose?: boolean }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.item.data = this.data;
    this.ui.imgChoose.visible = !!this.data.isChoose;
  }
}
