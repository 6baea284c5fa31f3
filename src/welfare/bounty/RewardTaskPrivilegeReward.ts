/*
 * Draws a reward under a half-transparent plate with a tick. RewardTaskPrivilegeItem names this
 * class for its list once the privilege is owned, so plate and tick are fixed and just the item
 * below them follows the data.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

const skin = {
  self: { is: 'Self', width: 120, height: 120, childrenTouchable: false },
  item: { is: 'BasePropItemBig' },
  imgBlack: { is: 'Plate', width: 120, height: 120, colour: 0x000000, alpha: 0.5 },
  imgTick: { is: 'Picture', midX: 0, midY: 0, width: 64, height: 64, source: 'img_public_gouxuan_2_png' },
} satisfies Parts;

/** What a privilege has brought already. */
export class RewardTaskPrivilegeReward extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.item.data = this.data;
  }
}
