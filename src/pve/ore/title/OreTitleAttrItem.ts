/*
 * Draws one line of a title's attributes: the name at the left edge, the value at the right, both
 * centred in a row 38 high. The strings arrive ready for display, so units and signs belong in the
 * data, not here.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper } from '../../../ui/kit/look';

export interface TitleAttr {
  name: string;
  value: string;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 38 },
  labName: { is: 'Label', ...onPaper.note, left: 0, midY: 0 },
  labValue: { is: 'Label', ...onPaper.strong, size: 22, right: 0, midY: 0 },
} satisfies Parts;

/** What a grade of a title gives, in one line. */
export class OreTitleAttrItem extends BaseItemRender<TitleAttr, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.name;
    this.ui.labValue.text = this.data.value;
  }
}
