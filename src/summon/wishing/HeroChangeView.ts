/*
 * Runs the exchange of one hero for another. A tap in the list passes the checks in choose and
 * puts the hero into WishingPondModel; transform then asks for a proposal, which reveal shows
 * after an animation, and accept or transformAgain answers it. The model holds both heroes, and
 * refresh derives slots, price and buttons from them, so a change there has to be followed by
 * refresh. Each request blocks the body of the window through rest, and an answer or a setback
 * must call wake.
 */
import type { RowTap } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { call } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { onSetback } from '../../framework/net/setback';
import { HERO_CHANGE_RARITY_ARR, HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroCtrl } from '../../hero/HeroCtrl';
import { HeroModel } from '../../hero/HeroModel';
import { Func } from '../../gate/Func';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { flyCopy } from '../../ui/item/flyCopy';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import type { HeroChangeRenderer } from './HeroChangeRenderer';
import { HeroChangeSkin } from './HeroChangeSkin';
import { WishingPondCtrl } from './WishingPondCtrl';
import { WishingPondHelper } from './WishingPondHelper';
import { WishingPondModel } from './WishingPondModel';

const CAMPS = [0, 1, 2, 3];
/** So many heroes stand beside each other; who finds no place in three rows makes the list go on sideways. */
const COLUMNS = 6;
/**
 * Has to agree with the number of rows in the grid of HeroChangeSkin.
 */
const ROWS = 3;
/** "Not again in this login", for who gives a legendary hero. */
const GIVES_LEGEND = 1;

/**
 * Gives undefined for a hero without a price, and filter uses that to keep him out of the list.
 */
const costOf = ({ HeroNo, Rare }: HeroItemInfo) =>
  WishingPondHelper.getWishingPondTransCnfByRate(Conf.HeroData[HeroNo]?.Camp ?? 0, Rare)?.Cost;
/**
 * A hero number without an entry counts as rarity 0.
 */
const isLegend = (heroNo: number) => (Conf.HeroData[heroNo]?.Rarity ?? 0) >= WishingPondHelper.WishingPondCnf.Rarity;

/** The player gives a hero and gets another one, who takes over star rank and level. */
export class HeroChangeView extends BaseWin<typeof HeroChangeSkin> {
  static override skin = HeroChangeSkin;
  static override readonly funcId = Func.WISHING_CHANGE;
  override enabledVisibleDB = false;
  private readonly model = WishingPondModel.ins();
  /** Has he taken the proposed hero, and has that one been shown? Either may come first. */
  private isTaken = false;
  private isShown = false;
  /** What waits until the throne has let a hero go. */
  private released: (() => void) | null = null;

  /** 1 nobody is chosen, 2 somebody is, 3 another one is proposed for him. */
  get index(): number {
    const { heroRareFirstSelectInfo: given, heroRigthSelectInfo: coming } = this.model;
    return given ? (coming ? 3 : 2) : 1;
  }

  override initUI(): void {
    super.initUI();
    const { model, ui } = this;
    ui.btnTransform.label = Lang.TRANSFORM;
    ui.btnAgain.label = Lang.RE_TRANSFORM;
    ui.btnConfirm.label = Lang.CONFIRM;
    ui.noItem.initBar('没有可转化的英雄');
    ui.comTopView.comMoneyBar.initMoneyTypes([]);
    ui.comTopView.comMoneyBar.showBagItems([WishingPondHelper.getWishingPondItemNo()]);
    this.setBtnHelp(WishingPondHelper.WishingPondCnf.Rule2);
    // The choice is not in the row's data, so every row is marked as it is filled.
    ui.list.onRowFilled = (_, row) => this.mark(row as HeroChangeRenderer);
    this.addTouchList(ui.list, (tap) => this.choose(tap.item, tap));
    this.addTouchEvent(ui.btnTransform, () => this.transform());
    this.addTouchEvent(ui.btnAgain, () => this.transformAgain());
    this.addTouchEvent(ui.btnConfirm, () => this.accept());
    this.addTouchEvent(ui.slotLeft, () => this.leave());
    model.onEv('EXCHANGE_HERO_SELECT', this.showStored, this);
    model.onEv('EXCHANGE_HERO_REFRESH', this.reveal, this);
    model.onEv('CANCEL_CHANGE_HERO', this.dropped, this);
    model.onEv('CHANGE_HERO_BTN_OK', this.taken, this);
    RewardModel.ins().onEv('UPDATE_SHOW_REWARD', this.rewarded, this);
    this.observe('JadeThroneModel.postTakeOutSlot', this.takenOut);
    // Without this a refused request would leave the body blocked after rest.
    onSetback(this.wake, this);
  }

