/*
 * Lets the player browse the shops by tab, buy goods and have the goods of a shop replaced. open()
 * asks for the list of shops; SHOP_INIT then fills the tabs, and showTab() picks a shop and asks
 * for its page, which refreshView() draws when MAIN_UI_BACK brings it. The answers to buying and
 * refreshing update the same list. _shopNo is the shop drawn and preSelShopId the one requested,
 * so they differ while an answer is under way. The page itself is read from the shared ShopModel,
 * which other shop views also use, so onRefresh() checks isCurrent before it relies on it.
 */
import type { shop } from '../../../build/types/messages';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { onSetback } from '../../framework/net/setback';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { HeroHelper } from '../../hero/HeroHelper';
import { HeroModel } from '../../hero/HeroModel';
import { Func } from '../../gate/Func';
import { PathUtil } from '../../framework/util/PathUtil';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ShopCtrl } from '../ShopCtrl';
import {
  eGuildShopType, eIosAuSmallOpenShopType, eJifenNo, eNoActiveShopType, eNoShowShopType, isMiniGmShopType, ShopHelp,
} from '../ShopHelp';
import { type Page, ShopModel } from '../ShopModel';
import { refreshMoneyBar, shopHadOpen, showBuyView } from '../shopRules';
import { groupsOfThree, orderedGoods, type ShopGoods, withBought } from '../shopRows';
import { questionBefore, refreshCost, refreshRow } from './refreshRules';
import type { ShopTabEntry } from './ShopTab';
import { ShopViewSkin } from './ShopViewSkin';
import { stageAsks, stageLines } from './stageLines';

const MUSIC = 18;
const DAILY = 1001;
const LAY_OFF = 1005;
/**
 * These show no wish button while isShowXunBao is set, even if one of the wish groups lists them.
 */
const TREASURES = [1008, 1028];
const OFFERS = 1009;
const ARTS = 1010;
/** These say nothing of how many can be bought. */
const UNLIMITED = [1023, 1024];
/** Where the strip over the goods lies. */
const BELOW_TABS = 74;
/**
 * Top of the strip when the tab has no sub tabs above it.
 */
const ALONE = 22;
const GAP = 14;
/** Below the goods, with buttons and without. */
const FOOT = 108;
const NO_FOOT = 20;
const SETTING_RED = 16017;
const HERO_EXP_GUIDE = 3001;
/** Was the player told what the automatic purchases are? */
const TOLD = 'ShopQuickBuySel';
/**
 * Numbers of requests as onSetback() reports them: a refused page leads to stay(), a refused
 * purchase or refresh to askAgain().
 */
const PAGE = 133;
const BUY = 135;
const REFRESH = 134;

/** A shop below a tab. */
export interface ShopSubTab {
  readonly shop: number;
  readonly title: string;
  readonly redNo?: number | undefined;
  readonly JumpToView?: number | undefined;
}

/** The shops: a tab for each or for several that belong together, and the goods of one. */
export class ShopView extends BaseWin<typeof ShopViewSkin> {
  static override skin: object = ShopViewSkin;
  static readonly showBuyView = showBuyView;
  static readonly refreshMoneyBar = refreshMoneyBar;
  static readonly shopHadOpen = shopHadOpen;
  override bgSoundId = MUSIC;

  /**
   * Runs parallel to the rows of subTabs, so selectedIndex can be used on both. It is empty when a
   * tab stands for a single shop.
   */
  tabData: readonly ShopSubTab[] = [];
  /** The shop that is shown, and the one that was asked for last. */
  protected _shopNo = 0;
  /**
   * Zero makes ask() send even for the shop that is already on the screen.
   */
  protected preSelShopId = 0;
  /** The one to begin with, until the tabs are there. */
  private wanted: number | null = null;
  /**
   * The figures beside the goods, kept so that close() can release them.
   */
  private people: BaseUIEntity[] = [];

