/*
 * Draws one small item icon in the row of possible rewards on a workshop card.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

const skin = {
  self: { is: 'Self', width: 84, height: 84 },
  sloItem: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.86 },
} satisfies Parts;

/** Something that the workshop can bring. */
export class BadgeWSUPItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { sloItem } = this.ui;
    sloItem.data = this.data;
    // Comes after the data is set and blanks the number, since the amount of 1 given by
    // BadgeWSItem says nothing about the reward.
    sloItem.setPropNum('');
  }
}
