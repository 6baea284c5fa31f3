/*
 * Shows how a battle ended and what it brought, and counts down to its own closing. `open` stores
 * the outcome and calls `openFun`, which fills in the common parts, lets `openFunLocal` show
 * victory or defeat, and then starts the timers. Both `close` and the next `open` end in
 * `conclude`, which lets go of the outcome, stops the timers and tells the caller. `closeFight` is
 * the state shared between them: buttons and modes set it, and `conclude` reads it to decide
 * whether the battle's own window goes too.
 */
import { frames, Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { WON } from '../sim/fightTypes';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { onPicture } from '../../ui/kit/look';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { matchName } from '../flow/matchName';
import { modeOf } from '../flow/modes';
import type { FightView } from '../view/FightView';
import { mayLeave } from './leave';
import type { Outcome } from './Outcome';
import { ResultFloatSkin } from './ResultFloatSkin';
import { showWays } from './showWays';

/**
 * With ticks of one second the window closes on the eighth: seven bring the count from 7 to 0, and
 * `timeFun` closes only below 0.
 */
const COUNT = 7;
const COLUMNS = 4;
const PAD = { left: 12, right: 12, top: 10, bottom: 8 };
const VICTORY = 131;
/** What is seen at once. */
const HIGHEST = 190;

/**
 * The small window of a battle that has ended behind other screens. Those of modes derive from it: they say where the
 * button of a victory leads (`strengBtnWinFunc`), and add in `openFunLocal` what they know besides.
 */
export class ResultFloatPanel<Ext = unknown> extends BaseWin<typeof ResultFloatSkin> {
  static override skin: object = ResultFloatSkin;
  static override readonly keepUnderVisible = true;

  /** Does it close by itself? */
  isShowTime = true;
  /** The seconds until then. */
  timeCount = COUNT;
  /**
   * Worked out anew in `openFunLocal`, so a derived class may rely on it only after calling
   * `super.openFunLocal()`.
   */
  isWin = true;
  /** Does a tap beside it do nothing at first? */
  disTouch = true;
  /**
   * Handed to `mayLeave` when the left button is tapped.
   */
  cutOutFightOnStrengBtn = true;
  /**
   * Should the battle's window close with this one? A mode sets it to false in `strengBtnWinFunc`
   * to keep that window.
   */
  closeFight = true;
  /**
   * Null from `conclude` until the next `open`.
   */
  protected param: Outcome<Ext> | null = null;
  /**
   * One label for all openings, so that a new text replaces the last one instead of lying over it.
   */
  private readonly labEmpty = new Label();

  override addUIEvents(): void {
    super.addUIEvents();
    const { lookBtn, strengBtn, btnData } = this.ui;
    this.addTouchEvent(lookBtn, () => this.lookBtnFun());
    // Where leaving is refused, `checkIsDV` has already closed the window and the button does
    // nothing more.
    this.addTouchEvent(strengBtn, () => this.checkIsDV() && this.strengBtnFun());
    this.addTouchEvent(btnData, () => this.onData());
  }

  override open(param: Outcome<Ext>): void {
    super.open();
    // Another battle may end while the result of the last one still shows.
    this.conclude();
    // Stored only after `conclude`, which needs the outcome and `closeFight` of the battle before
    // and removes the timers that `openFun` starts afresh.
    this.param = param;
    this.closeFight = true;
    this.timeCount = COUNT;
    this.openFun(param);
  }

  // What modes change

  protected openFun({ type }: Outcome<Ext>): void {
    const { typeLabel, backRect, strengBtn, lookBtn, labTips } = this.ui, timers = TimerMgr.ins();
    typeLabel.text = matchName(type);
    strengBtn.visible = strengBtn.inLayout = !CommonUtils.IsIosSmallAu;
    lookBtn.label = Lang.CONFIRM;
    labTips.text = Lang.CLOSE_EMPTY_TIPS;
    // With a countdown and `disTouch`, the veil takes no taps until `takeTouches` runs a second
    // later. Otherwise it takes them at once.
    backRect.touchable = !(this.isShowTime && this.disTouch);
    // Comes before the timers, so a mode can still switch off `isShowTime` or change `timeCount`
    // here.
    this.openFunLocal();
    if (!this.isShowTime) return;
    // An elapsed time of 0 writes the text at once and takes nothing off the count.
    this.timeFun(0);
    timers.doTimer(SECOND, 0, this.timeFun, this);
    timers.delayTimer(SECOND, this.takeTouches, this);
  }

  /** Shows how it ended, and what it brought. */
  protected openFunLocal(): void {
    const { strengBtn, comRewardView } = this.ui;
    this.isWin = this.getIsWin();
    this.setCurrentState(this.isWin);
    strengBtn.label = this.isWin ? Lang.BACK_FUNC : Lang.STRONGER_HELPER;
    comRewardView.setFightResultTitle(this.isWin);
    // The window may have closed by the next frame, hence the look at `stage`.
    frames.nextFrame(() => comRewardView.stage && comRewardView.playZoom());
    if (this.isWin) {
      this.winFun(this.rewards);
      this.setInformation();
    } else {
      this.loseFun(this.rewards);
      // Some modes also pay who has lost.
      if (this.rewards.length) this.setRewardList(this.rewards);
      else showWays(this.ui.listAward, this.ui.scroller, FightModel.ins().getBattleJump());
    }
  }

  protected getIsWin(): boolean {
    // An outcome without result data counts as a defeat.
    return this.param?.resultData?.result === WON;
  }

  protected setCurrentState(isWin: boolean): void {
    this.state = isWin ? 'gamewin' : 'gamelose';
  }

  protected winFun(rewards: readonly RewardEntry[]): void {
    this.showTitle(false);
    SoundMgr.ins().playSoundById(VICTORY);
    this.setRewardList(rewards);
  }

  protected loseFun(_rewards: readonly RewardEntry[]): void {
    this.showTitle(true);
  }

  protected setRewardList(rewards: readonly RewardEntry[]): void {
    const { listAward, scroller } = this.ui, items = RewardHelp.allRewardInfo(rewards);
    // Set before the list is filled, so that its first rows are dark too.
    listAward.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    EuiUtils.setList(listAward, items, BasePropItemWithName);
    EuiUtils.autoTileOrHorizontalLayout(listAward, items, COLUMNS, 20, 40).pad = PAD;
    // Measured after columns and padding are set, since the content's size depends on them.
    // Content 260 high gets a box of 190 and scrolls; content 120 high gets 120.
    Object.assign(scroller, { width: listAward.contentWidth, height: Math.min(HIGHEST, listAward.contentHeight) });
  }

  /** The player's own level. */
  protected setInformation(): void {
    const { metarilNumLab, barDanExp, head } = this.ui, role = RoleModel.ins();
    const value = (id: number) => role.getAttrValue<string>(id);
    metarilNumLab.text = `${Lang.SKY_ISLAND_TITLE5}${value(RoleAttr.Grade)}`;
    metarilNumLab.colour = ColorUtil.DARK_COMMON_GREEN;
    const most = Number(value(RoleAttr.ExpMax));
    // Without a maximum there is nothing to divide by, and the bar shows full.
    if (most) barDanExp.setCurValue(Number(value(RoleAttr.Exp)), most);
    else barDanExp.setFull();
    head.setPlayerInfo(value(RoleAttr.Photo), value(RoleAttr.Grade), value(RoleAttr.HeadFrame));
  }

  /** Where the button leads after a victory. */
  protected strengBtnWinFunc(): void {
    // A mode without a `home` leads nowhere; the window just closes.
    modeOf(this.param!.type).home?.();
  }

  protected strengBtnFun(): void {
    // Set first, so that `strengBtnWinFunc` can turn it off before `closeSelf` gets it below.
    this.closeFight = true;
    if (this.isWin) this.strengBtnWinFunc();
    else void Vmgr.openNamed('BecomeStrongerWin');
    this.closeSelf(this.closeFight);
  }

  protected lookBtnFun(): void {
    this.closeSelf();
  }

  /** Who has done how much. */
  protected showStatisticsResult(): void {
    const { fids = [], record } = this.param!, fight = FightCtrl.ins();
    const report = record?.createReport(this.isWin);
    // Ids go before the local record: of three ids the first two are asked for as a queue, a
    // single one by itself, and only without any does the report made here open.
    if (fids.length > 1) fight.sendQueueRecord(fids.slice(0, 2), 0, true);
    else if (fids[0]) fight.requestFightRecord(fids[0]);
    else if (report) Vopen('StatisticsResultFloat', report);
  }

  /** Says why a victory has brought nothing. */
  protected addEmptyRewardTips(rewards: readonly unknown[] | undefined, text: string, size: number, colour: number): void {
    const isEmpty = this.isWin && !rewards?.length;
    // Added even when there is nothing to say: the empty text wipes what an earlier battle left.
    this.ui.dataUiGroup.add(Object.assign(this.labEmpty, onPicture.body, { text: isEmpty ? text : '', size, colour, midX: 0, y: 180 }));
  }

  /** May the player leave for another screen? Where not, this closes. */
  checkIsDV(): boolean {
    const may = mayLeave(this.cutOutFightOnStrengBtn);
    if (!may) this.closeSelf();
    return may;
  }

  /** The battle of that id, if it is open behind other screens. */
  static checkIsCut(fid: string): FightView | undefined {
    const { LAYER_FIGHT: layer } = layers;
    for (let i = 0; i < layer.count; i++) {
      const view = layer.at(i) as FightView;
      // The first match wins; a child of the layer that is not cut out is passed over.
      if (view.isCutOut && view.fid === fid) return view;
    }
    return undefined;
  }

  override closeSelf(closeFight = true): void {
    // Has to be set before the closing starts, because `conclude` reads it on the way.
    this.closeFight = closeFight;
    super.closeSelf();
  }

  override close(): void {
    super.close();
    this.conclude();
  }

  private get rewards(): readonly RewardEntry[] {
    // Missing rewards become an empty list, so callers need no check of their own.
    return this.param?.resultData?.['rinfo'] ?? [];
  }

  private showTitle(isGrey: boolean) {
    const { comRewardView } = this.ui;
    comRewardView.setGray(isGrey);
    comRewardView.addDB();
  }

  private timeFun(elapsed: number) {
    this.ui.labTips.text = StringUtils.format(Lang.BASERESULTTIME, this.timeCount);
    // Rounded to whole seconds: a tick of 1400 ms takes 1 and one of 1600 ms takes 2.
    this.timeCount -= Math.round(elapsed / SECOND);
    if (this.timeCount < 0) this.closeSelf();
  }

  private takeTouches() {
    this.ui.backRect.touchable = true;
  }

  /** The player looks at the statistics: it waits for him. */
  private onData() {
    this.showStatisticsResult();
    // Only the countdown stops. The timer of `takeTouches` goes on, or the veil might never take a
    // tap.
    TimerMgr.ins().remove(this.timeFun, this);
    this.ui.labTips.text = Lang.CLOSE_EMPTY_TIPS;
  }

  /** It is over for the battle that it showed. */
  private conclude() {
    const { param } = this;
    // Cleared before anything is called, so that a second `conclude` finds null and neither closes
    // the view nor calls `closeFunc` again.
    this.param = null;
    TimerMgr.ins().removeAll(this);
    if (this.closeFight && param?.view) Vclose(param.view);
    param?.closeFunc?.();
  }
}
