/*
 * Adds the icon of the good, its name and the amount held to the purchase window. It does so in
 * `refreshView`, which the parent's `open` calls once the row and the shop are stored.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { ShopHelp } from '../ShopHelp';
import { ShopBuyPopView2 } from './ShopBuyPopView2';

/** The same, with what is sold and how much of it the player has. */
export class ShopBuyNewPopView extends ShopBuyPopView2 {
  protected override refreshView(showLimit: boolean): void {
    super.refreshView(showLimit);
    const { sellItem, sellName } = this.ui, { item_no = 0, item_tag } = this.row!;
    const row = item_tag ? Conf.ItemVirtualData[item_tag] : Conf.ItemData[item_no];
    // For an unknown item or shop 0 the icon and the name are left as they were; the parent's part
    // is filled already.
    if (!row || !this.shopNo) return;
    // A good with an `item_tag` is counted among the moneys of the role, any other in the bag.
    const held = item_tag ? RoleModel.ins().getMoneyValue(RoleHelper.getMoneyId(item_tag) ?? -1) : BagModel.ins().getGoodsNumByNo(item_no);
    sellItem.data = ShopHelp.shopInfo(this.row!);
    const colour = ColorUtil.getColorByQuality(row.Rare);
    sellName.runs = TextFlow(StringUtils.format(Lang.SHOP_NUM, colour, PropItemInfo.getName(row), CommonUtils.transNum(held)));
  }
}
