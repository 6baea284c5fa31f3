/*
 * Shows one note and passes its taps to the core, which moves it and decides what it counts. A
 * note is taken from the pool, given its kind by `setType` and put on the field; a hit stops it,
 * and the core answers with `playAddScore` or a chain of `delayPlayBombEff`. Each way out goes
 * through `destroy`, which resets the note for its next use. This module and the core import each
 * other, which works because neither uses the other before its methods run.
 */
import { type Parts, Tween, Widget } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { ObjectPool } from '../../framework/event/ObjectPool';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MusicGameCore } from './MusicGameCore';

/** What a note is. */
export const NoteType = { PLUS: 1, MINUS: 2, BOMB: 3, DOUBLE: 4 } as const;

const SIZE = 132;
const PRESSED = 0.86;
const USUAL_SPEED = 5;
const BETWEEN_BLASTS = 60;
const POP = 250;

/**
 * The anchor at the bottom makes `y` the lower edge. The ball is anchored in its middle, so it
 * shrinks evenly when pressed. Children take no touches, so events come to the note itself.
 */
const MusicGameNoteSkin = {
  self: { is: 'Self', width: SIZE, height: SIZE, anchorX: SIZE / 2, anchorY: SIZE, touchable: true, childrenTouchable: false },
  grpBall: {
    is: 'Group', x: SIZE / 2, y: SIZE / 2, width: SIZE, height: SIZE, anchorX: SIZE / 2, anchorY: SIZE / 2, parts: {
      imgIcon: { is: 'Picture', midX: 0, midY: 0 },
      labAddScore: { is: 'BitmapLabel', midX: 0, midY: 2 },
    },
  },
  labAdd: { is: 'BitmapLabel', midX: 0, visible: false },
} satisfies Parts;

/** One falling note. Its lower edge is its place. */
export class MusicGameNote extends Widget<typeof MusicGameNoteSkin> {
  static override skin: object = MusicGameNoteSkin;

  /** From 0 on. */
  atColumn = 0;
  /** Does it fall, and can it be tapped? */
  move = true;
  private _type = 0;
  private _score = 0;
  private _speed = 0;
  /**
   * `removeSelf` leads to `leftStage`, which calls `destroy` again. This flag stops the second
   * call, so a note can't enter the pool twice.
   */
  private isGone = false;
  private isPressed = false;
  private effect: BaseUIEntity | null = null;

  get score(): number {
    return this._score;
  }

  /** Pixels a frame. */
  get speed(): number {
    return this._speed;
  }

  getType(): number {
    return this._type;
  }

  /** Becomes a note of that kind; `look` is a row of `LinkActBubbleTapBubble`. */
  setType(look: number, type: number, score: number): void {
    // A look or kind without a row gives empty lists, and the defaults below apply.
    const { Speed = [], Color = [] } = Conf.LinkActBubbleTapBubble[look]?.[type] ?? {}, { grpBall, imgIcon, labAddScore } = this.ui;
    const isPlain = type === NoteType.PLUS || type === NoteType.MINUS;
    this._type = type;
    this._score = score;
    // Plain notes look up their score: with [[3, 7]] a score of 3 falls at 7, while 2 isn't listed
    // and falls at 5. Bombs and doubles take the first pair, whatever its score.
    this._speed = (isPlain ? valueFor(Speed, score) : Speed[0]?.[1]) ?? USUAL_SPEED;
    // A note from the pool may have had its ball hidden by its last show.
    grpBall.visible = true;
    imgIcon.source = pictureOf(type, valueFor(Color, score));
    labAddScore.font = type === NoteType.MINUS ? 'musicGame4_fnt' : 'musicGame3_fnt';
    labAddScore.text = wordsOf(type, score);
  }