  override initUI(): void {
    super.initUI();
    const { grpPaint1, grpPaint2, btnSetting } = this.ui;
    // Both groups start hidden in the skin and appear when this callback runs.
    this.people = HeroHelper.createMulitDB(['8888lihui01', '8888lihui02'], [STAND, STAND], [], [], [grpPaint1, grpPaint2], () => {
      grpPaint1.visible = grpPaint2.visible = true;
    });
    this.observeServerRedPoint(btnSetting.part('imgRed')!, SETTING_RED);
    this.addEvent();
    this.hearNews();
  }

  protected addEvent(): void {
    const { tabs, subTabs, scroll, btnRefresh, btnJump, cbxQuick, btnSetting, btnWish, comWish, btnHero, comHero, btnIll } = this.ui;
    this.addEUIEvent(tabs, 'selected', () => this.onTab());
    this.addEUIEvent(subTabs, 'selected', () => this.ask(this.tabData[subTabs.selectedIndex]!.shop));
    // Rows that come into sight by scrolling should not play the landing that ShopViewListItem
    // gives to a newly opened shop.
    this.addEUIEvent(scroll, 'scroll', () => (ShopModel.ins().isPlayItemZoom = false));
    this.addTouchEvent(btnRefresh, () => this.onRefresh());
    this.addTouchEvent(btnJump, () => this._onTouchJumpToBtn());
    this.addTouchEvent(cbxQuick, () => this.onQuickBuy());
    this.addTouchEvent(btnSetting, () => Vopen('ShopFastSettingView'));
    for (const part of [btnWish, comWish]) this.addTouchEvent(part, () => Vopen('ShopLockShoping'));
    for (const part of [btnHero, comHero]) this.addTouchEvent(part, () => Vopen('ShopLockHero'));
    this.addTouchEvent(btnIll, () => Vopen('PotentialIllView'));
  }

  override open(first = 0): void {
    super.open();
    // Forgets which shops were already seen, so their goods land one after another again in this
    // session.
    ShopModel.ins().hadShowTab = {};
    this.beginAt(first);
  }

  /** Asks which shops there are, and shows that one, if it is among them. */
  private beginAt(first: number) {
    // Both fields are set before the request: onShopInit() ignores the answer while wanted is
    // null, and a preSelShopId left over would make ask() drop the request for the same shop.
    this.wanted = first;
    this.preSelShopId = 0;
    ShopCtrl.ins().sendInvalidShop();
  }

  private hearNews() {
    const model = ShopModel.ins();
    model.onEv('SHOP_INIT', this.onShopInit, this);
    // A guild has a shop for its members alone.
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', ({ id }: { id: number }) => id === RoleAttr.ClubId && this._shopNo && this.beginAt(this._shopNo), this);
    model.onEv('MAIN_UI_BACK', this.refreshView, this);
    model.onEv('SHOP_REFRESH_BACK', this.onRefreshBack, this);
    model.onEv('SHOP_BUY_BACK', this.onBuyInfoBack, this);
    model.onEv('CLICK_SHOP_ITEM', (goods: ShopGoods) => showBuyView(goods, this._shopNo, !UNLIMITED.includes(this._shopNo)), this);
    this.observe(model.postXinYuanInfo, () => this.showWish());
    this.observe(model.postLockHeroIconChange, ({ hero_no }: shop.S2c_Lock_Hero) => {
      // The hero is drawn from the answer at once; the page is then fetched again.
      this.showHero(hero_no);
      this.askAgain();
    });
    // The lines of shops 1018 and 1019 depend on data that stageAsks requests, so they are written
    // again when it arrives.
    for (const news of ['ArenaModel.postChallenge', 'JingJieTBModel.postSections'] as const) this.observe(news, () => this.refreshLblStage());
    this.observe(model.postQuickList, () => (this.ui.cbxQuick.selected = model.quickBuy));
    // The goods may be others than those on the screen.
    onSetback((refused) => {
      // Other refused numbers are ignored. An undefined one has no known request, so the page is
      // fetched again as after a refused purchase.
      if (refused === PAGE) this.stay();
      else if (refused === undefined || refused === BUY || refused === REFRESH) this.askAgain();
    }, this);
  }

