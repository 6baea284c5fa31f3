import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 138, height: 164 },
  icon: { is: 'BasePropItemWithName', midX: 0, top: 0 },
  labRate: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** One thing that the lottery can give. */
export class LotteryRateRow extends BaseItemRender<{ ItemNo: number; Rate: string }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.icon.data = PropItemInfo.createCfgItem(this.data.ItemNo, 1);
    this.ui.labRate.text = `${this.data.Rate}%`;
  }
}
