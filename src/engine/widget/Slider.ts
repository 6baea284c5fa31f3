import { clamp } from '../core/clamp';
import type { Touch } from '../display/Touch';
import type { Visual } from '../display/Visual';
import { Fill } from './Fill';
import { sliderSkin } from './plainSkins';
import { Widget } from './Widget';

/** A number between two others, set by dragging the part `thumb`. Raises "change" while it is dragged. */
export class Slider<S extends object = any> extends Widget<S> {
  static override skin: object | string | null = sliderSkin;

  private $min = 0;
  private $max = 100;
  private $value = 0;
  /** The value as it was set: what its bounds allow of it may change with them. */
  private $wanted = 0;
  private $step = 1;
  private $grip = NaN;
  private $free = true;
  private $fill: Fill | null = null;

  constructor() {
    super();
    this.touchable = true;
    this.on('down', this.$grab, this);
    this.on('move', this.$drag, this);
  }

  get min() {
    return this.$min;
  }
  set min(value: number) {
    this.$min = value;
    this.value = this.$wanted;
  }

  get max() {
    return this.$max;
  }
  set max(value: number) {
    this.$max = value;
    this.value = this.$wanted;
  }

  get value() {
    return this.$value;
  }
  set value(value: number) {
    this.$wanted = value;
    const steps = this.$step ? Math.round((value - this.$min) / this.$step) * this.$step : value - this.$min;
    this.$value = clamp(this.$min + steps, this.$min, this.$max);
    this.$show();
  }

  /** The value moves in steps of this; 0 for any number. */
  get step() {
    return this.$step;
  }
  set step(value: number) {
    this.$step = value;
    this.value = this.$wanted;
  }

  /** Can the player move it? */
  get thumbTouchable() {
    return this.$free;
  }
  set thumbTouchable(value: boolean) {
    this.$free = value;
  }

  protected override partsReady() {
    const bar = this.part<Visual>('bar');
    this.$fill = bar && new Fill(bar);
    this.$show();
  }

  protected override resized() {
    this.$show();
  }

  private get $way() {
    return this.width - (this.part<Visual>('thumb')?.width ?? 0);
  }

  private $show() {
    if (!this.$ready) return;
    const thumb = this.part<Visual>('thumb');
    const share = this.$max > this.$min ? (this.$value - this.$min) / (this.$max - this.$min) : 0;
    if (thumb) thumb.x = share * this.$way;
    this.$fill?.show(share);
  }

  /** The thumb is held where it was touched; elsewhere on the track it comes to the finger. */
  private $grab(touch: Touch) {
    this.$grip = NaN;
    if (!this.$free || !this.enabled) return;
    const x = this.fromStage(touch.stageX, touch.stageY).x;
    const thumb = this.part<Visual>('thumb');
    const width = thumb?.width ?? 0;
    const on = thumb && x >= thumb.x && x <= thumb.x + width;
    this.$grip = on ? x - thumb.x : width / 2;
    if (!on) this.$follow(x);
  }

  private $drag(touch: Touch) {
    if (this.$grip !== this.$grip) return;
    touch.claim(this);
    this.$follow(this.fromStage(touch.stageX, touch.stageY).x);
  }

  private $follow(x: number) {
    const before = this.$value;
    this.value = this.$min + ((x - this.$grip) / this.$way) * (this.$max - this.$min);
    if (this.$value !== before) this.raise('change');
  }
}
