/*
 * Draws one money or item as picture, amount and perhaps an add button, and decides what a tap on
 * it opens. A record with an `id` is an item, any other a money; both paths settle the button
 * first and end in `show`, which fills the parts and fits the width. The same drawing runs again
 * on the signals named in `addEvents`, so amounts follow the player's holdings. Taps for more of
 * most moneys go up to the bar, if one was set.
 */
import type { Parts, Touch } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin } from '../dialog/ConfirmBuyUseMonWin';
import { colours } from '../kit/look';
import { moneySkin } from '../kit/MoneySlot';
import { uiHooks } from '../uiHooks';
import type { CommonMoneyBar } from './CommonMoneyBar';
import { CommonMoneyBarEvent } from './CommonMoneyBarEvent';
import { isShopShown } from './isShopShown';
import type { MoneyCompare, MoneyRecord } from './MoneyRecord';

/** So much of the league's money opens its grand fight. */
const GRAND = 200;

const skin = { ...moneySkin, self: { is: 'Self', height: 48 } } satisfies Parts;
/** From its edge to the words, and from them to the other edge. */
const BEFORE = 48;
/**
 * Room at the right without a button; `BUTTON` takes its place when there is one.
 */
const AFTER = 18;
const BUTTON = 46;
/**
 * The least widths. Words 60 wide give 48 + 60 + 18 = 126, so 130 is used; with a button, words 90
 * wide give 48 + 90 + 46 = 184, which passes 176.
 */
const LEAST = { alone: 130, withButton: 176 };

/** How much the player has of a money or an item, always up to date. It can hold that against what he needs. */
export class CommonMoneyBarItem extends BaseItemRender<MoneyRecord, typeof skin> {
  static override skin: object = skin;
  /** The bar that hears of taps; none for one that stands alone. */
  myDispatcher: CommonMoneyBar | null = null;
  showGetWay = false;

  /** Has the player what the record asks for? If not, he learns it, unless `tip` is off. */
  static checkEnough({ id, moneyType, compareParams }: MoneyRecord, tip = true): boolean {
    // A record that asks for nothing counts as not enough, which also makes the bar's check of all
    // records false.
    if (!compareParams) return false;
    const { num: needNum } = compareParams;
    return ConfirmBuyUseMonWin.checkEnough(id ? { itemNo: id, needNum } : { type: moneyType, needNum }, tip);
  }

  setEventDispatcher(bar: CommonMoneyBar): void {
    this.myDispatcher = bar;
  }

  showButton(on: boolean): void {
    const { isMiniGame, isH5SDK, isAuditing } = AppVars;
    // The button needs the wish of the record and none of the three flags set.
    this.ui.btnAdd.visible = on && !isMiniGame && !isH5SDK && !isAuditing;
  }

  showMoney(): void {
    // A record without a type stands for Cash.
    const { moneyType: type = MoneyType.Cash, bShowAddBtn = false, showGetWay = false } = this.data;
    const held = RoleModel.ins().getMoneyValue(type);
    this.showGetWay = showGetWay;
    // Must come before `show`, which reads the button's visibility to work out the width.
    this.showButton(bShowAddBtn && (type !== MoneyType.RealYuanBao || maySell()));
    this.show(RoleModel.ins().getRoleImgByAttr(type) ?? null, held);
    // Sent on each drawing of this money, not just when the limit is crossed: 199 sends false, 200
    // sends true.
    if (type === MoneyType.LeagueCash) MessageCenter.ins().dispatch('change_dianfeng_cash', held >= GRAND);
  }

  showItem(): void {
    const { id = 0, bShowAddBtn = false, showGetWay = false } = this.data;
    // A tap on an item does not ask which part was hit, so an add button makes the whole slot lead
    // to the ways of getting it.
    this.showGetWay = showGetWay || bShowAddBtn;
    this.showButton(bShowAddBtn);
    this.show(PathUtil.getSmallIconPath(id), uiHooks.itemsHeld(id));
  }

