/*
 * Works as the base row does, with colours for paper and a fixed phrase before each name.
 */
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem } from './TipsEleAttrItem';

/** What the heroes in the tree house get. */
export class TipsSpirtAttrItem extends TipsEleAttrItem {
  protected override readonly nameColour: number = ColorUtil.NEW_COMMON_GRAY1;
  protected override readonly valueColour: number = ColorUtil.NEW_COMMON_DARK;

  protected override wordOf(data: TipAttr): string {
    // The longer text is what the base then fits into the room beside the value.
    return Lang.SPIRIT_HERO_TIT + super.wordOf(data);
  }
}
