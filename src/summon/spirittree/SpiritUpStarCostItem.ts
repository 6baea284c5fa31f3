/*
 * Draws one cost of a star as an item with a count of held against needed beneath it. A list hands
 * each StarCost in as data, and dataChanged builds both parts from it alone.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { colours, onPaper } from '../../ui/kit/look';
import type { StarCost } from '../spirit/SpiritHelper';

const skin = {
  self: { is: 'Self', width: 120, height: 134 },
  item: { is: 'BasePropItem', midX: 0, top: 0 },
  labCost: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 0 },
} satisfies Parts;

/** Copies or an item that another star costs, against what the player can give. */
export class SpiritUpStarCostItem extends BaseItemRender<StarCost, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { itemNo, hasNum, num } = this.data, { good, bad } = colours.paper;
    this.ui.item.data = PropItemInfo.createCfgItem(itemNo, 0, true);
    // Holding exactly what is needed is enough: 3 of 3 is written in the good colour, 2 of 3 in
    // the bad one.
    this.ui.labCost.runs = TextFlow(StringUtils.format(Lang.COMMON_MONEY_TIP_1, hasNum >= num ? good : bad, hasNum, num));
  }
}
