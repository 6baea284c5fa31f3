import { RoleModel } from '../../role/RoleModel';
import { OrderBuyWin } from '../../ui/order/OrderBuyWin';
import { HeroOrderModel } from './HeroOrderModel';
import { keysOf, lookOf } from './heroOrders';

/** Sells the high side of a theme event's order. */
export class HeroOrderBuyWin extends OrderBuyWin {
  private actType = 0;

  get chongzhiId(): number {
    return HeroOrderModel.ins().getData(this.type)?.chongzhi_id ?? 0;
  }

  get orderLv(): number {
    return RoleModel.ins().getMoneyValue(keysOf(this.actType).grade);
  }

  /** With the type and the sub-type of the activity. */
  override open(actType: number, subType: number): void {
    super.open();
    this.ui.groupBg.title = '解锁战令';
    this.actType = actType;
    this.imgBgRes = lookOf(actType, subType).ActBg;
    const rows = HeroOrderModel.ins().itemD[subType] ?? [];
    this.offer(rows.map(({ LowReward: LowRew, HighReward: HighRew, ...row }) => ({ ...row, LowRew, HighRew })), subType);
  }
}
