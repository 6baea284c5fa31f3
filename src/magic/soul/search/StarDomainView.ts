/*
 * Lets the player draw finds from the star domain, one by one or automatically. `draw` checks
 * count and sand and sends the request; the answer reaches `drawn`, which plays the light, reveals
 * the find and lets it fly to the earlier ones, and `redraw` then shows the new state. `isDrawing`
 * spans that whole way and keeps a second draw from starting. The automatic run is a timer that
 * calls the same `draw`, and `stop` ends it from wherever a reason arises.
 */
import { type Point, Tween, type Visual } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { onSetback } from '../../../framework/net/setback';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { CommonSelectBarRenderer3 } from '../../../ui/select/CommonSelectBarRenderer3';
import { Toast } from '../../../ui/toast/Toast';
import { Asked, UniverseCtrl } from '../UniverseCtrl';
import { UniverseModel } from '../UniverseModel';
import { StarDomainSkin } from './StarDomainSkin';

const HELP = 255;
const FREE_RED = 32402;
/** By itself it draws once a second, and all goes faster then. */
const AGAIN = 1000;
/**
 * A factor on durations: 0.8 makes the reveal come after 184 ms instead of 230, and animations run
 * at 1 / 0.8 = 1.25 times their speed.
 */
const FASTER = 0.8;
/** When the light shows what it has brought, and how long that flies to the others. */
const REVEAL = 230;
const FLIGHT = 200;
/** A place among them, and the size of the icon there. */
const CELL = 76;
/**
 * The icon is 120 wide and shrinks to 120 * 0.576 = 69.12, which fits into a cell of 76.
 */
const [ICON, SMALL] = [120, 0.576];
const GLOW = 'xycj_faguang';
/** The lights of the parts, the best one first. */
const LIGHTS = ['hong', 'huang', 'zi', 'lan', 'lv'];

/** Each day a few draws for soul pieces. Some of them lead to a better part of the sky. */
export class StarDomainView extends BaseWin<typeof StarDomainSkin> {
  static override skin: object = StarDomainSkin;
  static override readonly funcId = Func.SOUL_DISKS;
  /** Does it draw by itself? */
  isOneKey = false;
  /** How long everything takes, against its usual length. */
  timeScale = 1;
  /** A find of this rarity ends that. */
  private stopRare = 0;
  /**
   * Sorted from the best down, so that one index serves the rows of `listPool` and `LIGHTS` alike.
   */
  private readonly pools = Object.keys(Conf.SearchStarPool).map(Number).sort((a, b) => b - a);
  private pool: BaseUIEntity | null = null;
  /**
   * The index of the domain whose light is shown; -1 makes the first `redraw` light one.
   */
  private shownAt = -1;
  /** A draw has no answer yet, or what it has brought is still on its way. */
  private isDrawing = false;

  override initUI(): void {
    super.initUI();
    const { comTopView, grpPool, listPool, rewardBtn, exploreBtn, KeyBtn } = this.ui;
    comTopView.comMoneyBar.initMoneyTypes([]);
    comTopView.comMoneyBar.showBagItems([Conf.SearchStarCfg.ConsumeItemNo]);
    this.setBtnHelp(HELP);
    // The first draw must not wait for it.
    createDB({ dbName: GLOW, loopTime: -2 }, 0, 0, grpPool).visible = false;
    listPool.rows.replaceAll(this.pools);
    this.offerRares();
    this.addTouchEvent(rewardBtn, () => Vopen('StarPriviewReward'));
    this.addTouchEvent(exploreBtn, this.drawOnce);
    this.addTouchEvent(KeyBtn, () => (this.isOneKey ? this.stop() : this.drawOn()));
  }

