import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { price } from '../../../ui/cost/price';

const skin = { costs: { is: 'CostRows', isDark: true } } satisfies Parts;

/** An item that a star costs: how much of it there is, and how much it takes. */
export class GodStarCostItem extends BaseItemRender<{ ItemNo: number; ItemCnt: number } | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data } = this;
    this.visible = !!data;
    this.ui.costs.show(data ? [price(data.ItemNo, data.ItemCnt)] : []);
  }
}
