/*
 * Runs one round: it loads the ground, opens the count, and lets MusicGameCore play while a frame
 * timer takes the time down. The core reports scores and the bomb through callbacks; time or bomb
 * leads to finish(), which uploads the score, shows an empty result or tells why nothing counts.
 * Each start and resume goes through the closing of MusicGamePrepareView, which calls goOn(). A
 * round is paused by core.pause together with the removal of tick, and interrupt() reads from that
 * timer whether a round is running.
 */
import { host, random, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { SECOND } from '../../framework/util/milliseconds';
import { RES_DIR_DB_UI } from '../../framework/util/resDirs';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { ViewClass } from '../../framework/view/View';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import type { ConfirmOptions } from '../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { LinkThemeActivityCtrl } from '../theme/LinkThemeActivityCtrl';
import { MusicGameCore } from './MusicGameCore';
import { MusicGamePlayViewSkin } from './MusicGameSkin';

const MUSIC = 18;
const GROUND = 'music_game_main_bg_jpg';
const ACT_TYPE = 2068;
const UPLOAD = 4746;
const RESULT = 'MusicGameResultView';
/**
 * Upper end of the random numbers in a roll, the most that four digits hold. A higher score
 * becomes its own upper end, so the range never runs backwards.
 */
const HIGHEST = 9999;
/** How the score rolls when it doubles. */
const [ROLLS, ROLL] = [12, 50];
const GROW = 150;
/** From so many good notes on, a row of them is told; it breaks after that time. */
const ROW = 3;
const ROW_LASTS = 1300;

/**
 * 6 becomes "0006"; a score of five digits is shown in full, not cut.
 */
const fourDigits = (score: number) => `${score}`.padStart(4, '0');

/** A round of the music game, from the count to the result. */
export class MusicGamePlayView extends BaseWin<typeof MusicGamePlayViewSkin> {
  static override skin: object = MusicGamePlayViewSkin;
  /** It outlasts a lost line, as a battle does. */
  static override readonly openLevel = 2;
  override bgSoundId = MUSIC;
  override resources = ['musicGame_fnt', 'musicGame2_fnt', 'musicGame3_fnt', 'musicGame4_fnt'];

  private readonly ctrl = LinkThemeActivityCtrl.ins();
  private readonly core = MusicGameCore.ins();
  private cfgIdx = 1;
  private leftMs = 0;
  /** How often the score still rolls. */
  private repeatCnt = 0;
  private rollEffect: BaseUIEntity | null = null;
  private lastScore = 0;
  /** Good notes, one after the other. */
  private row = 0;
  /**
   * Set from the sending of a score on, and not cleared when it succeeds; setBack() therefore also
   * looks whether the result is open.
   */
  private isUploading = false;
  /** Why the game closes, as the player has been told. */
  private notice: ConfirmOptions | null = null;

  override initUI(): void {
    super.initUI();
    const { core, ui } = this;
    this.cfgIdx = this.ctrl.getModel().musicMainData?.playConf ?? 1;
    // The core calls the first function when the score changes and the second when a bomb ends the
    // round; the end by time comes from tick().
    core.init(this.cfgIdx, ui.container, (score, isDouble) => this.onScore(score, isDouble), () => this.finish(true));
    this.addTouchEvent(ui.btnPause, () => this.onPause());
    // The count is not asked why it closed: running out and being closed by interrupt() both lead
    // to goOn().
    this.addEUIEvent(Vmgr, 'close', ({ data }) => (data as ViewClass).name === 'MusicGamePrepareView' && this.goOn());
    this.addEUIEvent(Vmgr, 'open', ({ data }) => (data as ViewClass).name === RESULT && this.takeBack());
    this.addEUIEvent(host, 'pause', () => this.interrupt());
    onSetback(this.setBack, this);
    // The first of each must not be late.
    for (const name of ['zhijianlvdongfanbei', 'zhijianlvdongbaozha']) void DBFactory.bring(RES_DIR_DB_UI, name).catch(() => {});
  }

  override open(): void {
    super.open();
    const { btnPause, labTime, labScore, imgBg } = this.ui, { GameTime } = Conf.LinkActBubbleTapPlay[this.cfgIdx]!;
    // Before the count is over there is no running round to pause; goOn() makes the button
    // touchable.
    btnPause.touchable = false;
    this.leftMs = GameTime * SECOND;
    labTime.text = GameTime;
    labScore.text = fourDigits(0);
    const begin = () => {
      // The picture may arrive after the window has closed; then no count must open.
      if (!this.stage) return;
      imgBg.source = GROUND;
      Vopen('MusicGamePrepareView');
    };
    // A picture that fails to load does not hold up the round: both outcomes begin it.
    void this.waitRes(imgBg, GROUND)!.then(begin, begin);
  }

  override close(): void {
    this.core.exit();
    // The pause goes first, because its closing can open the count, which the next line then
    // closes too.
    Vclose('MusicGamePauseView');
    Vclose('MusicGamePrepareView');
    super.close();
  }

  /** The count is over: the round begins, or goes on. */
  private goOn() {
    const { core } = this;
    this.ui.btnPause.touchable = true;
    TimerMgr.ins().doFrame(1, 0, this.tick, this);
    // A core that is paused has a round to continue; otherwise this is the first count and the
    // round starts.
    if (core.pause) core.pause = false;
    else core.start();
  }

  /**
   * The label is written before the frame is taken off, so it never shows less than 0. With 5000
   * ms left it shows 5, after a frame of 16 ms it shows 4, and the round ends in the first frame
   * that finds nothing left.
   */
  private tick(ms: number) {
    if (this.core.pause) return;
    if (this.leftMs <= 0) return this.finish(false);
    this.ui.labTime.text = Math.floor(this.leftMs / SECOND);
    this.leftMs -= ms;
  }

  /** The phone's key for "back" is a pause. */
  onBackKey(): void {
    this.interrupt();
  }

  private onPause() {
    if (this.core.pause) return;
    this.core.pause = true;
    TimerMgr.ins().remove(this.tick, this);
    Vopen('MusicGamePauseView');
  }

  /** Nobody plays now: the round waits, or begins with a pause. */
  private interrupt() {
    // Closing the count runs goOn(), which puts tick in place, so the next line finds a running
    // round and pauses it. Before the count, during a pause and after the end there is no tick,
    // and nothing happens.
    if (Vmgr.getView('MusicGamePrepareView')) Vclose('MusicGamePrepareView');
    if (TimerMgr.ins().isExists(this.tick, this)) this.onPause();
  }

  // The score

  private onScore(score: number, isDouble: boolean) {
    // Compare before lastScore is overwritten. Doubling 4 to 8 counts as a good note, but doubling
    // 0 leaves the score equal and breaks the row.
    this.showRow(score > this.lastScore);
    this.lastScore = score;
    if (isDouble) this.roll();
    else this.ui.labScore.text = fourDigits(score);
  }

  private showRow(isGood: boolean) {
    const { labRow } = this.ui;
    this.row = isGood ? this.row + 1 : 0;
    // Also drops the pending reset of the last note. Without a new score the row falls to 0 after
    // 150 + 1300 ms.
    Tween.stop(labRow);
    labRow.alpha = this.row < ROW ? 0 : 1;
    labRow.text = StringUtils.format(Lang.MUSIC_GAME_ROW, this.row);
    Tween.of(labRow).set({ scale: 1.35 }).to({ scale: 1 }, GROW, 'backOut').wait(ROW_LASTS).call(() => (this.row = 0)).to({ alpha: 0 }, GROW);
  }

  private roll() {
    const { grScore, labScore } = this.ui;
    // A second doubling can come during a roll: the old effect is released and the count of rolls
    // starts again.
    this.rollEffect?.release();
    Tween.stop(labScore);
    this.rollEffect = createDB({ dbName: 'zhijianlvdongjifen' }, grScore.width / 2, grScore.height / 2, grScore, 1, 1, 0);
    Tween.of(labScore).to({ scale: 1.1 }, GROW, 'backInOut');
    this.repeatCnt = ROLLS;
    TimerMgr.ins().doTimer(ROLL, 0, this.rollOn, this);
    // The first number shows at once, the other eleven follow every 50 ms, and the call after them
    // ends the roll at about 600 ms.
    this.rollOn();
  }

  private rollOn() {
    const { core } = this;
    // The timer keeps firing during a pause, but neither the label nor the count of rolls moves.
    if (core.pause) return;
    if (this.repeatCnt-- <= 0) this.endRoll();
    else this.ui.labScore.text = fourDigits(random.whole(core.score, Math.max(core.score, HIGHEST)));
  }

  private endRoll() {
    const { labScore } = this.ui;
    TimerMgr.ins().remove(this.rollOn, this);
    this.rollEffect?.release();
    this.rollEffect = null;
    Tween.stop(labScore);
    Tween.of(labScore).to({ scale: 1 }, GROW, 'backOut');
    // The label has held random numbers until now, so the true score is read from the core again.
    labScore.text = fourDigits(this.core.score);
  }

  // The end

  private finish(isBomb: boolean) {
    // Reached from tick() when time is up, or from the core with isBomb set. Nothing is sent for a
    // score of 0 or for an event that is gone or over.
    const { core, ctrl } = this, { score } = core, tab = ctrl.getModel().getThemeActInfo(ACT_TYPE);
    core.over();
    TimerMgr.ins().remove(this.tick, this);
    // A roll cut short by the end must not leave a random number on the screen.
    if (this.rollEffect) this.endRoll();
    if (score <= 0) return void Vopen(RESULT, 0);
    if (!tab || GameSceneModel.ins().getLeftTime(ctrl.getModel().endOf(tab.tab_no)) <= 0) return this.tellAndClose(Lang.MUSIC_GAME_TIP8);
    // Set before sending, so that a refusal or a lost line is already taken as one of the upload.
    this.isUploading = true;
    ctrl.sendMusicGameScoreUp(score, isBomb);
  }

  /** Something was refused, or the line is lost. */
  private setBack(refused?: number) {
    // Without an upload a lost line pauses the round, and a refusal of some other request is
    // ignored. During an upload its own refusal closes the game and a lost line opens the dialog,
    // unless the result is already there.
    if (!this.isUploading) return refused === undefined ? this.interrupt() : undefined;
    if (Vmgr.getView(RESULT)) return;
    // The player knows why.
    if (refused === UPLOAD) this.closeSelf();
    else if (refused === undefined) this.tellAndClose(Lang.MUSIC_GAME_LOST);
  }

  private tellAndClose(content: string) {
    this.isUploading = false;
    this.notice = {
      content, btnLabels: [Lang.CONFIRM], noRectClose: true, canTouch: false, isShowCloseBtn: true,
      // Closes the game only while the notice stands; takeBack() clears it first, so a withdrawn
      // dialog leaves the game open under the result.
      closeFun: () => this.notice && this.closeSelf(), cbThisObj: this,
    };
    ConfirmWin.show(this.notice);
  }

  /** A score that had waited for the line has counted after all. */
  private takeBack() {
    const { notice } = this;
    this.notice = null;
    if (notice) ConfirmWin.withdraw(notice);
  }
}
