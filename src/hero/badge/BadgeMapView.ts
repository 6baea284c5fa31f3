/*
 * Fills a scrolling list with one row for each rarity group of the model, and fills it again
 * whenever the badge data changes.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { BadgeModel, eBadgeEvent } from './BadgeModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 14, right: 14, top: 82, bottom: 8, parts: {
      list: { is: 'List', rowClass: 'BadgeItemListRender2', left: 0, right: 0, column: { gap: 18, pad: { bottom: 20 } } },
    },
  },
} satisfies Parts;

/** All badges that there are, by rarity. */
export class BadgeMapView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = BadgeModel.ins();
    // The model builds the groups on the first call and keeps them, so a later refresh passes the
    // same array again.
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.getItemList()), ...model.on(eBadgeEvent.BADGE_INFO));
  }
}
