/*
 * Turns a stack of the bag into a cell: new data sets the icon, then the red mark, then the zoom.
 * The mark alone is refreshed when BagModel posts its fragment or item marks. Subclasses change
 * the icon through iconOf.
 */
import type { Parts } from '../engine';
import { Conf } from '../framework/config/Conf';
import { BaseItemRender } from '../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../ui/item/ItemRendererEffect';
import type { BagItemInfo } from '../records/BagItemInfo';
import { PropItemInfo } from '../records/PropItemInfo';
import { BagModel } from './BagModel';

export const bagCell = {
  self: { is: 'Self', width: 104, height: 104 },
  imgBack: { is: 'Picture', left: 2, right: 2, top: 2, bottom: 2, source: 'kit/slot' },
  item: { is: 'BaseClickItemView', midX: 0, midY: 0 },
} satisfies Parts;

/** The cells of a screen come in along its diagonal. */
const COLUMNS = 5;
const SCREEN = 40;
const STEP = 22;

/** A cell of the bag with a stack, or an empty one. */
export class BagItemRenderer extends BaseItemRender<BagItemInfo, typeof bagCell> {
  static override skin: object = bagCell;

  protected override addEvents(): void {
    const model = BagModel.ins();
    this.refreshOn(this.updateRed, model.postStoneTab, model.postItemTabRed);
  }

  protected override dataChanged(): void {
    const { data, index } = this;
    const { item } = this.ui;
    item.visible = !!data.Id;
    item.data = data.Id ? this.iconOf(data) : null;
    this.updateRed();
    // The value grows by column plus row: index 7 gives (2 + 1) * 22 = 66. From index 40 on it is
    // 0.
    ItemRendererEffect.zoomInAuto(this, index < SCREEN ? ((index % COLUMNS) + Math.floor(index / COLUMNS)) * STEP : 0);
  }

  protected iconOf(stack: BagItemInfo): PropItemInfo {
    const { Rare = 1 } = Conf.ItemData[stack.ItemNo] ?? {};
    // Later objects win: a Rare on the stack replaces the table's, and PropType, Num and
    // isCanClick replace both.
    return Object.assign(new PropItemInfo(), { Rare }, stack, { PropType: 'item', Num: stack.Amount, isCanClick: true });
  }

  protected updateRed(): void {
    const { Id } = this.data;
    const model = BagModel.ins();
    // An empty cell has no Id to ask for, so it is ruled out first.
    this.ui.item.setRed(!!Id && (model.getRedPoint(1, Id) || model.getRedPoint(2, 1, Id) || model.getRedPoint(2, 2, Id)));
  }
}
