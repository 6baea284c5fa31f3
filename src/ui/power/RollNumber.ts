import { BitmapLabel, Tween } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';

const ROLL = 700;
const digits = { size: 34, bold: true, colour: 0xffd86a, edge: 4, edgeColour: 0x4a1c10 };

/** A number that runs up to its next value. */
export class RollNumber extends BitmapLabel {
  private goal = 0;
  private seen = 0;

  constructor() {
    super();
    this.font = digits;
  }

  /** Where it stands, or runs to. Setting it shows it at once. */
  get value() {
    return this.goal;
  }
  set value(value: number) {
    Tween.stop(this);
    this.goal = value;
    this.passing = value;
  }

  /** Runs from what is seen now. */
  rollTo(value: number, ms = ROLL): void {
    if (value === this.goal) return;
    Tween.stop(this);
    this.goal = value;
    Tween.of(this).to({ passing: value }, ms, 'quartOut');
  }

  /** What is seen while it runs. */
  get passing() {
    return this.seen;
  }
  set passing(value: number) {
    this.seen = value;
    this.text = CommonUtils.transFightNum(Math.round(value));
  }

  protected override leftStage(): void {
    this.value = this.goal;
  }
}
