/*
 * Runs a platform game in a window and decides which level comes next. `open` builds scene and
 * core for one game and ties the core's events to `play`, `finish` and `leave`. `play` loads a
 * level into that core; `finish` pauses it, records a win and shows the result panel, whose
 * buttons lead back to `play` or out through `leave`. All of them share the one core, which exists
 * from `open` until `close`.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { beyond, full, onPaper } from '../../ui/kit/look';
import { CasualGamesHelper, GameMode } from './CasualGamesHelper';
import { CLGameCore } from './clgame/CLGameCore';
import { CLGameScene } from './clgame/CLGameScene';
import { MixtureGameModel } from './MixtureGameModel';

const MUSIC = 33;
const WON = 5;
const LOST = 6;
const grounds: Readonly<Record<number, string>> = { [GameMode.KEYS]: 'ui2/bg/sky_trial.jpg', [GameMode.HURRY]: 'ui2/bg/bamboo.jpg' };
const choice = { width: 300 } as const;

const skin = {
  imgBg: { is: 'Scenery', midY: 0 },
  grpGame: { is: 'Group', ...full },
  grpResult: {
    is: 'Group', ...full, visible: false, parts: {
      shade: { is: 'Plate', ...beyond, colour: 0x140f2a, alpha: 0.6, touchable: true },
      paper: {
        is: 'Paper', midX: 0, midY: -40, width: 480, parts: {
          grpChoices: {
            is: 'Group', midX: 0, top: 46, bottom: 46, column: { gap: 28, alignX: 'middle' }, parts: {
              labResult: { is: 'Label', ...onPaper.heading },
              btnNext: { is: 'GoldButton', ...choice, label: '下一关' },
              btnOnceMore: { is: 'BlueButton', ...choice, label: '再来一次' },
              btnLeave: { is: 'GreyButton', ...choice, label: '离 开' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** The platform game. It opens with the number of the game, and goes on with the first level that was not passed yet. */
export class CLGameView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  private core: CLGameCore | null = null;
  private gameId = 0;
  private mode = 0;
  private level = 0;

  constructor(...args: any[]) {
    super(...args);
    this.bgSoundId = MUSIC;
  }

  override initUI(): void {
    super.initUI();
    const { btnNext, btnOnceMore, btnLeave } = this.ui;
    this.addTouchEvent(btnNext, () => this.play(this.level + 1));
    this.addTouchEvent(btnOnceMore, () => this.play(this.level));
    this.addTouchEvent(btnLeave, this.leave);
  }

  override open(gameId: number): void {
    super.open(gameId);
    const { game } = CasualGamesHelper.getGameInfoAndBtnStatus(gameId, 1);
    // An unknown number leads out before anything of a running game is touched.
    if (!game) return this.leave();
    // The window may be opened again while a game is running. The old core is ended and its scene
    // removed first, or two games would run one over the other.
    this.core?.end();
    this.ui.grpGame.clear();
    this.gameId = gameId;
    this.ui.imgBg.source = grounds[game.mode]!;
    this.mode = game.mode;
    const scene = this.ui.grpGame.add(Object.assign(new CLGameScene(game.mode, gameId), full)), core = (this.core = new CLGameCore(scene));
    core.begin();
    core.on('AGAIN', () => this.play(this.level), this);
    core.on('EXIT', this.leave, this);
    core.on('FAILED', () => this.finish(false), this);
    core.on('PASSED', () => this.finish(true), this);
    // Nothing passed gives level 1. Once all are passed the last one is played again: with 5
    // levels, min(5, 5 + 1) = 5. `levels` depends on the mode, which therefore has to be set
    // before.
    this.play(Math.min(this.levels, MixtureGameModel.ins().passedOf(gameId) + 1), true);
  }

  override close(...args: unknown[]): void {
    this.core?.end();
    this.core = null;
    // The count-in is a view of its own and would stay on the screen if he left during it.
    Vclose('SmallGamePrepareView');
    super.close(...args);
  }

  /** Who has not entered the game yet would find nothing behind it. */
  onBackKey(): void {
    this.leave();
  }

  private get levels(): number {
    // The count also serves as the number of the last level, so the table has to be numbered from
    // 1 without gaps.
    return Object.keys(CasualGamesHelper.levelsOf(this.mode)).length;
  }

  /** The first one is counted in. */
  private play(level: number, isFirst = false) {
    // A level that is not in the table gives an empty map instead of an error.
    const { core } = this, { Map: rows = [] } = CasualGamesHelper.levelsOf(this.mode)[level] ?? {};
    if (!core) return;
    this.level = level;
    this.ui.grpResult.visible = false;
    core.setPass(level, rows);
    // This also ends the pause that `finish` has set: for a next or repeated level `isFirst` is
    // false. The first one stays paused until the count-in calls back.
    core.paused = isFirst;
    // The callback keeps the core of this call, so it does not meet the null that `close` leaves
    // in the field.
    if (isFirst) Vopen('SmallGamePrepareView', 0, () => void (core.paused = false));
  }

  private finish(isWon: boolean) {
    const { level, levels, ui: { grpResult, labResult, btnNext } } = this;
    this.core!.paused = true;
    if (isWon) MixtureGameModel.ins().pass(this.gameId, level);
    SoundMgr.ins().playSoundById(isWon ? WON : LOST);
    // Of 5 levels, winning the third gives the usual words and the button for the next; winning
    // the fifth says that all are won.
    labResult.text = isWon ? (level < levels ? Lang.CASUAL_GAME_WON : Lang.CASUAL_GAME_ALL_WON) : Lang.CASUAL_GAME_LOST;
    // `inLayout` goes along with `visible`, so that a hidden button leaves no gap in the column.
    btnNext.visible = btnNext.inLayout = isWon && level < levels;
    grpResult.visible = true;
  }

  /** Back to the choice, where there is one. */
  private leave() {
    // With the choice of games underneath, only this window closes. Otherwise the helper ends the
    // games and lets a new player into the main game.
    if (CasualGamesHelper.isChoosing) this.closeSelf();
    else CasualGamesHelper.leave();
  }
}
