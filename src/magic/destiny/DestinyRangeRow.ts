/*
 * Shows one attribute's icon, name and the span of values it can take, from an entry made by
 * DestinyHelper.getMaxPreview.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 56 },
  attr: { is: 'AttrRow', left: 0, right: 0 },
} satisfies Parts;

/** An attribute with the values that it can have. */
export class DestinyRangeRow extends BaseItemRender<{ Attr: string; min: number; max: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { Attr, min, max } = this.data, { attr } = this.ui;
    // Both ends go through the same parser as raw values, so they are written in the form that
    // suits the attribute.
    const [from, to] = [min, max].map((value) => AttrUtil.parseAttrData(Attr, value).attrValue);
    attr.icon = AttrUtil.getAttImgByKey(Attr);
    attr.label = AttrUtil.getAttrName(Attr);
    attr.value = `${from} ~ ${to}`;
  }
}
