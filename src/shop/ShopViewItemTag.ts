import type { Parts } from '../engine';
import { CommonUtils } from '../framework/util/CommonUtils';
import { BaseItemRender } from '../framework/view/BaseItemRender';
import { onPicture } from '../ui/kit/look';

const ShopViewTagRenderer = {
  self: { is: 'Self', width: 66, height: 56, touchable: false },
  grpCn: { is: 'Group', visible: false, parts: {
    imgCn: { is: 'Badge', width: 66, height: 32, colour: 'red' },
    labCn: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, top: 3 },
  } },
  grpOther: { is: 'Group', visible: false, parts: {
    imgOther: { is: 'Badge', width: 66, height: 52, colour: 'red' },
    labOther: { is: 'Label', ...onPicture.strong, size: 18, midX: 0, top: 3, alignX: 'middle' },
  } },
} satisfies Parts;

/** Says how much less a good costs: "8折", and elsewhere "20% off". */
export class ShopViewItemTag extends BaseItemRender<number | null, typeof ShopViewTagRenderer> {
  static override skin: object = ShopViewTagRenderer;

  protected override dataChanged(): void {
    const { grpCn, labCn, grpOther, labOther } = this.ui, { data: discount } = this, isCn = CommonUtils.getIsCn();
    grpCn.visible = !!discount && isCn;
    grpOther.visible = !!discount && !isCn;
    labCn.text = `${discount ?? ''}`;
    labOther.text = discount ? `${10 * (10 - discount)}%\no` : '';
  }
}
