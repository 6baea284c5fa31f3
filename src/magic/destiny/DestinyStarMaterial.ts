/*
 * Shows one material of a star with the amount held against the amount needed. The data comes from
 * DestinyHelper.getMaterial, which has already counted what the player has.
 */
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { colours, onPaper } from '../../ui/kit/look';
import type { DestinyMaterial } from './DestinyHelper';

const skin = {
  self: { is: 'Self', width: 150, height: 156 },
  item: { is: 'BasePropItemWithName', midX: 0, top: 0 },
  labNum: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** Something that a star costs, against what the player has. */
export class DestinyStarMaterial extends BaseItemRender<DestinyMaterial, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { itemNo, have, need } = this.data;
    const { good, bad } = colours.paper;
    const [held, wanted] = [have, need].map((count) => CommonUtils.transNum(count, 2));
    // A number is an item from the configuration; a string is the key of a money, which needs a
    // virtual item to be drawn.
    this.ui.item.data = typeof itemNo === 'number' ? PropItemInfo.createCfgItem(itemNo, 0) : PropItemInfo.createVirtualdItem(itemNo, 0);
    // The raw counts are compared, not the shortened texts, and having exactly enough counts as
    // good.
    this.ui.labNum.runs = TextFlow(StringUtils.format(Lang.COMMON_MONEY_TIP_1, have < need ? bad : good, held, wanted));
  }
}
