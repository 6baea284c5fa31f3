import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  imgBack: { is: 'Picture', width: 104, height: 104, source: 'kit/slot' },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus', alpha: 0.7 },
  item: { is: 'BasePropItem', x: 4, y: 4 },
} satisfies Parts;

/** A place for a chip that goes into a better one. */
export class SourceCompoundSlot extends BaseItemRender<PropItemInfo | null, typeof skin> {
  static override skin: object = skin;
  /** Can the player put one in? */
  takes = true;

  protected override dataChanged(): void {
    const { item, imgAdd } = this.ui;
    item.data = this.data;
    item.visible = !!this.data;
    imgAdd.visible = !this.data && this.takes;
  }
}
