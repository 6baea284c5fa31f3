/*
 * Draws one thing of the collectors' gift, and greys and ticks it once it has been taken.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { ticked } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 120, height: 120 },
  icon: { is: 'BasePropItemBig' },
  imgTaken: { ...ticked, top: 0 },
} satisfies Parts;

/** A thing of the gift for collectors. */
export class ActFirstPayRewardItem2 extends BaseItemRender<{ propData: PropItemInfo; geted: boolean }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { icon, imgTaken } = this.ui, { propData, geted } = this.data;
    icon.data = propData;
    if (geted) icon.setPropNum('');
    // Both flags are set on every change, not just when geted is true, so a row given an untaken
    // thing loses the grey and the tick again.
    icon.greyed = imgTaken.visible = geted;
  }
}
