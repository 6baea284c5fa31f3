/*
 * Shows the fragments in a list that three tabs filter. The index of the chosen tab is the only
 * filter: showList hands it to the model, which picks the rows. Red dots and rows are refreshed
 * apart, each by its own events.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { across } from '../../ui/kit/look';
import { BadgeModel, eBadgeEvent } from './BadgeModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 82, bottom: 14, parts: {
      tabs: { is: 'Tabs' },
      scroll: {
        is: 'ListBox', ...across, left: 22, right: 22, top: 80, bottom: 16, empty: '还没有勋章碎片', parts: {
          list: { is: 'List', rowClass: 'BadgeDebrisItem', left: 0, right: 0, column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/** The fragments of badges: all, those that can wake one, and those that are still missing. */
export class BadgeDebrisView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { tabs } = this.ui, model = BadgeModel.ins();
    this.addEUIEvent(tabs, 'selected', this.showList);
    this.refreshOn(this.showReds, model.postDebrisRed);
    // The list also follows BADGE_INFO, because a badge that was woken or raised changes what its
    // fragments need.
    this.refreshOn(this.showList, model.postItemRed, 'BagModel.postUpdateBadgeItem', ...model.on(eBadgeEvent.BADGE_INFO));
  }

  private showReds() {
    // The place of a title is also the type that the model is asked for, so their order can't be
    // changed alone.
    const { tabs } = this.ui, model = BadgeModel.ins(), titles = ['全 部', '可激活', '未激活'];
    tabs.rows.replaceAll(titles.map((title, i) => ({ title, isShowRed: model.getRedPoint(2, i) })));
  }

  private showList() {
    this.ui.list.rows.replaceAll(BadgeModel.ins().getDataForType(this.ui.tabs.selectedIndex));
  }
}
