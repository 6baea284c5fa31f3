/*
 * Shows the buttons and clock of a level, turns touches into the flags that the figure's control
 * reads, and counts the time down. onEnabled has to come first, since it makes the ui that the
 * other methods use. setPass then binds the current player's control and takes the time from the
 * level's row, after which update takes off the seconds. The end of the time leaves through core
 * or through the player's state. reset lets go of the control but keeps the ui, which onDisabled
 * removes last.
 */
import { type Picture, stage, type Touch, Tween, type Visual } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { CasualGamesHelper, GameMode } from '../CasualGamesHelper';
import type { CLGameCore } from './CLGameCore';
import { CLGameUi } from './CLGameUi';
import { PlayerState } from './CLPlayer';
import { CLToiletUi } from './CLToiletUi';
import type { PlayerCtrComponent } from './PlayerCtrComponent';

type Move = 'left' | 'right' | 'up';

const HURRY_FROM = 0.3;
const RED = 0.6;
const FLASH = 500;
/** A button that is held looks so. */
const HELD = 0.6;

const twoDigits = (value: number) => `${value}`.padStart(2, '0');

/** The buttons, the clock and the words around a level. */
export class UISceneComponent {
  ui!: CLGameUi | CLToiletUi;
  curPass = 0;
  /** In seconds. */
  time = 0;
  maxTime = 0;
  timeStr = '';
  /** By finger: the button on which it was set down. */
  readonly touchMap = new Map<number, Move>();
  /** Milliseconds towards the next second. */
  acc = 0;
  /**
   * Milliseconds that make up one step of the clock; time itself is counted in whole seconds.
   */
  readonly interval = 1000;
  isFlash = false;
  private control: PlayerCtrComponent | null = null;

  constructor(private readonly core: CLGameCore) {}

  onEnabled(): void {
    const { core, core: { scene } } = this;
    const ui = (this.ui = scene.uiLayer.add(scene.mode === GameMode.KEYS ? new CLGameUi() : new CLToiletUi()));
    const { btnLeft, btnRight, btnUp, btnTip, btnRetry, btnPause, btnExit, btnAgain, btnCon, LTime, passNum, LTip } = ui.ui;
    ui.settle();
    btnLeft.on('down', (touch) => this.hold(touch, 'left'));
    btnRight.on('down', (touch) => this.hold(touch, 'right'));
    btnUp.on('down', (touch) => this.hold(touch, 'up'));
    // Letting go is heard on the stage, so a finger that has slid off its button still ends its
    // hold. Passing this as the owner lets offAll in onDisabled take these listeners away again.
    for (const type of ['up', 'lost'] as const) stage.on(type, this.letGo, this, { early: true });
    const tapped = (button: Visual, act: () => void) => button.on('tap', act, this);
    tapped(btnTip, this.showHelp);
    tapped(btnPause, () => this.pause(true));
    tapped(btnCon, () => this.pause(false));
    tapped(btnExit, () => core.raise('EXIT'));
    for (const button of [btnRetry, btnAgain]) tapped(button, this.again);
    for (const label of [LTime, passNum, LTip]) label.visible = false;
  }

  onDisabled(): void {
    stage.offAll(this);
    this.reset();
    this.ui.removeSelf();
  }

  setPass(level: number): void {
    const { LTime, passNum, LTip } = this.ui.ui, { name = '', name2 = '', time = 0 } = this.row(level) ?? {};
    this.control = this.core.scene.player.control;
    // Fingers that are still down count for the new figure too.
    for (const move of this.touchMap.values()) this.control[move] = true;
    this.curPass = level;
    this.time = this.maxTime = time;
    passNum.text = name;
    LTip.text = name2;
    for (const label of [LTime, passNum, LTip]) label.visible = true;
    this.showTime();
    this.setPauseVisible(CasualGamesHelper.getGameInfoAndBtnStatus(this.core.scene.gameId, level).isShow);
  }

  setPauseVisible(on: boolean): void {
    this.ui.ui.btnPause.visible = on;
  }

  /** Each frame while the level runs. */
  update(): void {
    this.acc += this.core.frameTime;
    // A level with no time left, or with none in its row, stops here and so never runs out.
    // Otherwise the rest is carried over: 990 ms and a frame of 20 take one second off and leave
    // 10.
    if (this.acc < this.interval || !this.time) return;
    this.acc -= this.interval;
    this.time--;
    this.showTime();
    if (this.time) return;
    if (this.core.scene.mode === GameMode.KEYS) this.core.raise('FAILED');
    else this.core.scene.player.changeState(PlayerState.OUT_OF_TIME);
  }

  reset(): void {
    const red = this.ui.part<Visual>('red');
    this.curPass = this.acc = 0;
    this.control = null;
    // Without this showTime would take the flash for running already, and the next level would get
    // none.
    this.isFlash = false;
    if (!red) return;
    Tween.stop(red);
    Object.assign(red, { visible: false, alpha: RED });
  }

  private row(level: number): { name: string; name2?: string; time: number; help: string } | undefined {
    return CasualGamesHelper.levelsOf(this.core.scene.mode)[level];
  }

  private hold({ finger }: Touch, move: Move) {
    this.touchMap.set(finger, move);
    this.press(move, true);
  }

  /** Wherever the finger is by now. */
  private letGo({ finger }: Touch) {
    const move = this.touchMap.get(finger);
    if (!move) return;
    this.touchMap.delete(finger);
    // Two fingers may hold the same button; the move ends only when the last of them is lifted.
    if (![...this.touchMap.values()].includes(move)) this.press(move, false);
  }

  private press(move: Move, on: boolean) {
    const { btnLeft, btnRight, btnUp } = this.ui.ui, buttons: Record<Move, Picture> = { left: btnLeft, right: btnRight, up: btnUp };
    // Before setPass and after reset there is no figure to steer, but the button still shows that
    // it is held.
    if (this.control) this.control[move] = on;
    buttons[move].alpha = on ? HELD : 1;
  }

  private pause(on: boolean) {
    this.core.paused = on;
    this.ui.ui.pauseGrp.visible = on;
  }

  private again() {
    this.ui.ui.pauseGrp.visible = false;
    this.core.raise('AGAIN');
  }

  private showHelp() {
    const { core } = this, { help: content = '' } = this.row(this.curPass) ?? {};
    core.paused = true;
    const cbFun = () => void (core.paused = false);
    ConfirmWin.show({ content, btnLabels: [Lang.CONFIRM], noRectClose: true, isShowCloseBtn: true, cbFun });
  }

  private showTime() {
    const { time, maxTime, ui } = this, hours = Math.floor(time / 3600), minutes = Math.floor(time / 60) % 60;
    // From an hour on the seconds give way to the hours: 75 becomes 01:15, and 3725 becomes 01:02.
    this.timeStr = (hours ? [hours, minutes] : [minutes, time % 60]).map(twoDigits).join(':');
    ui.ui.LTime.text = this.timeStr;
    if (!(ui instanceof CLToiletUi)) return;
    const { timeBar, red } = ui.ui;
    timeBar.max = 100;
    timeBar.value = (100 * time) / maxTime;
    // Of 100 seconds the last 30 flash. showTime comes back each second, and isFlash keeps it from
    // starting another loop on the same picture.
    if (this.isFlash || time > maxTime * HURRY_FROM) return;
    this.isFlash = red.visible = true;
    Tween.of(red, { loop: true }).set({ alpha: RED }).to({ alpha: 0 }, FLASH).to({ alpha: RED }, FLASH);
  }
}
