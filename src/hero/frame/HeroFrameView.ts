/*
 * Runs the window of a single hero: it picks whom to show, switches the pages, walks to his
 * neighbours and keeps the picture in step with the models. Opening, walking or a new rank sets
 * _heroInfo and then calls refreshView, which redraws on the next frame. User actions mostly go
 * out as requests, and the screen changes when a model reports the result. The list and index of
 * the walk are shared with other windows through HeroIllustrationStoryHelper, so they must be
 * written there whenever they change here.
 */
import { Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { liveViewNamed, type ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { DrawType } from '../../role/RoleLooks';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { ActivateModel } from '../../gate/ActivateModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ShareHelper } from '../../social/share/ShareHelper';
import { OthersHeroHelper } from '../collection/others/OthersHeroHelper';
import { HeroCtrl } from '../HeroCtrl';
import { HeroHelper } from '../HeroHelper';
import { HeroIllustrationStoryHelper } from '../HeroIllustrationStoryHelper';
import { HeroModel } from '../HeroModel';
import { GROUND, HeroFrameSkin } from './HeroFrameSkin';
import { HeroPage, heroPages, pageOf } from './heroPages';
import { mayShow } from './mayShow';
import type { SkinReply } from '../fashion/skinTypes';
import { Func } from '../../gate/Func';

const FASHION_SLOT = 7;
const POWER_Y = 360;
/** Where a hero stands who has become a god. */
const GOD_GROUND = GROUND + 60;
const GOD_STAND = 'img_biaoti_taizi_png';
const GOD_BACK = 'bg_dengshen_funeng_jpg';
/**
 * Ranks 1 to 100 show the badge; 0, which also stands for no answer yet, and 101 hide it.
 */
const LAST_RANK = 100;
/** The hero window draws him in full, or (2) shows his model. */
const DRAWING = 1;
/**
 * A player without a setting has mode 0. He sees the model too, but its children take touches in
 * mode 2 alone.
 */
const MODEL = 2;
const SHARE_HERO = 1;
const FASHION_PAGE = 11;
const FADE = 300;

/** One of the player's heroes at full size, in his home, with the pages that make him grow. */
export class HeroFrameView extends BaseWin<typeof HeroFrameSkin> {
  static override skin = HeroFrameSkin;

  /** The page that is shown. */
  tabindex = -1;
  /**
   * The index of the tab that was last accepted; a refused tab falls back to it.
   */
  private preIndex = 0;
  /**
   * Filled by open, while the listeners are set up earlier in initUI.
   */
  private _heroInfo!: HeroItemInfo;
  private _allHero: readonly HeroItemInfo[] = [];
  private _index = 0;
  /**
   * The hero number for which the fashion button was last decided; 0 makes refreshView decide
   * again.
   */
  private _currSelHeroNo = 0;
  /** What lies behind him, or is about to. */
  private back = '';
  /**
   * A fashion to select in the fashion window. It is handed over once and then set back to 0.
   */
  private _selFashionNo = 0;

  override initUI(): void {
    super.initUI();
    const { ui } = this;
    this.setTabParent(ui.grpPanel);
    // Panes, rows and heroPages share one order, so an index means the same page in all three.
    for (const { pane } of heroPages) this.addTabPane(pane, undefined, 100);
    ui.listTab.rows.replaceAll(heroPages.map(({ value }) => value));
    if (CommonUtils.IsIosSmallAu) for (const button of [ui.btnDiscuss, ui.btnFenXiang]) button.visible = button.inLayout = false;
    this.addTouchEvent(ui.goBackBtn, this.onGoBackBtnhandler);
    this.addTouchEvent(ui.lockCheckBtn, this.onLockCheckBtnHandler);
    this.addTouchEvent(ui.rightBtn, this.onRightBtnHandler);
    this.addTouchEvent(ui.leftBtn, this.onLeftBtnHandler);
    this.addTouchEvent(ui.btnFashion, this.askFashion);
    this.addTouchEvent(ui.btnDiscuss, () => Vopen('HeroDiscussView', this._heroInfo));
    this.addTouchEvent(ui.btnFenXiang, () => ShareHelper.open({ shareType: SHARE_HERO, shareData: this._heroInfo }));
    this.addTouchEvent(ui.btnRank, this.openMonument);
    this.addTouchEvent(ui.effect, this.touchDrawing);
    this.addEUIEvent(ui.changeCheck, 'change', this.changeModel);
    // A tap flips the box before the setting is accepted. After a setback it is put back to what
    // the setting really says.
    onSetback(() => (ui.changeCheck.selected = this.imageMode === DRAWING), this);
    this.addEUIEvent(ui.listTab, 'selected', this.onListTabClick);
    this.hearModels();
  }

  /** `tab` is a place in the list of tabs. The arrows walk through `heroes`, where the shown one has that index. */
  override open(tab = 0, heroes?: readonly HeroItemInfo[], index?: number, hero?: HeroItemInfo, fashion = false, fashionNo = 0): void {
    // An index outside heroPages gives neither value nor lacks, and the window then falls back to
    // the first tab or the first hero.
    const model = HeroModel.ins(), { value, lacks } = heroPages[tab] ?? {};
    // The hero asked for comes first, then the first one who has what the page needs, then simply
    // the first. A player without heroes gets no window.
    const shown = hero ?? model.heroes.find((one) => !lacks?.(one)) ?? model.heroes[0];
    if (!shown) return this.closeSelf();
    this._heroInfo = shown;
    this._selFashionNo = fashionNo;
    // Who is led to a page sees it before he can use it; only a disk must be there.
    const isBare = value === HeroPage.soulDisk && !!lacks?.(shown);
    // Must come before setHeroBg, which reads the selected page to choose the background.
    this.ui.listTab.selectedIndex = !isBare ? Math.max(0, tab) : 0;
    this.setHeroBg(shown);
    this._allHero = heroes ?? model.getHeroListByCampAndCareer();
    const found = this._allHero.findIndex(({ Id }) => Id === shown.Id);
    // An index from the caller is used as it is, without being compared with the hero. A hero who
    // is not in the list leaves the old index standing.
    if (index !== undefined) this._index = index;
    else if (found >= 0) this._index = found;
    this.shareWalk();
    this.onToggleChange();
    // The fashion button depends on the tab as well as the hero, so it must be decided anew even
    // when the same hero is opened again.
    this._currSelHeroNo = 0;
    this.refreshView();
    HeroCtrl.ins().sendHeroRankMsg(shown.Id);
    SoundMgr.ins().playHeroRandomSound(shown.HeroNo, shown.FashionNo, this, true);
    this.tabindex = this.page;
    if (fashion) this.askFashion();
  }

  override close(): void {
    if (feature('PotentialModel')?.canSetTip) call('PotentialModel.postSlot');
    super.close();
    Tween.stop(this);
    TimerMgr.ins().removeAll(this);
    SoundMgr.ins().stopHeroEffect();
    call('GodEquipModel.clearReplceBarIndex');
  }

  /**
   * The value of the chosen page, not its index; with nothing selected it counts as the state
   * page.
   */
  private get page(): number {
    return this.ui.listTab.selectedItem ?? HeroPage.state;
  }

  /** Other windows walk through the same heroes. */
  private shareWalk() {
    // Both are written together, since the index has a meaning in this very list alone.
    HeroIllustrationStoryHelper.tempAllHeros = this._allHero;
    HeroIllustrationStoryHelper.tempSelectedIdx = this._index;
  }

  private hearModels() {
    const model = HeroModel.ins();
    const hear = (event: string, handler: (...args: any[]) => void) => model.onEv(event, handler, this);
    hear('HERO_LOCK_CHANGE', this.refreshLock);
    hear('HERO_PROP_CHANGE', this.propChanged);
    // A failed rise removes the timers registered under this window, so nothing timed here goes on
    // after a refusal.
    hear('HERO_GRADE_FAIL', () => TimerMgr.ins().removeAll(this));
    hear('HERO_FIGHT_CHANGE', this.fightChanged);
    hear('HERO_RESET_SUC', this.refreshView);
    hear('HERO_DIS_SUC1', this.onGoBackBtnhandler);
    hear('HERO_RANK_BACK', this.refreshHeroRank);
    this.observe('HeroModel.postHeroBack', this.onGoBackBtnhandler);
    this.observe('HeroRareModel.postHeroRareChange', this.rareChanged);
    this.observe('HeroRareModel.postPlayUprareEff', () => this.ui.rareItem.playUpEffect(this._heroInfo.Rare));
    this.observe('HeroRareModel.postGodTabChange', this.setGodShow);
    this.observe('HeroModel.postClickGod', this.showGodTween);
    this.observe('HeroModel.postHeroFashion', this.refreshFashionRed);
    // Way 0 walks to the right, and any other value or none walks to the left.
    this.observe('ImmortalModel.postSwitchHero', (way?: number) => (way === 0 ? this.onRightBtnHandler() : this.onLeftBtnHandler()));
    this.observe('MagicCanonModel.postShowMagicCanon', this.onShowMagicCanon);
    this.observe('FashionModel.postFashionData', this.showFashion);
    // The change of drawing or model happens here, when the setting has really changed;
    // changeModel merely asks for it.
    this.observe(RoleModel.ins().roleImageSettings, () => this.setHeroImage(true));
    feature('FashionModel')?.onEv('FASHION_USE', this.fashionUsed, this);
    this.addEUIEvent(Vmgr, 'close', this.windowClosed);
  }

  // Pages

  private onListTabClick() {
    // The list has already moved its selection when this runs. A refusal leaves preIndex, state
    // and pane untouched, so only the selection has to go back: from tab 0 a refused tap on 2
    // returns to 0.
    if (!mayShow(this.page, this._heroInfo)) {
      this.refreshLastTabIndex();
      return;
    }
    this.onToggleChange();
    this.refreshHeroRank();
    this.tabindex = this.page;
  }

  @delayFrame(1)
  private refreshLastTabIndex(): void {
    this.ui.listTab.selectedIndex = this.preIndex;
  }

  private onToggleChange() {
    const { rareItem, leftBtn, rightBtn, grpTopBtn, listTab } = this.ui;
    const { page } = this;
    rareItem.visible = page !== HeroPage.soulJade;
    leftBtn.visible = rightBtn.visible = true;
    grpTopBtn.visible = page !== HeroPage.soulDisk;
    this.preIndex = listTab.selectedIndex;
    // The state picks the `in` entries of the skin. Pages without a state of their own use
    // heroState.
    this.state = pageOf(page)?.state ?? 'heroState';
    this.showTabView(this.preIndex, [this._heroInfo]);
  }

  // Walking

  private onRightBtnHandler() {
    this.walk(1);
  }

  private onLeftBtnHandler() {
    this.walk(-1);
  }

  private walk(step: number) {
    const count = this._allHero.length;
    // Adding count keeps the left end from going negative: with 5 heroes, index 0 and step -1 give
    // 4, and index 4 with step 1 gives 0.
    const index = (this._index + step + count) % count;
    // A hero on trial opens the other window and leaves this one, with its index, as it was.
    if (this.changeTrialHero(index)) return;
    this._index = HeroIllustrationStoryHelper.tempSelectedIdx = index;
    // The list may hold older records, so the current one is fetched by Id. If the model has none,
    // the shown hero stays.
    const hero = (this._heroInfo = HeroModel.ins().heroInfo[this._allHero[index]!.Id] ?? this._heroInfo);
    // The next hero may lack what this page needs, such as a disk. The first tab is chosen then,
    // and the handler is called by hand to switch the pane.
    if (pageOf(this.page)?.lacks?.(hero)) {
      this.ui.listTab.selectedIndex = 0;
      this.onListTabClick();
    }
    this.refreshView();
    HeroModel.ins().setSelectHeroId(hero.Id);
    HeroCtrl.ins().sendHeroRankMsg(hero.Id);
    SoundMgr.ins().playHeroRandomSound(hero.HeroNo, hero.FashionNo, this, true);
  }

  /** Heroes that the player only tries have a window of their own. */
  private changeTrialHero(index: number): boolean {
    // An index without an entry counts as no trial.
    const { isTrial } = this._allHero[index] ?? {};
    if (isTrial) OthersHeroHelper.showTrialHeroView(this._allHero, index);
    return !!isTrial;
  }

  // News of heroes

  private propChanged() {
    if (!this._heroInfo) return this.closeSelf();
    // Takes up the new record but redraws just lock and name; picture and background stay, so
    // frequent news does not restart them.
    this._heroInfo = HeroModel.ins().heroInfo[this._heroInfo.Id] ?? this._heroInfo;
    this.refreshSomeThing();
  }

  private fightChanged(old: number, score: number, id: number) {
    // Only a gain of the hero on show is announced. A loss, another hero's news or an open
    // HolyTempleView passes silently.
    if (score > old && id === this._heroInfo.Id && !liveViewNamed('HolyTempleView')) FightNumChangeCom.isShowNumChange(old, score, POWER_Y);
  }

  private rareChanged() {
    const hero = HeroModel.ins().heroInfo[this._heroInfo.Id];
    if (!hero) return this.closeSelf();
    this._heroInfo = hero;
    // The walk is rebuilt from the model, even if open was given another list, and his index must
    // be looked up again in the new one.
    this._allHero = HeroModel.ins().getHeroListByCampAndCareer();
    this._index = this._allHero.findIndex(({ Id }) => Id === hero.Id);
    this.shareWalk();
    this.refreshView();
  }

  private windowClosed({ data: type }: { data?: ViewClass }) {
    // Puts this window's list and index back into the shared fields once the other window is gone.
    if (type?.name === 'FavorHeroMainWin') this.shareWalk();
  }

  // What it shows

  @delayFrame(1)
  private refreshView(): void {
    const { _heroInfo: hero, ui: { btnFashion, listTab } } = this;
    // A frame has passed since the call, and the window may have left the stage meanwhile.
    if (!this.stage) return;
    if (hero.HeroNo !== this._currSelHeroNo) {
      btnFashion.visible = btnFashion.inLayout = listTab.selectedIndex === 0 && !!call('FashionHelper.checkFashionOpen', hero.HeroNo);
      this._currSelHeroNo = hero.HeroNo;
    }
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    if (listTab.selectedIndex === 1 && HeroModel.ins().clickGod) this.setBg(GOD_BACK);
    else this.setHeroBg(hero);
    this.refreshSomeThing();
    this.setHeroImage();
    this.refreshFashionRed();
  }

  private refreshSomeThing() {
    HeroModel.ins().currentHeroId = this._heroInfo.Id;
    this.refreshLock();
    this.ui.rareItem.setHero(this._heroInfo);
  }

  private refreshLock() {
    this.ui.lockCheckBtn.state = HeroModel.ins().isLocked(this._heroInfo) ? 'selected' : '';
  }

  private refreshFashionRed() {
    this.ui.btnFashion.red = HeroModel.ins().getRedPoint(FASHION_SLOT, this._heroInfo.HeroNo);
  }

  setHeroBg({ HeroNo, FashionNo }: HeroItemInfo): string {
    // A page with its own background wins over the hero's home, which depends on his fashion too.
    return this.setBg(pageOf(this.page)?.back ?? HeroHelper.getHeroBg(HeroNo, FashionNo));
  }

  /** The last one stays until the next is there; then that comes out of it. */
  private setBg(source: string): string {
    const { bgImg, bgLast, air } = this.ui;
    // `back` holds what was last asked for, not what is visible, so asking twice for a picture
    // that is still loading starts nothing new.
    if (this.back === source) return source;
    this.back = source;
    // The first one comes with the window.
    if (!bgImg.source) bgImg.source = source;
    const show = () => {
      // A slow picture may arrive after a newer one was asked for. If A is requested and then B,
      // the late A finds B in `back` and is dropped.
      if (this.back !== source) return;
      air.camp = Conf.HeroData[this._heroInfo.HeroNo]?.Camp ?? 0;
      // The first picture was put in place at once, so the air gets its camp but there is nothing
      // to fade.
      if (bgImg.source === source) return;
      bgLast.source = bgImg.source;
      bgImg.source = source;
      // A fade that still runs would empty bgLast at its end, in the middle of the new one.
      Tween.stop(bgImg);
      Tween.of(bgImg).set({ alpha: 0 }).to({ alpha: 1 }, FADE).call(() => (bgLast.source = null));
    };
    // A picture that fails to load takes the same path, so the window does not wait for it
    // forever.
    this.waitRes(bgImg, source)?.then(show, show);
    return source;
  }

  /** He is shown as the god that he has become. */
  private get isGod(): boolean {
    return this.page === HeroPage.rare && HeroModel.ins().clickGod;
  }

  private refreshHeroRank() {
    const { imgLeft, imgRight } = this.ui;
    this.onlyRefreshHeroRank();
    const arrow = this.isGod ? 'img_dengshen_jiantou_png' : 'btn_public_jiantou_1_png';
    imgLeft.source = imgRight.source = arrow;
    // Height and stand of the model depend on whether he is shown as a god, which a change of tab
    // can alter. The drawing has neither.
    if (this.imageMode !== DRAWING) this.showModel(false);
    if (this.isGod) this.setBg(GOD_BACK);
    else this.setHeroBg(this._heroInfo);
  }

  private onlyRefreshHeroRank() {
    const { gpRank, labRank } = this.ui;
    const { Rank = 0 } = HeroModel.ins().heroRank ?? {};
    // The badge belongs to pages without a state of their own; those that name one hide it
    // whatever the rank.
    const isLeftOut = CommonUtils.IsIosSmallAu || !!pageOf(this.page)?.state;
    gpRank.visible = !isLeftOut && Rank >= 1 && Rank <= LAST_RANK;
    labRank.text = `${Rank}`;
  }

  private get imageMode(): number {
    return RoleModel.ins().heroImageInfo[DrawType.HERO] ?? 0;
  }

  /**
   * Shows either the drawing or the model. With animation the model first sinks and the drawing
   * appears after that; the other way round the drawing is hidden at once and the model comes in.
   */
  setHeroImage(animate = false): void {
    const { Qmodel, changeCheck } = this.ui;
    const mode = this.imageMode;
    const isDrawn = mode === DRAWING;
    Qmodel.childrenTouchable = mode === MODEL;
    changeCheck.selected = isDrawn;
    if (!isDrawn) {
      this.ui.effect.hide();
      this.showModel(animate);
    } else if (animate) Qmodel.moveToDown(() => this.draw());
    else this.draw();
  }

  private draw() {
    // Read when the drawing starts, which may be after the model has sunk, so a hero chosen in
    // between is the one drawn.
    const { HeroNo, FashionNo } = this._heroInfo;
    this.ui.Qmodel.visible = false;
    this.ui.effect.show(HeroNo, FashionNo);
  }

  private showModel(animate: boolean) {
    const { HeroNo, FashionNo } = this._heroInfo;
    // As a god he stands at 772 instead of 712 and gets the stand picture; an empty name means
    // none is given.
    this.ui.Qmodel._highPos = this.isGod ? GOD_GROUND : GROUND;
    this.ui.Qmodel.initModel(HeroNo, FashionNo, animate, this.isGod ? GOD_STAND : '');
  }

  private changeModel() {
    // Mode 1 turns to 2, while 2 and the unset 0 both turn to 1.
    RoleCtrl.ins().RoleImageSettingsReq(DrawType.HERO, this.imageMode === DRAWING ? MODEL : DRAWING);
  }

  private touchDrawing() {
    const { HeroNo, FashionNo } = this._heroInfo;
    HeroHelper.playEffectAction(HeroNo, FashionNo, this.ui.effect, this.ui.effect);
  }

  private showGodTween() {
    this.setBg(GOD_BACK);
    if (this.imageMode !== DRAWING) this.setHeroImage(true);
  }

  private setGodShow() {
    const { rareItem, gpRank, leftBtn, rightBtn, grpTopBtn } = this.ui;
    if (this.page !== HeroPage.rare) return;
    // An index of 0 or none, or an absent feature, brings the usual parts back; another index
    // clears the view for the god page.
    const isOn = !feature('HeroRareModel')?.selIdx;
    for (const part of [rareItem, leftBtn, rightBtn, grpTopBtn]) part.visible = isOn;
    // The badge is not simply switched on with the others, since it must still meet its own
    // conditions.
    if (isOn) this.onlyRefreshHeroRank();
    else gpRank.visible = false;
  }

  /** Dims the hero, with the bar in front of the page. */
  onShowMagicCanon(on?: unknown): void {
    const { rectMask, leftBtn, rightBtn, bottomGroup1, grpPanel } = this.ui;
    // A repeated call would start the dimming again from clear.
    if (on && rectMask.visible) return;
    leftBtn.visible = rightBtn.visible = !on;
    rectMask.visible = !!on;
    // Also keeps a cancelled dimming from lifting the bar afterwards.
    Tween.stop(rectMask);
    // With the bar at 12 and the page at 13, the page drops to 12 once the bar is taken out, so
    // inserting at 13 puts the bar in front. On the way back the bar is above and the page's index
    // puts it below again.
    const lift = () => this.add(bottomGroup1, this.indexOf(grpPanel));
    if (on) Tween.of(rectMask).set({ alpha: 0 }).to({ alpha: 0.75 }, FADE).call(lift);
    else if (this.indexOf(bottomGroup1) > this.indexOf(grpPanel)) this.add(bottomGroup1, this.indexOf(grpPanel));
  }

  // Buttons

  private onLockCheckBtnHandler() {
    // Sends the state that is wanted: 2 to unlock, 1 to lock. The button changes when
    // HERO_LOCK_CHANGE comes.
    HeroCtrl.ins().sendLockMsg(this._heroInfo.Id, HeroModel.ins().isLocked(this._heroInfo) ? 2 : 1);
  }

  private onGoBackBtnhandler() {
    // Leaving from a page in heroState clears the red mark of his skills. The same path serves the
    // back button and the news that close the window.
    if (this.state === 'heroState') HeroCtrl.ins().sendClearSkillRed(this._heroInfo.Id);
    this.closeSelf();
  }

  private openMonument() {
    const { config } = this._heroInfo;
    if (ActivateModel.ins().funcIsOpen(Func.MONUMENT)) call('MonumentHelper.openCamp', config?.Camp);
  }

  private askFashion() {
    // The word HeroFrame comes back as $arg in the reply and lets showFashion tell its own request
    // from those of others.
    call('FashionCtrl.getFashionInfoNew', this._heroInfo.HeroNo, 'HeroFrame');
  }

  private showFashion(reply?: SkinReply) {
    // Replies to other askers are ignored, and so is one that arrives while the fashion window is
    // already open.
    if (reply?.$arg !== 'HeroFrame' || liveViewNamed('HeroIllustrationHeroMainView2')) return;
    Vopen('HeroIllustrationHeroMainView2', FASHION_PAGE, false, { heroInfo: this._heroInfo, uiData: reply, sellFinNO: this._selFashionNo });
    this._selFashionNo = 0;
  }

  private fashionUsed({ hero_no }: { hero_no: number }) {
    // Fashions belong to a hero number, so the comparison is not by Id. Both calls below read the
    // fashion from _heroInfo.
    if (hero_no !== this._heroInfo.HeroNo) return;
    this.setHeroBg(this._heroInfo);
    this.setHeroImage();
  }
}
