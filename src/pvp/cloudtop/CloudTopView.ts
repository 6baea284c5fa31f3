/*
 * Runs the main pane of the ladder: the steps with their players, an arrow towards the player's
 * own step, his score and the countdown. Server answers land in CloudTopModel, and its events
 * redraw the ladder and the state separately. The first ladder that is due an entrance is shown
 * from the bottom up behind a door; until that ends, `isEntering` holds back the arrow, the jump
 * to his own step and the news of a changed rank. `endEntrance` then makes up for what was held
 * back, whichever way the entrance ended.
 */
import { ease, frames, Tween } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirModel } from '../platform/AbattoirModel';
import { tierNameImage } from '../platform/tiers';
import { CloudTopBuyPanel } from './CloudTopBuyPanel';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CLOUD_FIGHT, CloudTopModel } from './CloudTopModel';
import { CloudTopMainViewSkin } from './CloudTopMainViewSkin';
import { CloudTopRankChangeView } from './CloudTopRankChangeView';
import { CloudTopRankView } from './CloudTopRankView';
import { HIGH, HIGHEST, seenSteps, type Step, stepsOf, stepWith, wayTo } from './steps';

/** Who stands so high sees all above him: there are no others to wish for. */
const SEES_ALL = 21;
/**
 * This one red point lights both the record button and the defence button.
 */
const BEATEN_RED = 41402;
const RECORDS = 3;
const CLOUDS_REWARDS = 2;
const SEASON_OVER = 3;
const COOL_SECONDS = 1;
/** The arrow points to the left. */
const UP = 90;
const DOWN = 270;
const DIAMONDS = 2;
const OF_TODAY = 1;
/** The entrance: the ladder is there by then, whether its picture has come or not. */
const PATIENCE = 3000;
const RISE = { wait: 5, ms: 680 } as const;

/** The ladder: whom the player can challenge for his place, from the highest down to himself. */
export class CloudTopView extends BaseTabPane<typeof CloudTopMainViewSkin> {
  static override skin: object = CloudTopMainViewSkin;
  /**
   * True from `enter` to `endEntrance`. If it stayed true, the arrow and the news of a changed
   * rank would never show again.
   */
  private isEntering = false;
  private steps: readonly Step[] = [];

  protected override built(): void {
    const { head, list, btnRefresh, labTier } = this.ui, role = RoleModel.ins(), value = (id: number) => role.getAttrValue<string>(id);
    head.setPlayerInfo(value(RoleAttr.Photo), value(RoleAttr.Grade), value(RoleAttr.HeadFrame));
    // Row 0 is the highest step and has a height of its own; all the others share one.
    list.sizeOf = (index) => (index ? HIGH : HIGHEST);
    btnRefresh.label = Lang.REFRESH;
    const { TierName } = Conf.PlatformLeagueTier[Conf.CloudTopArenaCnfData.Tier]!;
    labTier.text = StringUtils.format(Lang.ABATTOIR_CLOUDS, TierName);
  }

  override onAdded(): void {
    const { ui } = this, ctrl = CloudTopCtrl.ins(), model = CloudTopModel.ins();
    this.addEUIEvent(ui.scroll, 'scroll', () => this.showArrow());
    this.addTouchEvent(ui.grpArrow, () => this.goToOwn());
    this.addTouchEvent(ui.btnDefence, () => ctrl.sendDefArray(this));
    this.addTouchEvent(ui.btnRecord, () => ctrl.sendCloudTopFightRecord(RECORDS));
    this.addTouchEvent(ui.btnReward, () => Vopen('AbattoirRewardMainView', CLOUDS_REWARDS));
    this.addTouchEvent(ui.btnRank, () => Vopen(CloudTopRankView));
    this.addTouchEvent(ui.btnRefresh, () => this.refresh());
    this.addTouchEvent(ui.btnBuy, () => this.buy());
    for (const one of [ui.btnRecord, ui.btnDefence]) this.observeServerRedPoint(one, BEATEN_RED);
    this.refreshOn(this.showLadder, model.postCloudMatchUi, model.postCloudTopBattleFinish);
    const { onMainInfo } = AbattoirModel.ins(), attributes = RoleModel.ins().on('ATTRS_CHANGED');
    this.refreshOn(this.showState, model.postCloudMatchUi, model.postCloudBuyCnt, onMainInfo, ...attributes);
    // When the day turns the main info is asked for again, as battle and purchase counts are read
    // from it.
    this.refreshOn(() => ctrl.sendCloudMatchUi(), ...GameSceneModel.ins().newDay);
    FightCtrl.ins().returnFightView(CLOUD_FIGHT);
  }

