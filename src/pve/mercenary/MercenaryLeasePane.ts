/*
 * Fills the tab of lent heroes: it subscribes to the model's lease event, asks the server for the
 * list, and draws what the model then holds.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { MercenaryCtrl } from './MercenaryCtrl';
import { MercenaryModel } from './MercenaryModel';

const MOST = 100;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: {
      list: { is: 'List', rowClass: 'MercenaryBorrowItem', column: { gap: 12 } },
    },
  },
} satisfies Parts;

/** The player's heroes who are with others. */
export class MercenaryLeasePane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    MercenaryModel.ins().onEv('MERCENARY_LEASE_LIST', this.showList, this);
    MercenaryCtrl.ins().requestMercenaryLeasesList(0, MOST);
  }

  private showList() {
    const { scroll, list } = this.ui;
    // Set only when an answer has come, so that the pane does not say that nobody is lent while
    // the request is still on its way.
    scroll.empty = Lang.MERCENARY_NO_LEASE;
    EuiUtils.listReplaceAll(list, MercenaryModel.ins().getMercenaryLeaseList());
  }
}
