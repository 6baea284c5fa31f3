/*
 * Shows one prop item in a list cell: whenever the row receives new data, the whole record is
 * handed to the inner item picture, which does the drawing.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

const DestinyEquipSkin = { self: { is: 'Self', width: 96, height: 96 }, item: { is: 'BasePropItem' } } satisfies Parts;

/** A piece of destiny in a list. */
export class DestinyEquip extends BaseItemRender<PropItemInfo, typeof DestinyEquipSkin> {
  static override skin: object = DestinyEquipSkin;

  protected override dataChanged(): void {
    this.ui.item.data = this.data;
  }
}
