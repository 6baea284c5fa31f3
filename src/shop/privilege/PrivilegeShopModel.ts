import type { privilege_shop } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { PrivilegeShopHelper } from './PrivilegeShopHelper';

export type Privilege = privilege_shop.ShopInfo;

/** "Don't remind me" is kept under it and the number. */
export const PrivilegeTipsKey = 'PrivilegeTipsKey';
/** Those that remind the player when they have run out. */
export const PrivilegeTipsType: readonly number[] = [2, 5, 6, 7];

const leftOf = ({ end_time = 0 }: Privilege) => GameSceneModel.ins().getLeftTime(end_time);
const rankOf = ({ shop_id }: Privilege) => PrivilegeShopHelper.getWishingPondDrawCnfByType(shop_id)?.Rank ?? 0;

/** What can be bought comes first, then what runs, then what has ended. */
function inOrder(a: Privilege, b: Privilege): number {
  if (!a.buy_cnt !== !b.buy_cnt) return a.buy_cnt ? 1 : -1;
  const [left, other] = a.buy_cnt ? [leftOf(a), leftOf(b)] : [0, 0];
  if (left && other) return left - other;
  return Number(!left) - Number(!other) || rankOf(a) - rankOf(b);
}

/** The advantages that the player has bought for a time. */
export class PrivilegeShopModel extends BaseModel {
  private info: Privilege[] = [];

  onPrivilegeSuc({ shop_info = [] }: Partial<privilege_shop.S2c_Privilege_Shop>): void {
    this.info = shop_info.toSorted(inOrder);
    this.dispatch('REFRESH', true);
  }

  getInfo(): readonly Privilege[] {
    return this.info;
  }

  /** Its place and the thing itself; -1 where there is none. */
  getInfoById(id: number): [index: number, info: Privilege | undefined] {
    const index = this.info.findIndex(({ shop_id }) => shop_id === id);
    return [index, this.info[index]];
  }

  /** Does it last for ever, or will it after one more purchase? */
  getForever(id: number): { is: boolean; buy: boolean } {
    const { buy_cnt = 0, permanent_cnt = 0 } = this.getInfoById(id)[1] ?? {};
    return { is: !!permanent_cnt && buy_cnt >= permanent_cnt, buy: !!permanent_cnt && buy_cnt + 1 >= permanent_cnt };
  }

  onBuySuc({ shop_info }: privilege_shop.S2c_Privilege_Shop_Buy): void {
    const [index, before] = this.getInfoById(shop_info.shop_id);
    if (before) {
      if (shop_info.buy_cnt > before.buy_cnt) CommonUtils.saveCheckBState(PrivilegeTipsKey + shop_info.shop_id, false);
      this.info[index] = shop_info;
    }
    this.dispatch('BUY', true);
  }
}
