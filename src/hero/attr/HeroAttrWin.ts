import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, parts: {
      scroll: { is: 'ListBox', left: 21, right: 21, top: 84, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 14, gapY: 12 } },
      } },
    },
  },
} satisfies Parts;

const MOST = 900;

/** All attributes of somebody. */
export class HeroAttrWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  static showView(attrs: Attrs, title: string): void {
    Vopen(HeroAttrWin, attrs, title);
  }

  override open(attrs: Attrs, title: string): void {
    this.setTitle(title);
    const rows = AttrUtil.getAttrArr(attrs);
    this.ui.list.rows.replaceAll(rows);
    this.ui.groupBg.height = Math.min(MOST, 126 + Math.ceil(rows.length / 2) * 68);
  }
}
