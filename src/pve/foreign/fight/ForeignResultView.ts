/*
 * Shows how the battles for a pass ended, and leads on from there. doInitUI decides whether the
 * next pass may begin by itself, playEffect then starts the countdown, and its end calls
 * onFightContinue. Closing drops the stored results of the three teams, and after a win either
 * calls sendAfterFight or announces the next chapter.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { FightView } from '../../../battle/view/FightView';
import { Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SECOND } from '../../../framework/util/milliseconds';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { onPicture } from '../../../ui/kit/look';
import { FH } from '../FH';
import { ForeignCtrl } from '../ForeignCtrl';
import { ForeignModel } from '../ForeignModel';
import { FOREIGN_TEAMS } from '../resultOf';

const COUNT = 10;
/** Where others say when they close. */
const LABEL = { midX: 0, y: 1240, size: 22 };

/** How the battles for a pass of the foreign land have ended; the next pass can begin by itself. */
export class ForeignResultView extends BaseFightResult {
  /** The seconds until then, and whether it does. */
  private nextTime = COUNT;
  private goesOn = false;
  /**
   * Stands for a countdown that has been started: playEffect begins none while it is set, and open
   * takes it away.
   */
  private label: Label | null = null;
  private readonly model = ForeignModel.ins();

  /**
   * What the last showing left behind is cleared before super.open, so that nothing which the base
   * class does there meets an old label or an old goesOn.
   */
  override open(view: FightView): void {
    this.goesOn = false;
    this.label?.removeSelf();
    this.label = null;
    this.ui.resultViewLabel.visible = true;
    super.open(view);
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { isWin, model: { selChap, selPass } } = this;
    // After a defeat, or at the end of a chapter, there is no pass selPass + 1 to go on to, so
    // goesOn stays false and no countdown starts.
    if (!isWin || FH.checkLassPass(selChap, selPass)) return;
    this.showFightContinueBtn();
    this.goesOn = FH.checkShowAutoNextTime(selChap, selPass);
  }

  protected override playEffect(): void {
    super.playEffect();
    if (!this.goesOn || this.label) return;
    this.ui.resultViewLabel.visible = false;
    this.label = this.ui.down.add(Object.assign(new Label(), onPicture.good, LABEL));
    this.nextTime = COUNT;
    // Called once with 0, so that the full 10 can be read at once and not only after the first
    // second.
    this.countDown(0);
    TimerMgr.ins().doTimer(SECOND, 0, this.countDown, this);
  }

  private countDown(elapsed: number) {
    // Rounding evens out late ticks: 1040 ms count as one second, 2980 ms as three.
    this.nextTime -= Math.round(elapsed / SECOND);
    this.label!.text = StringUtils.format(Lang.TOWER_AUTO_NEXT_LAYER, Math.max(0, this.nextTime));
    // It ends below 0, not at 0. With even ticks the tenth shows 0 and the eleventh makes it -1,
    // which goes on; Math.max keeps the -1 out of the text.
    if (this.nextTime >= 0) return;
    TimerMgr.ins().remove(this.countDown, this);
    if (this.checkIsDV()) this.onFightContinue();
  }

  /** The pass pays once: whoever wins it again has its rewards already. */
  protected override initRewardList(): void {
    // Without a result both lists are empty, and the base class fills the list instead.
    const { pinfo = [], ninfo = [] } = this.fightResult?.['foreignlandResult'] ?? {}, rewards = [...pinfo, ...ninfo];
    if (rewards.length) return this.effectRewardList(rewards, (reward) => this.showNewHero(reward));
    if (this.isWin) this.showReward1stTips();
    super.initRewardList();
  }

  /** Where the window of the foreign land is open, it begins the next pass; else the battles go on behind. */
  protected override onFightContinue(): void {
    const { _fightView: view, model: { selChap, selPass } } = this;
    // next holds the chapter and pass of this moment, so closing cannot change where it goes. It
    // is stored in the model before the fight view closes, because the window acts on it as soon
    // as it is in front again.
    const next = () => FightCtrl.ins().nextForeignFight(selChap, selPass + 1), hasWindow = !!Vmgr.getView('ForeignInfoView');
    this.closeFight = false;
    if (hasWindow) this.model.nextFight = next;
    if (hasWindow && view) Vclose(view);
    this.closeSelf();
    if (!hasWindow) next();
  }

  protected override onData(): void {
    // These are the fids that the fight view stored just before it opened this result.
    FightCtrl.ins().sendQueueRecord(this.model.fids, 0);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    for (const type of FOREIGN_TEAMS) FightModel.ins().cleanFightResult(type);
    if (this.isWin) this.leavePass();
  }

  /** The end of a chapter opens the next one. */
  private leavePass() {
    const { model } = this, { selChap, selPass, chap } = model;
    model.lastPass = FH.checkLassPass(selChap, selPass);
    // The last pass of the last chapter has nothing to open and ends like an ordinary one.
    if (!model.lastPass || selChap >= FH.getChapNum()) return ForeignCtrl.ins().sendAfterFight();
    const scene = FH.getIsNewScene(selChap, selPass);
    // The flag is set before the window opens and before the event goes out, so that whoever hears
    // postNewScene already finds three teams.
    if (scene) model.isNewScene = true;
    Vopen('ForeignNewOpenView', chap + 1, scene);
    if (scene) model.postNewScene();
  }
}
