/*
 * Runs the hero window: it holds two pages, the hero list and the handbook, under a bar of four
 * tabs, whose other two open a separate window or show rules. Everything that changes the page
 * goes through showTabView, which moves the page, the bar and the side buttons together. Model
 * events keep the hero count and the red points up to date. Buying room takes several steps: a
 * request, a dialog when the price arrives, a second request, and a new count when the room has
 * grown.
 */
import type { hero } from '../../../build/types/messages';
import type { RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { ViewMgr, Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { ServerRed } from '../../role/ServerRed';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ActivateModel } from '../../gate/ActivateModel';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroIllustrationStoryHelper } from '../HeroIllustrationStoryHelper';
import { HeroModel } from '../HeroModel';
import { HeroListView } from './HeroListView';
import { type HeroMainTab, HeroTab } from './HeroViewMainTab';
import { HeroViewMainTabItem } from './HeroViewMainTabItem';
import { HeroViewSkin } from './HeroViewSkin';
import { Func } from '../../gate/Func';

/** Explains how many heroes there can be. */
const ROOM_TIP = 50002;
const HEROES = 2;
/** So many fill the screen. */
const CARDS = 16;

/** The hero screen: the player's heroes and the handbook, with ways to what belongs to heroes. */
export class HeroView extends BaseWin<typeof HeroViewSkin> {
  static override skin: object = HeroViewSkin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;

  constructor() {
    super(ViewMgr.UI_MAIN);
  }

  /** The cards that are seen first, for who brings the window beforehand. */
  static pictures(): string[] {
    // Sorting works in place, so a copy is taken to leave the model's own list in its order.
    const rows = [...HeroModel.ins().heroes].sort(HeroListView.sortHero).slice(0, CARDS);
    return rows.flatMap(({ HeroNo, Rare, FashionNo }) => {
      const paint = Conf.HeroData[HeroNo]?.Paint;
      // A hero without a paint adds nothing; the others add two pictures each, at most 32 for 16
      // cards.
      return paint ? [PathUtil.getHeroPaintPath(paint, FashionNo), CommonUtils.getBgImgByRare1(Rare)] : [];
    });
  }

  override initUI(): void {
    super.initUI();
    const { ui } = this;
    this.setTabParent(ui.viewGroup);
    // The order of adding gives the page numbers and must agree with HeroTab: list is 0, book is
    // 1.
    this.addTabPane(HeroListView, undefined, 100);
    this.addTabPane('HeroIllustrationView', undefined, 100);
    ui.tabBar.setData({ val: this.getTabDatas(), rendererCls: HeroViewMainTabItem, callBack: (tap) => this.onMainBarHandler(tap) });
    this.hearTouches();
    this.hearModels();
    // In these two cases three of the side buttons are taken away for good; otherwise all of them
    // stay.
    if (!CommonUtils.IsIosSmallAu && !AppVars.isAuditing) return;
    for (const button of [ui.btnReferrer, ui.btnFavor, ui.btnHeroTrial]) button.removeSelf();
  }

  override open(): void {
    call('HeroIllustrationCtrl.heroManualInfo');
    this.showTabView(HeroTab.list);
  }

  /** Who leads to a page finds its tab chosen. */
  override showTabView(page: number): void {
    super.showTabView(page);
    // The bar counts the tabs it shows, not the pages. Without the handbook the tabs are 0, 2 and
    // 3, so tab 2 would stand at position 1.
    this.ui.tabBar.setTabIndex1(this.getTabDatas().findIndex(({ index }) => index === page));
    this.showWays(page);
  }

  override broughtBack(): void {
    const list = this.getCurPanel();
    // The handbook page has nothing to catch up on here, so the call goes to the hero list alone.
    if (list instanceof HeroListView) list.broughtBack();
  }

  override close(): void {
    super.close();
    // These values belong to the helper and would outlive the window, so they are reset by hand.
    HeroIllustrationStoryHelper.tempAllHeros = [];
    HeroIllustrationStoryHelper.tempSelectedIdx = 0;
  }

  getTabDatas(): HeroMainTab[] {
    const isReview = AppVars.isMiniGmAudit || AppVars.isAuditing;
    // The numbers are given before filtering, so a tab keeps its meaning when another one is left
    // out.
    const tabs = Lang.HERO_MAIN_BAR.map((title, index) => ({ title, index }));
    return tabs.filter(({ index }) => index !== HeroTab.book || !isReview);
  }

  private hearTouches() {
    const { addBtn, numLab, btnLineUp, btnQueen, btnHeroTrial, btnReferrer, btnFavor, btnFashionBook } = this.ui;
    // This merely asks; showOkView opens the dialog once HERO_BAG_NUM brings the price.
    this.addTouchEvent(addBtn, () => HeroCtrl.ins().requestBagNum());
    this.addTouchEvent(numLab, (touch) => CommonUtils.showTips(touch, 2, ROOM_TIP, RoleModel.ins().getAttrValue(RoleAttr.HeroGridCnt)));
    this.addTouchEvent(btnLineUp, () => Vopen('ArraySystemView'));
    this.addTouchEvent(btnQueen, () => Vopen('MagicWareMainView'));
    this.addTouchEvent(btnHeroTrial, () => {
      call('RedPointModel.removeNewFuncRP', Func.ASSIST);
      Vopen('AssistFightView');
    });
    this.addTouchEvent(btnReferrer, () => Vopen('BecomeStrongerWin', HEROES));
    this.addTouchEvent(btnFavor, () => ActivateModel.ins().funcIsOpen(Func.FAVOUR) && Vopen('FavorView'));
    this.addTouchEvent(btnFashionBook, () => ActivateModel.ins().funcIsOpen(Func.FASHION_BOOK) && Vopen('FashionBookWin'));
  }

