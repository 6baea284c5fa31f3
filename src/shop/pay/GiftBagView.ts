/*
 * Puts three pages of packs behind a tab bar and opens the one asked for, the first by default.
 * Choosing a tab passes its index to `showTabView`, which shows the pane added at that place.
 */
import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { DayGiftView } from './DayGiftView';
import type { GiftTab } from './GiftBagTabItem';
import { GiftRechargeView } from './GiftRechargeView';
import { PackKind } from './GiftShopHelper';

const skin = {
  self: { is: 'Self', ...full },
  grpTabs: {
    is: 'Ink', left: 16, right: 16, top: 10, height: 68, parts: { tabs: { is: 'TabBar', left: 4, top: 4, rowClass: 'GiftBagTabItem' } },
  },
  box: { is: 'Group', ...full, top: 84 },
} satisfies Parts;

/** The packs of the day, the week and the month. */
export class GiftBagView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(tab = 0): void {
    const { tabs, box } = this.ui;
    // The order must match that of the `addTabPane` calls below, because tab and pane are joined
    // by index alone.
    const entries: GiftTab[] = [
      // btn_fuli_yeqian_{rilibao,zhouliao,yueliao}{1,2}_png
      { stem: 'btn_fuli_yeqian_rilibao', redArr: [20701, 20706] },
      { stem: 'btn_fuli_yeqian_zhouliao', redArr: [19002] },
      { stem: 'btn_fuli_yeqian_yueliao', redArr: [19003], isEnd: true },
    ];
    tabs.tapSound = SoundId.TAP;
    tabs.rows.replaceAll(entries);
    this.setTabParent(box);
    // Needs no kind here, as `DayGiftView` hands its own to the base class; the other two share
    // one class and differ by kind.
    this.addTabPane(DayGiftView, undefined, 100);
    this.addTabPane(GiftRechargeView, PackKind.WEEK, 100);
    this.addTabPane(GiftRechargeView, PackKind.MONTH, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
    tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
