/*
 * Shows one element of a hero as a picture, a level and a bar that runs up to Max. How the item
 * looks when chosen is left to the selected state of the skin, which brings up the backing picture
 * and darkens the text; the data have no part in it.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../../ui/kit/look';
import { typeOfSubKind } from './elements';
import type { ElementGrade } from './elementGrades';

const skin = {
  self: { is: 'Self', width: 156, height: 70 },
  imgSelect: { is: 'Picture', ...full, source: 'kit/tab-ink-on', alpha: 0.85, visible: false, in: { selected: { visible: true } } },
  imgType: { is: 'Picture', left: 8, midY: 0, width: 44, height: 44 },
  labLv: { is: 'Label', ...onInk.strong, size: 22, left: 60, top: 8, in: { selected: { colour: 0x5a2c0c } } },
  bar: { is: 'Bar', left: 58, bottom: 12, width: 88, height: 16, colour: 'blue', showText: false },
} satisfies Parts<'selected'>;

/** How far an element of a hero's soul has come. */
export class ShenPoLevelItem extends BaseItemRender<ElementGrade, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgType, labLv, bar } = this.ui;
    const { kind, Max, Lv } = this.data;
    // The record holds a sub kind, which has to be turned into the type number that picture names
    // use.
    imgType.source = `ys_ty_${typeOfSubKind(kind)}_png`;
    labLv.text = `LV.${Lv}`;
    bar.max = Max;
    bar.value = Lv;
  }
}