  /** Other shops that were open over it have left their page in the model. */
  override broughtBack(): void {
    if (this._shopNo && !this.isCurrent && Vmgr.isTop(this)) this.askAgain();
  }

  /**
   * False too while the model holds no page.
   */
  private get isCurrent(): boolean {
    return ShopModel.ins().shopInfo?.shop_no === this._shopNo;
  }

  override close(): void {
    super.close();
    ShopModel.ins().hadShowTab = {};
    // splice(0) empties the list while handing out its members, so a second close() releases
    // nothing twice.
    for (const one of this.people.splice(0)) one.release();
  }

  // Tabs

  private onShopInit() {
    const { wanted } = this, { tabs, scrTabs } = this.ui;
    // A list of shops that beginAt() did not ask for must not move the player to another tab. The
    // test is for null because 0 is a valid wish: no particular shop.
    if (wanted === null) return;
    this.wanted = null;
    const shown = this.initOpenShop(), { ShopType } = ShopHelp.judgeShopIdInTab(wanted);
    // A shop that is not offered gives -1, which becomes 0, the first tab.
    const index = Math.max(0, shown.findIndex(({ icon }) => icon === ShopType));
    tabs.rows.replaceAll(shown);
    scrTabs.visible = !CommonUtils.IsIosSmallAu;
    // With no tabs there is no entry to read below, and no page is requested.
    if (!shown.length) return;
    tabs.selectedIndex = index;
    CommonUtils.judgeCurrentPos(scrTabs);
    this.showTab(shown[index]!.icon, wanted);
  }

  /** The tabs above all: shops that belong together have one. */
  protected initOpenShop(): ShopTabEntry[] {
    const found: ShopTabEntry[] = [];
    for (const [shop, { ShopSort: sort }] of shopRows()) {
      // ShopType is the number that stands for the whole tab. Two offered shops with the same
      // ShopType and ShopSort therefore make one entry, while the same type under another sort
      // makes a second one.
      const { ShopType: icon } = ShopHelp.judgeShopIdInTab(shop);
      if (isOffered(shop) && !found.some((one) => one.icon === icon && one.sort === sort)) found.push({ icon, eRedNo: redsOf(sort), sort });
    }
    return found.sort((a, b) => a.sort - b.sort);
  }

  protected getTabDatas(shops: readonly number[]): ShopSubTab[] {
    // Shops of the group that this player may not see are dropped here, so the result can be
    // shorter than the list passed in.
    const rows = shopRows().filter(([shop]) => shops.includes(shop) && isOffered(shop));
    // A shop without TabSort counts as 0 and comes before those with a positive one.
    return rows.sort(([, a], [, b]) => (a.TabSort ?? 0) - (b.TabSort ?? 0))
      .map(([shop, { ShopName: title, RedTipsNo: redNo, JumpToView }]) => ({ shop, title, redNo, JumpToView }));
  }

  private onTab() {
    const { tabs, scrTabs } = this.ui, entry = tabs.selectedItem as ShopTabEntry;
    CommonUtils.judgeCurrentPos(scrTabs);
    // No wanted shop is passed, so a change of tab leads to a shop with a red point or to the
    // first.
    this.showTab(entry.icon);
  }

