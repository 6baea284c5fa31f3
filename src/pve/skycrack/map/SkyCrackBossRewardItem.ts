/*
 * Wraps one reward as a list row: the data carries the prop under item, and the row passes it on
 * to the BasePropItem inside, which does the drawing.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';

const skin = {
  self: { is: 'Self', width: 96, height: 96 },
  icon: { is: 'BasePropItem' },
} satisfies Parts;

/** Something that a boss gives. */
export class SkyCrackBossRewardItem extends BaseItemRender<{ item: PropItemInfo }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.icon.data = this.data.item;
  }
}
