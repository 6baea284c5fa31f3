/*
 * Draws one chip of a list to choose from, with a badge if its WearSourceNo names a ware. Whether
 * it is chosen is not part of its data: the owner of the list keeps that and tells the tile
 * through setSelected.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { iconOf } from '../equip/iconOf';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  item: { is: 'BasePropItem', x: 4, y: 4 },
  badge: { is: 'Badge', midX: 0, bottom: -4, scale: 0.8, text: '已装', colour: 'green' },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false },
} satisfies Parts;

/** A chip to choose, which a ware may hold. */
export class SourceChipTile extends BaseItemRender<BagItemInfo, typeof skin> {
  static override skin: object = skin;

  /**
   * Filling the tile with another chip does not reset this mark, so the owner must set it again
   * after each fill.
   */
  setSelected(on: boolean): void {
    this.ui.imgChosen.visible = on;
  }

  protected override dataChanged(): void {
    const { item, badge } = this.ui;
    item.data = iconOf(this.data);
    badge.visible = !!this.data.WearSourceNo;
  }
}
