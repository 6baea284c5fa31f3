/*
 * Lists the deals of one auction. Opening asks the server for the log, AuctionModel keeps it by
 * kind, and postAuctionLog brings showDeals back to fill the rows.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { AuctionCtrl } from './AuctionCtrl';
import { AuctionModel } from './AuctionModel';

const AuctionRecordsViewSkin = listWindow('', 900, 'AuctionRecordsItem', '还没有拍卖记录\n成交的物品会记在这里');

/** What an auction has sold. */
export class AuctionRecordsView extends BaseWin<typeof AuctionRecordsViewSkin> {
  static override skin: object = AuctionRecordsViewSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_pbjl_ysz_png';
  private kind = 0;

  override open(kind: number): void {
    super.open();
    this.kind = kind;
    // showDeals picks its log by kind, so kind is set before this.
    this.refreshOn(this.showDeals, AuctionModel.ins().postAuctionLog);
    AuctionCtrl.ins().sendAuctionLog(kind);
  }

  private showDeals() {
    // Until the first answer there is no log for this kind, and the list is empty.
    const deals = AuctionModel.ins().bidLogDataMap[this.kind]?.list ?? [];
    this.ui.list.rows.replaceAll(deals.map((item, index) => ({ index, item })));
  }
}
