import type { godadventure_gift, themeactivity } from '../../../../build/types/messages';
import { post } from '../../../framework/event/marks';
import type { RewardEntry } from '../../../records/RewardHelp';
import { RoleModel } from '../../../role/RoleModel';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { ThemeStoriesData } from './ThemeStoriesData';

export type LimitExchanges = themeactivity.S2c_limitexchange_ui;
export type UpgradeGifts = themeactivity.S2c_upgradegift_ui;
export type CollectWords = themeactivity.S2c_collectwords_ui;
export type WordsExchange = themeactivity.WordsExchange;
export type CollectShop = themeactivity.S2c_collectshop_ui;
export type CollectGood = themeactivity.CollectGood;
export type SkinSales = themeactivity.S2c_skinsell_ui;
export type SevenInvest = themeactivity.S2c_seveninvest_ui;
export type NewYearInvest = themeactivity.S2c_newyearinvest_ui;
export type FullDiscount = themeactivity.S2c_full_discount_ui;
export type GodAdvGift = godadventure_gift.S2c_godadventure_gift_ui;

/** What an event knows of its shops, exchanges and offers. */
export class ThemeShopsData extends ThemeStoriesData {
  limitExUi: LimitExchanges | undefined;
  upgradeGiftViewInfo: UpgradeGifts | undefined;
  CollectWordsInfo: CollectWords | undefined;
  CollectShopInfo: CollectShop | undefined;
  rechargeData: themeactivity.S2c_paccupay_ui | undefined;
  actPackaage: themeactivity.S2c_act_package | undefined;
  SkinSellUI: SkinSales | undefined;
  sevenInvertUI: SevenInvest | undefined;
  newYearInverstUI: NewYearInvest | undefined;
  fullDiscountData: FullDiscount | undefined;
  /** What was chosen last, by shelf. */
  readonly fullDiscountLastChoose: Record<string, readonly number[]> = {};
  godAdvGiftData: GodAdvGift | undefined;
  /** What the last draw has brought, until the player has seen it. */
  godAdvGiftRewards: RewardEntry[] = [];

  constructor() {
    super();
    this.takes(this.onLimitExchanges, { 109: 911 });
    this.takes(this.onUpgradeGifts, { 111: 934 });
    this.takes(this.postCollectWords, { 113: 970 });
    // Three keys share one answer and one method, so `CollectShopInfo` holds whichever of these
    // shops was told last.
    this.takes(this.postCollectShopView, { 114: 973, 131: 973, 139: 973 });
    // Handed to another model by name; no field of this class keeps it.
    this.hands('ExchangeShopModel.postUIInfo', { 121: 1113 });
    this.takes(this.onRebates, { 124: 1210 });
    this.takes(this.postActPackageUI, { 140: 1523 });
    this.takes(this.postSkinSellUI, { 143: 1564 });
    this.takes(this.postSevenInvertUI, { 145: 1581 });
    this.takes(this.postNewYearInverstUI, { 153: 1648 });
    this.takes(this.onFullDiscount, { 157: 1786 });
    this.takes(this.postGodAdvGiftUi, { 158: 1798 });
  }

  // Exchanges

  get limitExCfg(): readonly themeactivity.LimitExchange[] {
    // Gives the stored array itself, not a copy, so edits to its rows reach `limitExUi`. Before
    // the first answer it is empty, which spares callers a null check.
    return this.limitExUi?.elist ?? [];
  }

  getLimitExUi(): LimitExchanges | undefined {
    return this.limitExUi;
  }

  private onLimitExchanges(body: LimitExchanges) {
    this.limitExUi = body;
    this.dispatch('UPDATE_LIMITEX_DATA');
  }

  buyLimitExchange({ no, left_exchangecnt, godmirror, rinfo }: themeactivity.S2c_limitexchange_exchange): void {
    // An unknown `no` changes no row, yet the reward is still shown and the event still sent.
    const row = this.limitExCfg.find((one) => one.no === no);
    if (row) row.left_exchangecnt = left_exchangecnt;
    // `godmirror` belongs to the whole body rather than to one row, so it is set apart from the
    // row.
    if (this.limitExUi) this.limitExUi.godmirror = godmirror;
    RewardModel.ins().showRewardInfo(rinfo);
    this.dispatch('UPDATE_LIMITEX_DATA');
  }

  @post
  postCollectWords(body: CollectWords): void {
    this.CollectWordsInfo = body;
  }

  @post
  postExchangeWord({ einfo: { exchange_no, left_exchangecnt } }: themeactivity.S2c_collectwords_exchange): void {
    // Only the remaining count is taken over; the rest of the row stays. If no page has been
    // stored yet, the loop has nothing to do.
    for (const row of this.CollectWordsInfo?.einfo ?? []) if (row.exchange_no === exchange_no) Object.assign(row, { left_exchangecnt });
  }

  getCollectWordsInfo(): CollectWords | undefined {
    return this.CollectWordsInfo;
  }

