/*
 * Keeps the latest data of packs, goals, sign-in and shops, and lets panels read it. The
 * constructor enters a taker for each type of activity, and refreshThemeDataBack leads an arriving
 * body to it. Takers that need an order mark and sort the rows inside the body, then store it, and
 * only then tell the panels, so these find finished lists. A purchase later replaces one row of
 * the stored body.
 */
import type { themeactivity } from '../../../build/types/messages';
import { feature } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { GoalState } from './GoalState';
import { type TabBody, ThemeActivityBaseModel } from './ThemeActivityBaseModel';

type Good = themeactivity.ThemeGood;

/** A row that knows its activity. */
export type Own<T> = T & { actType?: number; subType?: number };
/** The place of a row in its list: higher ones stand before lower ones. */
type Scored<T> = Own<T> & { score?: number };

export type PaidGoal = Scored<themeactivity.PaidGoal>;
export type SpentGoal = Scored<themeactivity.SpentGoal>;
export type SignDay = Scored<themeactivity.SignDay>;
export type HeroGood = Own<Good>;

/** By the state of a goal: what can be taken comes first, what was taken last. */
const scoreOf = (state: number) => (state === GoalState.OPEN ? 2 : state === GoalState.TAKEN ? 0 : 4);

/**
 * A missing sort_no counts as 0 and equal ones go by id: ids 9 (none), 3 (0) and 1 (2) end up as
 * 3, 9, 1.
 */
const inOrder = (a: Good, b: Good) => (a.sort_no ?? 0) - (b.sort_no ?? 0) || a.id - b.id;

/** Packs, goals, sign-in and shops, as the events of all families have them. */
export class ThemeActivityModelCommon extends ThemeActivityBaseModel {
  /**
   * This and the fields below are undefined until a first body comes. Each holds one body, so data
   * for another sub-type replaces it.
   */
  giftInfo: themeactivity.S2c_tehui_ui | undefined;
  cumulRechargeInfo: themeactivity.S2c_leichong_ui | undefined;
  consumeGiftInfo: themeactivity.S2c_xiaofei_ui | undefined;
  daySignInfo: themeactivity.S2c_qiandao_ui | undefined;
  limitShopInfo: themeactivity.S2c_shangcheng_ui | undefined;
  heroShopInfo: themeactivity.S2c_heroshop_ui | undefined;
  luckBagTaskInfo: themeactivity.S2c_fudaitask_ui | undefined;

  constructor() {
    super();
    // Methods can be handed over unbound, because the base class calls a taker with the model as
    // its `this`.
    this.takes(this.onGifts, { 101: 801 });
    this.takes(this.onRecharge, { 102: 803 });
    this.takes(this.onConsume, { 103: 806 });
    this.takes(this.onSign, { 104: 809 });
    this.takes(this.onLimitShop, { 106: 834 });
    this.takes(this.onHeoroShopInfo, { 112: 936 });
    this.takes(this.postLuckBagTaskView, { 118: 1091 });
    // Even while the feature is not there this counts as taken, so the fallback for hero shops is
    // not tried.
    this.takes((body) => void Object.assign(feature('MonopolyModel') ?? {}, { mainUISuc: body }), { 117: 1094 });
    this.takes(this.onFoodManor, { 142: 1541 });
  }

  /** Whatever nobody else takes is a shop for heroes. */
  override refreshThemeDataBack(body: TabBody): boolean {
    // The fallback runs only when no route fits the type or its kind. The end of the tab has been
    // noted by then in either case.
    return super.refreshThemeDataBack(body) || this.onHeoroShopInfo(body as themeactivity.S2c_heroshop_ui);
  }

  private onGifts(body: themeactivity.S2c_tehui_ui) {
    this.giftInfo = body;
    this.tell('GIFT_VIEW_UPDATE', body);
  }

  private onRecharge(body: themeactivity.S2c_leichong_ui) {
    const rows: PaidGoal[] = owned(body, body.lcinfo);
    for (const row of rows) row.score = scoreOf(row.get_type);
    // The scores were set just above. Goals that are neither OPEN nor TAKEN have 4, OPEN ones 2,
    // TAKEN ones 0; equal scores go by the smaller accu_no. This reorders the list within the body
    // itself.
    rows.sort((a, b) => b.score! - a.score! || a.accu_no - b.accu_no);
    this.cumulRechargeInfo = body;
    this.tell('CUMULRECHARGE_UPDATE_VIEW', body);
  }

  private onConsume(body: themeactivity.S2c_xiaofei_ui) {
    const rows: SpentGoal[] = owned(body, body.xfinfo);
    for (const row of rows) row.score = scoreOf(row.get_type);
    rows.sort((a, b) => b.score! - a.score! || a.consume_no - b.consume_no);
    this.consumeGiftInfo = body;
    this.tell('CONSUMEGIFT_UPDATE_VIEW', body);
  }