  /** Shows the shops of a tab, and one of them: the wanted one, one with a red point, or the first. */
  private showTab(icon: number, wanted = 0) {
    const { subTabs, strip, scroll } = this.ui, { IsInAry, ShopTypeAry } = ShopHelp.judgeShopIdInTab(icon), red = RedPointModel.ins();
    // Must be filled before the index is worked out below, since the searches run over tabData.
    this.tabData = IsInAry ? this.getTabDatas(ShopTypeAry) : [];
    subTabs.visible = IsInAry;
    strip.top = IsInAry ? BELOW_TABS : ALONE;
    // With sub tabs this gives 74 + 72 + 14 = 160, the value in the skin; without them 22 + 72 +
    // 14 = 108, so the goods move up.
    scroll.top = strip.top + strip.height + GAP;
    subTabs.rows.replaceAll([...this.tabData]);
    const indexOf = (fits: (one: ShopSubTab) => boolean) => this.tabData.findIndex(fits);
    const isRed = ({ redNo }: ShopSubTab) => red.getServerRP(redNo ?? 0);
    const offers = indexOf((one) => one.shop === OFFERS && isRed(one));
    // A wanted shop wins, then OFFERS if it is red, then the first red one. With sub shops 1008,
    // 1009 and 1010, red points on 1008 and 1009 choose index 1, and a red point on 1010 alone
    // chooses 2. A search that finds nothing gives -1, which becomes 0.
    subTabs.selectedIndex = Math.max(0, wanted ? indexOf(({ shop }) => shop === wanted) : offers < 0 ? indexOf(isRed) : offers);
    // A tab without sub tabs has no tabData; its icon is then itself the number of the shop.
    this.ask(this.tabData[subTabs.selectedIndex]?.shop ?? icon);
  }

  private ask(shop: number) {
    // Keeps a repeated choice of the same shop from sending again and from throwing the list back
    // to the top. askAgain() goes round this on purpose when a new page is needed.
    if (shop === this.preSelShopId) return;
    // The shop being left counts as seen, so its goods do not land again on return.
    if (this.preSelShopId) ShopModel.ins().hadShowTab[this.preSelShopId] = true;
    this.preSelShopId = shop;
    // Scrolling in the previous shop may have turned this off.
    ShopModel.ins().isPlayItemZoom = true;
    this.ui.list.scrollY = 0;
    ShopCtrl.ins().sendMainUiMsg(shop);
  }

  /** The shop that was tapped does not open: the tabs lead back to the one that is shown. */
  private stay() {
    const { tabs } = this.ui, { _shopNo: shop } = this, { ShopType } = ShopHelp.judgeShopIdInTab(shop);
    // Set before showTab(), whose ask() then finds the shop already chosen and sends nothing. It
    // also makes refreshView() accept later pages of the shown shop again.
    this.preSelShopId = shop;
    // No page was drawn yet, so there is no tab to return to.
    if (!shop) return;
    tabs.selectedIndex = (tabs.rows.items as ShopTabEntry[]).findIndex(({ icon }) => icon === ShopType);
    this.showTab(ShopType, shop);
  }

  protected askAgain(): void {
    // Sends directly and leaves the scroll position and the seen marks alone, as the shop stays
    // the same. Before a shop is chosen nothing is sent.
    if (this.preSelShopId) ShopCtrl.ins().sendMainUiMsg(this.preSelShopId);
  }

  // A page

  protected refreshView(page: Page): void {
    const { shop_no, ilist = [], free_refresh_cnt = 0, free_refreshtime = 0, lock_hero_no = 0 } = page;
    const { list, scroll, labTime, comTopView, btnRefresh, btnJump } = this.ui, model = ShopModel.ins();
    // The player has gone on meanwhile.
    if (shop_no !== this.preSelShopId) return;
    // From here on the purchase, refresh and stage methods work for this shop, so it is set before
    // they are called below.
    this._shopNo = model.curShopId = shop_no;
    list.rows.replaceAll(groupsOfThree(shop_no, orderedGoods(shop_no, ilist), 0));
    // Any leftbuy_cnt other than 0 counts as still for sale, a missing or negative one included.
    if (!ilist.some(({ item_tag, leftbuy_cnt }) => item_tag === 'heroexp' && leftbuy_cnt !== 0)) endGuide();
    // free_refreshtime is a span, not a moment: 600 at server time 1000 gives 1600. If it is not
    // positive, or the free count is negative, next is 0 and the label is hidden.
    const next = free_refresh_cnt >= 0 && free_refreshtime > 0 ? GameSceneModel.ins().serverTime + free_refreshtime : 0;
    showTimeLeft(labTime, next, { words: '补货倒计时：|C=0x55e52d&T={0}|', style: Span.DAYS_AND_CLOCK, done: () => this.askAgain() });
    DisplayUtils.setVisibleAndLayout(labTime, next > 0);
    this.showRefresh(page);
    // Must come before showWish() and showHero(), which read the visibility of the buttons that
    // are set here.
    this.showExtras(shop_no);
    this.showWish();
    this.showHero(lock_hero_no);
    this.updateBtnJump();
    stageAsks[shop_no]?.();
    // Reads the visibility of both buttons, so showRefresh() and updateBtnJump() have to run
    // first.
    scroll.bottom = btnRefresh.visible || btnJump.visible ? FOOT : NO_FOOT;
    this.refreshLblStage();
    refreshMoneyBar(comTopView.comMoneyBar, shop_no);
  }

