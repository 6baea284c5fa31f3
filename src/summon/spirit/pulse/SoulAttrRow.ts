import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { full, onPaper } from '../../../ui/kit/look';
import { AttrOf, type PulseAttr } from './SoulSpulseHelper';

const skin = {
  self: { is: 'Self', width: 294, height: 70 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { is: 'Picture', left: 12, midY: 0, width: 36, height: 36 },
  labName: { is: 'Label', ...onPaper.body, size: 22, left: 58, top: 8 },
  labWhom: { is: 'Label', ...onPaper.note, size: 18, left: 58, bottom: 8 },
  grpValue: {
    is: 'Group', right: 14, midY: 0, row: { gap: 6, alignY: 'middle' }, parts: {
      labValue: { is: 'Label', ...onPaper.strong }, labGain: { is: 'Label', ...onPaper.good, size: 20 },
    },
  },
} satisfies Parts;

/** What points give to heroes or to spirits; in green, what others give that are lit with them. */
export class SoulAttrRow extends BaseItemRender<PulseAttr, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data: { key, value, attrName, attrValue }, type, gain = '' } = this.data;
    const { imgAttr, labName, labWhom, labValue, labGain } = this.ui;
    imgAttr.source = AttrUtil.getAttImgByKey(key);
    labName.text = attrName;
    labWhom.text = type === AttrOf.HERO ? '全体英雄' : '上阵灵宠';
    labValue.text = value || !gain ? `+${attrValue}` : '';
    labValue.inLayout = !!labValue.text;
    labGain.text = gain;
    labGain.inLayout = !!gain;
  }
}
