/*
 * Sells what is otherwise paid for with money for coupon items, and hands it over with the same
 * `giveGoods` as a paid order.
 */
import { take } from '../bag/bag';
import { tables } from '../data';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { checkSale, giveGoods, priceOf } from './orders';

export default handlers({
  /** Pays with coupons. */
  739: (player, { itemNo, chargeId, extraData }) => {
    const price = priceOf(chargeId);
    if (!price || tables.PayData[chargeId]?.NoCoupon || !tables.ItemCfgData.ChongzhiItems.includes(itemNo)) refuse(203);
    checkSale(player, chargeId, extraData);
    const { CouponRate = 100 } = tables.ItemData[itemNo]?.RelaKey ?? {};
    // Rounded up: a price of 5 at a rate of 150 takes 8 coupons, not 7.5.
    take(player, itemNo, Math.ceil((price * CouponRate) / 100));
    giveGoods(player, chargeId, extraData);
  },
});
