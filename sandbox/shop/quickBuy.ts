/*
 * Sells items and currencies straight from a table, some of them limited to so many a month.
 * Message 480 tells how many are left and 481 buys. Both go through `leftOf`, which also starts a
 * new count once the old month is over, so it has to run before `bought` is read or raised.
 */
import { RoleHelper } from '../../src/role/RoleHelper';
import { ePriceToCurrencyType } from '../../src/role/ePriceToCurrencyType';
import { give } from '../bag/bag';
import { tables } from '../data';
import type { Player } from '../Player';
import { nextMonth } from '../pve/days';
import { refuse } from '../Refusal';
import { gain, pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** How often the player has bought what is limited, and until when that counts. */
    quickBuys: { until: number; bought: Record<number, number> };
  }
}

export const quickBuys = slice('quickBuys', () => ({ until: 0, bought: {} }));

const MOST = 9999;
const SOLD_OUT = 5179;
const attrOf = (money = -1) => RoleHelper.getMoneyAttrKey(money) ?? refuse(203);

function leftOf({ state: { quickBuys: own }, world }: Player, no: number): number {
  const offer = tables.ShopQuickBuyData[no];
  if (own.until <= world.now) Object.assign(own, { until: nextMonth(world), bought: {} });
  // An unknown offer has none left. One without MonthCnt is not counted in `bought`, so its answer
  // stays at `MOST`.
  return offer ? (offer.MonthCnt ?? MOST) - (own.bought[no] ?? 0) : 0;
}

export default handlers({
  480: (player, { quickbuy_no }) => ({ quickbuy_no, leftbuy_cnt: leftOf(player, quickbuy_no) }),

  481: (player, { quickbuy_no, cnt }) => {
    const offer = tables.ShopQuickBuyData[quickbuy_no] ?? refuse(203);
    const { ItemNo: no, ItemTag = '', ItemCnt, PriceType, Price, Discount = 10, MonthCnt } = offer;
    if (!(cnt > 0 && cnt <= MOST)) refuse(203);
    if (cnt > leftOf(player, quickbuy_no)) refuse(SOLD_OUT);
    if (MonthCnt) player.state.quickBuys.bought[quickbuy_no] = (player.state.quickBuys.bought[quickbuy_no] ?? 0) + cnt;
    // Discount is in tenths, with 10 as the full price: Price 50, Discount 8 and cnt 3 cost 50 * 8
    // * 3 / 10 = 120.
    pay(player, attrOf(ePriceToCurrencyType[PriceType]), (Price * Discount * cnt) / 10);
    const count = ItemCnt * cnt;
    if (no) give(player, no, count);
    else gain(player, attrOf(RoleHelper.getMoneyId(ItemTag)), count);
    player.push(24, { show_type: 0, rinfo: [no ? { tagtype: 'item', no, count } : { tagtype: ItemTag, count }] });
    return { quickbuy_no, cnt };
  },
});
