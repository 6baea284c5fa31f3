/*
 * Works out from the tables what refreshing a shop costs and whether the player should be warned
 * first; ShopView uses both before it sends a refresh.
 */
import type { ShopRefreshData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import type { CostInfo } from '../../ui/cost/Cost';
import { ITEM_PRICE } from '../ShopHelp';
import type { Goods } from '../ShopModel';

const DAILY = 1001;
const ARTS = 1010;
/**
 * Stands in for shops without a row: the -1 hides the paid button, and the empty RefreshCnt gives
 * a price of 0.
 */
const never: ShopRefreshData = { ConsumeRefreshItem: 2, RefreshCnt: {}, RefreshMaxCnt: -1 };

export const refreshRow = (shop: number): ShopRefreshData => Conf.ShopRefreshData[shop] ?? never;

/** What the next refresh costs after so many. */
export function refreshCost(shop: number, done = 0): CostInfo {
  const { ConsumeRefreshItem: type, PriceItemNo, RefreshCnt } = refreshRow(shop), last = Object.keys(RefreshCnt).length - 1;
  // Prices are keyed from 0 and the last one holds for all later refreshes: with keys 0 to 3, done
  // = 7 takes key 3.
  const needNum = RefreshCnt[Math.min(done, last)]?.NeedRealYuanBao ?? 0, money = ePriceToCurrencyType[type];
  return { needNum, ...(type === ITEM_PRICE && PriceItemNo ? { itemNo: PriceItemNo } : money !== undefined && { type: money }) };
}

/** What a player is asked first who would lose a rare good; empty where none is there. */
export function questionBefore(shop: number, all: readonly Goods[]): string {
  // Goods that are sold out cannot be lost, so they raise no question.
  const goods = all.filter(({ leftbuy_cnt }) => leftbuy_cnt !== 0), nos = goods.map(({ item_no = 0 }) => item_no);
  if (shop === DAILY) {
    const row = Conf.ItemData[nos.find((no) => no in Conf.ShopDayRefSure) ?? 0];
    return row ? StringUtils.format(Lang.SHOP_ITEM_NOBUY_REF_TIP_1001, ColorUtil.getColorByQuality(row.Rare), row.ItemName) : '';
  }
  if (shop !== ARTS) return '';
  // A recommended good is asked about before a rare one, so one question appears at most.
  if (goods.some(({ recommend }) => recommend)) return Lang.SHOP_ITEM_NOBUY_REF_TIP_1013;
  const isRare = Object.values(Conf.PotentialIll).some((art) => art.isRare && nos.includes(art.ItemNo));
  return isRare ? Lang.SHOP_ITEM_NOBUY_REF_TIP_1010 : '';
}