  private hearModels() {
    const { btnHeroTrial, btnFavor, btnFashionBook } = this.ui;
    const model = HeroModel.ins();
    const red = RedPointModel.ins();
    model.onEv('HERO_BAG_NUM', this.showOkView, this);
    model.onEv('HERO_BAG_CHANGE', this.roomGrew, this);
    // The count depends on the heroes as well as on the role's attributes, so both sides trigger
    // it.
    this.refreshOn(this.refreshNum, ...model.on('HERO_ADD_CHANGE', 'HERO_DEL_BAKC'), ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
    this.refreshOn(() => (btnHeroTrial.red = !!feature('AssistFightModel')?.getRedPoint(0)), 'AssistFightModel.postTotal');
    this.refreshOn(() => (btnFavor.red = !!feature('FavorModel')?.getRedPoint()), 'FavorModel.postTotal');
    this.refreshOn(() => (btnFashionBook.red = red.getServerRP(ServerRed.FASHION_BOOK)), red.postServerRPUpdate);
  }

  // Tabs

  private onMainBarHandler({ item: { index } }: RowTap<HeroMainTab>) {
    const { tabBar } = this.ui;
    tabBar.isRunLineAction = false;
    // These two tabs have no page of their own; when one of them was tapped, playBack has dealt
    // with it and nothing may be switched.
    if (this.playBack(index, HeroTab.goBack, 7, 1, Func.GO_BACK) || this.playBack(index, HeroTab.layOff, 6, 0, Func.LAY_OFF)) return;
    const isClosed = index === HeroTab.book && !ActivateUtils.checkIdAndTip(Func.HANDBOOK);
    if (isClosed) return this.stay();
    this.showTabView(index);
  }

  /** Giving heroes back has a window of its own. True when that tab was tapped. */
  private playBack(tapped: number, tab: number, rule: number, page: number, func: number): boolean {
    if (tapped !== tab) return false;
    // The bar has already moved to the tapped tab, so it is set back first, whatever opens next.
    this.stay();
    if (ActivateModel.ins().funcIsOpen(func)) Vopen('HeroPlayBackView', page);
    else OpenHelp(rule);
    return true;
  }

  /** The bar goes back to the page that is shown. */
  private stay() {
    this.ui.tabBar.setTabIndex1(this.getTabPaneIndex());
  }

  /** The ways that belong to a tab, those that are open. */
  private showWays(tab: number) {
    const { addGroup, btnQueen, btnHeroTrial, btnReferrer, btnFavor, btnFashionBook } = this.ui;
    const isBook = tab === HeroTab.book;
    // Asked again on every change of page, so a function that opens meanwhile shows its button at
    // the next change.
    const isOpen = (id: number) => ActivateModel.ins().funcIsOpen(id, false);
    addGroup.visible = tab === HeroTab.list;
    DisplayUtils.setVisibleAndLayout(btnQueen, !isBook && isOpen(Func.MAGIC_WARES));
    DisplayUtils.setVisibleAndLayout(btnHeroTrial, isOpen(Func.ASSIST));
    DisplayUtils.setVisibleAndLayout(btnReferrer, tab <= HeroTab.book);
    // Shown on the list even while its function is closed; the tap checks that.
    DisplayUtils.setVisibleAndLayout(btnFavor, !isBook);
    DisplayUtils.setVisibleAndLayout(btnFashionBook, isBook && isOpen(Func.FASHION_BOOK));
  }

  // Room for heroes

  private refreshNum(room = 0, most = 0) {
    const { numLab, addBtn } = this.ui;
    const role = RoleModel.ins();
    // Numbers from a growth event come first; 0 means none were given, and the role's attributes
    // are used. Five heroes with room for 100 read 5/100.
    const all = room || Number(role.getAttrValue(RoleAttr.HeroGridCnt));
    numLab.runs = TextFlow(`|C=${ColorUtil.NEW_COMMON_GREEN}&T=${HeroModel.ins().heroes.length}|/${all}`);
    // Once the room has reached its maximum there is nothing left to buy, and the plus goes away.
    addBtn.visible = all !== (most || Number(role.getAttrValue(RoleAttr.HeroMaxGridCnt)));
  }

  private showOkView({ opengrid_cnt, need_yb: needNum }: hero.S2c_hero_opengrid_ui) {
    const held = RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao);
    const buy = (button: number) => {
      if (button !== 1) return;
      // Holding exactly the price is enough: with 60 needed and 60 held the request is sent.
      if (needNum > held) Vopen('ItemGetWayView', 'realyuanbao');
      else HeroCtrl.ins().sendChaBagNum();
    };
    const content = Lang.CONFIG_MONEY_MSG.replace('{2}', `${opengrid_cnt}`);
    ConfirmBuyUseMonWin.show({ content, moneyInfo: { type: MoneyType.RealYuanBao, needNum }, cbFun: buy });
  }

  private roomGrew({ gridcnt, max_gridcnt }: hero.S2c_hero_opengrid) {
    Toast.popTip(Lang.HERO_LIST_GET_MAX);
    // Uses the numbers the event brought, so the label does not depend on the role's attributes
    // being updated already.
    this.refreshNum(gridcnt, max_gridcnt);
  }
}