  override onRemoved(): void {
    super.onRemoved();
    // The pane can be closed in the middle of the entrance; this stops the tween and resets the
    // flag for the next time it is added.
    this.endEntrance();
  }

  // The ladder

  private showLadder() {
    const { mainUi, uiPlayer } = CloudTopModel.ins(), { list, scroll } = this.ui;
    if (!mainUi) return;
    // Kept in the field because `goToOwn` and `showArrow` work on the same steps between two
    // answers.
    const steps = (this.steps = stepsOf(Object.values(uiPlayer)));
    scroll.empty = Lang.CLOUD_TOP_TIT1;
    list.rows.replaceAll([...steps]);
    // A `show_bone` of 1 means the entrance is still due. Writing 2 into the shared model keeps
    // the next refresh from playing it again; an empty ladder leaves the 1 and waits for players.
    if (mainUi.show_bone === 1 && steps.length) {
      mainUi.show_bone = 2;
      this.enter();
    } else if (!this.isEntering) this.goToOwn();
    // Does nothing when the entrance has just begun; `endEntrance` calls it again.
    this.tellChange();
  }

  /** His own step is the second one that is seen. */
  private goToOwn() {
    const { scroll, list } = this.ui, { steps } = this, own = stepWith(steps, CloudTopModel.ins().mainUi?.self_rank ?? 0);
    // Own step 4 scrolls to 3, which leaves one step above it in view. On step 0 the clamp keeps
    // the index from going below zero.
    EuiUtils.scrollToIndex(scroll, list, Math.max(0, own - 1));
    this.showArrow();
  }

  /** An arrow leads to his place where it is not to be seen. */
  private showArrow() {
    const { grpArrow, imgArrow, scroll } = this.ui, { mainUi, mayClimb } = CloudTopModel.ins(), { steps } = this;
    // Somebody without a rank is treated as if he stood on the last rank listed, so his arrow can
    // lead to the lower end. On an empty ladder that is 0.
    const [first, last] = seenSteps(scroll.scrollY, scroll.height, steps.length), lowest = steps.at(-1)?.plarers.at(-1)?.rank ?? 0;
    const way = mayClimb && !this.isEntering ? wayTo(mainUi?.self_rank || lowest, steps[first], steps[last]) : undefined;
    grpArrow.visible = !!way;
    // NaN releases the anchor on the other side, so that only one of `top` and `bottom` holds the
    // arrow.
    if (way === 'up') Object.assign(grpArrow, { top: 116, bottom: NaN });
    else if (way) Object.assign(grpArrow, { top: NaN, bottom: 164 });
    imgArrow.rotation = way === 'up' ? UP : DOWN;
  }

  private tellChange() {
    const model = CloudTopModel.ins(), { rank_change = 0 } = model.mainUi ?? {};
    // The window that opens sets `rank_change` back to 0. A change that is held back here
    // therefore stays in the model and is told at a later call.
    if (rank_change && !this.isEntering && !model.isFighting) Vopen(CloudTopRankChangeView, rank_change);
  }

  // The entrance

  /** The clouds part, and the way leads from the lowest step to the highest. */
  private enter() {
    const { scroll, imgDoor, grpEffect } = this.ui, open = () => (imgDoor.visible = false);
    // Three things can start the rise: the animation reaching 't1', the animation missing, or the
    // timer running out. The first one wins, `isRising` turns the others away, and without a stage
    // nothing starts.
    const rise = () => {
      frames.cancel(timer);
      if (!imgDoor.stage || isRising) return;
      isRising = true;
      open();
      Tween.of(scroll.view!).wait(RISE.wait).to({ scrollY: 0 }, RISE.ms, ease.sineOut).call(() => this.endEntrance());
    };
    // `rise` uses both `timer` and `isRising`, so they must be declared before `createDB` is
    // called, which may report a missing animation at once.
    const timer = frames.after(PATIENCE, rise, this);
    let isRising = false;
    this.isEntering = imgDoor.visible = true;
    // The way starts on the lowest step; the tween later brings `scrollY` to 0, the top.
    EuiUtils.scrollToBottom(scroll);
    createDB({ dbName: 'cloud_cg', onLoad: open, onMissing: rise, onFrame: (name) => name === 't1' && rise() }, 0, 0, grpEffect).loopOnce();
  }

