/*
 * Draws one gain as a name and a value that meet around the middle of the row.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPicture } from '../../../ui/kit/look';

/**
 * Both texts come ready to show, with the colon and the plus sign already in them.
 */
export interface Gain {
  name: string;
  value: string;
}

/**
 * The middle is at 160: names end at 320 - 166 = 154 and values start at 166, so 12 stay free
 * between them.
 */
const skin = {
  self: { is: 'Self', width: 320, height: 40 },
  labName: { is: 'Label', ...onPicture.heading, right: 166, midY: 0 },
  labValue: { is: 'Label', ...onPicture.good, size: 28, left: 166, midY: 0 },
} satisfies Parts;

export class FavorSuccessAttrItem extends BaseItemRender<Gain, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.name;
    this.ui.labValue.text = this.data.value;
  }
}
