import { BaseController } from '../../framework/event/BaseController';
import { PrivilegeShopModel } from './PrivilegeShopModel';

/** Advantages for a time, for diamonds or for money. */
export class PrivilegeShopCtrl extends BaseController<PrivilegeShopModel> {
  constructor() {
    super(PrivilegeShopModel.ins());
    this.listen(530, (bought) => this.model.onBuySuc(bought));
  }

  sendPrivilegeMsg(): void {
    this.send(478, { place_holder: 0 }, (list) => this.model.onPrivilegeSuc(list));
  }

  /** Buys one that is sold for diamonds. */
  sendBuyMsg(shop_id: number): void {
    this.send(479, { shop_id }, (bought) => this.model.onBuySuc(bought));
  }
}
