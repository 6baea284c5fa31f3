/*
 * Shows one attribute with the two ends of its blessing. Both ends go through the same formatting
 * as the attribute demands, and are printed in the order given, without sorting; BapTizePreview
 * supplies the rows.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { full, onPaper } from '../../../ui/kit/look';

export interface BlessingRange {
  Attr: string;
  min: number;
  max: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 64 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { is: 'Picture', left: 18, midY: 0, width: 38, height: 38 },
  labName: { is: 'Label', ...onPaper.body, left: 70, midY: 0 },
  labRange: { is: 'Label', ...onPaper.strong, right: 22, midY: 0 },
} satisfies Parts;

/** An attribute, and from where to where its blessing goes. */
export class BlessingRangeRow extends BaseItemRender<BlessingRange, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { Attr, min, max } = this.data, { imgAttr, labName, labRange } = this.ui;
    // Both calls are for the same Attr, so the name is taken from the first alone.
    const [{ attrName, attrValue: least }, { attrValue: most }] = [AttrUtil.parseAttrData(Attr, min), AttrUtil.parseAttrData(Attr, max)];
    imgAttr.source = `icon_lingchong_attr_${Attr}_png`;
    labName.text = attrName;
    labRange.text = `${least} ~ ${most}`;
  }
}
