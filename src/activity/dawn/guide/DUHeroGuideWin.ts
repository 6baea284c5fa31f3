/*
 * Opens a window on one hero and lists what is recommended for him, one row for each kind. The
 * window fills in only the head, name and role; every row gets the kind and the hero, and its row
 * class picks the view that works out the things to show. The hero is handed over at opening and
 * not kept, so a later change to him shows only when the window is opened again.
 */
import type { Parts } from '../../../engine';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { across, onPaper } from '../../../ui/kit/look';
import type { GuideContent } from './HeroGuideContentItem';

/**
 * The order here is the order of the rows. A number added here needs a view in the row class too,
 * or its row stays empty.
 */
const TYPES = [1, 2, 3, 4, 5];

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1040, title: '英雄定位', parts: {
      head: { is: 'AvatarItemView', left: 36, top: 92 },
      labName: { is: 'Label', ...onPaper.heading, left: 156, top: 96 },
      labRole: { is: 'Label', ...onPaper.good, left: 156, top: 140 },
      scroll: { is: 'ListBox', ...across, top: 220, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'DUHeroGuideContentItem', reuse: false, column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What a hero of the dream is good for, and what is recommended for him. */
export class DUHeroGuideWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  static show(hero: HeroItemInfo): void {
    Vopen(DUHeroGuideWin, hero);
  }

  override open(hero: HeroItemInfo): void {
    super.open();
    // A hero without config still opens the window, with empty texts.
    const { head, labName, labRole, list } = this.ui, { Name = '', GachaFunction = '', Info = '' } = hero.config ?? {};
    const rows = TYPES.map((type): GuideContent => ({ type, hero }));
    head.data = hero;
    labName.text = Name;
    // `||` and not `??`, so that an empty GachaFunction gives way to Info as well.
    labRole.text = GachaFunction || Info;
    list.rows.replaceAll(rows);
    EuiUtils.setPlayRunZoomIn(list, rows);
  }
}
