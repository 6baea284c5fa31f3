import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, parts: {
      scroll: { is: 'ListBox', left: 21, right: 21, top: 84, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 14, gapY: 12 } },
      } },
    },
  },
} satisfies Parts;

/** An overview of attributes: what somebody has, or what something adds. */
export class Queen3AttrView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** `isGain` writes them as what is added: "+812". */
  override open(attrs: Attrs, title: string, isGain = false): void {
    super.open();
    const { scroll, list } = this.ui;
    const rows = AttrUtil.getAttrArr(attrs);
    this.setTitle(title);
    scroll.empty = Lang.GODSTAR_ATTR_EMPTY;
    list.rows.replaceAll(isGain ? rows.map((row) => ({ ...row, attrValue: `+${row.attrValue}` })) : rows);
  }
}
