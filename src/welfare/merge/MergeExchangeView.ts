/*
 * The window where coins are exchanged: a slot with the player's coins above a list of offers. It
 * redraws when either the views or the exchange page reach the model, as it needs both and they
 * come in separate answers.
 */
import type { Parts } from '../../engine';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { eventList } from './eventSkin';
import { MergeType } from './MergeHelper';
import { MergeWinBase } from './MergeWinBase';

const COIN = 'unioncoin';

/**
 * The frame is spread into the skin below, which adds the slot to its parts without changing the
 * frame itself.
 */
const frame = eventList('合服兑换', 'MergeExchangeItem');
const skin = {
  backRect: { is: 'Veil' },
  groupBg: { ...frame, parts: { ...frame.parts, slot: { is: 'MoneySlot', right: 44, top: 208, width: 190 } } },
} satisfies Parts;

/** Exchanges the coins of the event. */
export class MergeExchangeView extends MergeWinBase<typeof skin> {
  static override skin: object = skin;
  override background = true;
  override showStyle = 3;
  protected readonly type = MergeType.EXCHANGE;

  override initUI(): void {
    super.initUI();
    this.setHelpId = 226;
    const { slot } = this.ui;
    slot.icon = PropItemInfo.getSmallIconUrl(COIN);
    this.addTouchEvent(slot, () => Vopen('ItemGetWayView', COIN));
    this.refreshOn(this.showPage, this.model.postViews, this.model.postExchange);
  }

  private showPage() {
    const { exchange } = this.model, { slot, list } = this.ui;
    if (!exchange || !this.showFrame()) return;
    slot.amount = exchange.coin ?? 0;
    // Sorted by `itemIdx` into a new array, so the list in the model keeps its order.
    this.fillList(list, (exchange.list ?? []).toSorted((a, b) => a.itemIdx - b.itemIdx));
  }
}
