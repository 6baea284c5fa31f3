/*
 * Runs one search from the question to the start of the battle. The question goes out when the
 * animation has loaded or proved missing; the answer is only stored, and a repeated look every two
 * seconds decides when to show it or to report the failure. The match then starts by countdown,
 * button or line-up screen, and the window closes when the countdown ends, or a battle or a result
 * arrives. After a lost line isAsked is reset, so that the same look can ask again.
 */
import type { txranking } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseHelper } from './ChooseHelper';
import { ChooseMatchingSkin } from './ChooseMatchingSkin';
import { ChooseModel } from './ChooseModel';
import { openLineup } from './openLineup';
import { toggleSkip } from './toggleSkip';

const OWN_TEAM = 1;
/**
 * Setbacks of this message redraw the check box, which has already flipped under the player's
 * finger.
 */
const SKIP = 2319;
/** An opponent is sought so long at least. */
const LOOK = 2000;
/** Who presses the button and sees no battle can press it again then. */
const PAUSE = 5000;
/** Before a skipped match, in seconds. */
const CURTAIN = { least: 1, most: 8 } as const;

/** Seeks an opponent, shows him, and begins the match when its time has come or the player wants it. */
export class ChooseMatchingView extends BaseWin<typeof ChooseMatchingSkin> {
  static override skin: object = ChooseMatchingSkin;
  private search: BaseUIEntity | null = null;
  private match: txranking.S2c_txranking_match | undefined;
  /** Why there is none. */
  private failure = 0;
  /** Is the question for one on its way? */
  private isAsked = false;

  override initUI(): void {
    super.initUI();
    const { grpAnim, grpDb, grpResult, labMatching, btnCheck, btnArray, btnFight, btnSkip } = this.ui;
    grpAnim.visible = true;
    grpResult.visible = false;
    labMatching.text = Lang.CHOOSE_MATCHING;
    this.addTouchEvent(btnCheck, () => Vopen('ChooseCheckView', this.match!, true, OWN_TEAM));
    this.addTouchEvent(btnArray, () => this.setLineup());
    this.addTouchEvent(btnFight, () => this.fight());
    this.addEUIEvent(btnSkip, 'change', () => toggleSkip(btnSkip));
    const seek = () => this.seek();
    // Both outcomes begin the search, so a missing animation does not keep the player from his
    // match.
    this.search = createDB({ dbName: 'matching', onLoad: seek, onMissing: seek }, 0, 0, grpDb);
  }

  override open(): void {
    super.open();
    const model = ChooseModel.ins();
    this.observe(model.onDoMatchSuc, (match) => this.found(match));
    this.observe(model.onDoMathcFail, (code) => (this.failure = code));
    // Its battle is coming, or its result.
    this.observe(model.getFightData, () => this.closeSelf());
    for (const result of [model.postSkipFight, model.onFightResPushSuc]) this.observe(result, () => this.closeSelf());
    onSetback(() => this.showSkip(), this, SKIP);
    // An undefined code means that the line was lost, not that the server refused something.
    onSetback((refused) => refused === undefined && this.lostLine(), this);
  }

  private seek() {
    // The animation may finish loading after the window has been closed, and a search must not
    // begin then.
    if (!this.stage || this.isAsked) return;
    this.ask();
    // The timer goes on until look removes it. An answer after 300 ms is shown at 2000 ms, one
    // after 2500 ms at 4000 ms.
    TimerMgr.ins().doTimer(LOOK, 0, this.look, this);
  }

  private ask() {
    this.isAsked = true;
    ChooseCtrl.ins().sendDoMatchMsg();
  }

  private found(match: txranking.S2c_txranking_match) {
    const { left, right } = this.ui;
    this.match = match;
    left.show(match.left);
    right.show(match.right);
    this.showSkip();
  }

  private showSkip() {
    this.ui.btnSkip.selected = !!ChooseModel.ins().main?.skip;
  }

  /** Has an answer come meanwhile? */
  private look() {
    const { match, failure, isAsked } = this;
    // Only a lost line leaves this unset while the timer runs, so the question is repeated at most
    // once per look.
    if (!isAsked) this.ask();
    if (!match && !failure) return;
    // Without this the next look would build the countdown a second time, or report the failure
    // again.
    TimerMgr.ins().remove(this.look, this);
    if (!match) {
      Toast.popError(failure);
      return this.closeSelf();
    }
    const { grpAnim, grpResult, labTime } = this.ui;
    this.endSearch();
    grpAnim.visible = false;
    grpResult.visible = true;
    const show = (label: typeof labTime, ms: number) => {
      // Rounded up, so the last second reads 1 and never 0: 1500 ms show as 2, 200 ms as 1. At
      // zero the label is emptied.
      label.runs = ms > 0 ? TextFlow(StringUtils.format(Lang.CHOOSE_COUNT_OPEN_FIGHT, Math.ceil(ms / 1000))) : [];
    };
    TimeDownController.until(labTime, Math.floor(match.startTime), show, () => this.timeIsUp());
  }

  private timeIsUp() {
    ChooseCtrl.ins().sendStartFight();
    this.closeSelf();
  }

  /** Nobody knows what has arrived: the server answers both questions twice in the same way. */
  private lostLine() {
    // With an opponent in hand there is nothing to ask again; without one the next look repeats
    // the question.
    this.isAsked = !!this.match;
    // The press that disabled the button may never have arrived.
    this.ui.btnFight.enabled = true;
  }

  private setLineup() {
    const { right, startTime } = this.match!;
    // Must be set before the line-up screen opens, which takes the other side from the model. The
    // start time goes along with it.
    ChooseModel.ins().enemyInfo = ChooseHelper.getEnemyInfo(right);
    openLineup(this, ATTACK, startTime);
  }

  private fight() {
    const { btnFight } = this.ui, ctrl = ChooseCtrl.ins(), enable = () => (btnFight.enabled = true);
    // Blocks a second press while the first is on its way. A skipped match hands enable to the
    // controller; a watched one gets the button back by the timer, unless the window has closed
    // before.
    btnFight.enabled = false;
    if (ChooseModel.ins().main?.skip) {
      InBattleWin2.show1(CURTAIN.least, CURTAIN.most);
      return ctrl.sendSkipFight(enable);
    }
    ctrl.sendStartFight(true);
    TimerMgr.ins().delayTimer(PAUSE, enable, this);
  }

  private endSearch() {
    // Reached both when an opponent is shown and when the window closes. Clearing the field keeps
    // the animation from being released twice.
    this.search?.release();
    this.search = null;
  }

  override close(): void {
    super.close();
    this.endSearch();
    // Ends the look and the delayed enable, which would otherwise run on a closed window.
    TimerMgr.ins().removeAll(this);
    Vclose('ChooseCheckView');
  }
}
