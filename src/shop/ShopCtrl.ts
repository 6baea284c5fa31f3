import { BaseController } from '../framework/event/BaseController';
import { ShopHelp } from './ShopHelp';
import { ShopModel } from './ShopModel';

/** Buys in the shops. */
export class ShopCtrl extends BaseController<ShopModel> {
  constructor() {
    super(ShopModel.ins());
  }

  /** Asks which shops are open. */
  sendInvalidShop(): void {
    this.send(1228, {}, ({ shop_nos }) => this.model.setOpenShops(shop_nos ?? []));
  }

  sendMainUiMsg(shop_no: number): void {
    this.send(133, { shop_no }, (page) => this.model.setPage('MAIN_UI_BACK', page));
  }

  /** Fills the shelves anew: for nothing, as long as the shop does that, and then for its price. */
  sendRefreshMsg(shop_no: number): void {
    this.send(134, { shop_no }, (page) => this.model.setPage('SHOP_REFRESH_BACK', page));
  }

  /** The server refuses another good than the one that stands there. */
  sendBuyMsg(shop_no: number, idx: number, cnt: number, item_no?: number, item_tag?: string): void {
    // A refusal means that the goods are no longer those on the screen.
    this.send(135, { shop_no, idx, cnt, item_no, item_tag }, (reply) => this.model.setBought(reply));
  }

  /** How often can that row of `ShopQuickBuyData` still be bought? */
  sendQuickInfoMsg(quickbuy_no: number): void {
    this.send(480, { quickbuy_no }, (info) => this.model.setQuickBuyInfo(info));
  }

  /** Buys something so many times, by its row of `ShopQuickBuyData`. The goods come by themselves. */
  sendQuickBugMsg(quickbuy_no: number, cnt: number): void {
    this.send(481, { quickbuy_no, cnt }, (reply) => this.model.dispatch('SHOP_QUICK_BUY_BACK', reply));
  }

  /** Keeps a good on its shelf through the next refreshes; 0 only asks which one, -1 lets it go. */
  sendXinYuanInfo(shop_no: number, wish_grid_idx: number): void {
    this.send(2436, { shop_no, wish_grid_idx }, (wish) => this.model.postXinYuanInfo(wish));
  }

  /** Recommends goods for that hero; 0 for nobody. */
  sendLockHero(hero_no: number): void {
    this.send(2299, { hero_no }, (lock) => this.model.postLockHeroIconChange(lock));
  }

  /** Which shops sell that now? */
  sendIsSell(item_no: number, item_tag: string): void {
    this.send(744, { item_no, item_tag }, ({ shop_nos }) => this.model.postIsSell(shop_nos ?? []));
  }

  // What the daily shop buys by itself at each refresh

  sendQuickBuyListMsg(): void {
    this.send(1565, {}, ({ goods, ticked, is_open }) => {
      Object.assign(this.model, { quickGoods: ShopHelp.known(goods), quickList: ticked ?? [], quickBuy: !!is_open });
      this.model.postQuickList();
    });
  }

  sendQuickBuyStateMsg(on: boolean): void {
    this.send(1566, { is_open: on ? 1 : 0 }, ({ is_open }) => {
      this.model.quickBuy = !!is_open;
      this.model.postQuickList();
    });
  }

  sendQuickBuySet(ticked: number[]): void {
    // More may be ticked before the answer comes.
    this.model.quickList = ticked;
    this.send(1567, { ticked }, (reply) => {
      if (this.model.quickList === ticked) this.model.quickList = reply.ticked ?? [];
      this.model.postQuickList();
    });
  }
}