  private onRefreshBack(page: shop.S2c_refresh) {
    // A page of a shop the player has left is dropped in there, but the rewards and costs below
    // are still announced.
    this.refreshView(page);
    ShopModel.ins().postOneBuy({ rinfo: page.rinfo, cinfo: page.cinfo });
  }

  private showRefresh({ shop_no, refresh_cnt = 0, free_refresh_cnt = 0 }: Page) {
    const { btnRefresh, lblRefreshCnt } = this.ui, isFree = free_refresh_cnt > 0;
    const { RefreshMaxCnt, FreeRefreshLimit = 0, ConsumeRefreshItem, PriceItemNo } = refreshRow(shop_no);
    const free = Lang.TREASURES_HUNT_REFRESH + StringUtils.format(Lang.AUTO_REFRESH_TIME, free_refresh_cnt, FreeRefreshLimit);
    // A free refresh shows no currency; a paid one shows that of the configured price.
    btnRefresh.icon = isFree ? null : ShopHelp.currencyImgStr(ConsumeRefreshItem, PriceItemNo);
    btnRefresh.label = isFree ? free : StringUtils.format(Lang.SHOP_REFRESH, refreshCost(shop_no, refresh_cnt).needNum);
    // As its tab: not every shop calls for that.
    btnRefresh.red = isFree && !!Conf.ShopData[shop_no]?.RedTipsNo;
    // A shop without a row has RefreshMaxCnt -1 and gets the button for free refreshes alone. A
    // maximum of 0 shows the button but, by the test below, no count.
    DisplayUtils.setVisibleAndLayout(btnRefresh, isFree || RefreshMaxCnt >= 0);
    const colour = refresh_cnt ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_DARK;
    // Two refreshes of five read 2/5 with a green 2; with none done the 0 is dark.
    lblRefreshCnt.runs = TextFlow(`|C=${colour}&T=${refresh_cnt}|/${RefreshMaxCnt}`);
    DisplayUtils.setVisibleAndLayout(lblRefreshCnt, RefreshMaxCnt > 0);
  }

  /** What only some shops have. */
  private showExtras(shop: number) {
    const { cbxQuick, btnSetting, btnWish, btnHero, btnIll, labSpe } = this.ui, { setVisibleAndLayout: show } = DisplayUtils;
    const isQuick = shop === DAILY && ActivateUtils.checkIsOpen(Func.QUICK_BUY);
    const hasWish = [eJifenNo, eNoShowShopType, eGuildShopType].some((group) => group.includes(shop)) &&
      !(ShopModel.ins().isShowXunBao && TREASURES.includes(shop));
    for (const part of [cbxQuick, btnSetting]) show(part, isQuick);
    show(btnWish, hasWish);
    for (const part of [btnHero, btnIll]) show(part, shop === ARTS);
    show(labSpe, shop === LAY_OFF);
    // The answer reaches the postQuickList observer, which sets the tick.
    if (isQuick) ShopCtrl.ins().sendQuickBuyListMsg();
  }

