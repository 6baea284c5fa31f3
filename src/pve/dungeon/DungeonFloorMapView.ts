/*
 * Shows the floor that DungeonFloorModel holds, turns taps into windows or orders, and plays what
 * comes back. Orders leave through DungeonFloorCtrl and answers return as events of the model;
 * most handlers play an effect first and redraw from the model when it ends. initUI has to run
 * before open, since it makes the effects and the counter. The one-key battle is a loop through
 * these events: one order goes out, and its result sends the next. Its state is shared between the
 * model's isOkeyBattle and the queue _mstProtectors here.
 */
import type { dungeon } from '../../../build/types/messages';
import { type Label, time, type Touch, Tween, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseWin } from '../../framework/view/BaseWin';
import { StageUtils } from '../../framework/view/StageUtils';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorConfHelp, DungeonItem } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { type DFRoleAction, DFRoleActionName, DungeonFloorMapEffectCtrl } from './DungeonFloorMapEffect';
import { DungeonFloorMapSkin } from './DungeonFloorMapSkin';
import { DungeonFloorModel } from './DungeonFloorModel';
import type { DungeonFloorMyHeroRender2 } from './DungeonFloorMyHeroRender2';
import type { DungeonFloorObj } from './DungeonFloorObj';

const MUSIC = 14;
const RULES = 43;
/**
 * Taps on monsters that follow an accepted one sooner than this are dropped, so a double tap does
 * not ask for the next floor twice.
 */
const TAP_MS = 500;
/** A battle whose end is not told by then has been refused. */
const ANSWER_MS = 10_000;
/**
 * The pause between a result and the keeper's answer to it.
 */
const ROLE_MS = 500;
const KILLS_RED = [12001, 12004];
const SWEEP_RED = 12003;
const DOUBLES = 1;
const BUFFS_AT = 200;
const { getCheckBState } = CommonUtils;

/**
 * The order is back, top, grid; drawFloor unpacks it by position, and the view also names the same
 * three as its resources.
 */
const groundsOf = (floor: number) => {
  const map = DungeonFloorConfHelp.getMapId(floor);
  // bg_ydmj_beijing{1..3}_xia_jpg bg_ydmj_beijing{1..3}_shang_png bg_ydmj_grid{1..3}_png
  return [`bg_ydmj_beijing${map}_xia_jpg`, `bg_ydmj_beijing${map}_shang_png`, `bg_ydmj_grid${map}_png`] as const;
};

