/*
 * Plays a list of guide steps as a typed-out conversation. open() stores the list and says the
 * first step; from then on write() adds letters on each frame, and taps either complete the
 * sentence or move on. A number without a step ends the talk, and past the end of the list 0 is
 * looked up.
 */
import { frames, Tween, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { Vclose } from '../../framework/view/ViewMgr';
import { GuideConfigsHelp } from './GuideConfigsHelp';
import { GuideFightDialogSkin } from './GuideFightDialogSkin';

/**
 * A sentence of 20 letters takes 900 ms.
 */
const LETTER_MS = 45;

/** What people say to the player, one after the other. A tap ends the sentence, the next one goes on. */
export class GuideFightDialogView extends BaseEuiView<typeof GuideFightDialogSkin> {
  static override skin = GuideFightDialogSkin;
  static override readonly keepUnderVisible = true;
  private steps: readonly number[] = [];
  private done: (() => void) | undefined;
  private owner: Visual | undefined;
  /**
   * When false, the view stays open after the callback.
   */
  private isLast = true;
  private place = 0;
  private words = '';
  /**
   * Holds fractions, as a 16 ms frame adds only about 0.36 of a letter; slice() cuts them off.
   */
  private letters = 0;

  constructor() {
    super();
    this.touchable = false;
  }

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.area, this.goOn);
    frames.every(this.write, this);
  }

  /** Says steps of the guide, and then calls back, if the owner is still there. After the last of them it closes. */
  override open(steps: readonly number[], done?: () => void, owner?: Visual, isLast = true): void {
    super.open();
    // The parameter names must match the fields, because they are assigned by name.
    Object.assign(this, { steps, done, owner, isLast });
    this.say(0);
  }

  private say(place: number) {
    this.place = place;
    const step = GuideConfigsHelp.getStepCnf(this.steps[place] ?? 0);
    if (!step) return this.end();
    const { imgWho, plate } = this.ui, heroNo = step.coordinate?.heroNo ?? 0, source = heroNo ? `icon/npc/${heroNo}.png` : '';
    plate.text = (Conf.HeroData[heroNo] ?? Conf.MonsterData[heroNo])?.Name ?? '';
    plate.visible = !!plate.text;
    // The portrait slides in only when the speaker changes, not for each sentence.
    if (imgWho.source !== source) {
      Object.assign(imgWho, { source, alpha: 0, offsetX: -40 });
      Tween.stop(imgWho);
      Tween.of(imgWho as Visual).to({ alpha: 1, offsetX: 0 }, 260, 'sineOut');
    }
    this.words = step.rookieDesc ?? '';
    this.letters = 0;
    // Clears the previous sentence at once instead of on the next frame.
    this.write(0);
  }

  private write(ms: number) {
    const { labWords, imgNext } = this.ui, { words } = this;
    this.letters = Math.min(words.length, this.letters + ms / LETTER_MS);
    labWords.text = words.slice(0, this.letters);
    imgNext.visible = this.isWhole;
    imgNext.offsetX = 4 * Math.sin(frames.now / 160);
  }

  private get isWhole() {
    return this.letters >= this.words.length;
  }

  private goOn() {
    // An empty sentence counts as whole, so one tap passes it.
    if (this.isWhole) this.say(this.place + 1);
    else this.letters = this.words.length;
  }

  private end() {
    const { done, owner } = this;
    // Cleared before the call, and the view closes before it too, so the callback may open a new
    // talk. An owner that has left the stage gets no call; without an owner it is made regardless.
    this.done = undefined;
    if (this.isLast) Vclose(this);
    if (!owner || owner.stage) done?.();
  }

  override close(): void {
    super.close();
    // Takes back the registration from initUI(), with the same function and object.
    frames.drop(this.write, this);
  }
}