  private showWish() {
    const { comWish, btnWish } = this.ui, { iList, shopInfo } = ShopModel.ins();
    // The wish is stored as a grid index, so it is looked up among the goods the model holds. No
    // match hides the slot and changes the button's label.
    const wish = iList.find(({ idx }) => idx === shopInfo?.wish_grid_idx), item = wish && ShopHelp.shopInfo(wish);
    DisplayUtils.setVisibleAndLayout(comWish, btnWish.visible && !!wish);
    btnWish.label = wish ? '更换心愿' : '选择心愿';
    comWish.icon = item ? PropItemInfo.getIoncUrl(item.ItemNo) : null;
    // Two steps of Rare share one rank: 3 and 4 give 2, 5 gives 3, and no item gives 0.
    comWish.rank = Math.ceil((item?.Rare ?? 0) / 2);
  }

  private showHero(heroNo: number) {
    const { comHero, btnHero } = this.ui, own = Object.values(HeroModel.ins().heroInfo).filter(({ HeroNo }) => HeroNo === heroNo);
    // The player may own several of the same hero. Higher Rare wins and Grade decides ties, so
    // Rare 5 with Grade 1 comes before Rare 4 with Grade 9. With none owned best is undefined and
    // the picture is hidden.
    const [best] = own.sort((a, b) => b.Rare - a.Rare || b.Grade - a.Grade);
    DisplayUtils.setVisibleAndLayout(comHero, btnHero.visible && !!best);
    comHero.source = best ? PathUtil.getHeadImgPath(best.HeroNo, best.FashionNo) : null;
    btnHero.label = best ? '更换英雄' : '选择英雄';
  }

  protected updateBtnJump(): void {
    const { btnJump, subTabs } = this.ui;
    // The target belongs to a sub shop, so a tab without sub tabs has no such button.
    DisplayUtils.setVisibleAndLayout(btnJump, subTabs.visible && !!this.tabData[subTabs.selectedIndex]?.JumpToView);
  }

  protected _onTouchJumpToBtn(): void {
    const view = this.tabData[this.ui.subTabs.selectedIndex]?.JumpToView;
    if (!view) return;
    void Vmgr.jump2ViewById(view);
    this.closeSelf();
  }

  /** How far the player is where goods wait for that. */
  protected refreshLblStage(): void {
    // A shop without a line gives an empty text, which hides the label.
    this.showStage(stageLines[this._shopNo]?.() ?? '');
  }

  protected showStage(text: string): void {
    this.ui.lblStage.runs = TextFlow(text);
    DisplayUtils.setVisibleAndLayout(this.ui.lblStage, !!text);
  }

  // Buying

  protected onBuyInfoBack({ shop_no, iinfo }: shop.S2c_buy): void {
    // The player may have moved on before the purchase was answered; the rows on the screen then
    // belong to another shop.
    if (shop_no !== this._shopNo) return;
    const { rows } = this.ui.list;
    // Set before the rows are replaced, since ShopViewListItem reads it when it redraws; otherwise
    // a purchase could set the goods landing again.
    ShopModel.ins().hadShowTab[shop_no] = true;
    rows.replaceAll(withBought(rows.items, iinfo));
    for (const one of this.people) {
      one.$dbInfoGroup = [{ dbName: one.dbName, aniName: STAND, loopTime: 0 }];
      one.play('run', 1);
    }
  }

