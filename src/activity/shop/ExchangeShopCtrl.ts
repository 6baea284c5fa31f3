/*
 * Sends a purchase and hands the answer to the model, which replaces the row that was bought.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ExchangeShopModel } from './ExchangeShopModel';

const GUESTS = 3;

/** Asks for what is exchanged in the shop of an event. */
export class ExchangeShopCtrl extends BaseController<ExchangeShopModel> {
  constructor() {
    super(ExchangeShopModel.ins());
  }

  sendExchangeShopBuy(themeact_no: number, tab_no: number, item_idx: number, item_cnt: number): void {
    // Family 3 has its own request, 2202; other families use 1114. `actType` is set when the
    // shop's page is added.
    const id = this.model.actType === GUESTS ? 2202 : 1114;
    this.send(id, { themeact_no, tab_no, item_idx, item_cnt }, (bought) => void this.model.postExchangebuy(bought));
  }
}
