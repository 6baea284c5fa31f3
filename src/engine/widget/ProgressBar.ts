import { clamp } from '../core/clamp';
import { Tween } from '../core/Tween';
import type { Visual } from '../display/Visual';
import type { Label } from '../text/Label';
import { Fill } from './Fill';
import { progressBarSkin } from './plainSkins';
import { Widget } from './Widget';

/** Shows how far something is: the part `bar` is as long as the value, the part `label` tells it. */
export class ProgressBar<S extends object = any> extends Widget<S> {
  static override skin: object | string | null = progressBarSkin;

  /** How long the bar would take from nothing to full; a shorter way takes its share. 0 jumps. */
  glideMs = 0;

  private $max = 100;
  private $value = 0;
  private $text = true;
  private $textOf: ((value: number, max: number) => string) | null = null;
  /** What the bar shows now, on its way to the value. */
  private readonly $shown = { value: 0 };
  private $fill: Fill | null = null;

  get max() {
    return this.$max;
  }
  set max(value: number) {
    this.$max = value;
    this.$show();
  }

  get value() {
    return this.$value;
  }
  set value(value: number) {
    const { $shown: shown, $max: max } = this;
    this.$value = value;
    Tween.stop(shown);
    const way = Math.abs(clamp(value, 0, max) - clamp(shown.value, 0, max));
    if (this.glideMs && way && this.stage) {
      shown.value = clamp(shown.value, 0, max);
      Tween.of(shown, { onStep: () => this.$draw() }).to({ value: clamp(value, 0, max) }, (this.glideMs * way) / max);
    } else shown.value = value;
    this.$show();
  }

  get showText() {
    return this.$text;
  }
  set showText(value: boolean) {
    this.$text = value;
    this.$show();
  }

  /** Words the label; "value/max" without it. */
  get textOf() {
    return this.$textOf;
  }
  set textOf(value: ((value: number, max: number) => string) | null) {
    this.$textOf = value;
    this.$show();
  }

  protected override partsReady() {
    const bar = this.part<Visual>('bar');
    this.$fill = bar && new Fill(bar);
    this.$show();
  }

  protected override resized() {
    this.$draw();
  }

  private $show() {
    if (!this.$ready) return;
    const label = this.part<Label>('label');
    if (label) {
      label.visible = this.$text;
      if (this.$text) label.text = this.$textOf?.(this.$value, this.$max) ?? `${this.$value}/${this.$max}`;
    }
    this.$draw();
  }

  private $draw() {
    this.$fill?.show(this.$max > 0 ? clamp(this.$shown.value / this.$max, 0, 1) : 0);
  }
}