  /** A styled text that holds an amount against what is needed. */
  getCompareStr(held: number, { num, showCompareType, colorType, isCostDetailsNum, needNumColor }: MoneyCompare): string {
    // The paper colours need a slot without its back and a `colorType` other than 2.
    const { good, bad } = colorType === 2 || !this.data.NoshowBack ? colours.ink : colours.paper;
    // Holding exactly `num` is good.
    const colour = held < num ? bad : good;
    // `isCostDetailsNum` keeps the needed number unshortened.
    const [short, needed] = [CommonUtils.transNum(held, 2), isCostDetailsNum ? num : CommonUtils.transNum(num, 2)];
    if (showCompareType === 1) return StringUtils.format(Lang.STRING_FORMAT2, colour, needed);
    if (showCompareType === 2) return StringUtils.format(Lang.COMMON_MONEY_TIP_1, colour, short, needed);
    if (showCompareType === 3) return StringUtils.format(Lang.STRING_FORMAT2, colour, held);
    if (showCompareType === 4) return needNumColor ? StringUtils.format(Lang.STRING_FORMAT2, needNumColor, num) : `${num}`;
    // Type 0, a missing type and unknown ones show the held amount alone, without colour codes.
    return short;
  }

  override dataChanged(): void {
    if (!this.data) return;
    // An `id` of 0 counts as none and falls through to the money.
    if (this.data.id) this.showItem();
    else this.showMoney();
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
    const held = [...RoleModel.ins().on('ATTRS_CHANGED', 'UPDATE_MONEY_BAR'), ...uiHooks.itemsChanged()];
    this.refreshOn(this.dataChanged, ...held, 'NationalDayActKFModel.postInfo', 'NationalDayActKFModel.postBuy');
  }

  private show(icon: string | null, held: number) {
    const { imgBack, imgMoney, labMoney, btnAdd } = this.ui;
    const { NoshowBack = false, textColor, compareParams } = this.data;
    const isOnPaper = NoshowBack && compareParams?.colorType !== 2;
    imgBack.visible = !NoshowBack;
    imgMoney.source = icon;
    // `textColor` wins over the ground's own colour.
    labMoney.colour = textColor ?? (isOnPaper ? colours.paper : colours.ink).word;
    labMoney.runs = TextFlow(compareParams ? this.getCompareStr(held, compareParams) : CommonUtils.transNum(held, 2));
    // A button sets the room whether or not the back is shown. With neither, the slot ends where
    // its words end.
    const [after, least] = btnAdd.visible ? [BUTTON, LEAST.withButton] : NoshowBack ? [0, 0] : [AFTER, LEAST.alone];
    // Measured after the words are set, since the width rests on `textWidth`.
    this.width = Math.max(least, Math.ceil(BEFORE + labMoney.textWidth + after));
  }

  private tapped({ hit }: Touch) {
    const { id, moneyType = MoneyType.Cash } = this.data;
    // Items go first: the picture and the button matter for moneys only.
    if (id) this.itemTapped(id);
    else if (this.ui.imgMoney.holds(hit)) utilHooks.showVirtualTips(moneyType);
    else if (this.myDispatcher) this.getMore(moneyType, this.myDispatcher);
  }

  private itemTapped(id: number) {
    if (this.showGetWay) Vopen('ItemGetWayView', id);
    else utilHooks.showItemTipsByNo(id);
  }

  private getMore(money: number, bar: CommonMoneyBar) {
    const isClosed = uiHooks.isShopClosed() || !!AppVars.isAuditing;
    if (money === MoneyType.Cash) {
      if (!isClosed) Vopen('DotMoreView');
    } else if (money === MoneyType.RealYuanBao) {
      // Recharging also needs the shop to be shown; more Cash needs only that it is not closed.
      if (!isClosed && isShopShown()) uiHooks.recharge();
    } else bar.raise(CommonMoneyBarEvent.CLICK_ADD_MONEY, money);
  }
}

/**
 * Defined below the class but read only when a slot draws, by which time the module has been
 * evaluated.
 */
const maySell = () => isShopShown() && !AppVars.isSeaAuditing;
