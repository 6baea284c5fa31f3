/*
 * Draws one line of the chances: icon, name with count, and percentage. It relies on
 * BadgeWSDetailWin for a rate that is already in percent.
 */
import type { Parts } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';

/** So many of an item, and how often in percent. */
export interface CastRate {
  itemNo: number;
  count: number;
  /**
   * Runs from 0 to 100, not from 0 to 1.
   */
  rate: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 84, touchable: false },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 14, midY: 0, scale: 0.7 },
  labName: { is: 'Label', ...onPaper.strong, left: 100, midY: 0 },
  labRate: { is: 'Label', ...onPaper.strong, right: 24, midY: 0 },
} satisfies Parts;

export class BadgeWSRateItem extends BaseItemRender<CastRate, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Made with an amount of 0, as the count is written beside the name instead.
    const { item, labName, labRate } = this.ui, { itemNo, count, rate } = this.data, icon = PropItemInfo.createCfgItem(itemNo, 0);
    item.data = icon;
    // An unknown item number leaves the name blank and takes quality 1 below, so the row still
    // shows its count and rate.
    labName.text = `${icon ? PropItemInfo.getPropData(icon).name : ''} ×${count}`;
    ColorUtil.setColorByQuality(labName, icon?.Rare ?? 1);
    // Rounded to two decimals without padding: 33.3333 becomes 33.33%, and 12.5 stays 12.5%.
    labRate.text = `${Math.round(rate * 100) / 100}%`;
  }
}
