/*
 * Hands the row's data on to a prop item at 0.6 of its size, so that a list can show rewards in
 * cells of 58 by 58.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

const skin = { self: { is: 'Self', width: 58, height: 58 }, item: { is: 'BasePropItem', scale: 0.6 } } satisfies Parts;

/** A small reward. */
export class ForeignRewardItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.item.data = this.data;
  }
}
