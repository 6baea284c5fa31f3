/*
 * Draws one face of the die from the row's Num; MonopolySkin names this class for the rows of its
 * choice list, which MonopolyView fills with the numbers 1 to 6.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const MonopolyChooseItemSkin = {
  self: { is: 'Self', width: 90, height: 90 },
  imgNum: { is: 'Picture', midX: 0, midY: 0, width: 84, height: 84 },
} satisfies Parts;

/** A side of the die that can be chosen. */
export class MonopolyChooseItemView extends BaseItemRender<{ Num: number }, typeof MonopolyChooseItemSkin> {
  static override skin: object = MonopolyChooseItemSkin;

  protected override dataChanged(): void {
    // img_wwtxd_miracle{1..6}_png
    this.ui.imgNum.source = `img_wwtxd_miracle${this.data.Num}_png`;
  }
}
