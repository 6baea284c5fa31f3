/*
 * Four cards that move the hero one to four cells. The first tap raises a card and posts the cell
 * it leads to, so that the board can mark it; a second tap on the same card clears the mark, locks
 * the view and sends the step. `postUseStep` releases the lock. Which cards are used up comes from
 * `use_step` in the model, and `updateView` greys them.
 */
import { type Parts, Tween, type Visual } from '../../../engine';
import { lockUntil } from '../../../framework/util/lockUntil';
import { BaseView } from '../../../framework/view/BaseView';
import { onPicture } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const CARDS = [1, 2, 3, 4];
const STEP = 112;
const UP = -18;
const MOVE_MS = 120;
const BACK_MS = 320;

const card = (step: number) =>
  ({
    is: 'Group', x: STEP * (step - 1), width: 104, height: 136, touchable: true, childrenTouchable: false, parts: {
      [`imgCard${step}`]: { is: 'Picture', source: 'relic_tower_card_png', touchable: false },
      [`labCard${step}`]: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 26, text: `${step}`, touchable: false },
    },
  }) as const;

const skin = {
  self: { is: 'Self', width: 3 * STEP + 104, height: 136 },
  card1: card(1), card2: card(2), card3: card(3), card4: card(4),
} satisfies Parts;

/** The four step cards. A tap shows where one leads, a second tap goes there. */
export class RelicStepCards extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * The raised card, or 0 for none.
   */
  private chosen = 0;
  private unlock: (() => void) | undefined;

  protected override addEvents(): void {
    for (const step of CARDS) this.addTouchEvent(this.cardOf(step), () => this.tap(step));
    this.observe(RelicModel.ins().postUseStep, () => this.unlock?.());
    // An event without a degree means that the preview is over, so the raised card goes down. The
    // second tap in `tap` relies on this as well.
    this.observe(RelicModel.ins().postShowNextStepClient, (degree?: number) => !degree && this.choose(0));
  }

  protected override leftStage(): void {
    super.leftStage();
    // The tweens hold the cards and would run on after the view has left the stage.
    for (const step of CARDS) Tween.stop(this.cardOf(step));
  }

  private cardOf(step: number): Visual {
    return this.part<Visual>(`card${step}`)!;
  }

  /** Used cards are grey. */
  updateView(): void {
    const { uiInfo } = RelicModel.ins();
    for (const step of CARDS) {
      const isUsed = !!uiInfo?.use_step?.includes(step), one = this.cardOf(step);
      Object.assign(one, { greyed: isUsed, alpha: isUsed ? 0.6 : 1 });
      // A card that has been used must not stay raised as the chosen one.
      if (isUsed && this.chosen === step) this.choose(0);
    }
  }

  /** All four are back. */
  updateEff(): void {
    for (const step of CARDS) {
      // The cards rise one after another, 60 ms apart: the first starts after 60 ms, the fourth
      // after 240 ms and lands at 560 ms. Only the last one posts the end, so it is told once.
      const last = step === CARDS.length, one = this.cardOf(step);
      Tween.stop(one);
      Tween.of(one).set({ offsetY: 60 }).wait(60 * step).to({ offsetY: 0 }, BACK_MS, 'backOut')
        .call(() => last && RelicModel.ins().postStepCardEffEnd());
    }
  }

  private choose(step: number) {
    this.chosen = step;
    for (const one of CARDS) {
      const visual = this.cardOf(one);
      // A card already in its place is left alone, so no needless tween starts.
      if (visual.offsetY === (one === step ? UP : 0)) continue;
      Tween.stop(visual);
      Tween.of(visual).to({ offsetY: one === step ? UP : 0 }, MOVE_MS, 'sineOut');
    }
  }

  private tap(step: number) {
    const model = RelicModel.ins(), ctrl = RelicCtrl.ins(), { uiInfo } = model;
    // Taps do nothing without a board, while the hero runs, or on a used card.
    if (!uiInfo || model.isRun || uiInfo.use_step?.includes(step)) return;
    ctrl.sendSetMotionState(false);
    if (this.chosen === step) {
      model.postShowNextStepClient();
      this.unlock = lockUntil(this);
      return ctrl.sendUseStep(step);
    }
    this.choose(step);
    const [, last] = RelicHelp.getAreaDegreeLimitsByScore(uiInfo.init_degree);
    // A step cannot lead past the board: from cell 98 with step 4 and a last cell of 100 the
    // preview shows 100.
    model.postShowNextStepClient(Math.min(last, uiInfo.in_degree + step));
  }
}
