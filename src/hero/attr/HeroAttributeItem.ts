import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { AttrUtil } from '../../records/AttrUtil';

/** A value before a step and after it. */
export interface AttrStep {
  /** An attribute, or "Score" for the fighting power. */
  key: string;
  cvalue: number;
  nvalue: number;
  /** Is it the last one? No line follows then. */
  isShow?: boolean;
}

const SHORT = 2;
const icons: Readonly<Record<string, string>> = {
  Score: 'img_yingxiong_zhanli_png', Def: 'icon_yingxiong_fangyu_png', Ack: 'icon_yingxiong_gonji_png',
  MaxHp: 'icon_yingxiong_shengming_png',
};

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 58 },
  imgIcon: { is: 'Picture', left: 14, midY: 0, width: 36, height: 36 },
  labName: { is: 'Label', ...onPaper.body, left: 62, midY: 0 },
  labNow: { is: 'Label', ...onPaper.strong, right: 236, midY: 0 },
  imgTo: { is: 'Picture', right: 166, midY: 0, source: 'kit/becomes' },
  labNext: { is: 'Label', ...onPaper.good, size: 26, right: 18, midY: 0 },
  img_fenge: { is: 'Divider', left: 10, right: 10, bottom: -3 },
} satisfies Parts;

/** What a step makes of an attribute. */
export class HeroAttributeItem extends BaseItemRender<AttrStep, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName, labNow, labNext, img_fenge } = this.ui;
    const { key, cvalue, nvalue, isShow = false } = this.data;
    imgIcon.source = icons[key] ?? AttrUtil.getAttImgByKey(key);
    labName.text = AttrUtil.getAttrName(key);
    [labNow.text, labNext.text] = CommonUtils.transStep(cvalue, nvalue, SHORT);
    img_fenge.visible = !isShow;
  }
}
