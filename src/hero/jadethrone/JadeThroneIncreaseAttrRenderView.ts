/*
 * Draws one row of the increase: icon, name, the value now and, where there is one, the value at
 * the next level. The values arrive as marked-up text and become styled runs here, so the row does
 * no arithmetic. Whether attrNext is given decides which of the skin's two layouts is used.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

/** What the increase gives of an attribute; the values are styled texts. */
export interface IncreaseAttr {
  attrimg: string;
  attrName: string;
  attr: string;
  /** At the next level, where there is one. */
  attrNext?: string;
}

const skin = {
  self: { is: 'Self', width: 640, height: 58 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 2, bottom: 2, source: 'kit/row-ink' },
  imgIcon: { is: 'Picture', left: 16, midY: 0, width: 34, height: 34 },
  labName: { is: 'Label', ...onInk.body, left: 62, midY: 0 },
  labValue: { is: 'Label', ...onInk.strong, colour: onInk.body.colour, right: 282, midY: 0, in: { still: { right: 20 } } },
  imgTo: { is: 'Picture', left: 376, midY: 0, source: 'kit/becomes', in: { still: { visible: false } } },
  labNext: { is: 'Label', ...onInk.strong, colour: onInk.body.colour, right: 20, midY: 0, in: { still: { visible: false } } },
} satisfies Parts<'still'>;

export class JadeThroneIncreaseAttrRenderView extends BaseItemRender<IncreaseAttr, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { attrimg, attrName, attr, attrNext } = this.data, { imgIcon, labName, labValue, labNext } = this.ui;
    imgIcon.source = attrimg;
    labName.text = attrName;
    labValue.runs = TextFlow(attr);
    // The plain state has the arrow and the next value; 'still' hides both and moves the current
    // value out to the right edge, from 282 to 20.
    this.state = attrNext ? '' : 'still';
    // TextFlow gets an empty text when there is no next level, so nothing from earlier data stays
    // in the hidden label.
    labNext.runs = TextFlow(attrNext ?? '');
  }
}
