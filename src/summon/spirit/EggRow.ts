/*
 * Draws one row of the egg list from nothing but an item number: icon with the held amount, name
 * in the colour of its rarity, and hatching time.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';

/**
 * The tick has no code of its own; the selected state swaps its picture.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 18, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 134, top: 24 },
  labTime: { is: 'Label', ...onPaper.note, left: 134, bottom: 24 },
  imgChosen: { is: 'Picture', right: 26, midY: 0, source: 'kit/check-off', in: { selected: { source: 'kit/check-on' } } },
} satisfies Parts<'selected'>;

/** A kind of egg, and how long it takes. */
export class EggRow extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The number must exist in ItemData and, further down, in HatchEggData; a missing entry throws
    // here or there.
    const { icon, labName, labTime } = this.ui, { ItemName, Rare } = Conf.ItemData[this.data]!;
    // The amount is read from the bag when the row is drawn, so a later change shows only after
    // the data is set again.
    icon.data = PropItemInfo.createCfgItem(this.data, BagModel.ins().getGoodsNumByNo(this.data));
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    labTime.text = StringUtils.format(Lang.SPIRIT_HATCH_TIME, DateUtils.getFormatBySecond1(Conf.HatchEggData[this.data]!.Time));
  }
}
