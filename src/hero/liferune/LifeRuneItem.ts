/*
 * Draws one life rune as a card with its icon, its name and level, one line for each attribute and
 * the words of its skill. The data is a RuneShow as LifeRuneHelper builds it, with the grade row
 * already inside.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPaper } from '../../ui/kit/look';
import { LifeRuneHelper, type RuneShow } from './LifeRuneHelper';

const skin = {
  self: { is: 'Self', width: 268, height: 372 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item: { is: 'BasePropItemBig', midX: 0, top: 20 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, midX: 0, top: 152 },
  labAttr: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 196, lineGap: 6, in: { better: { colour: onPaper.good.colour } } },
  labWords: { is: 'Label', ...onPaper.note, midX: 0, top: 274, maxWidth: 236, lineGap: 4 },
} satisfies Parts<'better'>;

/** A life rune with all that it does at its level. */
export class LifeRuneItem extends BaseItemRender<RuneShow | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labAttr, labWords } = this.ui;
    const { data } = this;
    // LifeRuneUpGradeView hands over null when it has no rune for this side, and there is nothing
    // to read from then.
    if (!data) return;
    const icon = PropItemInfo.createCfgItem(data.ItemNo, 0, false);
    // The empty state takes the better colour away again when a card is given a plain rune. An
    // exchange sets isExchange and not isNext, so its card stays plain too.
    this.state = data.isNext ? 'better' : '';
    item.data = icon ?? null;
    labName.text = `${data.name}　${data.Streng}级`;
    labAttr.text = AttrUtil.getAttrArr(data.level.Attrs).map(({ attrName, attrValue }) => `${attrName} +${attrValue}`).join('\n');
    labWords.text = LifeRuneHelper.setSkillDes(data);
  }
}
