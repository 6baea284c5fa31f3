/*
 * Shows how a battle ended, then closes by itself or leads the player on. `open` first finishes
 * the result before it, then takes the new one and fills the state, the texts, the list and the
 * timers from it. The buttons and both countdowns end in `closeSelf`, and `close` runs `conclude`,
 * which tells the caller, closes the battle's own view and stops the timers. They all read the one
 * `result`, so it must be set before anything is filled.
 */
import type { BattleJumpWay } from '../../../build/types/tables';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { matchName } from '../flow/matchName';
import { frames } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { View } from '../../framework/view/View';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { SECOND } from '../../framework/util/milliseconds';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { BattleResultWayItemRenderer } from '../result/BattleResultWayItemRenderer';
import { FightType } from '../sim/fightTypes';
import { CmnCutOutSkin } from './CmnCutOutSkin';
import { Func } from '../../gate/Func';

const WIN = 1;
const COLUMNS = 4;

/** How a battle ended, and what to do next. */
export interface CutOutResult {
  /** 1 is a victory. */
  state: number;
  rew?: readonly RewardEntry[];
  /**
   * Where it is missing or 0, no battle view is closed at the end.
   */
  fightType?: number;
  /** The name of the battle, where that of its fight type does not do. */
  fName?: string;
  /** Its record, or those of a queue. */
  fIds?: string | readonly string[];
  /** There is a next level; `showNextCD` goes there by itself. */
  showNext?: boolean;
  showNextCD?: boolean;
  /** The function that the player came from. */
  funId?: number;
  /**
   * Hides the confirm and back buttons; that of the record depends on `fIds` alone.
   */
  isHideBtn?: boolean;
  closeFun?: () => void;
  /**
   * What `closeFun` gets as its `this`.
   */
  closeObj?: object;
}

/** The short result of a battle that was skipped, or that ran behind other windows. */
export class CmnCutOutView extends BaseWin<typeof CmnCutOutSkin> {
  static override skin = CmnCutOutSkin;
  static override keepUnderVisible = true;

  /**
   * An empty result has no `closeFun` and no fight type, so the `conclude` of the first `open` has
   * nobody to tell.
   */
  protected result: CutOutResult = { state: 0 };
  private timeCount = 7;
  private nextTimeCount = 10;
  /** The next level has begun: its battle stays. */
  private clickNext = false;

  override addUIEvents(): void {
    super.addUIEvents();
    const { btnData, btnSure, btnBack } = this.ui;
    this.addTouchEvent(btnData, this.touchData);
    this.addTouchEvent(btnSure, this.closeSelf);
    this.addTouchEvent(btnBack, this.touchBack);
  }

  override open(result: CutOutResult): void {
    super.open();
    // Another battle may end while the result of the last one still shows.
    this.conclude();
    // Must follow `conclude`, which would otherwise call the new `closeFun` at once and wipe the
    // new result.
    this.result = result;
    this.timeCount = 7;
    this.nextTimeCount = 10;
    this.clickNext = false;
    // A window that is opened again may have been touchable already; a tap meant for the battle
    // must not close the new result.
    this.ui.backRect.touchable = false;
    this.state = this.isWin ? 'gamewin' : 'gamelose';
    this.setStateUI();
    this.refView();
    this.addCD();
  }

  override close(): void {
    super.close();
    this.conclude();
  }

  /** For those that derive from it: the list is filled. */
  protected initSelf(): void {}

  private get isWin(): boolean {
    return this.result.state === WIN;
  }

  private setStateUI() {
    const { btnBack, btnSure, comRewardView } = this.ui;
    btnSure.label = Lang.CONFIRM;
    // A defeat comes first: even with a next level the button then offers help in becoming
    // stronger.
    btnBack.label = !this.isWin ? Lang.STRONGER_HELPER : this.result.showNext ? Lang.NEXT_LEVEL : Lang.BACK_FUNC;
    comRewardView.setFightResultTitle(this.isWin);
    comRewardView.setGray(!this.isWin);
    if (this.isWin) {
      comRewardView.addDB();
      this.refInfo();
    }
    // The window may be gone by the next frame, so the zoom plays only while the part is still on
    // the stage.
    frames.nextFrame(() => comRewardView.stage && comRewardView.playZoom());
  }

  /** The player's own level. */
  private refInfo() {
    const { comHead, lblGrade, pgbExp } = this.ui;
    const value = (id: number) => RoleModel.ins().getAttrValue(id);
    comHead.refreshHead(value(RoleAttr.Photo));
    lblGrade.text = `${Lang.SKY_ISLAND_TITLE5}${value(RoleAttr.Grade)}`;
    lblGrade.colour = ColorUtil.DARK_COMMON_GREEN;
    pgbExp.max = Number(value(RoleAttr.ExpMax));
    pgbExp.glideMs = 2 * SECOND;
    pgbExp.value = Number(value(RoleAttr.Exp));
  }

  private refView() {
    const { gpTitle, lblFight, btnData, btnSure, btnBack } = this.ui;
    const { fName, fightType = 0, fIds, isHideBtn } = this.result;
    // An empty `fName` falls back to the name of the fight type as well; where both are empty the
    // title is hidden.
    const name = fName || matchName(fightType);
    gpTitle.visible = !!name;
    lblFight.text = StringUtils.format(Lang.FIGHT_NAME, name);
    // Holds for a single record and for a queue: an empty string and an empty list both hide the
    // button.
    btnData.visible = !!fIds?.length;
    btnSure.visible = !isHideBtn;
    btnBack.visible = !isHideBtn && !CommonUtils.IsIosSmallAu;
    if (this.isWin) this.showRewards(RewardHelp.allRewardInfo(this.result.rew));
    else this.showWays(FightModel.ins().getBattleJump());
    this.initSelf();
  }

