/*
 * Draws one row of the privilege shop and starts its purchase. Each change of data fills in what
 * the table says, then picks one of four looks: for ever, sold out, running with a countdown, or
 * for sale. All of them end in showBuy, which shows either the button with its price or the badge.
 * A tap goes to buy, which pays with money or diamonds, or leads the player to where diamonds are
 * sold.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { PrivilegeShopCtrl } from './PrivilegeShopCtrl';
import { PrivilegeShopHelper } from './PrivilegeShopHelper';
import { type Privilege, PrivilegeShopModel } from './PrivilegeShopModel';

/** A pack that comes back, no privilege. */
const PACK = 1;
/**
 * A kind of tag, matching type1 of PrivilegeShopTag. It has nothing to do with PACK, which is a
 * shop_id that happens to be the same number.
 */
const FOR_EVER = 1;
/**
 * Being below zero, it would also pass a plain "limit_cnt <= 0", so each test for sold out has to
 * rule it out as well.
 */
const NO_LIMIT = -1;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 200 },
  imgBack: rowBack,
  grpHero: {
    is: 'Group', left: 8, top: 8, width: 138, height: 184, clip: 'box', parts: {
      imgScene: { is: 'Picture', width: 138, height: 184, source: 'kit/row-ink' },
      imgHero: { is: 'Picture', midX: 0, top: -24, width: 236, height: 292 },
    },
  },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 162, top: 14 },
  labTxt: { is: 'Label', ...onPaper.note, size: 21, left: 162, top: 56, width: 260 },
  list: { is: 'List', rowClass: 'BasePropItemBig', left: 162, bottom: 16, scale: 0.5, row: { gap: 8 } },
  tag: { is: 'PrivilegeShopTag', right: 14, top: 12 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, right: 16, bottom: 94 },
  imgDone: { is: 'Badge', right: 16, bottom: 34, height: 38, colour: 'green' },
  btnBuy: { is: 'GoldButton', ...small, right: 16, bottom: 22 },
} satisfies Parts;

/** A privilege: its price, or how long it still runs. */
export class PrivilegeShopItem extends BaseItemRender<Privilege, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const { imgHero, labName, labTxt, list, imgDone, labTime, tag } = this.ui, { shop_id, limit_cnt, end_time = 0 } = this.data;
    const row = PrivilegeShopHelper.getWishingPondDrawCnfByType(shop_id);
    // showBuy and buy assume that the table row exists; this return keeps showBuy from running
    // without one.
    if (!row) return;
    const { is, buy } = PrivilegeShopModel.ins().getForever(shop_id), isPack = shop_id === PACK;
    imgHero.source = `icon/npc/${row.Hero}.png`;
    labName.text = row.Name2;
    labTxt.runs = TextFlow(row.Txt);
    list.rows.replaceAll(PropType.getRewardList(row.RewardNo));
    tag.data = row.Kind;
    imgDone.text = isPack ? '已售罄' : Lang.ACTIVE_STATE_DONE;
    // Has to come before the branches, since showForEver and the running branch write to the same
    // label afterwards.
    showTimeLeft(labTime, 0);
    if (is) return this.showForEver();
    // Sold out with no end_time: the badge alone, no countdown. A limit_cnt of 0 with an end_time
    // goes on to the next test, and so does -1.
    if (limit_cnt !== NO_LIMIT && limit_cnt <= 0 && !end_time) this.showBuy(false);
    else if (GameSceneModel.ins().getLeftTime(end_time) > 0) {
      this.showBuy(false);
      const words = `${isPack ? Lang.LEFT_TIME_DOWN : Lang.LEFT_TIME_DOWN2}{0}`;
      // When the time is up the whole list is asked for again, so that the row gets fresh data
      // instead of working out its own next state.
      showTimeLeft(labTime, end_time, { words, style: Span.LARGEST_UNIT, done: () => PrivilegeShopCtrl.ins().sendPrivilegeMsg() });
    } else {
      // The order matters: showForEver hides the button, and showBuy(true) brings it back while
      // the tag and the words "for ever" stay. With permanent_cnt 12 and buy_cnt 11, one more
      // purchase reaches 12, so the row is still for sale but already promises to last.
      if (buy) this.showForEver();
      this.showBuy(true);
    }
    ItemRendererEffect.pullDownAuto(this);
  }

  private showForEver() {
    const { tag, imgDone, labTime } = this.ui;
    tag.data = FOR_EVER;
    imgDone.text = Lang.ACTIVE_STATE_DONE;
    labTime.text = Lang.LEFT_TIME_DOWN2 + Lang.FOREVER;
    this.showBuy(false);
  }

  /**
   * The button with its tag and the badge exclude each other. A YuanBao other than 0 is a price in
   * diamonds with their icon; otherwise the price in money is looked up by ChongZhiID and the icon
   * is cleared, as the row may have shown another privilege before.
   */
  private showBuy(on: boolean) {
    const { btnBuy, tag, imgDone } = this.ui;
    const { YuanBao, ChongZhiID } = PrivilegeShopHelper.getWishingPondDrawCnfByType(this.data.shop_id)!;
    btnBuy.visible = tag.visible = on;
    imgDone.visible = !on;
    btnBuy.icon = YuanBao ? (RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null) : null;
    btnBuy.label = YuanBao ? `${YuanBao}` : StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiID!));
  }

  private buy() {
    const { shop_id, limit_cnt } = this.data, { YuanBao, ChongZhiID } = PrivilegeShopHelper.getWishingPondDrawCnfByType(shop_id)!;
    // The button can be visible while the limit is used up, because dataChanged also looks at
    // end_time; the player is then told so and nothing is sent.
    if (limit_cnt <= 0 && limit_cnt !== NO_LIMIT) return Toast.popTip(Lang.BUY_LIMIT_SHOW);
    if (!YuanBao) return RoleCtrl.ins().pay(ChongZhiID!);
    // Having exactly the price is enough. With less, no request goes out: the recharge window
    // opens and a toast gives the reason.
    if (RoleModel.ins().getAttrValue(RoleAttr.RealYuanBao) >= YuanBao) return PrivilegeShopCtrl.ins().sendBuyMsg(shop_id);
    Vopen('RechargeJumpView');
    Toast.popTip(Lang.REAL_YUAN_BAO_NOT_ENOUGH);
  }
}
