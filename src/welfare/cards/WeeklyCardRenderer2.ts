/*
 * Shows one reward of the pack with its name in the colour of its quality, and marks diamonds with
 * a badge. The list in BlackGoldWeeklyCardView gives each row its item as data, and the row only
 * draws.
 */
import type { Parts } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';

const DIAMONDS = 'realyuanbao';

const skin = {
  self: { is: 'Self', width: 196, height: 172 },
  item: { is: 'BasePropItemBig', midX: 0, top: 4 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 4 },
  imgDouble: { is: 'Badge', left: 12, top: -4, text: '双倍' },
} satisfies Parts;

/** Something that a pack holds, with its name. */
export class WeeklyCardRenderer2 extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, imgDouble } = this.ui, { data } = this;
    item.data = data;
    labName.text = PropItemInfo.getPropData(data).name;
    // A Rare of 0, or none at all, is coloured as quality 1.
    ColorUtil.setColorByQuality(labName, data.Rare || 1);
    // The name starts at size 22, the same as in the skin, and gets the row's width less 8: 188 of
    // 196. It is fitted after the text is set, since its length decides.
    fitWords(labName, 22, this.width - 8);
    // Rows may be used for another item later, so the badge is set both ways.
    imgDouble.visible = data.PropType === DIAMONDS;
    ItemRendererEffect.zoomInAuto(this);
  }
}
