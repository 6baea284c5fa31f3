import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleHelper } from '../../role/RoleHelper';
import { Cost } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { AuctionHelp } from './AuctionHelp';
import { AuctionModel, type Listing } from './AuctionModel';
import { AuctionKind } from './auctionRules';

/** In full below ten thousand. */
const SHORT = 1;

/** The price of the next bid. */
export const nextBid = ({ uid, bidPrice, addPrice }: Listing): number => (uid ? bidPrice + addPrice : bidPrice);

/** Auctions: what is for sale, bids, and what others bid. */
export class AuctionCtrl extends BaseController<AuctionModel> {
  constructor() {
    super(AuctionModel.ins());
    this.listen(1025, ({ states }) => this.model.postAuctionState(states ?? []));
    this.listen(1027, ({ type, item }) => (item ? this.model.setItem(type, item) : this.refresh(type)));
    this.listen(1032, ({ item }) => Toast.popTip(StringUtils.format(Lang.AUCTION_LOST_BID, nameOf(item))));
    this.listen(2705, ({ type }) => {
      this.model.postInvited(true);
      Toast.popTip(Lang.AUCTION_INVITE[type === AuctionKind.ALL ? 1 : 0]!);
    });
  }

  sendAuctionInfo(type: number): void {
    this.send(1029, { type }, (reply) => this.model.setItems(reply));
  }

  sendAuctionLog(type: number): void {
    this.send(1026, { type }, (reply) => this.model.postAuctionLog(reply));
  }

  /** The player looks at no auction any more. */
  sendLeave(): void {
    this.send(1031, {});
  }

  confirmBidIem(kind: number, item: Listing): void {
    this.confirm(kind, item, nextBid(item), false);
  }

  confirmBuyIem(kind: number, item: Listing): void {
    this.confirm(kind, item, item.buyPrice, true);
  }

  private confirm(type: number, item: Listing, price: number, isBuy: boolean) {
    const cost = { type: RoleHelper.getMoneyId(AuctionHelp.moneyOf(item.priceTag))!, needNum: price };
    if (firstShort([cost])) return;
    const { propData } = AuctionHelp.getItemProps(item.itemNo, item.virtNo);
    const colour = ColorUtil.getColorByQuality(propData?.Rare ?? 0), words = isBuy ? Lang.AUCTION_ASK_BUY : Lang.AUCTION_ASK_BID;
    const content = StringUtils.format(words, price, new Cost(cost).name, colour, nameOf(item));
    ConfirmWin.showTips(content, () => this.bid(type, item.id, price, isBuy), undefined, isBuy ? '' : Lang.AUCTION_ASK_NOTE);
  }

  /** Somebody else may have been faster: then the player sees what has changed. */
  private bid(type: number, id: number, price: number, isBuy: boolean) {
    this.send(1030, { type, id, price, is_buy: isBuy ? 1 : 0 }, (reply) => this.model.setItems(reply), (code) => {
      Toast.popError(code);
      this.refresh(type);
    });
  }

  private refresh(type: number) {
    if (type === this.model.curAuction) this.sendAuctionInfo(type);
  }
}

const nameOf = ({ itemNo, virtNo, amount }: Listing) =>
  `${AuctionHelp.getItemProps(itemNo, virtNo).propData?.ItemName ?? ''}×${CommonUtils.transNum(amount, SHORT)}`;
