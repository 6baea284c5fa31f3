/*
 * Draws one hero in the row to choose from, with his painting and name looked up by his number.
 * The frame is transparent until the row is selected, which the skin's states do without code
 * here.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPicture } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 128, height: 172 },
  imgPaint: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 4 },
  imgFrame: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/slot', alpha: 0, in: { selected: { source: 'kit/card-frame', alpha: 1 } } },
  labName: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 8 },
} satisfies Parts;

/** A hero that gifts can be made for. Its data is his number. */
export class CustomHeroHeadItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The number has to be in HeroData, since a missing row would throw here.
    const { Paint, Name } = Conf.HeroData[this.data]!;
    this.ui.imgPaint.source = `icon/paint/${Paint}.png`;
    this.ui.labName.text = Name;
  }
}
