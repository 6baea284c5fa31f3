import { ColorUtil } from '../../../framework/util/ColorUtil';
import { AttrUtil } from '../../../records/AttrUtil';
import { attrIcon } from './attrIcon';
import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem } from './TipsEleAttrItem';

/** What a magic box gives, on paper. */
export class TipsMagicBoxAttrItem extends TipsEleAttrItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.labName.colour = ColorUtil.NEW_COMMON_GRAY1;
    this.ui.labValue.colour = ColorUtil.NEW_COMMON_DARK;
  }

  protected override wordOf(data: TipAttr): string {
    return data.isfb ? AttrUtil.getAttrName(data.key, true, true) : super.wordOf(data);
  }

  protected override iconOf(data: TipAttr): string {
    return attrIcon(data, true, data.isDark ?? false);
  }
}
