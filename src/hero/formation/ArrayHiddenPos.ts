/*
 * Puts a disc with a question mark on each enemy place once, when the widget is built, and takes
 * no touches.
 */
import { Label, Picture, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onPicture } from '../../ui/kit/look';

const SIZE = 96;

export const ArrayHiddenPosSkin = { self: { is: 'Self', touchable: false, childrenTouchable: false } } as const;

/** Stands where an enemy does not show his line-up. */
export class ArrayHiddenPos extends Widget<typeof ArrayHiddenPosSkin> {
  static override skin: object = ArrayHiddenPosSkin;

  protected override built(): void {
    for (const { x, y } of Conf.arraySystemCnf.ARRAY_B_POS) {
      // The point is the middle of the lower edge: 300, 500 gives left 252 and top 404.
      const left = x - SIZE / 2, top = y - SIZE;
      this.add(Object.assign(new Picture('kit/hud-disc'), { x: left, y: top, width: SIZE, height: SIZE }));
      this.add(Object.assign(new Label('?'), onPicture.title, { x: left, y: top + 26, width: SIZE, alignX: 'middle' }));
    }
  }
}