  override open(): void {
    super.open();
    const { campTab } = this.ui;
    // The model outlives the window, so an old choice is cleared before the first refresh.
    this.forget();
    campTab.setClickCallBackFun(new CallFunc(this.filter, this), null, CAMPS);
    campTab.setRatyArr(HERO_CHANGE_RARITY_ARR);
    campTab.callBackAgain();
    this.refresh();
    // The answer brings back a proposal left open earlier, through showStored.
    WishingPondCtrl.ins().requestHeroInfo();
  }

  override close(): void {
    super.close();
    this.forget();
  }

  // The heroes

  private filter(heroes: HeroItemInfo[]) {
    const { scroller, list, noItem } = this.ui;
    // filter makes a new array, so sorting does not disturb the one handed in.
    const shown = heroes.filter(costOf).sort(this.model.sortHeroList);
    noItem.visible = !shown.length;
    // 18 heroes fill three rows of six exactly; from the 19th on, 0 lifts the limit on columns.
    list.arrange!.columns = shown.length > ROWS * COLUMNS ? 0 : COLUMNS;
    EuiUtils.listReplaceAll(list, shown);
    EuiUtils.stopTo0(scroller);
  }

  private mark(row: HeroChangeRenderer | null) {
    if (row?.data) row.setChosen(this.model.isUpRareFitstSelectInfo(row.data.Id));
  }

  /** Chooses a hero to be given, or says why not. */
  private choose({ Id }: HeroItemInfo, tap?: RowTap<HeroItemInfo>): void {
    // Looked up afresh by Id, since this method also runs again after a question or a release,
    // when the hero may be gone or changed.
    const { model } = this, heroes = HeroModel.ins(), hero = heroes.getHeroInfoById(Id);
    if (!hero || !this.stage) return undefined;
    if (heroes.judgeLinkHero(hero)) return Toast.popTip(Lang.XK_CHANGE);
    if (hero.LockType === HERO_LOCK_TYPE1) return Toast.popTip(Lang.HERO_PLAY_BACK_LOCK);
    if (heroes.heroes.length <= 1) return Toast.popTip(Lang.SELECT_HERO_END_SHOW);
    // Once the proposal is cancelled, choose starts from the top, so all checks are made again.
    // The throne below works the same way.
    if (model.heroRigthSelectInfo) return this.askToDrop(() => this.choose(hero, tap));
    if (hero.BackupGrade) return this.askThrone(hero, () => this.choose(hero, tap));
    if (model.isUpRareFitstSelectInfo(Id)) return this.leave();
    // The answer may come after the window was closed, hence the look at stage before giving.
    return HeroCtrl.ins().sendHeroCanDel([Id], true, () => this.stage && this.give(hero, tap));
  }

  private give(hero: HeroItemInfo, tap?: RowTap<HeroItemInfo>) {
    const { list, slotLeft } = this.ui;
    // Model and marks change at once, while slot and buttons wait for arrive, when the flying copy
    // has landed.
    this.model.setRareFirstSelectInfo(hero);
    this.markAll();
    const arrive = () => {
      this.refresh();
      this.scrollTo(hero);
    };
    // Without a tap the index is -1 and there is no row to fly from. The row may also hold another
    // hero by now, so its Id is compared before the copy starts.
    const row = list.rowAt(tap?.index ?? -1) as HeroChangeRenderer | null;
    if (row?.data?.Id === hero.Id) flyCopy(row.ui.icon, slotLeft, arrive);
    else arrive();
  }

  @delayFrame(3)
  private scrollTo({ Id }: HeroItemInfo): void {
    const { scroller, list } = this.ui;
    // Three frames later the hero may be filtered out, which gives -1, or the window may be
    // closed; then nothing scrolls.
    const place = list.rows.items.findIndex((one: HeroItemInfo) => one.Id === Id);
    if (this.stage && place >= 0) EuiUtils.scrollToIndex(scroller, list, place, false, Direction.HORIZONTAL, true);
  }

  private askToDrop(go: () => void) {
    const cbFun = (button: number) => void (button === 1 && WishingPondCtrl.ins().requestCancelHero(go));
    ConfirmWin.show({ content: Lang.CURRENT_SELECT_SHOWTIPS2, btnLabels: [Lang.CLOSE2, Lang.CONTINUE], cbFun, cbThisObj: this });
  }

  /** A hero who sits in the throne is chosen when it has let him go. */
  private askThrone(hero: HeroItemInfo, go: () => void) {
    call('JadeThroneHelp.showThroneTaskOutTips', () => {
      this.released = () => {
        // Left as it was, the value would make choose ask about the throne again.
        hero.BackupGrade = 0;
        go();
      };
      call('JadeThroneCtrl.requeseTakeoutSlot', hero.Id);
    });
  }

  private takenOut() {
    const { released } = this;
    // Cleared before the call, because choose may run inside it, and so that a second report does
    // not repeat the first.
    this.released = null;
    released?.();
  }

  // The pond