  /** 1: those that take a single word; else those that take a whole saying. */
  getExchangelist(kind: number): WordsExchange[] {
    // With rows whose `winfo` has 1, 4 and 0 entries, kind 1 gives the first and any other kind
    // the second. A row without entries is in neither list.
    return (this.CollectWordsInfo?.einfo ?? []).filter(({ winfo = [] }) => (kind === 1 ? winfo.length === 1 : winfo.length > 1));
  }

  // Shops and packs

  private onUpgradeGifts(body: UpgradeGifts) {
    this.upgradeGiftViewInfo = body;
    this.dispatch('UPGRADE_GIFT_VIEW');
  }

  onBuyUpgradeGift({ id, buy_num, limit }: themeactivity.S2c_upgradegift_buy): void {
    // The reward shown below is read from this stored row, not from the answer. An unknown `id`
    // therefore shows nothing, though the event is sent in either case.
    const row = this.upgradeGiftViewInfo?.uinfo?.find((one) => one.id === id);
    if (row) {
      Object.assign(row, { buy_num, limit });
      RewardModel.ins().showRewardInfo(row.rinfo);
    }
    this.dispatch('UPGRADE_GIFT_VIEW');
  }

  @post
  postCollectShopView(body: CollectShop): void {
    this.CollectShopInfo = body;
    // The player's coins are a part of it.
    RoleModel.ins().dispatch('UPDATE_MONEY_BAR');
  }

  @post
  postBuyCollectShop(body: CollectShop): void {
    // Goes through the method of the page, so a purchase also refreshes the money bar.
    this.postCollectShopView(body);
  }

  getCollectShopInfo(): CollectShop | undefined {
    return this.CollectShopInfo;
  }

  getListByType(shopType: number): CollectGood[] {
    // A new array with the stored rows in it: reordering it is harmless to the shop, while
    // changing a row changes the shop's data.
    return (this.CollectShopInfo?.list ?? []).filter((row) => row.shopType === shopType);
  }

  private onRebates(body: themeactivity.S2c_paccupay_ui) {
    this.rechargeData = body;
    this.dispatch('UPDATE_RECHARGE_VIEW');
  }

  @post
  postActPackageUI(body: themeactivity.S2c_act_package): void {
    this.actPackaage = body;
  }

  private onFullDiscount(body: FullDiscount) {
    this.fullDiscountData = body;
    this.dispatch('FULL_DISCOUNT_UPDATEUI', body);
  }

  saveFullDiscountChoose(key: string | number, list: readonly number[]): void {
    // Copied, so that later taps in the caller's list do not alter what is remembered. Object keys
    // are strings, so 3 and '3' name the same shelf.
    this.fullDiscountLastChoose[key] = [...list];
  }

  /** The player taps a good that he may take with others. */
  @post
  postTapFullDisItem<T>(item: T): T {
    return item;
  }

  @post
  postFullDiscountLog(log: Partial<themeactivity.S2c_full_discount_log>) {
    // Passed on without being stored.
    return log;
  }

  // Skins: a place in their list is what the server is asked with

  @post
  postSkinSellUI(body: SkinSales): SkinSales {
    // Sorted in place before it is stored, because `postSkinSaleFreeReward` finds a row by its
    // place. With `sort` values 30, 10 and 20, place 1 is the row with 10. Reordering the stored
    // list later would make places point at other skins.
    body.list?.sort((a, b) => a.sort - b.sort);
    return (this.SkinSellUI = body);
  }

  @post
  postBuySkinBack(bought: themeactivity.S2c_skinsell_buy) {
    // Both numbers must match, so other skins of the same hero stay unmarked.
    const isBought = ({ heroNo, fashionNo }: themeactivity.SkinSale) => heroNo === bought.heroNo && fashionNo === bought.fashionNo;
    for (const row of this.SkinSellUI?.list ?? []) if (isBought(row)) row.owned = 1;
    return bought;
  }

  @post
  postSkinSaleFreeReward({ seq }: themeactivity.S2c_skinsell_free): void {
    // Places start at 1 and the array at 0: `seq` 1 is `list[0]`. A place outside the list finds
    // no row and changes nothing.
    const row = this.SkinSellUI?.list?.[seq - 1];
    if (row) row.taked = 1;
  }

  // Invests, and the board of gifts

  @post
  postSevenInvertUI(body: SevenInvest): SevenInvest {
    return (this.sevenInvertUI = body);
  }

  @post
  postNewYearInverstUI(body: NewYearInvest): NewYearInvest {
    // The comparison is numeric; a plain `sort()` would compare as text and put 100 before 20.
    body.all_iinfo?.sort((a, b) => a.chong_zhi_id - b.chong_zhi_id);
    return (this.newYearInverstUI = body);
  }

  @post
  postGodAdvGiftUi(body: GodAdvGift): GodAdvGift {
    return (this.godAdvGiftData = body);
  }

  @post
  postGodAdvGiftResult(result: godadventure_gift.S2c_godadventure_gift_reward) {
    // Replaces the rewards of the draw before. An answer without any leaves an empty list, never
    // undefined.
    this.godAdvGiftRewards = result.rinfo ?? [];
    return result;
  }
}
