import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { onPaper } from '../kit/look';

/** An attribute now, and what it becomes; one that stays has no `next`. */
export interface AttrStep {
  /** Also "Score" for the fighting power. */
  key: string;
  now: number;
  next?: number;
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
  labNow: { is: 'Label', ...onPaper.strong, right: 236, midY: 0, in: { still: { right: 18 } } },
  imgTo: { is: 'Picture', right: 166, midY: 0, source: 'kit/becomes', in: { still: { visible: false } } },
  labNext: { is: 'Label', ...onPaper.good, size: 26, right: 18, midY: 0, in: { still: { visible: false } } },
  imgLine: { is: 'Divider', left: 10, right: 10, bottom: -3 },
} satisfies Parts<'still'>;

function written(key: string, now: number, next: number | undefined): string[] {
  const { isPrecent, attrValue } = AttrUtil.parseAttrData(key, now);
  if (next === undefined) return [isPrecent ? attrValue : CommonUtils.transNum(now, SHORT), ''];
  return isPrecent ? [attrValue, AttrUtil.parseAttrData(key, next).attrValue] : CommonUtils.transStep(now, next, SHORT);
}

/** An attribute: its name, its value now, and behind an arrow what it becomes. */
export class AttrStepRow<T = AttrStep> extends BaseItemRender<T, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.showStep(this.data as AttrStep, this.index === (this.list?.rows.length ?? 0) - 1);
  }

  /** A line parts it from the next one, but for the last. */
  protected showStep({ key, now, next }: AttrStep, isLast: boolean): void {
    const { imgIcon, labName, labNow, labNext, imgLine } = this.ui;
    this.state = next === undefined ? 'still' : '';
    imgIcon.source = icons[key] ?? AttrUtil.getAttImgByKey(key);
    labName.text = AttrUtil.getAttrName(key);
    [labNow.text = '', labNext.text = ''] = written(key, now, next);
    imgLine.visible = !isLast;
  }
}