  private endEntrance() {
    const { imgDoor, grpEffect, scroll } = this.ui;
    // Reached from the end of the tween and from `onRemoved`, so a call after the entrance is over
    // has to do nothing.
    if (!this.isEntering) return;
    this.isEntering = imgDoor.visible = false;
    Tween.stop(scroll.view!);
    // Off the stage only the effect is cleared; a window about the rank must not open for a pane
    // that is gone.
    if (!this.stage) return grpEffect.clear();
    this.showArrow();
    this.tellChange();
  }

  // How the player stands

  private showState() {
    const { ui } = this, { mainUi, mayClimb } = CloudTopModel.ins(), value = (id: number) => Number(RoleModel.ins().getAttrValue(id)) || 0;
    const place = value(RoleAttr.CloudTopArenaUnlockRank), listed = value(RoleAttr.CloudTopArenaRank);
    const tier = value(RoleAttr.LeaueActTierNo);
    ui.labTier.visible = !mayClimb;
    ui.grpTime.visible = mayClimb && AbattoirModel.ins().open();
    // Ranks 1 to 21 have no refresh button; 22 has one, and so does a player who is not listed.
    ui.btnRefresh.visible = !listed || listed > SEES_ALL;
    ui.labCount.runs = TextFlow(StringUtils.format(Lang.CLOUD_TOP_TIT2, mainUi?.battle_cnt ?? 0, colours.ink.good));
    ui.imgTierName.source = tier ? tierNameImage(tier) : '';
    // The cup belongs to the count of cups in the line below; once he has a place, that place is
    // shown instead.
    DisplayUtils.setVisibleAndLayout(ui.imgCup, !place);
    ui.labScore.text = place ? StringUtils.format(Lang.STAR_ARENA_RANK2, place) : `${value(RoleAttr.LeaueActCupCnt)}`;
    this.showEnd();
  }

  private showEnd() {
    const { labEnd } = this.ui, { etime = 0 } = CloudTopModel.ins().mainUi ?? {};
    const isOver = AbattoirModel.ins().mainInfo?.is_open === SEASON_OVER;
    const settled = () => (labEnd.text = Lang.CLOUD_TOP_TIP6), isCounted = !isOver && etime > utilHooks.serverTime();
    // Called even when nothing is to be counted, then with 0, and before the texts below are set,
    // so that theirs is the last word. A season that is over comes first, then an end that has
    // passed; without an end time neither text is set.
    showTimeLeft(labEnd, isCounted ? etime : 0, { words: Lang.CLOUD_TOP_TIP7, done: settled });
    if (isOver) labEnd.text = Lang.LEGION_LIGHT_WAR_TIP48;
    else if (!isCounted && etime) settled();
  }

  // What he can do

  private buy() {
    const { day = 0, buy_cnt = 0 } = CloudTopModel.ins().mainUi ?? {}, row = Conf.CloudTopArenaBuyCntData[day], ctrl = CloudTopCtrl.ins();
    // A day without a row in the config sells nothing, and the tap has no effect.
    if (!row) return;
    // With a BuyCnt of 5 and 2 already bought, 3 are left, and `time` carries the 2.
    const limit = row.BuyCnt - buy_cnt, record = { buyNo: 'cloudcount', costNo: DIAMONDS, time: buy_cnt, limit, limitType: OF_TODAY };
    if (limit <= 0) Toast.popTip(Lang.MAZESHOPNOTIEMTIP);
    else Vopen(CloudTopBuyPanel, record, (count: number) => ctrl.sendCloudBuyCnt(count), ctrl);
  }

  private refresh() {
    const { btnRefresh } = this.ui;
    // The grey look is also the lock: a second tap within the second sends nothing and only gets a
    // tip.
    if (btnRefresh.greyed) return Toast.popTip(Lang.COOL_TIME);
    CloudTopCtrl.ins().sendRefRankInfo();
    btnRefresh.greyed = true;
    btnRefresh.label = StringUtils.format(Lang.REFRESH_TIME, COOL_SECONDS);
    TimerMgr.ins().delayTimer(COOL_SECONDS * SECOND, this.cooled, this);
  }

  private cooled() {
    const { btnRefresh } = this.ui;
    btnRefresh.greyed = false;
    btnRefresh.label = Lang.REFRESH;
  }
}
