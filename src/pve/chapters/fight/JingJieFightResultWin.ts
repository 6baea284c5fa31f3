/*
 * Shows how a section's battle ended and, after a win, its stars and a way onward. `doInitUI`
 * picks the buttons and puts off the star line by a frame; `playEffect` waits a frame longer, so
 * that the line exists when its stars are to light up. The next place is worked out once while the
 * UI is built and used when the player goes on. After a loss neither stars nor a next place are
 * prepared.
 */
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { FightView } from '../../../battle/view/FightView';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { JingJieTBFightResultRulesCom } from './JingJieTBFightResultRulesCom';
import { JingJieTBHelp } from '../JingJieTBHelp';
import { type Finished, JingJieTBModel } from '../JingJieTBModel';
import { fightOn, type Place, sectionAfter } from './nextSection';

/** When the first star falls. */
const STARS_AFTER = 500;

/** The result of a battle for a section: its stars, and the way to the next one. */
export class JingJieFightResultWin extends BaseFightResult {
  /**
   * Written only after a win; `onFightContinue` takes it as it stands.
   */
  private nextSectionInfo: Place | undefined;
  private stars: JingJieTBFightResultRulesCom | null = null;

  override open(view: FightView): void {
    // Cleared ahead of `super.open`, so that nothing run from there can light up the line of an
    // earlier battle.
    this.stars = null;
    super.open(view);
  }

  protected override $getRewardSkinName() {
    return this.isWin ? 'lines' : super.$getRewardSkinName();
  }

  protected override doInitUI(): void {
    this.cutOutFightOnStrengBtn = !this.isWin;
    super.doInitUI();
    const isCutOut = !!this._fightView?.isCutOut;
    if (!this.isWin) {
      DisplayUtils.setVisibleAndLayout(this.ui.btnAgain, false);
      if (isCutOut) this.showBackViewBtn();
      return;
    }
    // A win without rewards gets the tip and no star line, so `stars` stays null and `arrive` has
    // to allow for that.
    if (!this.fightResult?.['rinfo']?.length) this.showReward1stTips();
    else TimerMgr.ins().setDelayFrame(1, this.addStarComFightResult, this, []);
    // A battle that was cut out needs only a next place to go on. Otherwise `mayGoOn` must agree
    // as well, and if it does not, neither button is asked for here.
    const next = (this.nextSectionInfo = this.nextFightSection());
    if (isCutOut) {
      if (next) this.showFightContinueBtn();
      else this.showBackViewBtn();
    } else if (next && this.mayGoOn()) this.showFightContinueBtn();
  }

  /** Not in a chapter that is open to its end, nor behind a section without a star. */
  private mayGoOn(): boolean {
    const model = JingJieTBModel.ins(), { chapter, section, sectionInfo: { sections } } = model;
    // The model adds a section when the last open one is won, so a full list means that the
    // chapter is open to its end.
    return sections.length < JingJieTBHelp.MaxSectionNum && model.isReached(chapter, section);
  }

  protected addStarComFightResult(): void {
    // The result must carry `jingjieResult`, since its absence throws here. Its stars are for the
    // rules alone, so the victory goes in front: [0, 1] becomes [1, 0, 1], the order the model
    // keeps too.
    const { chapter, section, stars = [] } = (this.fightResult as Finished).jingjieResult!;
    this.stars = new JingJieTBFightResultRulesCom();
    this.addLine(this.stars);
    this.stars.updateRids(Conf.JingjieFightSectionCnf[chapter]![section]!.Stars, [1, ...stars]);
    // Unlit for now; `playStarEffect` comes a frame or more later.
    this.stars.hideAllLight();
  }

  /** The stars are there by then. */
  protected override playEffect(): void {
    // Two frames against the one that `addStarComFightResult` waits. With fewer, `arrive` could
    // find no line and skip the stars.
    TimerMgr.ins().setDelayFrame(2, this.arrive, this, []);
  }

  private arrive() {
    super.playEffect();
    this.stars?.playStarEffect(STARS_AFTER);
  }

  protected nextFightSection(): Place | undefined {
    // Without parameters both become undefined, and `sectionAfter` is still asked.
    const [chapter, section] = FightCtrl.ins().getParams(this.fightType) ?? [];
    return sectionAfter({ chapter, section }, !!this._fightView?.isCutOut);
  }

  protected override onFightContinue(): void {
    // All are taken before `closeSelf`, so the next battle does not depend on what closing leaves
    // in the fields.
    const { _fightView: view, fightResult, isWin, nextSectionInfo: next } = this;
    // Must come before `closeSelf`, as the view is still wanted for the next battle.
    this.closeFight = false;
    this.closeSelf();
    fightOn(next!, view, isWin ? fightResult : undefined);
  }

  protected override onBackView(): void {
    this.closeSelf();
    Vopen('JingJieTBMainView', JingJieTBModel.ins().chapter);
  }
}
