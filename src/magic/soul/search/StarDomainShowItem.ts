/*
 * Shows one found item as a small icon, looked up by its number; a number without an item empties
 * the icon.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';

/**
 * The width of 76 equals `CELL` in `StarDomainView`, which shifts the list by that much.
 */
const skin = {
  self: { is: 'Self', width: 76, height: 76 },
  item: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.72 },
} satisfies Parts;

/** Something that was found, by its number. */
export class StarDomainShowItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.item.data = PropItemInfo.createCfgItem(this.data, 0) ?? null;
  }
}
