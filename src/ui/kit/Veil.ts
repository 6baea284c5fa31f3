import { Plate, Tween } from '../../engine';

/** Windows keep off the edges that a device covers with a notch or a bar; the dark goes on there. */
const BEYOND = -200;

/** Dims what lies behind a window: the part `rect`, or `backRect` where a tap on it closes. */
export class Veil extends Plate {
  /** How dark it becomes. */
  dark = 0.66;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: BEYOND, bottom: BEYOND, colour: 0x0d0a1c });
  }

  protected override enteredStage() {
    super.enteredStage();
    this.alpha = 0;
    Tween.of(this).to({ alpha: this.dark }, 200);
  }
}