  private showRewards(rewards: readonly PropItemInfo[]) {
    const { list, scr } = this.ui;
    list.rowClass = BasePropItemWithName;
    // Set before the list is filled, since it acts on rows as they are made.
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    EuiUtils.autoTileOrHorizontalLayout(list, rewards, COLUMNS, 14, 40);
    EuiUtils.setList(list, rewards);
    // Up to 180 high, then it scrolls. The NaN clears a width that a defeat may have set here when
    // the same window is opened again; `showWays` does likewise with the height.
    Object.assign(scr, { width: NaN, height: Math.min(180, list.contentHeight) });
  }

  private showWays(ways: readonly BattleJumpWay[]) {
    const { list, scr } = this.ui;
    list.rowClass = BattleResultWayItemRenderer;
    // Five ways or more stand closer together: a gap of 16, where up to four get 32.
    EuiUtils.horizontalLayout(list, ways.length > COLUMNS ? 16 : 32);
    EuiUtils.setList(list, ways);
    Object.assign(scr, { width: Math.min(562, list.contentWidth), height: NaN });
  }

  /**
   * One of two countdowns runs: to the next level, or to closing. Only with the second does the
   * veil take taps after a second, so a countdown to the next level cannot be ended by a tap
   * beside it.
   */
  private addCD() {
    const timers = TimerMgr.ins();
    if (this.result.showNextCD) {
      timers.doTimer(SECOND, 0, this.nextTimeFun, this);
      // A call with 0 writes the text at once and takes nothing off; the first tick is a second
      // away.
      this.nextTimeFun(0);
      return;
    }
    timers.doTimer(SECOND, 0, this.timeFun, this);
    this.timeFun(0);
    timers.delayTimer(SECOND, this.changeTouchEabled, this);
  }

  private timeFun(elapsed: number) {
    this.ui.labTips.text = StringUtils.format(Lang.BASERESULTTIME, this.timeCount);
    // Rounded to whole seconds, so a tick of 1016 ms still takes off 1.
    this.timeCount -= Math.round(elapsed / SECOND);
    if (this.timeCount < 0) this.closeSelf();
  }

  /**
   * Takes off before it writes, and the text stops at 0. From 10 the tenth tick shows 0, and the
   * eleventh goes on.
   */
  private nextTimeFun(elapsed: number) {
    this.nextTimeCount -= Math.round(elapsed / SECOND);
    this.ui.labTips.text = StringUtils.format(Lang.TOWER_AUTO_NEXT_LAYER, Math.max(0, this.nextTimeCount));
    if (this.nextTimeCount >= 0) return;
    TimerMgr.ins().remove(this.nextTimeFun, this);
    this.touchBack();
  }

  private changeTouchEabled() {
    this.ui.backRect.touchable = true;
  }

  private touchData() {
    const { fIds } = this.result;
    if (!fIds?.length) return;
    // A string is one record, a list is a queue; each has its own request.
    if (typeof fIds === 'string') FightCtrl.ins().requestFightRecord(fIds);
    else FightCtrl.ins().sendQueueRecord(fIds, 0, true);
    this.closeSelf();
  }

  /**
   * Takes the first case that fits, and closes the window in each of them. A running map adventure
   * comes before the next level, and the jump to the function is left out where the foreign land's
   * window is already open.
   */
  private touchBack() {
    const { showNext, funId } = this.result;
    if (!this.isWin) void Vmgr.openNamed('BecomeStrongerWin');
    else if (feature('MapAdventureModel')?.isInBattle) this.closeSelf();
    else if (showNext) this.nextFight();
    else if (funId && !(funId === Func.FOREIGN_LAND && Vmgr.getView('ForeignInfoView'))) Vmgr.jump2ViewById(funId);
    this.closeSelf();
  }

  /** Only the foreign land goes on by itself; where its window is open, that begins the battle. */
  private nextFight() {
    const model = feature('ForeignModel');
    if (this.result.fightType !== FightType.FOREIGN_LAND || !model) return;
    // Set before the window closes: `conclude` would otherwise close the view of the battle that
    // starts now.
    this.clickNext = true;
    const next = () => call('FightCtrl.nextForeignFight', model.selChap, model.selPass + 1);
    // Unlike `next`, this moves the model on as well: from level 6 both ask for 7, but only here
    // is `selPass` 7 afterwards.
    const skip = () => call('ForeignCtrl.sendSkipFight', model.selChap, ++model.selPass);
    // Kept as a function for the open window to call; the checkbox for skipping counts only in
    // this case.
    if (Vmgr.getView('ForeignInfoView')) model.nextFight = CommonUtils.getCheckBState('Foreign_Skip') ? skip : next;
    else next();
  }

  /**
   * The foreign land has a view of its own; other types are looked up by number, and there may be
   * none.
   */
  private getFightView(fightType: number): View | undefined {
    if (fightType === FightType.FOREIGN_LAND) return Vmgr.getView('ForeignQueueFightView');
    return FightCtrl.ins().getFightViewByType(fightType);
  }

  /** Says that the battle is over, once. */
  private conclude() {
    const { closeFun, closeObj, fightType } = this.result;
    // Looked up before the result is emptied, as it needs the fight type.
    const battle = this.clickNext || !fightType ? undefined : this.getFightView(fightType);
    // Emptied before the call, so that a `closeFun` which closes this window again is not called
    // twice.
    this.result = { state: 0 };
    closeFun?.call(closeObj);
    if (battle) Vclose(battle);
    // Takes away both countdowns and the delay for taps. `open` adds its timers only after this,
    // so the new ones stay.
    TimerMgr.ins().removeAll(this);
  }
}
