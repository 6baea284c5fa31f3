/*
 * A row for one attribute of a card: its name, its present value and the value the next star would
 * bring. When both numbers are the same and above zero, the still state narrows the row and hides
 * the arrow and the next value.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { AttrRow } from '../../../records/AttrUtil';
import { full, onPaper } from '../../../ui/kit/look';

const AtlasAttrSkin = {
  self: { is: 'Self', width: 620, height: 52, in: { still: { width: 304 } } },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  labName: { is: 'Label', ...onPaper.body, left: 18, midY: 0 },
  labNow: { is: 'Label', ...onPaper.strong, right: 236, midY: 0, in: { still: { right: 18 } } },
  imgTo: { is: 'Picture', right: 166, midY: 0, source: 'kit/becomes', in: { still: { visible: false } } },
  labNext: { is: 'Label', ...onPaper.good, right: 18, midY: 0, in: { still: { visible: false } } },
} satisfies Parts<'still'>;

/** An attribute of a card, and what the next star makes of it. */
export class AtlasAttrItem extends BaseItemRender<AttrRow, typeof AtlasAttrSkin> {
  static override skin: object = AtlasAttrSkin;

  protected override dataChanged(): void {
    // An attribute the card doesn't give yet has no former value, so it reads as an empty text and
    // 0.
    const { labName, labNow, labNext } = this.ui, { attrName, beforValue = '', beforNum = 0, attrNum, attrValue } = this.data;
    labName.text = attrName;
    labNow.text = beforValue;
    labNext.text = attrValue;
    // For example 500 and 500 is still, while 0 and 200 keeps the wide form with the arrow.
    this.state = beforNum > 0 && beforNum === attrNum ? 'still' : '';
  }
}