  /**
   * Begins from rest and keeps both buttons off until the server has told the count, then asks
   * again whenever a new day starts.
   */
  override open(): void {
    super.open();
    this.stop();
    this.mayDraw(false);
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  override addModelEvents(): void {
    const { searchstarMake, searchstarUi } = UniverseModel.ins();
    this.observe(searchstarMake, this.drawn);
    this.observe(searchstarUi, this.answered);
    this.observeServerRedPoint(this.ui.exploreBtn, FREE_RED, true);
    onSetback(this.noAnswer, this);
  }

  /**
   * Without this the timer would go on drawing, and paying, behind a closed window.
   */
  override close(): void {
    super.close();
    this.stop();
  }

  private ask() {
    UniverseCtrl.ins().searchstarUiReq();
  }

  private offerRares() {
    const { selRare } = this.ui, rares = Lang.SHENPO_RARES.map(Number);
    const colourOf = (rare: number) => ColorUtil.getColorByQuality(rare, false, true);
    // Matches index 0, which `setData` selects below. Rarities and names share their index, so
    // both lists must keep the same order.
    this.stopRare = rares[0]!;
    selRare.setClickCallBackFun({
      dic: 1, renderer: CommonSelectBarRenderer3, callBack: ({ selectIndex }) => (this.stopRare = rares[selectIndex]!),
    });
    selRare.setData(Lang.SHENPO_EXPLORENAME.map((name, i) => ({ lab: StringUtils.format(name, colourOf(rares[i]!)) })), 0);
  }

  /** What is to be paid and what is left is known only from the first answer on. */
  private mayDraw(on: boolean) {
    this.ui.exploreBtn.enabled = this.ui.KeyBtn.enabled = on;
  }

  /**
   * During a draw the new state waits: `fly` ends with `redraw`, and showing it earlier would put
   * the find into the list before it has arrived.
   */
  private answered() {
    this.mayDraw(true);
    if (!this.isDrawing) this.redraw();
  }

  // What is seen

  private redraw() {
    // Before any answer this falls back to no draws made, the lowest domain and no finds.
    const { times = 0, pos_no = this.pools.at(-1)!, item_no = [] } = UniverseModel.ins().ui_data ?? {};
    const { labTimes, listPool, imgPool, listShow } = this.ui, { SearchCnt } = Conf.SearchStarCfg, at = this.pools.indexOf(pos_no);
    labTimes.runs = TextFlow(StringUtils.format(Lang.SHENPO_EXPLORETIPS, SearchCnt - times, SearchCnt));
    this.showPrice();
    listPool.selectedIndex = at;
    // msz_b_{1001..1005}_png
    imgPool.source = `msz_b_${pos_no}_png`;
    listShow.rows.replaceAll(item_no);
    if (at !== this.shownAt) this.turnTo(at);
  }

  /** Of the next draw; after the last one of the day there is none. */
  private get price(): number | undefined {
    // Rows are keyed by the number of the draw: after 3 draws row 4 holds the price, and after the
    // last one no row is found.
    return Conf.SearchStarConsume[(UniverseModel.ins().ui_data?.times ?? 0) + 1]?.Amount;
  }

  private showPrice() {
    const { price, ui: { imgCost, labCost } } = this;
    imgCost.source = PropItemInfo.getSmallIconUrl(Conf.SearchStarCfg.ConsumeItemNo);
    // Both a free draw and no draw at all hide the icon; the text tells them apart, since 0 reads
    // as free and `undefined` as empty.
    DisplayUtils.setVisibleAndLayout(imgCost, !!price);
    labCost.text = price === 0 ? Lang.SHENPO_FREE : `${price ?? ''}`;
  }

  private turnTo(at: number) {
    const { grpPool } = this.ui, source = { dbName: `xycz_${LIGHTS[at]}`, timeScale: this.speed };
    // The passing effect plays on a change of domain, not when the first light appears.
    if (this.pool) playOnce(grpPool, { dbName: `xycj_${LIGHTS[at]}`, timeScale: this.speed });
    this.pool = this.pool?.refresh(source) ?? createDB(source, 0, 0, grpPool, 1, 1, 0);
    this.shownAt = at;
  }

  private get speed(): number {
    return 1 / this.timeScale;
  }

  // Drawing

  private drawOnce() {
    if (this.isOneKey) Toast.popTip(Lang.SHENPO_EXPLORETPS2);
    else this.draw();
  }

  private drawOn() {
    this.isOneKey = true;
    this.timeScale = FASTER;
    this.ui.KeyBtn.label = Lang.SHENPO_EXPLORE;
    // The timer has to be set before the first `draw`, which may call `stop` at once for lack of
    // draws or sand. Set afterwards, it would survive that `stop`.
    TimerMgr.ins().doTimer(AGAIN, 0, this.draw, this);
    this.draw();
  }

  /**
   * Leaves `isDrawing` alone: a draw already sent still plays to its end.
   */
  private stop() {
    this.isOneKey = false;
    this.timeScale = 1;
    this.ui.KeyBtn.label = Lang.SHENPO_KEYEXPLORE;
    TimerMgr.ins().remove(this.draw, this);
  }

  private draw() {
    // Drops timer ticks and taps while a draw is under way; the automatic run simply tries again
    // at the next tick.
    if (this.isDrawing) return;
    const { SearchCnt, ConsumeItemNo } = Conf.SearchStarCfg, { times = 0 } = UniverseModel.ins().ui_data ?? {};
    if (times >= SearchCnt) {
      this.stop();
      Toast.popTip(Lang.SHENPO_EXPLORETIPS1);
    } else if ((this.price ?? 0) > BagModel.ins().getGoodsNumWithOutAwake(ConsumeItemNo)) {
      this.stop();
      Vopen('ItemGetWayView', ConsumeItemNo);
    } else {
      // Set before the request goes out, since `drawn` only plays the find when it sees this flag.
      this.isDrawing = true;
      UniverseCtrl.ins().searchstarMakeReq();
    }
  }

  /**
   * Called without a number, it counts as a setback for the draw. Refusals of other requests must
   * not clear the flag, or a second draw could leave before the first is answered.
   */
  private noAnswer(refused: number = Asked.DRAW) {
    if (refused !== Asked.DRAW) return;
    this.isDrawing = false;
    this.stop();
  }

  private drawn() {
    // An answer that no draw is waiting for is shown without any animation.
    if (!this.isDrawing) return this.redraw();
    // Keeps the pace for this one draw, because `reveal` may call `stop`, which sets
    // `this.timeScale` back to 1 before the flight.
    const [find] = UniverseModel.ins().rinfo, { found, grpPool, strip } = this.ui, { timeScale } = this;
    let isSeen = false;
    // Called by the tween and again at the end of the light. Whichever comes first shows the find,
    // and the other does nothing.
    const reveal = () => {
      if (isSeen) return;
      isSeen = true;
      found.visible = !!find;
      if (this.isOneKey && find && find.rare >= this.stopRare) this.stop();
    };
    const { x, y } = this.placeIn(grpPool, 0);
    found.data = find ? (PropItemInfo.createCfgItem(find.no, 0) ?? null) : null;
    EuiUtils.stopTo0(strip, 1);
    // Centres the icon on the light, 60 to each side, and undoes the small scale that the last
    // flight left.
    Tween.of(found).set({ x: x - ICON / 2, y: y - ICON / 2, scale: 1 }).wait(REVEAL * timeScale).call(reveal);
    playOnce(grpPool, {
      dbName: GLOW, timeScale: this.speed, done: () => {
        reveal();
        this.fly(FLIGHT * timeScale);
      },
    });
  }

  /**
   * Goes by way of the stage, because sky and strip have different parents while `found` is placed
   * in the window.
   */
  private placeIn(part: Visual, inset: number): Point {
    const { x, y } = part.toStage(inset, inset);
    return this.fromStage(x, y);
  }

  /** It joins the others, which make room. */
  private fly(ms: number) {
    // The inset centres the shrunken icon in the first cell: (76 - 69.12) / 2 = 3.44.
    const { found, strip, listShow } = this.ui, { x, y } = this.placeIn(strip, (CELL - ICON * SMALL) / 2);
    Tween.of(listShow).to({ scrollX: -CELL }, ms);
    Tween.of(found).to({ x, y, scale: SMALL }, ms, 'sineIn').call(() => {
      // Hiding the flying icon, undoing the shift and refilling the list belong in one step, so
      // that the new first row takes over just where the icon landed. From here on the next draw
      // may start.
      found.visible = this.isDrawing = false;
      listShow.scrollX = 0;
      this.redraw();
    });
  }
}
