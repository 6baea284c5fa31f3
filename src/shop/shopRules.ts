import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { Log } from '../framework/util/Log';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Vopen } from '../framework/view/ViewMgr';
import { MoneyType } from '../role/MoneyType';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import type { CommonMoneyBar } from '../ui/money/CommonMoneyBar';
import { Toast } from '../ui/toast/Toast';
import type { Goods } from './ShopModel';

/** In `CurrencyDisplay` moneys have lower numbers, and items higher ones. */
const FIRST_ITEM = 100;
/** These can be got at once. */
const withAdd = [MoneyType.RealYuanBao, MoneyType.Cash];

/** Is the function of a shop open? The player is told if it is not. */
export function shopHadOpen(shop: number, tell = true): boolean {
  const row = Conf.ShopData[shop];
  if (!row) {
    console.error(Log.LangLog[1222], shop);
    return false;
  }
  const isOpen = !row.ShopOpenId || ActivateUtils.checkIsOpen(row.ShopOpenId);
  if (!isOpen && tell) Toast.popTip(Lang.FUNCTION_LOCKED);
  return isOpen;
}

/** Lets the player buy a good of any shop; `limit` says how many he can at most. */
export function showBuyView(goods: Goods, shop: number, limit = true): void {
  if ((goods.vip_limit ?? 0) > RoleModel.ins().getAttrValue(RoleAttr.Vip)) return Toast.popTip(Lang.SHOP_LIMIT_MSG);
  if (goods.leftbuy_cnt !== 0) Vopen('ShopBuyNewPopView', goods, shop, limit);
}

/** Shows what a shop is paid with. */
export function refreshMoneyBar(bar: CommonMoneyBar, shop: number): void {
  const shown = Conf.ShopData[shop]?.CurrencyDisplay ?? [];
  bar.initMoneyTypes(shown.filter((one) => one < FIRST_ITEM), withAdd);
  bar.showBagItems(shown.filter((one) => one > FIRST_ITEM), [], true);
}
