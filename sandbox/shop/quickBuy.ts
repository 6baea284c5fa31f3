import { RoleHelper } from '../../src/role/RoleHelper';
import { ePriceToCurrencyType } from '../../src/role/ePriceToCurrencyType';
import { give } from '../bag/bag';
import { tables } from '../data';
import { refuse } from '../Refusal';
import { gain, pay } from '../role/role';
import { handlers } from '../rules';

const MOST = 9999;
const attrOf = (money = -1) => RoleHelper.getMoneyAttrKey(money) ?? refuse(203);

export default handlers({
  480: (_, { quickbuy_no }) => ({ quickbuy_no, leftbuy_cnt: quickbuy_no in tables.ShopQuickBuyData ? MOST : 0 }),

  481: (player, { quickbuy_no, cnt }) => {
    const offer = tables.ShopQuickBuyData[quickbuy_no] ?? refuse(203);
    const { ItemNo: no, ItemTag = '', ItemCnt, PriceType, Price, Discount = 10 } = offer;
    if (!(cnt > 0 && cnt <= MOST)) refuse(203);
    pay(player, attrOf(ePriceToCurrencyType[PriceType]), (Price * Discount * cnt) / 10);
    const count = ItemCnt * cnt;
    if (no) give(player, no, count);
    else gain(player, attrOf(RoleHelper.getMoneyId(ItemTag)), count);
    player.push(24, { show_type: 0, rinfo: [no ? { tagtype: 'item', no, count } : { tagtype: ItemTag, count }] });
    return { quickbuy_no, cnt };
  },
});
