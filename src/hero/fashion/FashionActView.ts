/*
 * Shows the current sales in a window with tabs, one sale open at a time. open takes the sorted
 * sales and chooses the first, or closes the window when there is none. choose draws what the sale
 * itself holds through onData and asks the server for the hero's skins; showOwned sets the pay
 * button and the owned mark when that reply comes. _actInfo holds the open sale and lastIndex its
 * place in _actArr, or -1 once the list has dropped it. When new sales arrive, refreshSales finds
 * the open one again by its sell_no.
 */
import { type RowTap, type Touch, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { MoneyType } from '../../role/MoneyType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { HeroHelper } from '../HeroHelper';
import { FashionActViewSkin } from './FashionActViewSkin';
import { FashionCtrl } from './FashionCtrl';
import { FashionModel } from './FashionModel';
import type { FashionTabItem, SaleTab } from './FashionTabItem';
import { SkinDisplay } from './SkinDisplay';
import { GetFashionActType, type SkinReply, SkinType } from './skinTypes';

const SALE_RED = 23201;

/** The skins that are for sale, one at a time. */
export class FashionActView extends BaseWin<typeof FashionActViewSkin> {
  static override skin = FashionActViewSkin;
  static override readonly funcId = Func.FASHION_OFFER;

  /**
   * This and the countdown take this.ui while the fields are initialised, so the base constructor
   * must already have built the parts.
   */
  private readonly display = new SkinDisplay(this.ui);
  private readonly countdown = new TimeDownController(this.ui.lblTime);
  private _actArr: SaleTab[] = [];
  private _actInfo!: SaleTab;
  private lastIndex = -1;

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = FashionModel.ins();
    this.addEUIEvent(ui.listTab, 'rowTap', ({ data }: { data: RowTap<SaleTab> }) => this.onBarItemTap(data.index));
    this.addTouchEvent(ui.btnStroy, () => this.display.openStory());
    this.addTouchEvent(ui.btnPlay, () => this.display.tryOn());
    this.addTouchEvent(ui.btnPreview, this.togglePreview);
    this.addTouchEvent(ui.btnDetail, this.openBook);
    // Reads _actInfo at the moment of the tap, so the handler set up once here pays for whichever
    // sale is open by then.
    this.addTouchEvent(ui.btnCharge, () => RoleCtrl.ins().pay(this._actInfo.chongzhi_id));
    this.addTouchEvent(ui.grpFree, () => FashionCtrl.ins().sendGetFreeReward(this._actInfo.sell_no));
    // While the skin stands alone, a tap that endsAloneAt accepts brings the rest of the window
    // back.
    this.addTouchEvent(ui.grpContent, (touch: Touch) => this.display.endsAloneAt(touch) && this.togglePreview());
    ui.cmnTopBar.initMoneyTypes([MoneyType.RealYuanBao]);
    this.observe(model.postBuyFashion, () => this.closeSelf());
    this.observe(model.postGetFree, this.refreshSales);
    this.observe(model.postFashionData, this.showOwned);
    model.onEv('SALES', this.refreshSales, this);
  }

  override open(): void {
    super.open();
    RedPointModel.ins().setLoginShieldRP(SALE_RED);
    this.takeSales();
    const [first] = this._actArr;
    if (!first) return this.closeSelf();
    this.lastIndex = 0;
    this.choose(first);
    this.markFirst();
  }

  override close(): void {
    super.close();
    const { backBtn } = this.ui;
    this.countdown.stop();
    this.display.close();
    Tween.stop(backBtn);
  }

  /**
   * The rows of the list are not there yet right after open, so the first mark waits three frames.
   * By then the window may be closed again, which the check of stage catches.
   */
  @delayFrame(3)
  private markFirst(): void {
    if (this.stage) this.showMarks();
  }

  // The sales

  private takeSales() {
    const { listTab, grpTab } = this.ui;
    // Lower sort comes first and sell_no settles ties: (sort 1, no 5), (sort 1, no 3), (sort 0, no
    // 9) become 9, 3, 5.
    this._actArr = FashionModel.ins().getActInfo().sinfo.sort((a, b) => a.sort - b.sort || a.sell_no - b.sell_no);
    listTab.rows.replaceAll(this._actArr);
    grpTab.visible = this._actArr.length > 1;
  }

  /** A sale that is over stays before the eyes of the player; it can only not be bought any more. */
  private refreshSales() {
    // News of sales can come before open has chosen one; then there is nothing to refresh.
    if (!this._actInfo) return;
    this.takeSales();
    // Compares sell_no and not the position, since sales that end or begin shift the others. With
    // no match lastIndex becomes -1, no tab is marked, and the page keeps its last content.
    const found = this._actArr.findIndex(({ sell_no }) => sell_no === this._actInfo.sell_no);
    this.lastIndex = found;
    if (found >= 0) {
      this._actInfo = this._actArr[found]!;
      this.onData();
    } else if (this._actArr.length) this.ui.grpTab.visible = true;
    this.showMarks();
  }

  private onBarItemTap(index: number) {
    // A second tap on the open tab would ask the server again and hide the pay button until the
    // reply.
    if (index === this.lastIndex) return;
    this.countdown.stop();
    this.lastIndex = index;
    this.choose(this._actArr[index]!);
    this.showMarks();
  }

  private choose(sale: SaleTab) {
    const { btnCharge, imgOwned } = this.ui;
    this._actInfo = sale;
    // Whether the player owns the skin is unknown until showOwned hears the reply, so neither is
    // shown meanwhile and the last sale's answer does not linger.
    btnCharge.visible = imgOwned.visible = false;
    FashionCtrl.ins().getFashionInfoNew(sale.hero_no, GetFashionActType.FashionAct);
    this.onData();
  }

  private showMarks() {
    const { listTab } = this.ui;
    this._actArr.forEach((sale, i) => {
      sale.isChoose = i === this.lastIndex;
      // rowAt can give null for a row that is not built; isChoose, set on the sale itself, still
      // carries the mark.
      (listTab.rowAt(i) as FashionTabItem | null)?.setSeleced(sale.isChoose);
    });
  }

  private showOwned({ $arg, hero_no, finfo }: SkinReply) {
    // postFashionData also brings replies that other windows asked for, and a late one may belong
    // to a sale left since; only this window's question about the open hero counts.
    if ($arg !== GetFashionActType.FashionAct || hero_no !== this._actInfo?.hero_no) return;
    const skin = finfo.find(({ fashion_no }) => fashion_no === this._actInfo.fashion_no);
    // A skin that is not in finfo shows neither the button nor the mark.
    this.ui.btnCharge.visible = skin?.type === SkinType.MISSING;
    this.ui.imgOwned.visible = !!skin?.type;
  }

  // The chosen one

  private onData() {
    const { ui, _actInfo: { hero_no: hero, fashion_no: fashion, reward_no, chongzhi_id, sell_no } } = this;
    this.display.show(hero, fashion);
    ui.bgImg.source = HeroHelper.getHeroBg(hero, fashion);
    ui.listReward.rows.replaceAll(PropType.getRewardList(reward_no));
    ui.btnCharge.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(chongzhi_id));
    ui.reward.data = PropItemInfo.createVirtualdItem('realyuanbao', Conf.FashionShopData[sell_no]?.RewardNum ?? 0);
    this.showLeftTime();
  }

  /** At its end nothing can be paid or taken any more, and the server knows what else is for sale. */
  private showLeftTime() {
    const { btnCharge, grpFree, lblTime } = this.ui, { left_time, freeyb_type } = this._actInfo;
    btnCharge.enabled = left_time > 0;
    grpFree.visible = left_time > 0 && !freeyb_type;
    // Ends the count of the sale shown before, which would otherwise go on writing into the same
    // label, and ends it even when this sale has no time left.
    this.countdown.stop();
    lblTime.text = DateUtils.getFormatBySecond(Math.round(left_time), Span.DAYS_OR_CLOCK);
    if (left_time <= 0) return;
    // left_time is in seconds and the countdown takes milliseconds: 90 becomes 90,000, and each
    // tick is rounded back to whole seconds.
    this.countdown.start(
      left_time * 1000,
      (_, ms) => (lblTime.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.DAYS_OR_CLOCK)),
      () => {
        btnCharge.enabled = grpFree.visible = false;
        FashionCtrl.ins().getActInfo();
      },
    );
  }

  // Preview, and the other windows

  private togglePreview() {
    const { backBtn } = this.ui, isAlone = this.display.toggle(backBtn);
    // toggle gives undefined when it changed nothing, and then the back button stays as it is.
    // While the skin stands alone the faded button must not catch taps.
    if (isAlone !== undefined) backBtn.touchable = backBtn.childrenTouchable = !isAlone;
  }

  private openBook() {
    if (!ActivateModel.ins().funcIsOpen(Func.FASHION_BOOK)) return;
    Vopen('FashionBookWin');
    this.closeSelf();
  }
}