  private onSign(body: themeactivity.S2c_qiandao_ui) {
    this.daySignInfo = body;
    this.tell('SIGN_VIEW_UPDATE', body);
  }

  private onLimitShop(body: themeactivity.S2c_shangcheng_ui) {
    // Here the id alone decides; sort_no plays no part.
    owned(body, body.list).sort((a, b) => a.id - b.id);
    this.limitShopInfo = body;
    this.tell('LIMITSHOP_UPDATE_VIEW', body);
  }

  protected onHeoroShopInfo(body: themeactivity.S2c_heroshop_ui): boolean {
    // A body without this list is no shop: nothing is stored, and false tells refreshThemeDataBack
    // that nobody took it.
    if (!body.iinfo) return false;
    owned(body, body.iinfo).sort(inOrder);
    this.heroShopInfo = body;
    this.tell('UPGRADE_HEROSHOP_VIEW', body);
    return true;
  }

  /** Developers can hold the manor as it is. */
  private onFoodManor(body: TabBody) {
    if (feature<{ isText?: boolean }>('FoodManorView')?.isText) console.error('FoodManorView.isText', body.act_type);
    else Object.assign(feature('FoodManorModel') ?? {}, { mainData: body });
  }

  /** Panels look whether it is about them. */
  protected tell(event: string, { act_type, actsub_type }: TabBody): void {
    this.dispatch(event, [act_type, actsub_type]);
  }

  getGiftInfoData(): themeactivity.S2c_tehui_ui | undefined {
    return this.giftInfo;
  }

  getCumulRechargeInfo(): themeactivity.S2c_leichong_ui | undefined {
    return this.cumulRechargeInfo;
  }

  getCumulRechargeList(): readonly PaidGoal[] {
    return this.cumulRechargeInfo?.lcinfo ?? [];
  }

  getConsumeGiftInfo(): themeactivity.S2c_xiaofei_ui | undefined {
    return this.consumeGiftInfo;
  }

  getConsumeGiftList(): readonly SpentGoal[] {
    return this.consumeGiftInfo?.xfinfo ?? [];
  }

  getSignInfoData(): themeactivity.S2c_qiandao_ui | undefined {
    return this.daySignInfo;
  }

  /** The days of the sign-in: those that can be taken first, those that were taken last. */
  getViewDataList(): SignDay[] {
    const { dinfo = [], reward = [], loginDay = 0 } = this.daySignInfo ?? {}, rows: SignDay[] = dinfo;
    // With loginDay 3 and day 1 in reward, day 1 gets 0, days 2 and 3 get 3, day 4 gets 2. Days
    // listed in ascending order thus come out as 2, 3, 4, 1.
    for (const row of rows) row.score = reward.includes(row.day) ? 0 : row.day > loginDay ? 2 : 3;
    // Sorts the stored list in place; days with equal scores keep their order.
    return rows.sort((a, b) => b.score! - a.score!);
  }

  getLimitShopInfo(): themeactivity.S2c_shangcheng_ui | undefined {
    return this.limitShopInfo;
  }

  getHeroShopInfo(): themeactivity.S2c_heroshop_ui | undefined {
    return this.heroShopInfo;
  }

  getHeroShopList(): readonly HeroGood[] {
    return this.heroShopInfo?.iinfo ?? [];
  }

  /** A good was bought: its row is new. */
  @post
  postHeoroShopBuy(row: Good): void {
    const { iinfo = [] } = this.heroShopInfo ?? {};
    replace(iinfo, row);
    // The new row may carry another sort_no, so the list is put in order again.
    iinfo.sort(inOrder);
  }

  @post
  postLimitShopBuy(row: Good): void {
    // No sorting is needed: the new row has the same id and takes the same place in a list ordered
    // by id.
    replace(this.limitShopInfo?.list ?? [], row);
  }

  @post
  postLuckBagTaskView(body: themeactivity.S2c_fudaitask_ui): void {
    this.luckBagTaskInfo = body;
  }
}

/** The rows of a body; each learns where it belongs. */
function owned<T extends object>({ act_type: actType, actsub_type: subType = 0 }: TabBody, rows: T[] = []): Own<T>[] {
  // The rows are marked in place and the same array is returned, which is why sorting the result
  // sorts the body's own list. A missing list gives a new empty one.
  for (const row of rows) Object.assign(row, { actType, subType });
  return rows;
}

function replace(rows: Own<Good>[], row: Good) {
  // The new row inherits the activity from the one it replaces, as owned does not run for it. An
  // id that is not in the list changes nothing.
  const place = rows.findIndex(({ id }) => id === row.id), { actType, subType } = rows[place] ?? {};
  if (place >= 0) rows[place] = Object.assign(row, { actType, subType });
}
