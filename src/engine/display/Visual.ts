import { guard } from '../core/Clock';
import { Emitter } from '../core/Emitter';
import { ALL, changes, CLIP, CONTENT, LOOK, MOVED } from './changes';
import type { Area, ColourMatrix, Point } from './geometry';
import type { Group } from './Group';
import { Place } from './Place';
import type { Stage } from './Stage';
import { isTouch, Touch } from './Touch';

/** A number, the same as text, or nothing to unset it. */
export type Length = number | string | null;

/** What an object is shown inside of: its own box, an area of it, or where another object is drawn. */
export type Clipping = 'box' | Area | Visual | null;

/** Tells for `exactHit` whether the picture is not clear at a point of the own box; filled by the drawing. */
export const exact = { covers: (_visual: Visual, _x: number, _y: number): boolean => true };

const number = (value: Length) => (value === null || value === '' ? NaN : +value);

/** Anything that can stand on the stage. */
export class Visual extends Emitter {
  name = '';
  /** Can it be hit by a touch? Its children are asked apart from it. */
  touchable = true;
  /** Does a touch hit only where the picture is not clear? */
  exactHit = false;
  /** The sound of a tap on it, where it has one of its own; 0 for none. */
  tapSound?: number;

  $parent: Group | null = null;
  $stage: Stage | null = null;
  /** Told that it entered, and not yet that it left. */
  $entered = false;
  /** What the drawing keeps for it. */
  $node: any = null;
  $changed = 0;
  $place: Place | null = null;
  /** The size that the parent's layout gave it; NaN where it gave none. */
  $givenWidth = NaN;
  $givenHeight = NaN;
  /** The size of the content, once measured. */
  $measuredWidth = 0;
  $measuredHeight = 0;
  $unmeasured = true;

  $atX = 0;
  $atY = 0;
  $scaleX = 1;
  $scaleY = 1;
  $rotation = 0;
  $mirrored = false;
  $anchorX = 0;
  $anchorY = 0;
  $shiftX = 0;
  $shiftY = 0;
  $ownWidth = NaN;
  $ownHeight = NaN;
  $alpha = 1;
  $visible = true;
  $inLayout = true;
  $depth = 0;
  $greyed = false;
  $matrices: readonly ColourMatrix[] | null = null;
  $blur = 0;
  $clip: Clipping = null;
  $frozen = false;

  get parent(): Group | null {
    return this.$parent;
  }

  /** The stage while this hangs on it. */
  get stage(): Stage | null {
    return this.$stage;
  }

  get x() {
    return this.$atX;
  }
  set x(value: number) {
    if (this.$atX === value) return;
    this.$atX = value;
    this.$moved();
  }

  get y() {
    return this.$atY;
  }
  set y(value: number) {
    if (this.$atY === value) return;
    this.$atY = value;
    this.$moved();
  }

  get scaleX() {
    return this.$scaleX;
  }
  set scaleX(value: number) {
    if (this.$scaleX === value) return;
    this.$scaleX = value;
    this.$reshaped();
  }

  get scaleY() {
    return this.$scaleY;
  }
  set scaleY(value: number) {
    if (this.$scaleY === value) return;
    this.$scaleY = value;
    this.$reshaped();
  }

  /** Both scales at once; reads the horizontal one. */
  get scale() {
    return this.$scaleX;
  }
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** In degrees, clockwise. */
  get rotation() {
    return this.$rotation;
  }
  set rotation(value: number) {
    if (this.$rotation === value) return;
    this.$rotation = value;
    this.$reshaped();
  }

  /** Left and right changed over, about the anchor. */
  get mirrored() {
    return this.$mirrored;
  }
  set mirrored(value: boolean) {
    if (this.$mirrored === value) return;
    this.$mirrored = value;
    this.$reshaped();
  }

  /** The point, in its own pixels, that lies at x and about which it turns and grows. */
  get anchorX() {
    return this.$anchorX;
  }
  set anchorX(value: number) {
    if (this.$anchorX === value) return;
    this.$anchorX = value;
    this.$reshaped();
  }

