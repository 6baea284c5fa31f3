/*
 * Draws one rune in the list of LifeRuneChoice, where a hero without a rune picks his own. Name,
 * attributes and skill words come from a RuneShow. Being selected changes only how the row looks;
 * the list itself keeps the choice.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { AttrUtil } from '../../records/AttrUtil';
import { onInk, rowInk } from '../../ui/kit/look';
import { LifeRuneHelper, type RuneShow } from './LifeRuneHelper';

/**
 * Spread last into the three labels, so its state colours win over any that the ink styles bring
 * along.
 */
const dark = { in: { selected: { colour: 0x5a2c0c } } } as const;

/**
 * The children take no touches, so a tap on the icon or on a text counts as a tap on the row and
 * selects it.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 146, childrenTouchable: false },
  imgBack: rowInk,
  item: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onInk.heading, left: 130, top: 14, ...dark },
  labAttr: { is: 'Label', ...onInk.body, size: 22, left: 130, top: 54, ...dark },
  labWords: { is: 'Label', ...onInk.note, left: 130, top: 88, maxWidth: 410, lineGap: 2, ...dark },
} satisfies Parts<'selected'>;

/** A life rune that a hero can choose. */
export class LifeRuneOption extends BaseItemRender<RuneShow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labAttr, labWords } = this.ui;
    const { ItemNo, name, level } = this.data;
    item.data = PropItemInfo.createCfgItem(ItemNo, 0, false) ?? null;
    labName.text = name;
    labAttr.text = AttrUtil.getAttrArr(level.Attrs).map(({ attrName, attrValue }) => `${attrName} +${attrValue}`).join('　');
    labWords.text = LifeRuneHelper.setSkillDes(this.data);
  }
}
