import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';

/** Something now, and what it becomes. */
export interface SoulStep {
  title: string;
  currAtt: string;
  nextAtt?: string;
  /** It cannot become more. */
  isMax: boolean;
  /** It belongs to the title of the row above. */
  isshow?: boolean;
}

/** "攻击+150" of each attribute of a set. */
export const written = (attrs: Attrs = {}): string[] => AttrUtil.getAttrArr(attrs).map(({ attrName, attrValue }) => `${attrName}+${attrValue}`);

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 48 },
  labTitle: { is: 'Label', ...onPaper.body, left: 14, midY: 0 },
  labNow: { is: 'Label', ...onPaper.strong, right: 250, midY: 0, in: { max: { right: 14 } } },
  imgTo: { is: 'Picture', right: 190, midY: 0, source: 'kit/becomes', in: { max: { visible: false } } },
  labNext: { is: 'Label', ...onPaper.good, right: 14, width: 164, midY: 0, in: { max: { visible: false } } },
  imgLine: { is: 'Divider', left: 10, right: 10, bottom: -3 },
} satisfies Parts<'max'>;

/** A line of what a soul disk gains. */
export class ShenPoAttributeItem extends BaseItemRender<SoulStep, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labTitle, labNow, labNext } = this.ui;
    const { title, currAtt, nextAtt = '', isMax, isshow } = this.data;
    this.state = isMax ? 'max' : '';
    labTitle.text = isshow ? '' : title;
    labNow.text = currAtt;
    labNext.text = nextAtt;
  }
}
