import type { shop } from '../../build/types/messages';
import type { ShopItemLibData } from '../../build/types/tables';
import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { PathUtil } from '../framework/util/PathUtil';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Func } from '../gate/Func';
import { PropItemInfo } from '../records/PropItemInfo';
import { ePriceToCurrencyType } from '../role/ePriceToCurrencyType';
import { MoneyType } from '../role/MoneyType';
import { RoleAttr } from '../role/RoleAttr';
import { RoleHelper } from '../role/RoleHelper';
import { RoleModel } from '../role/RoleModel';

/** The price is an item. */
export const ITEM_PRICE = 11;

// Shops that share a tab, which is called after the first of them.
export const eJifenNo: readonly number[] = [1003, 1008, 1029];
export const eNoShowShopType: readonly number[] = [1004, 1007, 1012, 1014, 1025, 1027];
export const eDayShopType: readonly number[] = [1001, 1009, 1023, 1024];
/** What they sell waits for the player to come so far. */
export const eLimitNo: readonly number[] = [1016, 1017, 1018, 1019, 1020];
export const eGuildShopType: readonly number[] = [1002, 1028];
const groups = [eJifenNo, eNoShowShopType, eDayShopType, eLimitNo, eGuildShopType];

/** These have windows of their own. */
export const eNoActiveShopType: readonly number[] = [1021, 1022, 1026, 1030];
/** All that the small iOS package shows under review. */
export const eIosAuSmallOpenShopType: readonly number[] = [1001, 1009];
/** What a mini game hides under review. */
export const isMiniGmShopType: readonly number[] = [1023, 1005, 1004, 1007, 1012, 1014, 1025, 1027, 1002, 1003, 1008, 1028, 1029];

const GUILD_SHOP = 1002;
/** What can be bought all at once. */
const LIBRARY = 100101;

/** Moneys that a feature keeps, by the type of a price: its model, the path there. */
const KEPT_ELSEWHERE: Readonly<Record<number, readonly [model: string, ...path: string[]]>> = {
  18: ['GuildAdvModel', 'shopViewInfo', 'risk_cash'],
  24: ['ThemeActivityModel', 'CollectShopInfo', 'risk_cash'],
  29: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  43: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  50: ['LinkActSummonModel', 'shopViewInfo', 'risk_cash'],
  54: ['NationalDayActKFModel', 'nfeast_coin'],
  55: ['NationalDayActZTModel', 'nationalDayShopInfo', 'nhcoin'],
};

/** Where a shop stands among the tabs. */
interface ShopPlace {
  IsInAry: boolean;
  ShopTypeAry: readonly number[];
  ShopType: number;
}

/** What shops are paid with, by the type of a price or by the key of a money; and which of them belong together. */
export class ShopHelp {
  static currencyImgStr(price: number | string, itemNo = 0): string {
    if (price === ITEM_PRICE && itemNo) return PathUtil.getSmallIconPath(itemNo);
    const money = typeof price === 'string' ? RoleHelper.getMoneyId(price) : ePriceToCurrencyType[price];
    return RoleModel.ins().getRoleImgByAttr(money ?? MoneyType.Cash) ?? '';
  }

  /** How much of it the player has. */
  static currencyHadNum(price: number | string, itemNo = 0): number {
    if (typeof price === 'string') return RoleModel.ins().getAttrValue(RoleHelper.getAttrId(price) ?? -1) || 0;
    if (price === ITEM_PRICE) return itemNo ? BagModel.ins().getGoodsNumByNo(itemNo) : 0;
    const elsewhere = KEPT_ELSEWHERE[price];
    if (elsewhere) {
      const [model, ...path] = elsewhere;
      return path.reduce((at: any, name) => at?.[name], feature(model)) || 0;
    }
    const money = ePriceToCurrencyType[price];
    return money === undefined ? 0 : RoleModel.ins().getMoneyValue(money) || 0;
  }

  /** The group of a shop, and the shop that its tab is called after. The guild's shop stands alone until it has a second one. */
  static judgeShopIdInTab(shop: number): ShopPlace {
    const group = groups.find((one) => one.includes(shop));
    const isAlone = !group || (shop === GUILD_SHOP && !ActivateUtils.checkIsOpen(Func.EXPEDITION_SHOP));
    return isAlone ? { IsInAry: false, ShopTypeAry: [], ShopType: shop } : { IsInAry: true, ShopTypeAry: group, ShopType: group[0]! };
  }

  /** The rows of the library that the player may see; those of a tab alone are paid with one money. */
  static getShowCfg(tab = -1): { cnf: ShopItemLibData; id: number }[] {
    const grade = RoleModel.ins().getAttrValue(RoleAttr.Grade);
    return Object.entries(Conf.ShopItemLibData[LIBRARY] ?? {}).flatMap(([id, cnf]) => {
      const { IsShow, Grade: [from, to] = [0, Infinity], PriceType } = cnf;
      const isShown = !!IsShow && grade >= from && grade <= to && (tab < 0 || PriceType === tab + 1);
      return isShown ? [{ cnf, id: Number(id) }] : [];
    });
  }

  /** The types of the moneys that the player has too little of to buy all of these. */
  static getCost(rows: readonly ShopItemLibData[]): number[] {
    const sums: Record<number, number> = {};
    for (const { PriceType, Price, Discount = 10 } of rows) sums[PriceType] = (sums[PriceType] ?? 0) + (Price * Discount) / 10;
    return Object.keys(sums).map(Number).filter((type) => ShopHelp.currencyHadNum(type) < sums[type]!);
  }

  /** What this client can show: a newer server may sell more. */
  static known<G extends { readonly item_no?: number; readonly item_tag?: string }>(goods: readonly G[] = []): G[] {
    return goods.filter(({ item_no = 0, item_tag }) => (item_tag ? Conf.ItemVirtualData[item_tag] : Conf.ItemData[item_no]));
  }

  /** What is sold, as icons show it. */
  static shopInfo({ item_no, item_tag, item_cnt, idx }: shop.Goods): PropItemInfo {
    const item = item_tag ? PropItemInfo.createVirtualdItem(item_tag, item_cnt) : PropItemInfo.createCfgItem(item_no ?? 0, item_cnt)!;
    return Object.assign(item, { isCanClick: true, gridIdx: idx });
  }
}
