/*
 * Sends what the windows of the events ask for and hands each answer to `MergeModel`, so the
 * windows read their state from there. Tabs and the shop page can also come unasked. `requestPage`
 * depends on the tabs being in the model already, since it takes the number of the tab from them.
 */
import { BaseController } from '../../framework/event/BaseController';
import { MergeHelper, MergeType } from './MergeHelper';
import { MergeModel } from './MergeModel';

/** Asks for the events of merged servers, and takes and buys what they bring. */
export class MergeCtrl extends BaseController<MergeModel> {
  constructor() {
    super(MergeModel.ins());
    const { model } = this;
    this.listen(2005, (list) => model.postTabs(list));
    this.listen(2012, (page) => model.postShop(page));
  }

  /** The ways from the hall to the events. */
  requestMain(): void {
    this.send(2007, {}, ({ entries = [] }) => this.model.postEntries(entries));
  }

  /** What the window of an event shows. */
  requestPage(type: number): void {
    const { model } = this, tab = MergeHelper.getActInfo(type);
    // No tab means that the event is unknown or has no time left; then nothing is asked.
    if (!tab) return;
    const place = { act_no: model.actNo, tab_no: tab.tab_no };
    // The views come for all events together, so they are asked for only while the model has no
    // config for this type.
    if (!model.getCfg(type)) this.send(2006, {}, ({ views = [] }) => model.postViews(views));
    if (type === MergeType.SHOP) this.send(2010, place, (page) => model.postShop(page));
    if (type === MergeType.EXCHANGE) this.send(2021, place, (page) => model.postExchange(page));
    if (type === MergeType.SIGNIN) this.send(2024, place, (page) => model.postSignin(page));
    if (type === MergeType.GOALS) this.send(2029, {}, (page) => model.postSeven(page));
  }

  sendShopBuyMsg(act_no: number, tab_no: number, id: number): void {
    this.send(2011, { act_no, tab_no, id }, (page) => this.model.postShopBuy(page));
  }

  sendExchangeMsg(act_no: number, tab_no: number, id: number, cnt: number): void {
    this.send(2022, { act_no, tab_no, id, cnt }, (page) => this.model.postExchange(page));
  }

  /** Without a day it claims all that can be claimed. */
  sendSigninRewMsg(act_no: number, tab_no: number, day_no?: number): void {
    // Without a day the key is left out of the message altogether; a day of 0 is left out too.
    this.send(2025, { act_no, tab_no, ...(day_no && { day_no }) }, ({ signList = [] }) => this.model.postSigninRew(signList));
  }

  sendFillSigninMsg(act_no: number, tab_no: number, day_no: number): void {
    this.send(2026, { act_no, tab_no, day_no }, ({ signList = [] }) => this.model.postFillSignin(signList));
  }

  sendSevenGetMsg(taskNo: number, taskLv: number): void {
    // Taking, buying and opening a box all end in `setSeven`, which gets the change, whereas
    // `requestPage` hands the whole page to `postSeven`.
    this.send(2030, { taskNo, taskLv }, (change) => this.model.setSeven(change));
  }

  sendSevenBuyMsg(taskNo: number, taskLv: number): void {
    this.send(2031, { taskNo, taskLv }, (change) => this.model.setSeven(change));
  }

  sendSevenBoxMsg(no: number): void {
    this.send(2032, { no }, (change) => this.model.setSeven(change));
  }
}