  get anchorY() {
    return this.$anchorY;
  }
  set anchorY(value: number) {
    if (this.$anchorY === value) return;
    this.$anchorY = value;
    this.$reshaped();
  }

  /** Drawn that far from its place; the layout knows nothing of it. */
  get offsetX() {
    return this.$shiftX;
  }
  set offsetX(value: number) {
    if (this.$shiftX === value) return;
    this.$shiftX = value;
    this.$mark(MOVED);
  }

  get offsetY() {
    return this.$shiftY;
  }
  set offsetY(value: number) {
    if (this.$shiftY === value) return;
    this.$shiftY = value;
    this.$mark(MOVED);
  }

  /** The own box, before any scale: what the layout gives, else what is set, else the size of the content. */
  get width(): number {
    if (this.$givenWidth === this.$givenWidth) return this.$givenWidth;
    if (this.$ownWidth === this.$ownWidth) return this.$ownWidth;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredWidth;
  }
  set width(value: Length) {
    const width = number(value);
    if (Object.is(this.$ownWidth, width)) return;
    this.$ownWidth = width;
    this.$ownResized();
  }

  get height(): number {
    if (this.$givenHeight === this.$givenHeight) return this.$givenHeight;
    if (this.$ownHeight === this.$ownHeight) return this.$ownHeight;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredHeight;
  }
  set height(value: Length) {
    const height = number(value);
    if (Object.is(this.$ownHeight, height)) return;
    this.$ownHeight = height;
    this.$ownResized();
  }

  get left(): number {
    return this.$place?.left ?? NaN;
  }
  set left(value: Length) {
    this.$put('left', value);
  }

  get right(): number {
    return this.$place?.right ?? NaN;
  }
  set right(value: Length) {
    this.$put('right', value);
  }

  get top(): number {
    return this.$place?.top ?? NaN;
  }
  set top(value: Length) {
    this.$put('top', value);
  }

  get bottom(): number {
    return this.$place?.bottom ?? NaN;
  }
  set bottom(value: Length) {
    this.$put('bottom', value);
  }

  /** How far its middle lies from the parent's. */
  get midX(): number {
    return this.$place?.midX ?? NaN;
  }
  set midX(value: Length) {
    this.$put('midX', value);
  }

  get midY(): number {
    return this.$place?.midY ?? NaN;
  }
  set midY(value: Length) {
    this.$put('midY', value);
  }

  /** Its width in hundredths of the parent's. */
  get percentWidth(): number {
    return this.$place?.percentWidth ?? NaN;
  }
  set percentWidth(value: Length) {
    this.$put('percentWidth', value);
  }

  get percentHeight(): number {
    return this.$place?.percentHeight ?? NaN;
  }
  set percentHeight(value: Length) {
    this.$put('percentHeight', value);
  }

  /** Does the parent's layout count it? An invisible one keeps its room as long as it does. */
  get inLayout() {
    return this.$inLayout;
  }
  set inLayout(value: boolean) {
    if (this.$inLayout === value) return;
    this.$inLayout = value;
    this.$parent?.$childResized(this);
  }

  get alpha() {
    return this.$alpha;
  }
  set alpha(value: number) {
    if (this.$alpha === value) return;
    this.$alpha = value;
    this.$mark(LOOK);
  }

  get visible() {
    return this.$visible;
  }
  set visible(value: boolean) {
    if (this.$visible === value) return;
    this.$visible = value;
    this.$mark(LOOK);
    this.$visibilityChanged();
  }

  /** Higher ones lie in front, where the parent sorts `byDepth`. */
  get depth() {
    return this.$depth;
  }
  set depth(value: number) {
    if (this.$depth === value) return;
    this.$depth = value;
    this.$parent?.$depthChanged();
  }

  /** Drawn in grey, with all that it holds. Costs nothing. */
  get greyed() {
    return this.$greyed;
  }
  set greyed(value: boolean) {
    if (this.$greyed === value) return;
    this.$greyed = value;
    this.$mark(LOOK);
  }

  /** Its colours and those of all that it holds pass through these, in order. */
  get matrices() {
    return this.$matrices;
  }
  set matrices(value: readonly ColourMatrix[] | null) {
    this.$matrices = value?.length ? value : null;
    this.$mark(LOOK);
  }

