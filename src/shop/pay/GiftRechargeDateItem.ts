/*
 * Draws one pack as a row of a list and starts its purchase. When the row gets new data,
 * `dataChanged` looks up the table row by the pack's id and sets the rewards, the remaining count
 * and the button from it. A tap leads to `buy`, which picks one of three ways to pay by the charge
 * id and the price. Both read the table row and the price through getters, so nothing derived is
 * kept from one call to the next.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { ConfirmBuyWin } from '../../ui/dialog/ConfirmBuyWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper } from '../../ui/kit/look';
import { GiftBagCtrl } from './GiftBagCtrl';
import { GiftBagModel, type Pack } from './GiftBagModel';
import { GiftShopHelper, PackKind } from './GiftShopHelper';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 154 },
  imgBack: { is: 'Picture', ...full, source: 'kit/paper-small' },
  labTitle: { is: 'Label', ...onPaper.heading, left: 24, top: 10 },
  badgeVip: { is: 'Badge', left: 176, top: 10, colour: 'purple' },
  strip: {
    is: 'RunningStrip', left: 22, top: 46, width: 430, height: 98, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } },
    },
  },
  grpLimit: {
    is: 'Group', right: 24, top: 16, width: 176, row: { gap: 4, alignX: 'middle' }, parts: {
      labLimit: { is: 'Label', ...onPaper.note }, labLeft: { is: 'Label', ...onPaper.good },
    },
  },
  btnBuy: { is: 'GoldButton', right: 24, bottom: 26, width: 176, height: 68 },
  imgSold: { is: 'Picture', right: 30, midY: 0, source: 'pay_sold_out_png' },
} satisfies Parts;

/** A pack: what is in it, what it costs, and how often it can still be bought. */
export class GiftRechargeDateItem extends BaseItemRender<Pack, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, this.buy);
  }

  /**
   * The id must have a row in the table. The `!` checks nothing at run time, and the callers read
   * fields at once, so a missing row makes them throw.
   */
  private get row() {
    return Conf.GiftPackageShop[this.data.id]!;
  }

  /**
   * A pack without `ChongZhiId` asks for charge 0. A price of 0 is read as free by the button
   * label and by `buy`.
   */
  private get price(): number {
    return PayConfigsHelper.getChargeRmb(this.row.ChongZhiId ?? 0);
  }

  protected override dataChanged(): void {
    const { labTitle, badgeVip, strip, list, grpLimit, labLimit, labLeft, btnBuy, imgSold } = this.ui, { row, price } = this;
    const { Title, RewardNo, Kind, Limit, VipLimit = 0, MaterialLimitType = 0 } = row;
    // With `Limit` 3 and 1 bought, 2 are left; with 4 bought, the clamp gives 0, not -1. A pack
    // counts as sold out only if it is limited, so an unlimited one stays on sale even at 0 left.
    const isLimited = GiftShopHelper.isLimited(row), left = Math.max(0, Limit - this.data.bought), isSold = isLimited && !left;
    labTitle.text = Title;
    // Shows only while the player is below the level: for `VipLimit` 3 it is there at level 2 and
    // gone at level 3.
    badgeVip.visible = VipLimit > RoleModel.ins().getAttrValue(RoleAttr.Vip);
    badgeVip.text = StringUtils.format(Lang.PACKS_VIP, VipLimit);
    // Has to come after the title is set, since the place depends on the width of that text.
    badgeVip.left = labTitle.left + labTitle.textWidth + 14;
    strip.isCentred = false;
    list.rows.replaceAll(PropType.getFirstRewardList(RewardNo));
    const materialLimits = [Lang.SHOP_LIMIT_LAB, Lang.SHOP_LIMIT_LAB1, Lang.SHOP_LIMIT_LAB2, Lang.SHOP_LIMIT_LAB3];
    // Only packs for material choose their words by `MaterialLimitType`, which must lie between 0
    // and 3; other kinds take the first entry.
    labLimit.text = materialLimits[Kind === PackKind.MATERIAL ? MaterialLimitType : 0]!;
    labLeft.text = `${left}`;
    grpLimit.visible = isLimited && !isSold;
    btnBuy.visible = !isSold;
    btnBuy.label = price ? StringUtils.format(Lang.COST_MONEY, price) : Lang.FREE;
    // Marks only free packs that can run out. An unlimited free pack would keep its mark for good.
    btnBuy.red = isLimited && !price;
    imgSold.visible = isSold;
    ItemRendererEffect.pullDownAuto(this);
  }

  private buy() {
    const { row, price, data: { id } } = this, { ChongZhiId, Limit, RewardNo } = row;
    // The order matters: no charge id means a plain request, a charge id with price 0 goes through
    // `requestBuyZero`, and only a real price reaches the dialog.
    if (!ChongZhiId) return GiftBagCtrl.ins().sendBuyGiftBag(id);
    if (!price) return RoleCtrl.ins().requestBuyZero(ChongZhiId, `giftpackage:${id}`);
    // Takes the count from the model at the moment of the tap, not from the row's data; a pack the
    // model does not know counts as never bought.
    const left = Limit - (GiftBagModel.ins().giftInfoMap[id]?.bought ?? 0);
    ConfirmBuyWin.show({
      title: 'img_biaoti_goumai_png',
      awardItems: PropType.getFirstRewardList(RewardNo),
      content: GiftShopHelper.isLimited(row) && left >= 0 ? StringUtils.format(Lang.BUY_TIMES_DESC, left) : undefined,
      btnLabels: [Lang.CANCEL, StringUtils.format(Lang.COST_MONEY, price)],
      // Buttons count from 0, so 1 is the one with the price. Cancel sends nothing.
      cbFun: (button) => button === 1 && GiftBagCtrl.ins().sendBuyCheckGiftBag(id),
    });
  }
}
