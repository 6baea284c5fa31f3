/*
 * Draws one chip place of a ware as a list cell. Its data holds just the ware's number and the
 * position, so each redraw looks up the chip and the ware in SourceWareModel. The cell then shows
 * either the chip's icon or a faint picture of the sub-kind that the place takes. The red dot is
 * worked out apart from this, so that the two red signals of the model can refresh it without
 * drawing the rest again.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { iconOf } from '../equip/iconOf';
import { SourceWareModel } from './SourceWareModel';
import { placeOf } from './SourceWares';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  imgBack: { is: 'Picture', x: 4, y: 4, width: 96, height: 96, source: 'kit/row-ink', alpha: 0.85 },
  imgKind: { is: 'Picture', midX: 0, midY: 0, width: 52, height: 52, alpha: 0.8 },
  item: { is: 'BasePropItem', x: 4, y: 4 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** A place on a ware, from 1 to 6. */
export interface ChipPlace {
  s_source_no: number;
  position: number;
}

/** Shows the chip there, or the sign of what may go there. */
export class SourceChipPlace extends BaseItemRender<ChipPlace, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = SourceWareModel.ins();
    this.refreshOn(this.showRed, model.postChipReplaceRed, model.postCompoundRed);
  }

  protected override dataChanged(): void {
    const { item, imgKind } = this.ui, { s_source_no, position } = this.data, model = SourceWareModel.ins();
    const [chip] = model.getChipBySNoAndPos(s_source_no, position);
    const ware = model.getOneSourceBySNo(s_source_no);
    item.data = chip ? iconOf(chip) : null;
    imgKind.visible = !chip;
    imgKind.source = ware ? `huhuan_${placeOf(ware, position).SubKind}_png` : null;
    this.showRed();
  }

  private showRed() {
    const { s_source_no, position } = this.data;
    // Positions count from 1, but the red points are asked for from 0, so position 1 asks for
    // index 0. Either of the two slots is enough to light the dot.
    this.ui.imgRed.visible = [7, 8].some((slot) => SourceWareModel.ins().getRedPoint(slot, s_source_no, position - 1));
  }
}