  /** In pixels; for a single picture of the whole screen, not for many. */
  get blur() {
    return this.$blur;
  }
  set blur(value: number) {
    if (this.$blur === value) return;
    this.$blur = value;
    this.$mark(LOOK);
  }

  /** Drawn once as one bitmap with all that it holds, until released. Animations in it stand still. */
  get frozen() {
    return this.$frozen;
  }
  set frozen(value: boolean) {
    if (this.$frozen === value) return;
    this.$frozen = value;
    this.$mark(LOOK);
  }

  /** Shown only inside its own box, inside an area of it, or where another visual is drawn. */
  get clip() {
    return this.$clip;
  }
  set clip(value: Clipping) {
    this.$clip = value;
    this.$mark(CLIP);
  }

  /** Where a point of its own box lies on the stage. */
  toStage(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    out.x = x;
    out.y = y;
    for (let v: Visual | null = this; v?.$parent; v = v.$parent) v.$toParent(out);
    return out;
  }

  /** Where a point of the stage lies in its own box. */
  fromStage(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    if (this.$parent) this.$parent.fromStage(x, y, out);
    else {
      out.x = x;
      out.y = y;
      return out;
    }
    return this.$fromParent(out);
  }

  /** Leaves its parent; answers itself. */
  removeSelf(): this {
    this.$parent?.remove(this);
    return this;
  }

  /** Does this hold the other, at any depth, or is it the other? */
  holds(other: Visual | null): boolean {
    for (let v = other; v; v = v.$parent) if (v === this) return true;
    return false;
  }

  /** Called when it and all above it hang on the stage. */
  protected enteredStage(): void {}

  /** Called when it hangs on the stage no more. */
  protected leftStage(): void {}

  /** A touch that code raises, as in `raise('tap')`, is heard as one on the middle of the object. */
  override raise(type: string, data?: unknown, refusable = false): boolean {
    if (!this.hears(type)) return true;
    if (!isTouch(type)) return super.raise(type, data, refusable);
    const middle = this.toStage(this.width / 2, this.height / 2);
    const touch = new Touch(type, this, -1, middle.x, middle.y);
    this.$hear(touch, true);
    if (touch.$stopped < 2) this.$hear(touch, false);
    return true;
  }

  $toParent(p: Point): Point {
    const x = (p.x - this.$anchorX) * (this.$mirrored ? -this.$scaleX : this.$scaleX);
    const y = (p.y - this.$anchorY) * this.$scaleY;
    p.x = this.$atX + this.$shiftX - (this.$parent?.$scrollX ?? 0);
    p.y = this.$atY + this.$shiftY - (this.$parent?.$scrollY ?? 0);
    if (this.$rotation) {
      const angle = (this.$rotation * Math.PI) / 180;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      p.x += x * cos - y * sin;
      p.y += x * sin + y * cos;
    } else {
      p.x += x;
      p.y += y;
    }
    return p;
  }

  $fromParent(p: Point): Point {
    let x = p.x - this.$atX - this.$shiftX + (this.$parent?.$scrollX ?? 0);
    let y = p.y - this.$atY - this.$shiftY + (this.$parent?.$scrollY ?? 0);
    if (this.$rotation) {
      const angle = (this.$rotation * Math.PI) / 180;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const right = x * cos + y * sin;
      y = y * cos - x * sin;
      x = right;
    }
    p.x = x / (this.$mirrored ? -this.$scaleX : this.$scaleX) + this.$anchorX;
    p.y = y / this.$scaleY + this.$anchorY;
    return p;
  }

  /** Notes for the next drawing what changed. */
  $mark(what: number) {
    if (!changes.noted || !this.$stage) return;
    if (this.$changed === 0) changes.list.push(this);
    this.$changed |= what;
  }

  /** The object that a touch at that point of the own box hits: itself or one that it holds. */
  $pick(x: number, y: number): Visual | null {
    return this.touchable && this.$visible && this.$hit(x, y) && this.$unclipped(x, y) ? this : null;
  }

  /** Is that point of its own box on it? */
  $hit(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height && (!this.exactHit || exact.covers(this, x, y));
  }

