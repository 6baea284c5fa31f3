/*
 * Passes the reward of a list row on to the common item picture, which does all the drawing.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

export const GodComePropItemSkin = {
  self: { is: 'Self', width: 96, height: 96 },
  comProp: { is: 'BasePropItem' },
} satisfies Parts;

/** One reward in a list. */
export class GodComePropItem extends BaseItemRender<PropItemInfo, typeof GodComePropItemSkin> {
  static override skin: object = GodComePropItemSkin;

  /**
   * Runs when the row gets other data, so a reused row shows its new reward.
   */
  protected override dataChanged(): void {
    this.ui.comProp.data = this.data;
  }
}
