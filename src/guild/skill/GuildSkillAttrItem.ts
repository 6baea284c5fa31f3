/*
 * Shows one attribute as a picture, its name and what it adds.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 200, height: 44 },
  imgAttr: { is: 'Picture', left: 4, midY: 0, width: 34, height: 34 },
  labName: { is: 'Label', ...onPaper.body, left: 46, midY: 0 },
  labValue: { is: 'Label', ...onPaper.good, right: 4, midY: 0 },
} satisfies Parts;

/** What a wheel gives to the heroes of its career. */
export class GuildSkillAttrItem extends BaseItemRender<{ key: string; value: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { key, value } = this.data, { imgAttr, labName, labValue } = this.ui;
    // All three parts come from AttrUtil by the same key, so picture, name and the way the number
    // is written belong together. The plus is put in front without looking at the sign, so value
    // is taken to be a gain.
    imgAttr.source = AttrUtil.getAttImg({ key });
    labName.text = AttrUtil.getAttrName(key, true);
    labValue.text = `+${AttrUtil.parseAttrData(key, value).attrValue}`;
  }
}
