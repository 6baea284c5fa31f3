/*
 * Shows a material as an icon with the owned and the needed count below, coloured by whether they
 * suffice.
 */
import type { Parts } from '../../../engine';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { colours, onPaper } from '../../../ui/kit/look';

/** So much of something is needed, against what the player has. */
export interface MeterialRow {
  /**
   * Without an item the icon is emptied, while the counts are still shown.
   */
  data: PropItemInfo | undefined;
  hadNum: number;
  needNum: number;
}

const skin = {
  self: { is: 'Self', width: 120, height: 132 },
  item: { is: 'BasePropItem', midX: 0, top: 0 },
  labNum: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 0 },
} satisfies Parts;

export class PotentialCoMeterialItem extends BaseItemRender<MeterialRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data, hadNum, needNum } = this.data;
    // Shortened for reading only; the comparison below uses the full numbers, so rounding can't
    // change the colour. Having exactly enough is good: 4 of 4 passes, 3 of 4 is bad.
    const [had, need] = [hadNum, needNum].map((count) => CommonUtils.transNum(count));
    const { good, bad } = colours.paper;
    this.ui.item.data = data ?? null;
    this.ui.labNum.runs = TextFlow(StringUtils.format(Lang.COMMON_MONEY_TIP_1, hadNum < needNum ? bad : good, had, need));
  }
}
