/*
 * Draws one place for a treasure: the frame stays, while icon and name depend on whether a box
 * number is given. The selected state adds the ring around it.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPaper } from '../../../ui/kit/look';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackMapBuffRenderer } from './SkyCrackMapBuffRenderer';

/** A place for a treasure in force; 0 for an empty one. */
export interface BoxPlace {
  pos: number;
  /**
   * Looked up in the model's box table for the name; 0 skips the icon look-up altogether.
   */
  box_no: number;
}

const skin = {
  self: { is: 'Self', width: 112, height: 136, childrenTouchable: false, touchable: true },
  imgSlot: { is: 'Picture', midX: 0, top: 0, width: 100, height: 100, source: 'kit/slot' },
  imgIcon: { is: 'Picture', midX: 0, top: 10, width: 80, height: 80 },
  imgChosen: { is: 'Picture', midX: 0, top: -4, width: 108, height: 108, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
  grpName: { is: 'Group', ...full, top: 104, parts: { labName: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 0 } } },
} satisfies Parts;

export class SkyCrackBoxSlot extends BaseItemRender<BoxPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName } = this.ui, { box_no } = this.data;
    // Setting null matters when a filled place becomes empty, as the old icon would otherwise
    // stay.
    imgIcon.source = box_no ? SkyCrackMapBuffRenderer.getBoxIcon(box_no) : null;
    // Number 0 has no name to find, so the label falls back to an empty text.
    labName.text = SkyCrackModel.ins().getBoxCfgByVer()[box_no]?.Name ?? '';
  }
}
