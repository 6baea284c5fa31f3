import { BaseController } from '../../framework/event/BaseController';
import { VipModel } from './VipModel';

/** Asks for what VIP levels bring, and takes it. */
export class VipCtrl extends BaseController<VipModel> {
  constructor() {
    super(VipModel.ins());
    this.listen(2490, (record) => this.model.setAll(record));
  }

  mainUI(): void {
    this.send(379, {}, (record) => this.model.setAll(record));
  }

  vipBuyGift(level: number): void {
    this.send(380, { lv: level }, (record) => this.model.dispatch('VIPGIFTBACK', record));
  }

  vipSuperReward(level: number): void {
    this.send(544, { lv: level }, (record) => this.model.dispatch('SUPERBACK', record));
  }

  /** A noble gift that is free, or costs diamonds. */
  takeNobleGift(no: number): void {
    this.send(4400, { no }, ({ noble_gifts }) => this.model.setGifts(noble_gifts));
  }
}