  /** What it was worth rises from it, and then it is gone. */
  playAddScore(): void {
    const { grpBall, labAdd } = this.ui, isMinus = this._type === NoteType.MINUS;
    grpBall.visible = false;
    labAdd.font = isMinus ? 'musicGame4_fnt' : 'musicGame_fnt';
    labAdd.letterGap = isMinus ? 0 : -10;
    labAdd.text = this._type === NoteType.PLUS ? `+${this._score}` : wordsOf(this._type, this._score);
    labAdd.visible = true;
    Tween.of(labAdd).set({ y: -11, alpha: 0, scale: 0.3 }).to({ y: -30, alpha: 1, scale: 1 }, POP, 'backOut').call(() => this.destroy());
    // Kept so that `destroy` can release it if the note goes before the effect has ended.
    if (this._type === NoteType.DOUBLE) this.effect = playOnce(this, { dbName: 'zhijianlvdongfanbei', x: SIZE / 2, y: SIZE / 2 });
  }

  /** Blows up after those before it. */
  delayPlayBombEff(place: number): void {
    // Place 0 is due at once and place 3 after 180 ms. `destroy` cancels a blast that is still
    // waiting.
    TimerMgr.ins().delayTimer(BETWEEN_BLASTS * place, this.blowUp, this);
  }

  /** Leaves the field, for the next who needs a note. A second call does nothing until it is shown again. */
  destroy(toPool = true, fromField = true): void {
    if (this.isGone) return;
    // Must be set before `removeSelf` below, which comes back here through `leftStage`.
    this.isGone = true;
    const { grpBall, labAddScore, labAdd } = this.ui;
    TimerMgr.ins().removeAll(this);
    Tween.stop(labAdd);
    this._type = this._score = this._speed = 0;
    this.move = true;
    this.isPressed = false;
    grpBall.scale = 1;
    labAddScore.text = labAdd.text = '';
    labAdd.visible = false;
    this.effect?.release();
    this.effect = null;
    // Skipped when the note is leaving the stage already, as when the whole field is cleared.
    if (fromField) this.removeSelf();
    if (toPool) ObjectPool.push(this);
  }

  protected override built(): void {
    this.on('down', () => this.press(true), this);
    this.on('lost', () => this.press(false), this);
    this.on('tap', this.hit, this);
    // It moves on under the finger. One that has left since, and came back as another, was never meant.
    this.on('upOutside', () => this.isPressed && this.hit(), this);
  }

  protected override enteredStage(): void {
    // From here on `destroy` works again for a note that came from the pool.
    this.isGone = false;
  }

  protected override leftStage(): void {
    this.destroy(true, false);
  }

  private press(isOn: boolean) {
    this.isPressed = isOn;
    // Only the ball shrinks; the note keeps its full size for touches.
    this.ui.grpBall.scale = isOn ? PRESSED : 1;
  }

  private hit() {
    const core = MusicGameCore.ins();
    if (core.pause || !this.move) return;
    // Set before the core is told, so a second tap can't count, and a bomb's chain passes over a
    // note whose score is already rising.
    this.move = false;
    core.onTapNote(this);
  }

  private blowUp() {
    this.ui.grpBall.visible = this.ui.labAdd.visible = false;
    playOnce(this, {
      dbName: 'zhijianlvdongbaozha', x: SIZE / 2, y: SIZE / 2, done: () => {
        // Without `toPool` a blown-up note isn't used again: the call from `leftStage` finds
        // `isGone` set and doesn't push it either. The core is told afterwards, so this note is
        // off the field when the last blast ends the round.
        this.destroy(false);
        MusicGameCore.ins().bombCb();
      },
    });
  }
}

/**
 * Needs an exact match; a score between two listed ones gives undefined, and the caller's default
 * applies.
 */
const valueFor = (pairs: readonly (readonly [score: number, value: number])[], score: number) => pairs.find(([of]) => of === score)?.[1];

function wordsOf(type: number, score: number) {
  if (type === NoteType.BOMB) return '';
  if (type === NoteType.DOUBLE) return 'x2';
  // A good note has no sign on its ball; `playAddScore` adds the plus for the rising label.
  return type === NoteType.MINUS ? `-${score}` : `${score}`;
}

/**
 * The default also covers a score without a colour. Only good notes use the colour; each other
 * kind has a fixed picture.
 */
function pictureOf(type: number, colour = 1) {
  if (type === NoteType.BOMB) return 'music_game_bomb_png';
  if (type === NoteType.MINUS) return 'music_game_ball_gray_png';
  // music_game_ball{1..5}_png
  return type === NoteType.DOUBLE ? 'music_game_ball6_png' : `music_game_ball${colour}_png`;
}