  private transform() {
    const given = this.model.heroRareFirstSelectInfo;
    if (!given || this.ui.costs.firstShort()) return;
    const go = () => {
      // Blocked before sending, so that a second tap cannot ask for another change.
      this.rest();
      WishingPondCtrl.ins().requestHeroExchange(given.Id);
    };
    if (!isLegend(given.HeroNo)) return go();
    const cbFun = (button: number) => void (button === 1 && go());
    ConfirmWin.show({ content: Lang.CHANG_HERO_SHOW_TIPS, onceLoginType: GIVES_LEGEND, cbFun, cbThisObj: this });
  }

  private transformAgain() {
    if (this.ui.costs.firstShort()) return;
    // This question is about the proposed hero, who would be lost. transform looks at the given
    // one, so a legendary hero given for a legendary one can raise both questions.
    if (!isLegend(this.model.heroNo)) return this.transform();
    const cbFun = (button: number) => void (button === 1 && this.transform());
    ConfirmWin.show({ content: Lang.CANCEL_CHANGE_HERO_TIPS, cbFun, cbThisObj: this });
  }

  private accept() {
    this.rest();
    // Rewards shown earlier must not count for this hero; only one that comes after this line
    // does.
    this.isShown = false;
    WishingPondCtrl.ins().requestHeroConfirm();
  }

  private taken() {
    this.isTaken = true;
    this.beginAnew();
  }

  /** What was open when he came. */
  private showStored() {
    const { exchangeInfo } = this.model;
    if (exchangeInfo) this.showProposal();
    else this.refresh();
    this.ui.campTab.callBackAgain();
  }

  /** The pond whirls; then the new hero is seen. */
  private reveal() {
    const { slotRight } = this.ui;
    // The cue in the middle of the animation and its end both call show. The flag lets the first
    // one through, and the end still serves if the cue does not come.
    let isShown = false;
    const show = () => {
      if (isShown) return;
      isShown = true;
      this.wake();
      this.showProposal();
    };
    playOnce(slotRight, {
      dbName: 'zhtx_yingxiongzhuanhua', aniName: 'effect', x: slotRight.width / 2 - 3, y: slotRight.height / 2 + 10,
      cue: (name) => name === 'bofang' && show(), done: show,
    });
  }

  private showProposal() {
    // If the given hero is no longer found, both slots become empty and index falls back to 1.
    const { model } = this, given = HeroModel.ins().getHeroInfoById(model.exchangeInfo?.heroId ?? 0) ?? null;
    model.setRareFirstSelectInfo(given);
    model.setRightSelectInfo(given && model.proposed(given));
    this.refresh();
  }

  private dropped() {
    // The given hero stays chosen, so index goes from 3 to 2 and he can be transformed again.
    this.model.setRightSelectInfo(null);
    this.refresh();
  }

  private rewarded() {
    this.isShown = true;
    this.beginAnew();
  }

  /** The pond is free for the next one. */
  private beginAnew() {
    // Called from taken and from rewarded: the first of the two stops here and the second goes on.
    // forget then clears isTaken, so rewards from elsewhere do not reset the window.
    if (!this.isTaken || !this.isShown) return;
    this.forget();
    this.wake();
    this.refresh();
    this.ui.campTab.callBackAgain();
  }

  /** The given hero goes back to the others, unless one is proposed for him. */
  private leave() {
    if (this.model.heroNo) return Toast.popTip(Lang.CURRENT_SELECT_SHOWTIPS);
    this.forget();
    this.refresh();
  }

  private forget() {
    this.isTaken = false;
    this.model.setRareFirstSelectInfo(null);
    this.model.setRightSelectInfo(null);
  }

  /** Nothing but the way out can be touched until the pond has answered. */
  private rest() {
    this.ui.grpBody.childrenTouchable = false;
  }

  private wake() {
    this.ui.grpBody.childrenTouchable = true;
  }

  private refresh() {
    const { model, index, ui } = this, { heroRareFirstSelectInfo: given, heroRigthSelectInfo: coming } = model;
    // The price follows the given hero, also when a further proposal is asked for.
    const cost = given && costOf(given);
    ui.slotLeft.show(given, '献出的英雄');
    ui.slotRight.show(coming, '得到的英雄');
    ui.grpCost.visible = !!cost;
    ui.costs.show(cost ? [price(cost.itemNo, cost.amount)] : []);
    for (const [button, isThere] of [[ui.btnTransform, index === 2], [ui.btnAgain, index === 3], [ui.btnConfirm, index === 3]] as const) {
      DisplayUtils.setVisibleAndLayout(button, isThere);
    }
    this.markAll();
  }

  private markAll() {
    const { list } = this.ui;
    // rowAt can give null for a row that is not there, which mark passes over.
    for (let i = 0; i < list.rows.length; i++) this.mark(list.rowAt(i) as HeroChangeRenderer | null);
  }
}
