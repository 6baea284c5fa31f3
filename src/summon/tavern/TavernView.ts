/*
 * Lets the player choose a kind of draw and start one or ten of it. A tab sets the list of kinds,
 * and a tap, a swipe or an outside event picks a place in that list; all of them end in select,
 * which stores the kind and refreshes everything that depends on it. Events of the models call the
 * same refreshing methods, which read the stored kind, so it must be set before they run. Two
 * picture pages take turns sliding through the middle. The wishing pond is reached by name and may
 * be absent, so its prices and events are handled apart.
 */
import { type Touch, Tween } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { isShopShown } from '../../ui/money/isShopShown';
import { LimitActivateModel } from '../../welfare/limited/LimitActivateModel';
import { showRankTime, shortWords } from '../../welfare/ranks/rankLooks';
import { OSLimitActTypes, OSRankFuncIds, OSRedNos } from '../../welfare/rankKinds';
import { DismissAfterDraws } from './DismissAfterDraws';
import { FreeDrawLabel } from './FreeDrawLabel';
import { startDraw } from './startDraw';
import type { Take } from './takes';
import { TakeType, TavernConst } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernHelper } from './TavernHelper';
import { TavernMiddleView } from './TavernMiddleView';
import { TavernModel } from './TavernModel';
import { TavernSkin } from './TavernSkin';

/**
 * These are places in the tab strip and also in the arrays below that hold one entry for each tab,
 * so the orders must agree.
 */
const [SUMMON, WISHING] = [0, 1];
/**
 * The order within a tab is that of the bottom list and of the ring that step walks through.
 */
const TYPES = [[TakeType.BASIC, TakeType.ADVANCED, TakeType.FRIENDSHIP], [TakeType.WISHING]] as const;
/** Where the draw buttons lie, by tab. */
const BUTTONS = [1037, 1157] as const;
/**
 * A kind without an entry falls back to RealYuanBao alone in showMoneys.
 */
const MONEYS: Readonly<Record<number, readonly number[]>> = {
  [TakeType.FRIENDSHIP]: [MoneyType.RealYuanBao, MoneyType.FriendShip], [TakeType.WISHING]: [MoneyType.WishingPoint],
};
/**
 * Used twice: as one of the red dots of the first tab and as the dot on the button for ten.
 */
const TEN_RED = 10504;
const WEEKS_RED = 10505;
/** The ranking of each tab. */
const RANK_ICONS = ['btn_gaojizhaohuanbang_rk_png', 'btn_xinyuanzhaohuanbang_rk_png'] as const;
const RANKINGS = [7, 56] as const;
/** The hero of the weeks: an activity, and its page. */
const HERO_WEEKS = 20;
const WEEKS = [7, 34] as const;
/**
 * A finger that moves 50 or more to either side has swiped; 49 is still a tap.
 */
const SWIPE = 50;
const SLIDE = 500;
const CHOOSE = 127;
const HEROES = 2;
const { setVisibleAndLayout } = DisplayUtils;

/** Where the player draws heroes. */
export class TavernView extends BaseWin<typeof TavernSkin> {
  static override skin = TavernSkin;
  static override readonly funcId = Func.TAVERN;
  override titNameSource = 'img_biaoti_zhaohuan_ysz_png';
  /** What is selected when the summon tab opens. */
  defaultType: number = TakeType.ADVANCED;
  /**
   * Matches no tab, so the first onTabTouch does not take its early return.
   */
  _index = -1;
  _srcBottomList: Take[] = [];
  _takeIdx = -1;
  _currTakeCardType = 0;
  /** The one that is seen, and the one that comes next. */
  _middleView: TavernMiddleView[] = [];
  /**
   * Asked once, when the view is created, so the tabs and the checks in open agree for as long as
   * this instance lives.
   */
  readonly wishingOpen = ActivateUtils.checkIsOpen(Func.WISHING);
  /**
   * Set in initUI, before the refreshing methods are bound to events, because refreshCosts uses it
   * at once.
   */
  private free!: FreeDrawLabel;
  private downAt = 0;
  /** A swipe is no tap on what lies under the finger. */
  private isSwiped = false;

