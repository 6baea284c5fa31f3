import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { AttrUtil } from '../../ui/records/AttrUtil';
import type { Attrs } from '../../ui/records/HeroItemInfo';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, parts: {
      scroll: { is: 'ListBox', ...across, top: 90, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 0, gapY: 12 } },
      } },
    },
  },
} satisfies Parts;

/** All attributes of somebody. */
export class HeroAttrWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  static showView(attrs: Attrs, title: string): void {
    Vopen(HeroAttrWin, attrs, title);
  }

  override open(attrs: Attrs, title: string): void {
    this.setTitle(title);
    this.ui.list.rows.replaceAll(AttrUtil.getAttrArr(attrs));
  }
}
