import { BagModel } from '../bag/BagModel';
import { PathUtil } from '../framework/util/PathUtil';
import { MoneyType } from '../role/MoneyType';
import { RoleHelper } from '../role/RoleHelper';
import { RoleModel } from '../role/RoleModel';
import { ePriceToCurrencyType } from '../role/ePriceToCurrencyType';

/** The price is an item. */
const ITEM = 11;

/** What shops are paid with: by the type of a price, or by the key of a money. */
export class ShopHelp {
  static currencyImgStr(price: number | string, itemNo = 0): string {
    if (price === ITEM && itemNo) return PathUtil.getSmallIconPath(itemNo);
    const money = typeof price === 'string' ? RoleHelper.getMoneyId(price) : ePriceToCurrencyType[price];
    return RoleModel.ins().getRoleImgByAttr(money ?? MoneyType.Cash) ?? '';
  }

  /** How much of it the player has. */
  static currencyHadNum(price: number | string, itemNo = 0): number {
    if (typeof price === 'string') return RoleModel.ins().getAttrValue(RoleHelper.getAttrId(price) ?? -1) || 0;
    if (price === ITEM) return itemNo ? BagModel.ins().getGoodsNumByNo(itemNo) : 0;
    const money = ePriceToCurrencyType[price];
    return money === undefined ? 0 : RoleModel.ins().getMoneyValue(money) || 0;
  }
}
