/*
 * Gives the base row colours for paper and names for magic boxes. Unlike the base, it doesn't put
 * the name of the present circle into the text.
 */
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { AttrUtil } from '../../../records/AttrUtil';
import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem } from './TipsEleAttrItem';

/** The same on paper, of magic boxes too. */
export class TipsEleAttrItem_1 extends TipsEleAttrItem {
  protected override readonly nameColour: number = ColorUtil.NEW_COMMON_GRAY1;
  protected override readonly valueColour: number = ColorUtil.NEW_COMMON_DARK;

  protected override wordOf({ key, isfb, attrData }: TipAttr): string {
    // For a magic box the name is looked up by key, even if attrData brings one.
    return isfb ? AttrUtil.getAttrName(key, true, true) : (attrData?.attrName ?? AttrUtil.getAttrName(key));
  }
}
