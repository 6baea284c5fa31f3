import { Plate, Tween } from '../../engine';

/** Dims what lies behind a window: the part `rect`, or `backRect` where a tap on it closes. */
export class Veil extends Plate {
  /** How dark it becomes. */
  dark = 0.66;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, colour: 0x0d0a1c });
  }

  protected override enteredStage() {
    super.enteredStage();
    this.alpha = 0;
    Tween.of(this).to({ alpha: this.dark }, 200);
  }
}
