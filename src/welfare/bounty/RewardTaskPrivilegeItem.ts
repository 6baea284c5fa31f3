/*
 * Shows one privilege, chosen by the id in its data, either with a price button or with the badge
 * of an active one. Ownership is read from RewardTaskModel's mainData at each dataChanged and is
 * not kept here. The price and the purchase both branch on YuanBao first and ChongZhiID second, so
 * the two methods have to be changed together, or the button would name one price and charge
 * another.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PropType } from '../../records/PropType';
import { MoneyType } from '../../role/MoneyType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleModel } from '../../role/RoleModel';
import { PrivilegeShopCtrl } from '../../shop/privilege/PrivilegeShopCtrl';
import { PrivilegeShopHelper } from '../../shop/privilege/PrivilegeShopHelper';
import { full, onPaper } from '../../ui/kit/look';
import { RewardTaskModel } from './RewardTaskModel';

const skin = {
  self: { is: 'Self', width: 336, height: 176 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { right: { source: 'kit/row-own' } } },
  imgIcon: { is: 'Picture', left: 12, top: 10, width: 64, height: 64, source: 'icon/funcicons/vip.png' },
  labName: { is: 'Label', ...onPaper.strong, left: 84, top: 12 },
  labTxt: { is: 'Label', ...onPaper.note, size: 19, left: 84, top: 42, width: 246 },
  list: { is: 'List', left: 14, bottom: 16, scale: 0.45, row: { gap: 8 } },
  btnBuy: { is: 'BlueButton', right: 12, bottom: 14, width: 124, height: 58 },
  imgBought: { is: 'Badge', right: 16, bottom: 26, text: '已激活', colour: 'green', scale: 1.1 },
} satisfies Parts<'left' | 'right'>;

/** One of the two privileges of the board: sold here, and marked while it runs. */
export class RewardTaskPrivilegeItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const row = PrivilegeShopHelper.getWishingPondDrawCnfByType(this.data), { common, advanced } = RewardTaskModel.ins().mainData;
    // An id without a row in the table leaves the item as it was.
    if (!row) return;
    const { imgIcon, labName, labTxt, list, btnBuy, imgBought } = this.ui, { YuanBao, ChongZhiID, RewardNo, Txt, Name2 } = row;
    // Every id but ComPrivilegeId is judged by the advanced flag, so the item fits just the two
    // ids that the board hands out.
    const isOwned = !!(this.data === Conf.RTConf.ComPrivilegeId ? common : advanced);
    btnBuy.visible = !isOwned;
    imgBought.visible = isOwned;
    imgIcon.greyed = !isOwned;
    labName.text = Name2;
    labTxt.runs = TextFlow(Txt);
    // Once owned, the same rewards are drawn by RewardTaskPrivilegeReward, which shades and ticks
    // them.
    list.rowClass = isOwned ? 'RewardTaskPrivilegeReward' : 'BasePropItemBig';
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
    btnBuy.icon = YuanBao ? (RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null) : null;
    btnBuy.label = YuanBao ? `${YuanBao}` : StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiID!));
  }

  private buy() {
    const { YuanBao, ChongZhiID } = PrivilegeShopHelper.getWishingPondDrawCnfByType(this.data)!;
    // Diamonds win if a row has both prices; a row with neither sends nothing.
    if (YuanBao) PrivilegeShopCtrl.ins().sendBuyMsg(this.data);
    else if (ChongZhiID) RoleCtrl.ins().pay(ChongZhiID);
  }
}
