/*
 * Sends the purchases, exchanges and reward requests of the shop pages. An answer goes either
 * through the inherited `onThemeViewBack` or to a model method of its own, which patches the
 * stored data or passes the answer on. Some requests get activity and tab from the caller; the
 * others read them by `tabOfData` from the body that the model stored last for that page.
 */
import { RewardModel } from '../../../ui/reward/RewardModel';
import { ThemeStoriesAsker } from './ThemeStoriesAsker';

/** Asks for shops, exchanges and offers. */
export class ThemeShopsAsker extends ThemeStoriesAsker {
  protected override listens(): void {
    super.listens();
    this.hearTabs(974);
    // No request in this class buys a skin. The purchase comes as this push, and the model marks
    // the matching row as owned.
    this.listen(1563, (push) => void this.model.postBuySkinBack(push));
    // They tell the whole data, and are announced like an answer.
    this.hearTabs(1582, 1649);
  }

  requestLimitExchange(themeact_no: number, tab_no: number, no: number): void {
    this.send(912, { themeact_no, tab_no, no }, (done) => this.model.buyLimitExchange(done));
  }

  requestBuyUpgradeGift(themeact_no: number, tab_no: number, id: number): void {
    this.send(935, { themeact_no, tab_no, id }, (bought) => this.model.onBuyUpgradeGift(bought));
  }

  requestWordsExchange(themeact_no: number, tab_no: number, exchange_no: number): void {
    this.send(971, { themeact_no, tab_no, exchange_no }, (done) => {
      // Shown here because `postExchangeWord` only updates the remaining count. `buyLimitExchange`
      // and `onBuyUpgradeGift` show their rewards inside the model.
      RewardModel.ins().showRewardInfo(done.rinfo);
      this.model.postExchangeWord(done);
    });
  }

  requestColletShopBuy(themeact_no: number, tab_no: number, itemIdx: number): void {
    this.send(972, { themeact_no, tab_no, itemIdx }, (body) => this.onThemeViewBack(body));
  }

  /** Several at once, in the adventure's shop and in others. */
  sendGuildAdvShopBuy(themeact_no: number, tab_no: number, itemIdx: number, buy_num: number): void {
    // The same message as `requestColletShopBuy`, with the number of pieces added.
    this.send(972, { themeact_no, tab_no, itemIdx, buy_num }, (body) => this.onThemeViewBack(body));
  }

  sendDiscountdsReward(accu_no: number): void {
    this.send(1211, { ...this.tabOfData(this.model.rechargeData), accu_no }, (body) => this.onThemeViewBack(body));
  }

  /** `seq` is the place of the skin, from 1 on. */
  sendSkinSaleFreeReward(seq: number): void {
    // The place counts in the list as `postSkinSellUI` has sorted it, not in the order in which
    // the server sent it.
    this.send(1690, { ...this.tabOfData(this.model.SkinSellUI), seq }, (taken) => this.model.postSkinSaleFreeReward(taken));
  }

  sendGetSevenInvert(day_no: number): void {
    this.send(1580, { ...this.tabOfData(this.model.sevenInvertUI), day_no }, (body) => this.onThemeViewBack(body));
  }

  sendGetNewYearInvest(no: number, chong_zhi_id: number): void {
    const asked = { ...this.tabOfData(this.model.newYearInverstUI), no, chong_zhi_id };
    this.send(1647, asked, (body) => this.onThemeViewBack(body));
  }

  sendFullDiscountBuy(item_tab: number, item_list: readonly number[]): void {
    // The copy turns the readonly list into a plain array and keeps the request apart from later
    // changes to the caller's list.
    const asked = { ...this.tabOfData(this.model.fullDiscountData), item_tab, item_list: [...item_list] };
    this.send(1787, asked, (body) => this.onThemeViewBack(body));
  }

  sendFullDiscountLog(themeact_no: number, tab_no: number): void {
    this.send(1788, { themeact_no, tab_no }, (log) => void this.model.postFullDiscountLog(log));
  }

  /** The player has seen what that red point told of. */
  sendDelFullDisRp(red_no: number): void {
    // Sent without a handler, so nothing in the model changes through this call.
    this.send(1790, { ...this.tabOfData(this.model.fullDiscountData), red_no });
  }

  sendGodAdvGiftChangeRew(idx: number, reward_no: number): void {
    this.send(1796, { ...this.tabOfData(this.model.godAdvGiftData), idx, reward_no }, (body) => this.onThemeViewBack(body));
  }

  sendGodAdGiftGo(): void {
    // The answer holds the outcome of the draw. The model keeps its rewards and leaves
    // `godAdvGiftData` untouched.
    this.send(1797, this.tabOfData(this.model.godAdvGiftData), (result) => void this.model.postGodAdvGiftResult(result));
  }

  sendGodAdvNext(): void {
    this.send(1958, this.tabOfData(this.model.godAdvGiftData), (body) => this.onThemeViewBack(body));
  }
}