/** The board of the dungeon: guards, a boss, and what lies there. */
export class DungeonFloorMapView extends BaseWin<typeof DungeonFloorMapSkin> {
  static override skin: object = DungeonFloorMapSkin;
  static override readonly funcId = Func.DUNGEON;
  override bgSoundId = MUSIC;
  override titNameSource = 'img_biaoti_ydmj_ysz_png';
  /**
   * Read once, when the view is made, and taken for floor 1 if no board is known. drawFloor works
   * the names out again for a later floor.
   */
  override resources: readonly string[] = groundsOf(DungeonFloorModel.ins().baseInfo?.floor ?? 1);
  /** The guards that the one-key battle has still to fight. */
  private _mstProtectors: dungeon.Monster[] = [];
  /**
   * Minus infinity lets the very first tap pass, however soon after the start it comes.
   */
  private _lastMonsterClickTime = -Infinity;
  /**
   * Kept here because playRole runs later from a timer without arguments; a newer action set in
   * between replaces the older one.
   */
  private roleAction: DFRoleAction = DFRoleActionName.win;
  /**
   * Null before initUI and again after close, so calls through `?.` then do nothing.
   */
  private effects: DungeonFloorMapEffectCtrl | null = null;
  private counter: TimeDownController | null = null;

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    // Hidden until playDisplayTween fades them in; on a full board playEnterEffect calls that
    // itself.
    for (const part of this.around) part.alpha = 0;
    this.effects = new DungeonFloorMapEffectCtrl(this);
    this.counter = new TimeDownController(this.ui.labTime);
    // The flag lives in the model, which outlasts the view, so a run left over from an earlier
    // board must not block taps on this one.
    DungeonFloorModel.ins().isOkeyBattle = false;
    const { board } = this.ui;
    board.monsterTapped = (monster) => this.onMonsterClick(monster);
    board.dropTapped = (drop) => this.onDropItemClick(drop);
    this.initButtons();
    this.addEUIEvent(StageUtils.uiRoot, 'resize', this.onResize);
    // The event tells of later changes only, so the first placement is made by hand.
    this.onResize();
  }

  override open(): void {
    super.open();
    // With no board in the model the view opens all the same; the answer arrives as
    // update_base_info and is drawn by boardCame.
    if (!this.board) DungeonFloorCtrl.ins().C2sGetInfo();
    this.enter();
    DungeonFloorCtrl.ins().tellBegun();
  }

  override addModelEvents(): void {
    const model = DungeonFloorModel.ins(), red = RedPointModel.ins();
    model.onEv('update_base_info', this.boardCame, this);
    for (const news of [model.postPickUpItem, model.postBuyItem]) this.observe(news, () => this.updateView());
    this.observe(model.postUseItemUpd, this.onUseItemUpd);
    this.observe(model.postShopItemBuy, () => this.updateDropItems(false));
    this.observe(model.postUpdateBattleResult, this.onUpdBattleResult);
    this.observe(model.postWipeFloor, this.onWipeFloor);
    this.observe(model.postSetNextFloor, this.onUpdNextLayer);
    this.observe(model.postUpdSetting, this.updateOkeyBattleBtn);
    this.refreshOn(this.updRed, red.postServerRPUpdate, red.postNewFuncRPUpdate);
  }

  override close(): void {
    super.close();
    // Ends a one-key run together with the view; the queue needs no clearing, as it goes with this
    // object.
    DungeonFloorModel.ins().isOkeyBattle = false;
    this.effects?.close();
    this.effects = null;
    this.counter?.stop();
    // Takes away the delayed playRole and the wait for a battle's answer, which would otherwise
    // still fire on a closed view.
    TimerMgr.ins().removeAll(this);
    Tween.stop(this);
  }

  private get board() {
    return DungeonFloorModel.ins().baseInfo;
  }

  /** What comes into sight with the board. */
  get around(): readonly Visual[] {
    // Used twice: initUI makes these parts transparent, and the effects fade them in.
    const { listHero, grpFloor, grpUpper, grpFoot } = this.ui;
    return [listHero, grpFloor, grpUpper, grpFoot];
  }

  private initButtons() {
    const { btnView, btnRank, btnBuff, btnShop, btnSetting, btnSweeping, btnOkeyBattle, imgDouble } = this.ui;
    imgDouble.visible = feature('BackHelper')?.state === DOUBLES;
    this.addTouchEvent(btnView, () => Vopen('DungeonFloorKillRewardsView'));
    this.addTouchEvent(btnRank, () => Vopen('DungeonFloorRankView'));
    this.addTouchEvent(btnShop, () => Vopen('DungeonFloorShopView'));
    this.addTouchEvent(btnSetting, () => Vopen('DungeonFloorSettingWin'));
    this.addTouchEvent(btnSweeping, this.onSweepingClick);
    this.addTouchEvent(btnOkeyBattle, this.onOkeyBattleClick);
    this.addTouchEvent(btnBuff, ({ stageX, stageY }: Touch) => {
      // Gathered at the moment of the tap. Items with amount 0 are left out, and without a board
      // the list is empty.
      const buffs = this.board?.items.filter(({ itemNo, amount }) => amount && DungeonFloorConfHelp.isBuffItem(itemNo)) ?? [];
      Vopen('DungeonFloorBuffTipsView', { x: stageX + BUFFS_AT, y: stageY }, buffs);
    });
  }

  private onResize() {
    this.ui.board.midY = CommonUtils.resizeHandler(0, -40);
  }

  // Entering

  private enter() {
    // Clouds close first, and the floor is drawn behind them once its pictures have come or
    // patience has run out; the last step parts the clouds. The callback is skipped if the view
    // has left the stage by then.
    const { effects } = this;
    effects?.playCloudEffect('effect2');
    effects?.preloadEnterEffect(() => {
      this.drawFloor();
      // The full entrance belongs to a floor on which no monster has fallen; a board already begun
      // just fades in its surroundings.
      if (DungeonFloorModel.ins().isMonstersAllAlive()) effects.playEnterEffect();
      else effects.playDisplayTween();
      DungeonFloorCtrl.ins().autoCollectHandle();
      effects.playGridEffect();
      effects.initRoleEffect();
      effects.playCloudEffect('effect3');
    });
  }

  /** The board from the ground up, as the model has it. */
  drawFloor(): void {
    const { imgBack, imgBackTop, board } = this.ui, [back, top, grid] = groundsOf(this.board?.floor ?? 1);
    imgBack.source = back;
    imgBackTop.source = top;
    board.ui.imgGrid.source = grid;
    // Redraws monsters, drops, items and heroes from the model before the tiles are brought up to
    // date.
    this.updateHandler();
    board.updateTiles(true);
  }

  /** After a lost line it may be another one. */
  private boardCame() {
    // Outside a run, leftover guards belong to an older board and are dropped. During a run the
    // queue stays, so a board arriving in between does not stop it.
    if (!DungeonFloorModel.ins().isOkeyBattle) this._mstProtectors = [];
    this.drawFloor();
  }

  // The board

  updateView(showsDrops = false): void {
    // Comes before the check for a board, so that taps are freed even when the model has none.
    this.blockTaps(false);
    if (!this.board) return;
    this.updateBaseInfo();
    // Goes before the drops, so that the item slots are current when updateDropItems looks for the
    // place a thing flies to.
    this.updateAllUseItem();
    this.updateDropItems(showsDrops);
  }

  private updateHandler(shows = true) {
    this.ui.board.updateMonsters(shows);
    this.updateView(shows);
    this.updateMyHeros();
  }

  private updateMyHeros() {
    this.ui.listHero.rows.replaceAll(this.board?.heros ?? []);
  }

  private updateAllUseItem() {
    this.ui.listItem.rows.replaceAll(DungeonFloorConfHelp.getUserItemIds());
  }

  /** What was taken flies to where the player keeps it. */
  private updateDropItems(shows: boolean) {
    // Buffs fly to their button and other things to their slot in the foot. Where there is no slot
    // nothing flies.
    this.ui.board.updateDropItems(shows, (object) => {
      const target = object.isBuff ? this.ui.btnBuff : this.slotOf(object.dropItemNo);
      if (target) this.effects?.playBuffStarEff(object, target);
    });
  }

  private slotOf(itemNo: number): Visual | null {
    // The position in this list is also the row in listItem, because updateAllUseItem fills the
    // rows from the same list.
    const slot = DungeonFloorConfHelp.getUserItemIds().indexOf(itemNo);
    return slot < 0 ? null : this.ui.listItem.rowAt(slot);
  }

  private updateBaseInfo() {
    const { labFloor, labTime } = this.ui, left = DungeonFloorModel.ins().getResetEndTimeCdMs();
    const tick = (label: Label, ms: number) => {
      label.text = StringUtils.format(Lang.DUNGEON_FLOOR_DESC_COUNTDOWN, DateUtils.getFormatBySecond7(ms / 1000));
    };
    // The `!` relies on updateView, which returns early without a board.
    labFloor.text = StringUtils.format(Lang.DUNGEON_FLOOR_DESC_LAYER, this.board!.floor);
    // Must come before updateOkeyBattleBtn, which reads whether btnSweeping is visible.
    this.updateSweepBtn();
    this.updateOkeyBattleBtn();
    // This runs at every redraw, so the old countdown is stopped before another starts. A negative
    // rest shows zero and starts none, and so does not lead to reOpen.
    this.counter?.stop();
    if (left < 0) tick(labTime, 0);
    else this.counter?.start(left, tick, () => this.reOpen());
  }

  /** The period is over: the next one begins with another party. */
  private reOpen() {
    const ask = () => DungeonFloorCtrl.ins().C2sGetInfo();
    this.closeSelf();
    // Bound to the controller and not to this view: close removes the view's own timers, and the
    // request has to survive that.
    TimerMgr.ins().setDelayFrame(6, ask, DungeonFloorCtrl.ins(), []);
  }

  private updateSweepBtn() {
    const { btnSweeping } = this.ui, { wipeTop, floor, wipeFloor = 0 } = this.board!;
    btnSweeping.label = Lang.DUNGEON_FLOOR_SWEEP[wipeTop ? 1 : 0]!;
    // With wipeTop the button shows on every floor but the last. Otherwise it shows up to
    // wipeFloor: with 5 it is there on floors 1 to 5 and gone on 6, and a missing value counts as
    // 0.
    btnSweeping.visible = wipeTop ? !DungeonFloorConfHelp.isMax(floor) : floor <= wipeFloor;
    this.updRed();
  }

  private updRed() {
    const red = RedPointModel.ins();
    this.ui.btnSweeping.red = red.getServerRP(SWEEP_RED);
    this.ui.btnView.red = KILLS_RED.some((no) => red.getServerRP(no));
  }

  private updateOkeyBattleBtn() {
    const { btnOkeyBattle, btnSweeping } = this.ui;
    // Needs the player's setting, and gives way to the sweep button, which takes the same place.
    btnOkeyBattle.visible = getCheckBState(DungeonFloorConfHelp.key_cbxOneKey_Battle) && !btnSweeping.visible;
  }

  // Taps

  /** Until the board is shown anew. */
  private blockTaps(on: boolean) {
    this.ui.board.ui.rectDisClick.visible = on;
  }

  private onMonsterClick({ monsterSeq: seq, isBoss }: DungeonFloorObj) {
    const model = DungeonFloorModel.ins(), { board } = this, now = time.sinceStart();
    // The checks run from the broadest down: a running one-key battle answers with a message, and
    // a missing board or a tap too soon is passed over in silence.
    if (model.isOkeyBattle) return Toast.popTip(Lang.DUNGEON_FLOOR_OKEYBATTLE_DESC1);
    if (!board || now - this._lastMonsterClickTime < TAP_MS) return;
    this._lastMonsterClickTime = now;
    viewHooks.playSound(SoundId.TAP);
    // An empty floor makes a tap on its monster's place the way on, but things that
    // filterAutoItems leaves in the list hold the player back.
    if (!board.monsters.length) {
      if (DungeonFloorConfHelp.filterAutoItems(board.dropItems).length) return Toast.popTip(Lang.DUNGEON_FLOOR_BOUNS_COLLTIPS);
      return DungeonFloorCtrl.ins().C2sNextFloor();
    }
    if (!model.getDefaultAliveHeroId()) return Toast.popTip(Lang.DUNGEON_FLOOR_FIGHT_TIPS2);
    if (isBoss && !model.checkCanFightBoss()) return;
    const go = () => {
      // The boss always gets his window. For a guard oneKey is asked first, and the window opens
      // only if it returns nothing true.
      if (isBoss || !DungeonFloorConfHelp.oneKey(seq)) Vopen('DungeonFloorMonsterPopView', seq);
    };
    // While wipeTop holds, a single fight has to be confirmed first.
    if (board.wipeTop) ConfirmWin.showTips(Lang.DUNGEON_FLOOR_SWEEP_TIP, go);
    else go();
  }

  private onDropItemClick({ dropItem: drop }: DungeonFloorObj) {
    viewHooks.playSound(SoundId.TAP);
    // The fallbacks make a missing drop or an unknown item give undefined here instead of
    // throwing; such a tap then ends in one of the returns below.
    const { AutoCollect, ItemType: type } = Conf.DungeonItemCnf[drop?.itemNo ?? 0] ?? {}, { SPRING, TRADER, GUESS, LOTTERY } = DungeonItem;
    if (!drop || AutoCollect) return;
    const { itemNo, pos } = drop;
    // Spring and trader are used by an order straight away and stop at the next line; guess and
    // lottery open a window, provided that canClickAutoItem agrees.
    if (type === SPRING || type === TRADER) DungeonFloorCtrl.ins().C2sUseItem(drop, { itemNo, pos });
    if ((type !== GUESS && type !== LOTTERY) || !DungeonFloorModel.ins().canClickAutoItem()) return;
    if (type === GUESS) Vopen('DungeonFloorGuessPopView', drop);
    else Vopen('DungeonFloorLotteryMainView', drop);
  }

  private onSweepingClick() {
    const { board } = this, { WipeCount } = Conf.DungeonCnf, ctrl = DungeonFloorCtrl.ins();
    if (!board) return;
    const { wipeTop, floor, wipeFloor = 0, monsters } = board;
    if (DungeonFloorModel.ins().isOkeyBattle) Toast.popTip(Lang.DUNGEON_FLOOR_OKEYBATTLE_DESC3);
    else if (wipeTop && DungeonFloorConfHelp.isMax(floor)) Toast.popTip(Lang.DUNGEON_FLOOR_MAX);
    else if (wipeTop) ctrl.sendOneKeyToTop();
    else if (floor > wipeFloor) {
      // Tells apart why this floor cannot be swept. If WipeCount were 20, then wipeFloor 20 on
      // floor 21 names the limit, while wipeFloor 12 on floor 13 gives the other message.
      const isOver = WipeCount <= wipeFloor;
      Toast.popTip(isOver ? StringUtils.format(Lang.DUNGEON_FLOOR_SWEEP_COUNT_TIPS, WipeCount) : Lang.DUNGEON_FLOOR_SWEEP_COUNT_TIPS2);
    } else if (!monsters.length) Toast.popTip(Lang.DUNGEON_FLOOR_SWEEP_TIPS2);
    else ctrl.C2sWipeFloor();
  }

  // All guards with one key

  private onOkeyBattleClick() {
    const model = DungeonFloorModel.ins(), guards = model.getMstProtectors();
    if (!model.getDefaultAliveHeroId()) return Toast.popTip(Lang.DUNGEON_FLOOR_FIGHT_TIPS2);
    if (model.isOkeyBattle) return Toast.popTip(Lang.DUNGEON_FLOOR_OKEYBATTLE_DESC3);
    if (!guards.length) return Toast.popTip(Lang.DUNGEON_FLOOR_NO_OKEYBATTLE_DESC);
    // doOkeyBattle takes the guards off the front of this list one by one.
    this._mstProtectors = guards;
    // Set before the first order, because onUpdBattleResult goes on to the next guard only while
    // it stands.
    model.isOkeyBattle = true;
    this.doOkeyBattle();
  }

  private doOkeyBattle(stops = false) {
    // From guards 1, 2, 3 the first call sends 1 and leaves 2 and 3; the fourth finds nobody and
    // ends the run. With `stops` none is taken off.
    const model = DungeonFloorModel.ins(), next = stops ? undefined : this._mstProtectors.shift(), hero = model.getChoosedMyHeroId();
    // An answer has come or the run is ending, so the wait for the previous battle must not fire
    // any more.
    TimerMgr.ins().remove(this.noAnswer, this);
    if (next && hero) {
      DungeonFloorCtrl.ins().C2sStartBattle(hero, next.seq);
      return TimerMgr.ins().delayTimer(ANSWER_MS, this.noAnswer, this);
    }
    // Reached when the queue is empty, no hero can be chosen or the run is stopped; taps on
    // monsters work again from here.
    model.isOkeyBattle = false;
    this._mstProtectors = [];
  }

  /** Nobody says that a battle was refused. */
  private noAnswer() {
    // The run is ended first, so that the board asked for next also finds the flag down.
    this.doOkeyBattle(true);
    DungeonFloorCtrl.ins().C2sGetInfo();
  }

  // What has happened

  private onUpdBattleResult({ win, monster, hero }: Partial<dungeon.S2c_battle_result>) {
    // A result without a monster counts as number 0.
    const seq = monster?.seq ?? 0, isBoss = DungeonFloorConfHelp.isBoss(seq);
    this.blockTaps(true);
    if (isBoss) this.playRoleEffectHandler(win ? DFRoleActionName.fail : DFRoleActionName.win);
    // A win opens tiles, the death of a hero plays in his row, and any other defeat just redraws.
    // All three end in updateHandler, which lifts the block on taps set above.
    if (win) this.playTilesDisappearHandler(seq);
    else if (hero?.hp === 0) this.plsyDeathEffHandler(hero.heroId);
    else this.updateHandler(false);
    // Has to stay last: after the final guard doOkeyBattle lowers the flag, and
    // playTilesDisappearHandler must still have seen it raised. A defeat stops the run, and the
    // boss never continues it.
    if (!isBoss && DungeonFloorModel.ins().isOkeyBattle) this.doOkeyBattle(!win);
  }

  private onUseItemUpd({ monster, hero }: Partial<dungeon.S2c_use_item>) {
    // An item that touched neither monster nor hero needs no effect, just a redraw.
    if (!monster && !hero) return this.updateView(true);
    this.updateAllUseItem();
    // Here `monster` is the bare number, unlike the object in a battle result.
    if (monster) {
      this.blockTaps(true);
      if (DungeonFloorConfHelp.isBoss(monster)) this.playRoleEffectHandler(DFRoleActionName.fail);
      this.playTilesDisappearHandler(monster);
    } else if (hero?.hp === 0) {
      this.blockTaps(true);
      this.plsyDeathEffHandler(hero.heroId);
    } else this.updateMyHeros();
  }

  private playTilesDisappearHandler(seq: number) {
    const object = this.ui.board.monsters.find(({ monsterSeq }) => monsterSeq === seq), { effects } = this;
    const open = () => effects?.playTilesDisappear(seq, () => this.updateHandler());
    // Without an object there is nothing to animate; redrawing at once also frees the taps.
    if (!object) return this.updateHandler();
    // In a run the blow and the opening of the tiles start together, so that they keep pace with
    // the next battle; otherwise the tiles wait for the blow's callback.
    if (DungeonFloorModel.ins().isOkeyBattle) {
      object.playHurtEffect();
      return open();
    }
    object.playHurtEffect(() => {
      // After a guard the player may tap on early. After the boss the block stays until the redraw
      // that follows the tiles.
      if (!DungeonFloorConfHelp.isBoss(seq)) this.blockTaps(false);
    }, open);
  }

  private onWipeFloor() {
    this.blockTaps(true);
    this.effects?.playSweepEffect(() => {
      // The keeper is struck once the sweep has ended, and the redraw in the same step makes the
      // board usable again.
      this.playRoleEffectHandler(DFRoleActionName.fail);
      this.updateHandler();
    });
  }

  private onUpdNextLayer(rewards: dungeon.S2c_next_floor['rinfo'] = []) {
    // Drops and monsters of the old floor are taken away first, since playEnterEffect draws the
    // new floor and brings its monsters in one after the other.
    this.ui.board.clearDrops();
    for (const monster of this.ui.board.monsters) monster.setVis(false);
    this.effects?.playEnterEffect();
    if (rewards.length) RewardModel.ins().showRewardInfo(rewards, 0);
  }

  private playRoleEffectHandler(action: DFRoleAction, delay = ROLE_MS) {
    this.roleAction = action;
    // The timer belongs to this view, so close cancels it before the keeper is gone.
    TimerMgr.ins().delayTimer(delay, this.playRole, this);
  }

  private playRole() {
    this.effects?.playRoleEffect(this.roleAction, 1);
  }

  private plsyDeathEffHandler(heroId: number) {
    // The place among the model's heroes is also the row, as updateMyHeros fills the list in that
    // order.
    const { listHero } = this.ui, place = (this.board?.heros ?? []).findLastIndex((one) => one.heroId === heroId);
    const row = listHero.rowAt(place) as DungeonFloorMyHeroRender2 | null, then = () => this.updateHandler(false);
    // The redraw waits for the row's effect; without a row it happens at once, so the blocked taps
    // are freed either way.
    if (row) row.playDeathEffect(then);
    else then();
  }
}
