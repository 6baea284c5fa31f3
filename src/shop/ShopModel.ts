import type { shop } from '../../build/types/messages';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { ShopHelp } from './ShopHelp';

export type Page = shop.S2c_main_ui;
export type Goods = shop.Goods;

/**
 * What the shops sell. Raises "SHOP_INIT" when it is known which of them are open, "MAIN_UI_BACK" and "SHOP_REFRESH_BACK"
 * with a page, "SHOP_BUY_BACK" with what a purchase has left of a good, "SHOP_QUICK_BUY_BACK", and "CLICK_SHOP_ITEM" with
 * the good that was tapped.
 */
export class ShopModel extends BaseModel {
  private openShops: readonly number[] = [];
  curShopId = 0;
  /** The page that came last, and its goods as they are now. */
  shopInfo: Page | null = null;
  iList: Goods[] = [];
  /** The shops whose goods were seen since the window opened. */
  hadShowTab: Record<number, true> = {};
  /** Do goods grow in while a list fills? */
  isPlayItemZoom = false;
  isShowXunBao = false;
  /** All that the daily shop can sell, what it buys of that at each refresh by `idx`, and whether it does. */
  quickGoods: readonly Goods[] = [];
  quickList: readonly number[] = [];
  quickBuy = false;

  static checkShopOpen(shop: number): boolean {
    return ShopModel.ins().checkShopOpen(shop);
  }

  checkShopOpen(shop: number): boolean {
    return this.openShops.includes(shop);
  }

  setOpenShops(shops: readonly number[]): void {
    this.openShops = shops;
    this.dispatch('SHOP_INIT');
  }

  setPage(event: 'MAIN_UI_BACK' | 'SHOP_REFRESH_BACK', page: Page): void {
    this.iList = ShopHelp.known(page.ilist);
    this.shopInfo = { ...page, ilist: this.iList };
    this.dispatch(event, this.shopInfo);
  }

  /** A good has changed: it stands where it stood. */
  setBought(reply: shop.S2c_buy): void {
    const { shop_no, iinfo } = reply;
    if (shop_no === this.shopInfo?.shop_no) this.iList = this.iList.map((one) => (one.idx === iinfo.idx ? iinfo : one));
    this.dispatch('SHOP_BUY_BACK', reply);
  }

  /** The good that the player waits for; 0 for none. */
  @post
  postXinYuanInfo(wish: shop.S2c_Wish_Lib) {
    if (wish.shop_no === this.shopInfo?.shop_no) this.shopInfo.wish_grid_idx = wish.wish_grid_idx;
    return wish;
  }

  /** The hero whose goods are recommended. */
  @post
  postLockHeroIconChange(lock: shop.S2c_Lock_Hero) {
    return lock;
  }

  /** How often something can still be bought at once. */
  @post
  setQuickBuyInfo(info: shop.S2c_quickbuy_info) {
    return info;
  }

  /** The shops that sell a thing now. */
  @post
  postIsSell(shops: readonly number[]) {
    return shops;
  }

  /** What a refresh has bought by itself, and what that has cost. */
  @post
  postOneBuy(bought: Pick<shop.S2c_refresh, 'rinfo' | 'cinfo'>) {
    return bought;
  }

  @post
  postQuickList() {}
}
