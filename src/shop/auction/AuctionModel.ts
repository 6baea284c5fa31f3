import type { auction } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { AuctionCtrl } from './AuctionCtrl';
import { AuctionKind } from './auctionRules';

/** In seconds. */
const AGAIN = 5;

export type Listing = auction.Listing;
export type Deal = auction.Deal;

/**
 * What is for sale, and what was sold, by auction. Raises "AUCTION_ITEMS" when the listings that are shown have changed,
 * and "AUCTION_CAN_NO_GET" with the time and the number of a listing that cannot be bought at once for a while.
 */
export class AuctionModel extends BaseModel {
  /** Which auctions are open. */
  readonly iconStateMap: Record<number, boolean> = {};
  /** The one that is shown; 0 for none. */
  curAuction = 0;
  curItems: Listing[] = [];
  readonly bidLogDataMap: Record<number, { list: Deal[] }> = {};
  /** When was asked what has become of a listing that is over, by its number. */
  private readonly askedAt = new Map<number, number>();
  /** The player was invited, and has not come yet. */
  isInvited = false;

  /** Is there an auction that wants an icon? */
  canShowIcon(): boolean {
    return !!this.iconStateMap[AuctionKind.GUILD] || this.checkCrossIconIsOpen();
  }

  /** The same for that of all servers alone. */
  checkCrossIconIsOpen(): boolean {
    return !!this.iconStateMap[AuctionKind.ALL];
  }

  @post
  postAuctionState(states: readonly auction.AuctionState[]) {
    for (const { type, is_open } of states) this.iconStateMap[type] = !!is_open;
    return this.iconStateMap;
  }

  @post
  postInvited(isInvited: boolean) {
    this.isInvited = isInvited;
    return isInvited;
  }

  /** Another one is shown, or none. */
  show(kind: number): void {
    this.curAuction = kind;
    this.curItems = [];
    this.askedAt.clear();
    this.dispatch('AUCTION_ITEMS');
  }

  /** Asks the listings again. */
  updateCurItems(kind: number): void {
    AuctionCtrl.ins().sendAuctionInfo(kind);
  }

  /** A listing is over: is it time to ask? A server whose clock is behind is asked again a while later. */
  isFirstEnd(id: number): boolean {
    const now = GameSceneModel.ins().serverTime;
    if (now - (this.askedAt.get(id) ?? 0) < AGAIN) return false;
    this.askedAt.set(id, now);
    return true;
  }

  /** An answer for what is not shown any more changes nothing. */
  setItems({ type, list = [] }: Partial<auction.S2c_get_info>): void {
    if (type !== this.curAuction) return;
    this.curItems = list;
    this.dispatch('AUCTION_ITEMS');
  }

  /** Somebody has bid. */
  setItem(kind: number, item: Listing): void {
    if (kind !== this.curAuction) return;
    this.curItems = this.curItems.map((one) => (one.id === item.id ? item : one));
    this.dispatch('AUCTION_ITEMS');
    this.dispatch('AUCTION_CAN_NO_GET', item.bidTime, item.id);
  }

  @post
  postAuctionLog({ type, list = [] }: { type: number; list?: Deal[] }) {
    this.bidLogDataMap[type] = { list };
    return type;
  }
}
