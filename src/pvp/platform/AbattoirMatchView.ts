/*
 * Leads from a search to a list of opponents and keeps that list current. Once wired, the window
 * starts the search picture, whose coming, failure or delay sets off a single request. The reply
 * is held until the search has lasted long enough, then the list replaces the search and the
 * countdown to the next refresh begins. Later news about counts or skipping is merged into the
 * stored match, from which the list, the box and the labels are redrawn.
 */
import { frames } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirBarBuyView } from './AbattoirBarBuyView';
import { AbattoirCtrl } from './AbattoirCtrl';
import type { Rival } from './AbattoirMatchRoleItem';
import { AbattoirMatchViewSkin } from './AbattoirMatchViewSkin';
import { AbattoirModel, GROUPS_FORM, type Matched } from './AbattoirModel';
import { openDefence } from './openDefence';
import { showSeason } from './showSeason';
import { tierImage, tierNameImage } from './tiers';

/** The search begins by then, whether its picture has come or not. */
const PATIENCE = 3000;
/** So many challenges are sold at once. */
const AT_ONCE = 10;
const DIAMONDS = 2;
const OF_TODAY = 1;

/** Looks for opponents, and lists them. */
export class AbattoirMatchView extends BaseWin<typeof AbattoirMatchViewSkin> {
  static override skin: object = AbattoirMatchViewSkin;
  private match: Matched | undefined;
  private search: BaseUIEntity | null = null;
  private isAsked = false;
  /** The search is over by then, in milliseconds of the client, if there is an answer. */
  private showsAt = 0;
  /** When there can be others, in the server's seconds. */
  private freshAt = 0;

  /** Sells challenges, if there are any left today. */
  static buy(allowed: number, bought: number): void {
    // With 15 allowed and 7 bought, 8 are left and the limit is 8; with none bought, 15 are left
    // but AT_ONCE cuts the limit to 10.
    const left = allowed - bought, ctrl = AbattoirCtrl.ins();
    if (left <= 0) return Toast.popTip(Lang.ABATTOIR_TIP11);
    const record = { buyNo: 'leaguecount', costNo: DIAMONDS, time: bought, limit: Math.min(AT_ONCE, left), limitType: OF_TODAY };
    Vopen(AbattoirBarBuyView, record, (count: number) => ctrl.sendBuyChallengeTimes(count), ctrl);
  }

  override initUI(): void {
    super.initUI();
    const { grpDb, labSearch, boxSkip, btnRefresh, btnBuy, btnDefence, btnRecord } = this.ui, model = AbattoirModel.ins();
    labSearch.text = Lang.CHOOSE_MATCHING;
    boxSkip.label = Lang.SKIP_FIGHT;
    this.addEUIEvent(boxSkip, 'change', () => this.toggleSkip());
    this.addTouchEvent(btnRefresh, () => this.refresh());
    // Nothing is sold before the first reply, as the counts come from the match.
    this.addTouchEvent(btnBuy, () => this.match && AbattoirMatchView.buy(this.match.all_buy_cnt, this.match.buy_cnt));
    this.addTouchEvent(btnDefence, () => openDefence(this));
    this.addTouchEvent(btnRecord, () => AbattoirCtrl.ins().sendGetRecord());
    this.observe(model.onMatch, (match: Matched) => this.found(match));
    // Pushed opponents take the same path as requested ones, but their reply does not get isFirst
    // in the model, so they are shown without a wait.
    this.observe(model.onPushMatchInfo, (match: Matched) => this.found(match));
    this.observe(model.onSetSkipState, ({ skip_state }) => this.update({ skip_state }));
    this.observe(model.onChallengeTimesUpdate, ({ buy_cnt, l_battle_cnt, all_buy_cnt }) => {
      this.update({ buy_cnt, l_battle_cnt, all_buy_cnt });
    });
    // The box changes at the tap, before the server has answered. Redrawing from the stored match
    // puts it back if the request comes to nothing.
    onSetback(this.showMatch, this);
    this.refreshOn(this.showTier, model.onGetTierInfo);
    this.refreshOn(this.showTime, model.onMainInfo);
    if (!model.dt) AbattoirCtrl.ins().sendGetTierInfo();
    if (!model.mainInfo) AbattoirCtrl.ins().sendMainInfo();
    const seek = () => this.seek();
    this.search = createDB({ dbName: 'matching', onLoad: seek, onMissing: seek }, 0, 0, grpDb);
    // The third way into seek: a picture that neither loads nor fails in time cannot hold up the
    // request.
    frames.after(PATIENCE, seek);
  }

  private showTime() {
    const model = AbattoirModel.ins(), { mainInfo } = model;
    // Without season data the window stays, since the request for it may still be under way; a
    // season that is known to be over closes it.
    if (mainInfo && (mainInfo.dis_state === GROUPS_FORM || !model.open())) return this.expire();
    showSeason(this.ui.labTime, () => this.expire());
  }

