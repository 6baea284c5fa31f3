/*
 * Fills one row of the preview window from nothing but an item number. The number finds the runes
 * that carry the item, the first of these leads to a grade table, and the lowest and highest
 * entries of that table feed the labels. Nothing here depends on what the player owns.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPaper } from '../../ui/kit/look';

const words = { is: 'Label', ...onPaper.note, left: 132, maxWidth: 440, lineGap: 2 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 204 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item: { is: 'BasePropItem', left: 18, top: 22 },
  labName: { is: 'Label', ...onPaper.heading, left: 132, top: 16 },
  labAttr: { is: 'Label', ...onPaper.good, size: 22, left: 132, top: 54 },
  labWords: { ...words, top: 86 },
  labHeroes: { ...words, top: 126 },
} satisfies Parts;

/** A rune by its item: what it does at its first level and at its last, and for whom. */
export class LifeItemPreInfoRow extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labAttr, labWords, labHeroes } = this.ui;
    // Several runes can share one item. The first one supplies the grades and the description,
    // while the names of the heroes are gathered from all of them.
    const runes = Object.values(Conf.LifeRuneData).filter(({ ItemNo }) => ItemNo === this.data);
    const levels = Object.values(Conf.LifeRuneGrade[runes[0]?.GradeId ?? 0] ?? {});
    // Object.values lists whole-number keys in rising order, so these are the lowest and the
    // highest level. An empty table leaves both undefined, hence the optional reads below.
    const [first, last] = [levels[0], levels.at(-1)];
    item.data = PropItemInfo.createCfgItem(this.data, 0) ?? null;
    labName.text = Conf.ItemData[this.data]?.ItemName ?? '';
    labAttr.text = AttrUtil.getAttrArr(last?.Attrs ?? {}).map(({ attrName, attrValue }) => `${attrName} 最高+${attrValue}`).join('　');
    labWords.text = StringUtils.format(runes[0]?.Des ?? '', `${first?.Value}~${last?.Value}`);
    labHeroes.text = `适用英雄：${runes.map(({ HeroNo }) => Conf.HeroData[HeroNo]?.Name).join('、')}`;
  }
}
