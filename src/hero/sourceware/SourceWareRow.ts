/*
 * Draws one list row for a ware: its picture on a frame that goes by rarity, its name in the
 * quality colour, and the count of heroes against the number of places. The layout is exported
 * apart from the class, which leaves the skin's type open, so dataChanged reads the parts by the
 * names in wareRow.
 */
import type { Fits, Parts, Ui } from '../../engine';
import { BagHelp } from '../../bag/BagHelp';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';
import { SourceWareModel } from './SourceWareModel';
import { kindOf, PLACES, type Ware, wareArt } from './SourceWares';

export const wareRow = {
  self: { is: 'Self', percentWidth: 100, height: 122 },
  imgBack: rowBack,
  imgFrame: { is: 'Picture', left: 16, midY: 0, width: 96, height: 96 },
  imgWare: { is: 'Picture', left: 26, midY: 0, width: 76, height: 76 },
  labName: { is: 'Label', ...onPaper.strong, left: 130, top: 26 },
  labHeroes: { is: 'Label', ...onPaper.note, left: 130, top: 66 },
} satisfies Parts;

/** A ware with its name and how many carry it. */
export class SourceWareRow<S extends Fits<S> = any> extends BaseItemRender<Ware, S> {
  static override skin: object = wareRow;

  protected override dataChanged(): void {
    // The cast holds only while the skin in use keeps these four part names; a skin without one of
    // them would fail here at run time, not in the type check.
    const { imgFrame, imgWare, labName, labHeroes } = this.ui as unknown as Ui<typeof wareRow>, { data } = this;
    const model = SourceWareModel.ins(), { Rare } = kindOf(data);
    imgFrame.source = BagHelp.getSourceBackImg(Rare) ?? null;
    imgWare.source = wareArt(data);
    labName.text = model.getSourceName(data.s_source_no);
    ColorUtil.setColorByQuality(labName, Rare);
    labHeroes.text = `装备英雄 ${model.getHeroBySNoAndPos(data.s_source_no).length}/${PLACES.length}`;
  }
}