  /** The daily shop buys by itself what is ticked; who has ticked nothing yet is shown where. */
  private onQuickBuy() {
    // The tick is read when turn() runs, so after the dialog it sends the choice made there and
    // not the first tap.
    const { cbxQuick } = this.ui, turn = () => ShopCtrl.ins().sendQuickBuyStateMsg(cbxQuick.selected);
    if (ShopModel.ins().quickList.length || CommonUtils.getCheckBState(TOLD)) return turn();
    // Saved before the dialog opens, so it is shown once even if it is left without an answer.
    CommonUtils.saveCheckBState(TOLD, true);
    // It is ticked with the answer, and not for who gives none.
    cbxQuick.selected = ShopModel.ins().quickBuy;
    ConfirmWin.show({
      content: Lang.SHOP_FAST_BUY_TIP, btnLabels: [Lang.CONFIRM, Lang.CANCEL], cbFun: (button) => {
        // Button 0 is the first label, the confirmation. Cancelling unticks the box and still
        // sends that state.
        cbxQuick.selected = button === 0;
        if (button === 0) Vopen('ShopFastSettingView');
        turn();
      },
    });
  }

  // New goods

  /** Who would lose a rare good is asked first. */
  private onRefresh() {
    // The free count and the price are read from the model's page. If that belongs to another
    // shop, it is fetched anew and the player has to tap again.
    if (!this.isCurrent) return this.askAgain();
    // The rows hold groups of three, which are flattened back into single goods.
    const question = questionBefore(this._shopNo, this.ui.list.rows.items.flatMap(({ list }) => list));
    if (question) ConfirmWin.showTips(question, () => this.confirmCost());
    else this.confirmCost();
  }

  private confirmCost() {
    const isFree = (ShopModel.ins().shopInfo?.free_refresh_cnt ?? 0) > 0;
    // The price is confirmed where the shop's row asks for it and the refresh is not free;
    // otherwise the request goes out at once.
    if (!refreshRow(this._shopNo).Confirm || isFree) return this.okBuy();
    // Without a known count, refreshCost() takes 0 and gives the price of the first refresh.
    const moneyInfo = refreshCost(this._shopNo, ShopModel.ins().shopInfo?.refresh_cnt);
    const cbFun = ConfirmBuyUseMonWin.genCbFun(moneyInfo, () => this.okBuy());
    ConfirmBuyUseMonWin.show({ content: Lang.SHOP_REFRESH_POP, moneyInfo, btnLabels: [Lang.CANCEL, Lang.REFRESH], cbFun });
  }

  protected okBuy(): void {
    const { _shopNo: shop } = this;
    ShopCtrl.ins().sendRefreshMsg(shop);
    const hasWish = [...eJifenNo, ...eNoShowShopType].includes(shop) && ShopModel.ins().shopInfo?.wish_grid_idx;
    if (hasWish) ShopCtrl.ins().sendXinYuanInfo(shop, 0);
  }
}

/**
 * Keys of an object are strings; they become numbers here so that includes() and === match the
 * shop lists.
 */
const shopRows = () => Object.entries(Conf.ShopData).map(([shop, row]) => [Number(shop), row] as const);

/** Has the shop a place here, for this player and this host? */
function isOffered(shop: number): boolean {
  // The limits of the host come first: one list shuts shops out, the other names the few that may
  // stay. What is left must also be active, opened for the player and pass the model's check.
  if (CommonUtils.IsMiniGameShield && isMiniGmShopType.includes(shop)) return false;
  if (CommonUtils.IsIosSmallAu && !eIosAuSmallOpenShopType.includes(shop)) return false;
  return !eNoActiveShopType.includes(shop) && shopHadOpen(shop, false) && ShopModel.checkShopOpen(shop);
}

/** The red points of all shops with that place among the tabs. */
const redsOf = (sort: number): number[] =>
  [...new Set(shopRows().flatMap(([, row]) => (row.ShopSort === sort ? [row.RedTipsNo ?? [], row.WishRedTipsNo ?? []].flat() : [])))];

/** The lesson that buys hero experience has nothing more to buy. */
function endGuide() {
  // refreshView() gets here with any page that has no hero experience left, so other lessons must
  // pass untouched.
  if (feature('GuideModel')?.currentId !== HERO_EXP_GUIDE) return;
  call('GuideCtrl.guidelineFinish');
  call('GuideModel.finish');
}
