/*
 * Draws one privilege in two states: on sale, with its rewards, duration and price, or active,
 * with a badge and the time left. `dataChanged` picks the state from the fast hook's info in
 * `BattleModel` and the texts from the shop's config, by the id in `data`. The owner calls
 * `refresh` when new info has come and `refreshPrivilegeLbl` on its ticks, so the countdown moves
 * without the whole row being redrawn.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { RoleModel } from '../../role/RoleModel';
import { PrivilegeShopCtrl } from '../../shop/privilege/PrivilegeShopCtrl';
import { PrivilegeShopModel } from '../../shop/privilege/PrivilegeShopModel';
import { full, onPaper, small } from '../../ui/kit/look';
import { BattleModel } from '../campaign/BattleModel';
import { strong } from './vipTips';

/** Its time label names this one by the permanence of the fast hook's privilege. */
const FAST_HOOK = 2;
const FOR_EVER = 1;

/**
 * The height of 166 plus a gap of 20 makes the 186 by which `FastHookView` lowers its window when
 * this row is missing; change them together. `list` and `lblTime` overlap, which works because
 * they are never shown in the same state.
 */
const skin = {
  self: { is: 'Self', width: 600, height: 166 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-own' },
  bigItem: { is: 'BasePropItem', left: 22, midY: 0 },
  imgSign: { is: 'Picture', left: 26, midY: 0, width: 92, height: 92, source: 'icon/funcicons/vip.png' },
  lblName: { is: 'Label', ...onPaper.heading, size: 26, left: 140, top: 18 },
  lblTxt: { is: 'Label', ...onPaper.note, size: 20, left: 140, top: 54 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 140, top: 84, scale: 0.68, row: { gap: 12 } },
  lblForever: { is: 'Label', ...onPaper.note, size: 20, right: 22, top: 22 },
  lblTime: { is: 'Label', ...onPaper.strong, size: 22, left: 140, top: 104 },
  btnBuy: { is: 'GoldButton', ...small, right: 20, bottom: 22 },
  imgActive: { is: 'Badge', right: 20, midY: 0, colour: 'green', text: '已激活' },
} satisfies Parts;

/** The privilege that gives more fast hooks: sold here, and with its time while it runs. */
export class FastPrivilegeItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  /**
   * Set by the owner before the item is added; without it a tap on the link does nothing.
   */
  goToShop: (() => void) | undefined;

  refresh(): void {
    this.dataChanged();
  }

  /**
   * Permanence comes first, then the seconds left; at 0 the time is empty and the bare caption
   * remains.
   */
  refreshPrivilegeLbl(left: number): void {
    const isForEver = PrivilegeShopModel.ins().getForever(FAST_HOOK).is;
    const time = isForEver ? Lang.FOREVER : left ? DateUtils.getFormatBySecond(left, Span.TWO_UNITS) : '';
    this.ui.lblTime.runs = TextFlow(Lang.FAST_PRIVILE_TIME + strong(time));
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, this.buy);
    this.addEUIEvent(this.ui.lblTime, 'link', () => this.goToShop?.());
  }

  protected override dataChanged(): void {
    const { OpenPrivilege = 0, PrililegeLeftTime = 0 } = BattleModel.ins().fastHookInfo ?? {}, isOn = !!OpenPrivilege;
    const { lblName, lblTxt, bigItem, imgSign, list, lblForever, lblTime, btnBuy, imgActive } = this.ui;
    const row = Conf.PrivilegeShopData[this.data]!;
    // A time still running outranks permanence for the label of the offer: with `left` above 0,
    // `isForEver` is false even if `is` or `buy` holds.
    const left = GameSceneModel.ins().getLeftTime(PrililegeLeftTime), { is, buy } = PrivilegeShopModel.ins().getForever(this.data);
    const isForEver = (is || buy) && !left, [first, ...others] = PropType.getRewardList(row.RewardNo);
    lblName.text = row.Name2;
    lblTxt.runs = TextFlow(row.Txt);
    // The first reward of the row is the large picture, the others go to the small list; with a
    // single reward that list is empty.
    bigItem.data = first;
    list.rows.replaceAll(others);
    // These two groups of parts swap places, and a new part must join one of them or it stays
    // visible in both states.
    for (const part of [imgActive, lblTime, imgSign]) part.visible = isOn;
    for (const part of [bigItem, list, lblForever, btnBuy]) part.visible = !isOn;
    const time = `${Lang.MAIL_TIME_TIP}：${DateUtils.getFormatBySecond(row.Time, Span.LARGEST_UNIT)}`;
    lblForever.text = isForEver || row.Kind === FOR_EVER ? Lang.SHOP_LIMIT_FOREVER_LAB : time;
    // A price in `YuanBao` wins and shows its icon and number. Without one the row must have a
    // `ChongZhiID`, from which the price in money is read, and the icon is cleared.
    btnBuy.icon = row.YuanBao ? (RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null) : null;
    btnBuy.label = row.YuanBao ? `${row.YuanBao}` : StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(row.ChongZhiID!));
    this.refreshPrivilegeLbl(left);
  }

  /**
   * Chooses the way of paying in the same order as the label, so the player pays in what the
   * button names. With neither value set nothing is sent.
   */
  private buy() {
    const { YuanBao, ChongZhiID } = Conf.PrivilegeShopData[this.data]!;
    if (YuanBao) PrivilegeShopCtrl.ins().sendBuyMsg(this.data);
    else if (ChongZhiID) RoleCtrl.ins().pay(ChongZhiID);
  }
}