  private showTier() {
    const { dt } = AbattoirModel.ins(), { imgTier, imgTierName, bar } = this.ui, row = Conf.PlatformLeagueTier[dt?.s_tier_no ?? 0];
    if (!dt || !row) return;
    imgTier.source = tierImage(row.TierType);
    imgTierName.source = tierNameImage(dt.s_tier_no);
    // A tier without an upper limit takes the player's own cups as its maximum, so 5000 cups there
    // give 5000 of 5000, a full bar.
    bar.max = row.EndCnt || dt.s_get_cnt;
    bar.value = dt.s_get_cnt;
    // A new day brings new challenges.
    const { buy_cnt, l_battle_cnt, all_buy_cnt } = dt;
    this.update({ buy_cnt, l_battle_cnt, all_buy_cnt });
  }

  // The search

  private seek() {
    // Three callers can arrive here, and the last of them perhaps after the window has left the
    // stage; the first to pass sends the request.
    if (this.isAsked || !this.stage) return;
    this.isAsked = true;
    // Reckoned on the server's clock in seconds, as found compares it with serverTime and turns
    // the rest into milliseconds.
    this.showsAt = utilHooks.serverTime() + Conf.PlatformLeagueBase.RefreshTime;
    AbattoirCtrl.ins().sendMatch(true);
  }

  /** Other opponents come at once, the first ones when the search has taken its time. */
  private found(match: Matched) {
    // If the search should last 3 seconds and the first reply comes after 1, wait is 2 and the
    // list follows 2 seconds later. A reply that comes after showsAt gives a negative wait and is
    // shown at once.
    const wait = match.isFirst ? this.showsAt - utilHooks.serverTime() : 0;
    // Stored before the wait, so that counts arriving meanwhile are merged into this match and not
    // lost.
    this.match = match;
    if (wait > 0) TimerMgr.ins().delayTimer(SECOND * wait, this.showList, this);
    else this.showList();
  }

  private showList() {
    const { grpSearch, grpAll } = this.ui;
    if (!this.match || !this.stage) return;
    this.search?.release();
    // This method runs again for each new set of opponents; null keeps the picture from being
    // released twice.
    this.search = null;
    grpSearch.visible = false;
    grpAll.visible = true;
    // The reply tells how many seconds remain, which becomes a fixed moment here so that the
    // countdown does not depend on how regularly the timer ticks.
    this.freshAt = utilHooks.serverTime() + (this.match.l_fre_time || 0);
    this.showMatch();
    TimerMgr.ins().remove(this.showWait, this);
    TimerMgr.ins().doTimer(SECOND, 0, this.showWait, this);
    // Sets the button without waiting for the first tick. It has to follow doTimer, because it
    // removes the timer itself when there is nothing to wait for.
    this.showWait();
  }

  private update(change: Partial<Matched>) {
    if (!this.match) return;
    // Changed in place, since the rows hold this same object and read the counts and the skip
    // setting from it.
    Object.assign(this.match, change);
    this.showMatch();
  }

  private showMatch() {
    const { list, boxSkip, labCount, labBuy } = this.ui, { match } = this, { good } = colours.ink;
    if (!match) return;
    const { match_role, skip_state, l_battle_cnt, buy_cnt, all_buy_cnt } = match, green = (value: number) => `|C=${good}&T=${value}|`;
    // Sorting makes a copy, so the reply keeps its own order while the rows stand by match_pos.
    list.rows.replaceAll(match_role.toSorted((a, b) => a.match_pos - b.match_pos).map((one): Rival => ({ ...one, match })));
    boxSkip.selected = !!skip_state;
    labCount.runs = TextFlow(`${Lang.CHANLLENGETIME}：${green(l_battle_cnt)}`);
    labBuy.runs = TextFlow(`${Lang.LEASTBUTTIME}：${green(all_buy_cnt - buy_cnt)}`);
  }

  // What the player can do

  private showWait() {
    // Rounded up, so 0.2 seconds left still reads as 1 and the button is not freed early.
    const { btnRefresh } = this.ui, wait = Math.ceil(this.freshAt - utilHooks.serverTime());
    btnRefresh.label = wait > 0 ? StringUtils.format(Lang.ABATTOIR_TIP13, wait) : Lang.STAR_ARENA_REFRESH;
    btnRefresh.greyed = wait > 0;
    if (wait <= 0) TimerMgr.ins().remove(this.showWait, this);
  }

  private refresh() {
    // A greyed button still answers a tap here, by repeating its countdown as a notice.
    if (this.freshAt > utilHooks.serverTime()) Toast.popTip(this.ui.btnRefresh.label);
    else AbattoirCtrl.ins().sendMatch(false);
  }

  /** At first some must be watched. */
  private toggleSkip() {
    const { boxSkip } = this.ui;
    // The box has already changed when this runs, so its new state is what is sent. Without
    // is_skip the change is taken back and the notice names the number of battles from the
    // configuration.
    if (this.match?.is_skip) return AbattoirCtrl.ins().sendSetSkipState(boxSkip.selected);
    boxSkip.selected = false;
    Toast.popTip(StringUtils.format(Lang.ABATTOIR_TIP10, Conf.PlatformLeagueBase.SkipBattleCnt));
  }

  override close(): void {
    super.close();
    // Ends both the countdown and a list that is still held back by the search.
    TimerMgr.ins().removeAll(this);
  }
}
