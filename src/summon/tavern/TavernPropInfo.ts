import { BagModel } from '../../bag/BagModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Money, TakeType, TavernConst } from './TavernConst';
import { TavernModel } from './TavernModel';

/** What pays for a draw. */
export class TavernPropInfo {
  /** Can it be paid now? */
  isCanTake = false;
  /** An item, or a money by its key; empty where the draw is free. */
  itemNo: number | string = '';

  /** A free draw first, then items, then diamonds. */
  refreshInfo(takeType: number, count: number): void {
    const model = TavernModel.ins(), role = RoleModel.ins(), { cnf, lotteryId } = model.getTypeConfig(takeType) ?? {};
    const isOne = count === TavernConst.ONCE_TAKE_CARD;
    const { ItemList, RealYuanbao = 0, FriendHert = 0, Integral = 0 } = (isOne ? cnf?.oneComsume : cnf?.tenComsume) ?? {};
    const info = model.getLotteryInfo(lotteryId), item = ItemList?.[0];
    if (!cnf) this.set(false);
    else if (isOne && cnf.freeNum && info && !info.free) this.set(true);
    else if (takeType === TakeType.FRIENDSHIP) this.set(role.getAttrValue(RoleAttr.FriendShip) >= FriendHert, Money.FRIENDSHIP);
    else if (!item) this.set(model.tavernMainInfo.Integral >= Integral, Money.POINTS);
    else if (BagModel.ins().getGoodsNumByNo(item.itemNo) >= item.amount) this.set(true, item.itemNo);
    else if (RealYuanbao) this.set(role.getAttrValue(RoleAttr.RealYuanBao) >= RealYuanbao, Money.DIAMONDS);
    else this.set(false, item.itemNo);
  }

  private set(isCanTake: boolean, itemNo: number | string = '') {
    Object.assign(this, { isCanTake, itemNo });
  }
}
