import { Tween } from '../../engine';
import { Bar } from '../../ui/kit/Bar';

/** From empty to full. */
const FULL = 2000;

/** The player's experience. It runs, and says when it has arrived. */
export class ResultProgressBar extends Bar {
  constructor() {
    super();
    this.glideMs = 0;
    this.textOf = (value, max) => `${Math.floor(value)}/${max}`;
  }

  /** Shows it at once. */
  setCurValue(value: number, max: number): void {
    Tween.stop(this);
    this.max = max;
    this.value = value;
  }

  /** Nothing is above the highest level. */
  setFull(): void {
    this.setCurValue(1, 1);
    this.showText = false;
  }

  /** Runs there. One that leaves the stage never arrives. */
  setvalue(value: number, max: number, ms = (FULL * (max - this.value)) / max): Promise<void> {
    Tween.stop(this);
    this.max = max;
    if (this.value === value) return Promise.resolve();
    return new Promise((arrived) => Tween.of(this).to({ value }, ms).call(arrived));
  }
}
