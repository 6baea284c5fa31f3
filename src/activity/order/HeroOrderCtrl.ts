/*
 * Sends the requests for orders and passes the replies to HeroOrderModel. Whether an order has
 * guests is read from the model's actType at each sending, so the model must know the open order
 * first. After a claim the whole record is fetched again.
 */
import { BaseController } from '../../framework/event/BaseController';
import { LinkThemeActivityCtrl } from '../theme/LinkThemeActivityCtrl';
import { HeroOrderModel, type OrderRecord } from './HeroOrderModel';

const GUESTS = 3;

/** Asks for the orders of theme events. Those with guests have numbers of their own. */
export class HeroOrderCtrl extends BaseController<HeroOrderModel> {
  constructor() {
    super(HeroOrderModel.ins());
  }

  get isLink(): boolean {
    return this.model.actType === GUESTS;
  }

  sendGetInfo(themeact_no: number, tab_no: number): void {
    this.ask(themeact_no, tab_no, (record) => this.model.setData(record));
  }

  sendGetInfoAfterGet(themeact_no: number, tab_no: number): void {
    // Goes to postsetData, which dispatches no update event, so the list keeps its place.
    this.ask(themeact_no, tab_no, (record) => void this.model.postsetData(record));
  }

  sendGetReward(themeact_no: number, tab_no: number, soul_grade: number): void {
    this.send(this.isLink ? 2199 : 1481, { themeact_no, tab_no, soul_grade }, (taken) =>
      this.sendGetInfoAfterGet(taken.themeact_no, taken.tab_no));
  }

  sendUpMsg(themeact_no: number, tab_no: number, add_grade: number): void {
    this.send(this.isLink ? 2198 : 1484, { themeact_no, tab_no, add_grade });
  }

  sendAllGetReward(themeact_no: number, tab_no: number): void {
    this.send(this.isLink ? 2197 : 2035, { themeact_no, tab_no }, (taken) => {
      this.model.postGetAllReward(taken);
      // The reply's own numbers are used, so the right order is fetched even if another was opened
      // meanwhile.
      this.sendGetInfoAfterGet(taken.themeact_no, taken.tab_no);
    });
  }

  private ask(themeact_no: number, tab_no: number, reply: (record: OrderRecord) => void) {
    // With guests the reply function is not called from here; the request goes out by the model's
    // type instead of the numbers given.
    if (this.isLink) LinkThemeActivityCtrl.ins().sentThemeViewUiMsg(this.model.type);
    else this.send(1483, { themeact_no, tab_no }, reply);
  }
}
