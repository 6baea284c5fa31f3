/*
 * Draws one row of a list from a styled text and a colour. Both are set anew whenever the row gets
 * data, so nothing of the former row stays behind.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

export interface SpAttribute {
  /** A styled text. */
  str: string;
  /**
   * Given to the label as a whole, before the styled text is written into it.
   */
  color: number;
}

const skin = {
  self: { is: 'Self', width: 560 },
  labText: { is: 'Label', ...onInk.body, size: 22, width: 560, lineGap: 4 },
} satisfies Parts;

/** A line in its own colour. */
export class Tip_Ele_SpAttItem extends BaseItemRender<SpAttribute, typeof skin> {
  static override skin = skin;

  protected override dataChanged(): void {
    const { labText } = this.ui;
    labText.colour = this.data.color;
    labText.runs = TextFlow(this.data.str);
  }
}
