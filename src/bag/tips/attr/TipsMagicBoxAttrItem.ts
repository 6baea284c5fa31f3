/*
 * Draws an attribute on a slot picture, with the contents still filled in by the base row. The
 * skin reuses the parts of the common row and moves them inwards to clear the edges of the slot.
 */
import type { Parts } from '../../../engine';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { AttrUtil } from '../../../records/AttrUtil';
import { full } from '../../../ui/kit/look';
import { attrIcon } from './attrIcon';
import { attrRowSkin } from './attrRowSkin';
import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem } from './TipsEleAttrItem';

const skin = {
  self: { is: 'Self', width: 290, height: 52 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { ...attrRowSkin.imgAttr, left: 12 },
  labName: { ...attrRowSkin.labName, left: 52 },
  labValue: { ...attrRowSkin.labValue, right: 14 },
  labNone: attrRowSkin.labNone,
} satisfies Parts;

/** What a magic box gives, on paper. */
export class TipsMagicBoxAttrItem extends TipsEleAttrItem {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    // Set after the base has run, so colours in the data have no effect here.
    this.ui.labName.colour = ColorUtil.NEW_COMMON_GRAY1;
    this.ui.labValue.colour = ColorUtil.NEW_COMMON_DARK;
  }

  protected override wordOf(data: TipAttr): string {
    return data.isfb ? AttrUtil.getAttrName(data.key, true, true) : super.wordOf(data);
  }

  protected override iconOf(data: TipAttr): string {
    // A box's own icon is the one ending in 2, whatever isDark says; that mark, false by default,
    // just picks the attack icon that stands in for a missing picture.
    return attrIcon(data, true, data.isDark ?? false);
  }
}
