/*
 * Draws a treasure with its icon, its name and a check if it is marked. The row decides nothing
 * about marks: the flag comes with its data, and the window that owns the list handles the taps.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { SkyCrackMapBuffRenderer } from '../skycrack/map/SkyCrackMapBuffRenderer';
import { SkyCrackModel } from '../skycrack/SkyCrackModel';

/** A treasure, and whether the player has marked it. */
export interface Suggested {
  box_no: number;
  /**
   * A snapshot taken when the window builds its rows, so a change of the marks needs new rows.
   */
  isMarked: boolean;
}

const skin = {
  self: { is: 'Self', width: 112, height: 136, childrenTouchable: false, touchable: true },
  imgSlot: { is: 'Picture', midX: 0, width: 100, height: 100, source: 'kit/slot' },
  imgIcon: { is: 'Picture', midX: 0, top: 10, width: 80, height: 80 },
  imgMark: { is: 'Picture', right: 2, top: -4, width: 38, height: 38, source: 'kit/check-on' },
  labName: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 104 },
} satisfies Parts;

export class StellarTowerRecommendItem extends BaseItemRender<Suggested, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, imgMark, labName } = this.ui, { box_no, isMarked } = this.data;
    imgIcon.source = SkyCrackMapBuffRenderer.getBoxIcon(box_no);
    imgMark.visible = isMarked;
    // A treasure that is not in the table gets an empty name, though its icon is still asked for.
    labName.text = SkyCrackModel.ins().getBoxCfgByVer()[box_no]?.Name ?? '';
  }
}
