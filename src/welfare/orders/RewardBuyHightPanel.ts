import { Conf } from '../../framework/config/Conf';
import { StarSoulOrderBuyWinView } from '../../ui/order/StarSoulOrderBuyWinView';
import { RewardOrderHelper } from './RewardOrderHelper';
import { RewardOrderModel } from './RewardOrderModel';

/** What pays for the high side of the first of these orders; the others follow. */
export const FIRST_GOODS = 2001;

/** Sells the high side of the order that the player looks at. */
export class RewardBuyHightPanel extends StarSoulOrderBuyWinView {
  override get orderLv(): number {
    const order = RewardOrderModel.ins().orders[this.type];
    return order ? RewardOrderHelper.getLvByExp(order.rounds_cnt, order.type, order.order_value).lv : 0;
  }

  override get cfgData() {
    const row = Conf.RewardOrderUnlockData[this.type];
    return row && { ...row, ChongZhiId: FIRST_GOODS + this.type - 1, UpGrade: 0 };
  }

  override open(): void {
    const { type, orders } = RewardOrderModel.ins(), order = orders[type];
    if (order) this.imgBgRes = `ui2/welfare/reward_order_${type}.jpg`;
    super.open(order ? RewardOrderHelper.getRows(order) : [], type);
  }
}