  /**
   * Binds what stays the same for the life of the view; what depends on the kind asked for is left
   * to open.
   */
  override initUI(): void {
    super.initUI();
    const { ui } = this, model = TavernModel.ins(), role = RoleModel.ins(), red = RedPointModel.ins();
    this.free = new FreeDrawLabel(ui.lblFree);
    // The name goes to 84 from the top, above the time left that the skin puts at 110; the bottom
    // anchor is cleared so that it does not compete with top.
    for (const { ui: { label } } of [ui.btnGo, ui.btnYxjj]) Object.assign(label, { bottom: NaN, top: 84 });
    ui.btnOnce.label = Lang.CALL_ONE;
    ui.btnTen.label = Lang.CALL_TEN;
    for (const button of [ui.btnOnce, ui.btnTen]) createDB({ dbName: 'anniutishi', aniName: 'loop' }, button.width / 2, button.height / 2, button);
    // One tab alone is no wider than one of two.
    if (!this.wishingOpen) Object.assign(ui.viewTab, { left: 255, right: 255 });
    const isReviewed = !!AppVars.isAuditing, isShielded = CommonUtils.IsMiniGameShield;
    setVisibleAndLayout(ui.btnAry, !isReviewed && !isShielded);
    setVisibleAndLayout(ui.btnPrivilege, !isReviewed && isShopShown());
    this.addTouchEvent(ui.btnOnce, () => this.draw(TavernConst.ONCE_TAKE_CARD));
    this.addTouchEvent(ui.btnTen, () => this.draw(TavernConst.TEN_TAKE_CARD));
    this.addTouchEvent(ui.btnIntegral, () => Vopen('TavernIntegralView'));
    this.addTouchEvent(ui.btnSetting, () => Vopen('TavernSettingView'));
    this.addTouchEvent(ui.btnRule, () => Vopen('TavernExplainView', this._currTakeCardType));
    this.addTouchEvent(ui.btnAry, () => Vopen('BecomeStrongerWin', HEROES));
    // The tab is read at the moment of the tap, so one handler serves the rankings of both tabs.
    this.addTouchEvent(ui.btnGo, () => Vopen('WelfareView', ...RANKINGS, this._index));
    this.addTouchEvent(ui.btnYxjj, () => Vopen('WelfareView', ...WEEKS));
    this.addTouchEvent(ui.btnPrivilege, () => Vmgr.jump2ViewById(Func.PRIVILEGE_SHOP));
    this.addEUIEvent(ui.viewTab, 'selected', () => this.onTabTouch());
    this.addTouchList(ui.listTake, ({ index }) => this.choose(index));
    // Remembers where the finger went down; swiped measures from here.
    this.addEUIEvent(ui.listTake, 'down', ({ stageX }) => void (this.downAt = stageX));
    // A swipe often ends beside the list or is broken off, so all three ends are heard and not
    // just a release on the list.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(ui.listTake, end, (touch) => this.swiped(touch as Touch));
    this.refreshOn(this.refreshInfo, ...model.on('REFRESH_TAVERN_MAIN'), model.updateSelectCampUp);
    this.refreshOn(this.refreshCosts, ...role.on('EVENT_ATTR_UPDATE'), ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    this.refreshOn(this.refreshRed, red.postServerRPUpdate);
    this.refreshOn(this.showRanking, ...LimitActivateModel.ins().on('LIMIT_ACTIVE_UPDATE'));
    this.refreshOn(this.showHeroWeeks, ...LimitActivateModel.ins().on('LIMIT_ACTIVE_UPDATE'));
    // The event's data is a list whose first entry gives the direction; without one the step goes
    // forward.
    model.onEv('TAVERN_TOUCH_MOVE', ([isBack]: boolean[]) => this.step(!!isBack), this);
    this.hearPond();
    new DismissAfterDraws().watch(this);
  }

  /**
   * A kind above ADVANCED means the wishing pond, and 0 or no argument means ADVANCED. If the pond
   * is asked for while it is closed, the player gets a tip and lands on the summon tab with
   * ADVANCED selected.
   */
  override open(takeType = 0): void {
    super.open();
    const { viewTab } = this.ui, isWish = takeType > TakeType.ADVANCED;
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
    this.defaultType = takeType > 0 && !isWish ? takeType : TakeType.ADVANCED;
    // Forgets the last tab, since onTabTouch would otherwise do nothing when the view opens on the
    // same one again.
    this._index = -1;
    viewTab.rows.replaceAll([
      { title: '召唤', icon: 'icon/funcicons/summon.png', redArr: [10501, 10502, TEN_RED] },
      ...(this.wishingOpen ? [{ title: '星愿池', icon: 'icon/funcicons/magic.png' }] : []),
    ]);
    if (isWish && !this.wishingOpen) ActivateUtils.checkIdAndTip(Func.WISHING);
    viewTab.selectedIndex = isWish && this.wishingOpen ? WISHING : SUMMON;
    // Fills the view even if setting the index raised no event. If the event has already done so,
    // _index equals the tab and this call returns at once.
    this.onTabTouch();
  }

  /**
   * Rebuilds the list for a newly selected tab and shows the parts that belong to it. Selecting
   * the present tab again changes nothing, so the chosen kind stays.
   */
  onTabTouch(): void {
    const { ui } = this, tab = ui.viewTab.selectedIndex, isSummon = tab === SUMMON;
    if (tab === this._index) return;
    this._index = tab;
    this._srcBottomList = TYPES[tab]!.map((takeType, num) => ({ takeType, num }));
    for (const part of [ui.listTake, ui.imgTakeBg]) part.visible = isSummon;
    setVisibleAndLayout(ui.btnSetting, isSummon);
    ui.wishing.visible = !isSummon;
    ui.grpBtn.y = BUTTONS[tab]!;
    // Going to the pond clears the kind asked for on opening: a view opened with FRIENDSHIP shows
    // ADVANCED when the player comes back from the other tab.
    this.defaultType = isSummon ? this.defaultType || TakeType.ADVANCED : 0;
    const place = this._srcBottomList.find(({ takeType }) => takeType === this.defaultType)?.num ?? 0;
    // The rows must be in place before select, which sets the list's selected index.
    ui.listTake.rows.replaceAll(this._srcBottomList);
    this.select(place);
    // The page is created on first use and reused later. A change of tab fills it anew without a
    // slide.
    const [shown = this.addMiddle()] = this._middleView;
    shown.setData(this._srcBottomList[place]!);
  }

  private ask() {
    TavernCtrl.ins().requestTavernMain();
  }

  /** The next kind of draw, or the one before. */
  step(isBack: boolean): void {
    const { length } = this._srcBottomList;
    // Going back adds length - 1 instead of taking 1 away, so the remainder is never negative:
    // with three kinds, back from place 1 gives (1 + 2) % 3 = 0. A tab with one kind does not
    // move.
    if (length > 1) this.turnTo((this._takeIdx + (isBack ? length - 1 : 1)) % length, isBack);
  }

  /**
   * Depends on swiped having run at the release, before the tap is reported. The sound comes even
   * for the place already chosen, but only another place starts a slide; a lower one comes in as a
   * step back.
   */
  private choose(place: number) {
    if (this.isSwiped) return;
    SoundMgr.ins().playSoundById(CHOOSE);
    if (place !== this._takeIdx) this.turnTo(place, place < this._takeIdx);
  }

  /**
   * Moving right goes back and moving left goes on: down at 300 and up at 240 gives -60, so the
   * next kind comes. The mark is written anew at each release, so a plain tap clears the one left
   * by an earlier swipe.
   */
  private swiped({ stageX }: Touch) {
    const way = stageX - this.downAt;
    this.isSwiped = Math.abs(way) >= SWIPE;
    if (this.isSwiped) this.step(way > 0);
  }

  /**
   * Select has to come first, because slide fills the incoming page from _takeIdx.
   */
  private turnTo(place: number, isBack: boolean) {
    this.select(place);
    this.slide(isBack);
  }

  /**
   * Stores place and kind first and refreshes afterwards, since the methods called at the end read
   * them. The place must exist in the present list.
   */
  private select(place: number) {
    const { ui } = this, { takeType } = this._srcBottomList[place]!, isShown = !AppVars.isAuditing;
    this._takeIdx = ui.listTake.selectedIndex = place;
    this._currTakeCardType = takeType;
    const isWish = takeType === TakeType.WISHING, isAdvanced = takeType === TakeType.ADVANCED, isShielded = CommonUtils.IsMiniGameShield;
    ui.grpMc.visible = !isWish && isShown && !AppVars.isMiniGmAudit;
    setVisibleAndLayout(ui.btnRule, !isWish && isShown && !isShielded);
    setVisibleAndLayout(ui.comChooseCamp, isAdvanced && isShown);
    setVisibleAndLayout(ui.comReward, isAdvanced && isShown && !isShielded);
    this.showRanking();
    this.showMoneys();
    this.refreshInfo();
    this.refreshCosts();
    this.refreshRed();
  }

  /**
   * Puts a new page at x = width, the place in view, and at the end of the list, so a page already
   * shown stays first.
   */
  private addMiddle() {
    const view = this.ui.grpMiddle.add(new TavernMiddleView());
    view.x = view.width;
    this._middleView.push(view);
    return view;
  }

  /** The next kind of draw comes in from its side. */
  private slide(isBack: boolean) {
    const { grpMiddle } = this.ui;
    // Moves still under way are ended first; otherwise the end of an earlier slide could remove
    // the page that is coming in now.
    for (const view of this._middleView) view.removeMoveTwn();
    const [shown = this.addMiddle(), next = this.addMiddle()] = this._middleView, { width } = shown;
    // The page that left last time was taken off the group, so it is put back before it moves.
    grpMiddle.add(next);
    // With a width of 720 the next kind starts at 1440 and moves to 720 while the old page goes to
    // 0; a step back mirrors this.
    next.x = isBack ? 0 : 2 * width;
    next.setData(this._srcBottomList[this._takeIdx]!);
    Tween.of(shown).to({ x: isBack ? 2 * width : 0 }, SLIDE, 'quintOut').call(() => shown.removeSelf());
    Tween.of(next).to({ x: width }, SLIDE, 'quintOut');
    // The first entry is the page in view. onTabTouch and the next slide rely on this, so the two
    // change places at once and not when the move ends.
    this._middleView = [next, shown];
  }

  private showMoneys() {
    const { comMoneyBar: bar } = this.ui.comTopView, type = this._currTakeCardType, pond = pondCosts();
    const item = TavernModel.ins().getTypeConfig(type)?.cnf.oneComsume.ItemList?.[0]?.itemNo;
    bar.initMoneyTypes(MONEYS[type] ?? [MoneyType.RealYuanBao]);
    if (type !== TakeType.WISHING) return bar.showBagItems(item ? [item] : []);
    // Either number may be missing, and both may name the same item; the gaps are dropped here and
    // the double by the set below.
    const items = [pond?.OneDraw.itemNo, call('WishingPondHelper.getWishingPondItemNo')].filter(Boolean) as number[];
    bar.showBagItems([...new Set(items)]);
  }

  /** What the server told. */
  private refreshInfo() {
    const { integral, comReward, comChooseCamp } = this.ui;
    integral.refreshItem();
    comReward.refreshItem();
    comChooseCamp.refreshItem();
    this.refreshCosts();
    this.showDayCount();
  }

  /**
   * The pond's event may name another kind than the selected one. Without data for an ordinary
   * kind the old text stays. The count turns red when it reaches the limit: 200 of 200 is red, 199
   * is white.
   */
  private showDayCount(takeType = this._currTakeCardType) {
    const model = TavernModel.ins(), role = RoleModel.ins();
    const info = model.getLotteryInfo(model.getTakeCardTypeId(takeType)), isWish = takeType === TakeType.WISHING;
    if (!info && !isWish) return;
    const count = isWish ? role.getAttrValue(RoleAttr.WishingPondDailyCnt) : (info!.day_cnt ?? 0);
    const most = isWish ? role.getAttrValue(RoleAttr.WishingPondLimitCnt) : (info!.limit_cnt ?? 0);
    const colour = count >= most ? ColorUtil.DARK_COMMON_RED : ColorUtil.DARK_COMMON_WHITE;
    this.ui.lblTakeCardNum.runs = TextFlow(StringUtils.format(Lang.TAKE_CARD_DAILY_CNT, colour, count, most));
  }

  /**
   * The pond has prices of its own and leaves here. For the others a free draw hides the first
   * price and lights the button's dot.
   */
  private refreshCosts() {
    const { ui } = this, type = this._currTakeCardType, { cnf, lotteryId } = TavernModel.ins().getTypeConfig(type) ?? {};
    if (type === TakeType.WISHING) return this.showPondCosts();
    if (!cnf || !lotteryId) return;
    const isFree = TavernModel.ins().hasFreeDraw(type);
    ui.grpCost1.visible = !isFree;
    // Depends on whether the kind has free draws at all, not on one being ready, because the label
    // also shows the wait for the next.
    ui.lblFree.visible = ui.imgFreeBg.visible = !!cnf.freeNum;
    ui.btnOnce.red = isFree;
    this.free.show(isFree, lotteryId);
    this.showCost(1, TavernHelper.getPropIconAndNum(cnf.oneComsume, type));
    this.showCost(2, TavernHelper.getPropIconAndNum(cnf.tenComsume, type));
  }

  private showPondCosts() {
    const { ui } = this, costs = pondCosts();
    // The kind selected before may have hidden this price for its free draw, so it is shown again.
    ui.grpCost1.visible = true;
    ui.lblFree.visible = ui.imgFreeBg.visible = ui.btnOnce.red = false;
    // The label is hidden in this tab, and its countdown must not run on for the former kind.
    this.free.stop();
    if (!costs) return;
    const iconUrl = PathUtil.getSmallIconPath(costs.OneDraw.itemNo), held = BagModel.ins().getGoodsNumByNo(costs.OneDraw.itemNo);
    // Both prices are measured against the same stock: with prices of 1 and 10 and 5 items held,
    // the first is white and the second red.
    [costs.OneDraw, costs.TenDraw].forEach(({ amount: num }, i) => this.showCost(i ? 2 : 1, { iconUrl, num, isEnough: held >= num }));
    this.showDayCount();
  }

  private showCost(place: 1 | 2, { iconUrl, num, isEnough }: { iconUrl: string; num: number; isEnough: boolean }) {
    const { ui } = this, icon = place === 1 ? ui.imgCost1 : ui.imgCost2, label = place === 1 ? ui.labCost1 : ui.labCost2;
    icon.source = iconUrl;
    label.text = CommonUtils.transNum(num);
    label.colour = isEnough ? ColorUtil.NEW_COMMON_WHITE : ColorUtil.DARK_COMMON_RED;
  }

  private refreshRed() {
    const { btnTen, btnGo, btnYxjj } = this.ui, red = RedPointModel.ins();
    // The server's dot for ten belongs to ADVANCED and must go out when another kind is selected.
    btnTen.red = this._currTakeCardType === TakeType.ADVANCED && red.getServerRP(TEN_RED);
    btnGo.red = red.getServerRP(OSRedNos[this._index]!);
    btnYxjj.red = red.getServerRP(WEEKS_RED);
  }

  /** The way to the ranking of these draws, while it runs or is announced. */
  private showRanking() {
    // Before a tab has been shown _index is -1, and the type falls back to 0.
    const { ui: { btnGo, labRankTime }, _index: tab } = this, type = OSLimitActTypes[tab] ?? 0;
    // On the summon tab the ranking belongs to ADVANCED alone, so select has to call this again
    // for each kind.
    const isMeant = tab === WISHING || this._currTakeCardType === TakeType.ADVANCED;
    const isReviewed = AppVars.isMiniGmAudit || AppVars.isAuditing;
    const isShown = !!LimitActivateModel.ins().getLimitActiveInfo(type)?.status && isMeant && !isReviewed &&
      ActivateUtils.checkIsOpen(OSRankFuncIds[tab]!, false, false);
    setVisibleAndLayout(btnGo, isShown);
    if (!isShown) return;
    btnGo.icon = RANK_ICONS[tab]!;
    showRankTime(labRankTime, type, shortWords());
  }

  /** The way to the hero of the weeks, with the time that is left. */
  private showHeroWeeks() {
    const { btnYxjj, labWeeksTime } = this.ui, end = LimitActivateModel.ins().getActTimeByActType(HERO_WEEKS);
    // An end that has passed hides the button at once; one that passes while the view is open
    // hides it through done.
    setVisibleAndLayout(btnYxjj, end > GameSceneModel.ins().serverTime && !AppVars.isAuditing && !CommonUtils.IsMiniGameShield);
    showTimeLeft(labWeeksTime, end, { style: Span.TWO_UNITS, done: () => setVisibleAndLayout(btnYxjj, false) });
  }

  private draw(count: number) {
    startDraw(this._currTakeCardType, count);
  }

  /** The pond stops touches while it moves, and counts its draws. */
  private hearPond() {
    // If the feature is absent, nothing is bound and the rest of the view works as before.
    const pond = feature('WishingPondModel');
    // One value switches the view and its children together, so the event must come again with
    // true before the view takes touches.
    pond?.onEv('VIEW_TOUCH_CLICK', (isOn: boolean) => (this.touchable = this.childrenTouchable = isOn), this);
    pond?.onEv('WISHING_POND_REFRESH', (takeType?: number) => this.showDayCount(takeType), this);
  }
}

interface PondCost {
  itemNo: number;
  amount: number;
}

/**
 * May give nothing; showPondCosts then leaves the prices as they are, and showMoneys leaves out
 * the item.
 */
const pondCosts = (): { OneDraw: PondCost; TenDraw: PondCost } | undefined => call('WishingPondHelper.getWishingPondDrawCnfByType', 1);
