import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil, type AttrRow } from '../../../records/AttrUtil';
import { full, onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 238, height: 50 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { is: 'Picture', left: 10, midY: 0, width: 30, height: 30 },
  labName: { is: 'Label', ...onPaper.note, left: 46, midY: 0 },
  labValue: { is: 'Label', ...onPaper.good, size: 22, right: 12, midY: 0 },
} satisfies Parts;

/** What favour adds to an attribute of all heroes. */
export class FavorAttrItem extends BaseItemRender<AttrRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { key, attrValue } = this.data, { imgAttr, labName, labValue } = this.ui;
    imgAttr.source = AttrUtil.getAttImgByKey(key);
    labName.text = AttrUtil.getAttrName(key, true);
    labValue.text = attrValue;
  }
}
