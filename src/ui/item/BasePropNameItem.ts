import type { Parts } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../kit/look';
import { PropItemInfo } from '../../records/PropItemInfo';

const skin = {
  self: { is: 'Self', height: 96 },
  eItem: { is: 'BasePropItem' },
  eNameLab: { is: 'Label', ...onPaper.strong, x: 112, midY: 0 },
} satisfies Parts;

/** An icon with the name of the thing beside it. */
export class BasePropNameItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { eItem, eNameLab } = this.ui;
    eItem.data = this.data;
    const { propCnf } = PropItemInfo.getPropData(this.data);
    eNameLab.text = propCnf?.ItemName || propCnf?.Name || '';
    ColorUtil.setColorByQuality(eNameLab, this.data.Rare || 1);
  }
}
