/*
 * Draws one attribute as icon, name and value, and serves as the base for the other attribute
 * rows. dataChanged is the fixed course; it asks wordOf, numberOf and iconOf for the contents, and
 * subclasses change those or the two colours. A row without data or with an empty key shows a hint
 * instead.
 */
import { Lang } from '../../../framework/config/Lang';
import { feature } from '../../../framework/event/features';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { fitWords } from '../../../ui/kit/fitWords';
import { attrIcon } from './attrIcon';
import { attrRowSkin } from './attrRowSkin';
import type { TipAttr } from './TipAttr';

const SIZE = attrRowSkin.labName.size;

/** An attribute on ink: its icon, its name and its value. Without data it says what would bring one. */
export class TipsEleAttrItem extends BaseItemRender<TipAttr | null | undefined, typeof attrRowSkin> {
  static override skin: object = attrRowSkin;
  /**
   * Used where the data brings no colour of its own; subclasses for paper replace both.
   */
  protected readonly nameColour: number = ColorUtil.DARK_COMMON_WHITE;
  protected readonly valueColour: number = ColorUtil.DARK_COMMON_WHITE;

  protected override dataChanged(): void {
    const { imgAttr, labName, labValue, labNone } = this.ui;
    const { data } = this;
    labNone.runs = TextFlow(data?.key ? '' : Lang.ACTIVATION_DEMON_SPIRIT1);
    labName.text = data?.key ? this.wordOf(data) : '';
    labValue.text = data?.key ? this.numberOf(data) : '';
    imgAttr.source = data?.key ? this.iconOf(data) : null;
    labName.colour = data?.attrNameColor ?? this.nameColour;
    labValue.colour = data?.valueColor ?? this.valueColour;
    // Must come last, since the room for the name depends on the width of the value just written.
    // With a width of 266, a left of 40 and a value 80 wide, 136 remain.
    fitWords(labName, SIZE, this.width - labName.left - labValue.width - 10);
  }

  /** Attributes of the circles are called after the present one. */
  protected wordOf({ key, attrData }: TipAttr): string {
    // The type counts from 1: type 2 reads the name at index 1. Type 0 or a missing feature gives
    // index -1, so no name is found and the word stays as it is.
    const circle = feature('MYZLHelp')?.circleNames[(feature('MYZLModel')?.curType ?? 0) - 1];
    return (attrData?.attrName ?? AttrUtil.getAttrName(key)).replace(Lang.CHUANCHENG, (word) => circle ?? word);
  }

  protected numberOf({ key, value, attrData }: TipAttr): string {
    return attrData?.attrValue ?? AttrUtil.parseAttrData(key, value).attrValue;
  }

  protected iconOf(data: TipAttr): string {
    // Without a mark in the data the icon for ink is taken.
    return attrIcon(data, data.isDark ?? true);
  }
}
