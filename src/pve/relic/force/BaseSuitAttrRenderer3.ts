/*
 * Draws one attribute of a suit, its name on the left and its value with a plus sign on the right.
 * The stronger colours belong to the skin state activeState3, which is taken from the data.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper } from '../../../ui/kit/look';
import type { SuitAttr } from '../RelicHelp';

const skin = {
  self: { is: 'Self', width: 256, height: 40 },
  labName: { is: 'Label', ...onPaper.note, left: 0, midY: 0, in: { activeState3: { colour: onPaper.body.colour } } },
  labValue: { is: 'Label', ...onPaper.note, right: 0, midY: 0, in: { activeState3: { colour: onPaper.good.colour } } },
} satisfies Parts<'activeState3'>;

/** An attribute that a suit brings; pale while it does not. */
export class BaseSuitAttrRenderer3 extends BaseItemRender<SuitAttr, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labName, labValue } = this.ui, { attrName, attrValue, state } = this.data;
    // The skin knows one state only, so any other becomes the empty one; a reused row loses its
    // colours that way.
    this.state = state === 'activeState3' ? state : '';
    labName.text = attrName;
    labValue.text = `+${attrValue}`;
  }
}