  /** Is that point of the own box shown at all? */
  $unclipped(x: number, y: number): boolean {
    const clip = this.$clip;
    if (!clip) return true;
    if (clip === 'box') return x >= 0 && y >= 0 && x < this.width && y < this.height;
    if (clip instanceof Visual) {
      const at = this.toStage(x, y);
      clip.fromStage(at.x, at.y, at);
      return clip.$hit(at.x, at.y);
    }
    return x >= clip.x && y >= clip.y && x < clip.x + clip.width && y < clip.y + clip.height;
  }

  /**
   * Writes the size that it wants to `$measuredWidth` and `$measuredHeight`: as wide as it would be if nobody gave it
   * a width (a text unwrapped), and as high as it is at the width it has (`$givenWidth`, else `$ownWidth`).
   * Asked again after `$askMeasure`, and whenever the width changed.
   */
  $measure(): void {}

  $measureNow() {
    this.$unmeasured = false;
    this.$measure();
  }

  /** The size that it would have if the parent's layout gave it none. */
  get $wantedWidth(): number {
    if (this.$ownWidth === this.$ownWidth) return this.$ownWidth;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredWidth;
  }
  get $wantedHeight(): number {
    if (this.$ownHeight === this.$ownHeight) return this.$ownHeight;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredHeight;
  }

  /** The content may want another size now: the parent hears of it where that matters. */
  $askMeasure() {
    if (this.$unmeasured) return;
    this.$unmeasured = true;
    if (!this.$sized) this.$parent?.$childWants(this);
  }

  /** Were both sides of the box set? */
  get $sized(): boolean {
    return this.$ownWidth === this.$ownWidth && this.$ownHeight === this.$ownHeight;
  }

  /** The width that was given or set; NaN where the content has the say. */
  get $boxWidth(): number {
    return this.$givenWidth === this.$givenWidth ? this.$givenWidth : this.$ownWidth;
  }
  get $boxHeight(): number {
    return this.$givenHeight === this.$givenHeight ? this.$givenHeight : this.$ownHeight;
  }

  /** Has the content no say in the size of the box? */
  get $boxed(): boolean {
    return this.$boxWidth === this.$boxWidth && this.$boxHeight === this.$boxHeight;
  }

  /** The parent's layout gives it a size; NaN leaves a side to itself. */
  $give(width: number, height: number) {
    const wider = !Object.is(this.$givenWidth, width);
    if (!wider && Object.is(this.$givenHeight, height)) return;
    this.$givenWidth = width;
    this.$givenHeight = height;
    this.$boxChanged();
    if (wider) this.$askMeasure();
  }

  /** The own box has, or may have, another size. */
  $boxChanged() {
    this.$mark(CONTENT);
  }

  $visibilityChanged() {}

  $enter(stage: Stage, all: Visual[]) {
    this.$stage = stage;
    this.$mark(ALL);
    all.push(this);
  }

  $leave(all: Visual[]) {
    this.$stage = null;
    all.push(this);
  }

  $tellEntered() {
    if (this.$entered || !this.$stage) return;
    this.$entered = true;
    guard(this.enteredStage, this);
    if (this.hears('entered')) guard(() => this.raise('entered'), this);
  }

  $tellLeft() {
    if (!this.$entered || this.$stage) return;
    this.$entered = false;
    guard(this.leftStage, this);
    if (this.hears('left')) guard(() => this.raise('left'), this);
  }

  private $moved() {
    this.$mark(MOVED);
    this.$parent?.$childMoved();
  }

  /** Scale, turn and anchor count where it is placed by its edges or its middle. */
  private $reshaped() {
    this.$mark(MOVED);
    this.$parent?.$childResized(this);
  }

  private $ownResized() {
    this.$unmeasured = true;
    this.$boxChanged();
    this.$parent?.$childResized(this);
  }

  private $put(side: keyof Place, value: Length) {
    const length = number(value);
    if (Object.is(this.$place?.[side] ?? NaN, length)) return;
    (this.$place ??= new Place())[side] = length;
    this.$parent?.$childResized(this);
  }
}
