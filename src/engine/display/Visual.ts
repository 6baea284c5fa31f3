import { Emitter } from '../core/Emitter';
import { changes, CLIP, CONTENT, LOOK, MOVED } from './changes';
import type { Area, ColourMatrix, Point } from './geometry';
import type { Group } from './Group';
import { Place } from './Place';
import type { Stage } from './Stage';

/** A number, the same as text, or nothing to unset it. */
export type Length = number | string | null;

export type Clip = 'box' | Area | Visual | null;

const number = (value: Length) => (value === null || value === '' ? NaN : +value);

/** Anything that can stand on the stage. */
export class Visual extends Emitter {
  name = '';
  /** Can it be hit by a touch? Its children are asked apart from it. */
  touchable = true;
  /** Does a touch hit only where the picture is not clear? */
  exactHit = false;
  /** The sound of a tap on it, where it has one of its own. */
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

  private px = 0;
  private py = 0;
  private sx = 1;
  private sy = 1;
  private turned = 0;
  private flipped = false;
  private ax = 0;
  private ay = 0;
  private shiftX = 0;
  private shiftY = 0;
  private ownWidth = NaN;
  private ownHeight = NaN;
  private opacity = 1;
  private shown = true;
  private placed = true;
  private layer = 0;
  private grey = false;
  private colours: readonly ColourMatrix[] | null = null;
  private blurred = 0;
  private clipped: Clip = null;

  get parent(): Group | null {
    return this.$parent;
  }

  /** The stage while this hangs on it. */
  get stage(): Stage | null {
    return this.$stage;
  }

  get x() {
    return this.px;
  }
  set x(value: number) {
    if (this.px === value) return;
    this.px = value;
    this.moved();
  }

  get y() {
    return this.py;
  }
  set y(value: number) {
    if (this.py === value) return;
    this.py = value;
    this.moved();
  }

  get scaleX() {
    return this.sx;
  }
  set scaleX(value: number) {
    if (this.sx === value) return;
    this.sx = value;
    this.moved();
  }

  get scaleY() {
    return this.sy;
  }
  set scaleY(value: number) {
    if (this.sy === value) return;
    this.sy = value;
    this.moved();
  }

  /** Both scales at once; reads the horizontal one. */
  get scale() {
    return this.sx;
  }
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** In degrees, clockwise. */
  get rotation() {
    return this.turned;
  }
  set rotation(value: number) {
    if (this.turned === value) return;
    this.turned = value;
    this.moved();
  }

  /** Left and right changed over, about the anchor. */
  get mirrored() {
    return this.flipped;
  }
  set mirrored(value: boolean) {
    if (this.flipped === value) return;
    this.flipped = value;
    this.moved();
  }

  /** The point, in its own pixels, that lies at x and about which it turns and grows. */
  get anchorX() {
    return this.ax;
  }
  set anchorX(value: number) {
    if (this.ax === value) return;
    this.ax = value;
    this.moved();
  }

  get anchorY() {
    return this.ay;
  }
  set anchorY(value: number) {
    if (this.ay === value) return;
    this.ay = value;
    this.moved();
  }

  /** Drawn that far from its place; the layout knows nothing of it. */
  get offsetX() {
    return this.shiftX;
  }
  set offsetX(value: number) {
    if (this.shiftX === value) return;
    this.shiftX = value;
    this.$mark(MOVED);
  }

  get offsetY() {
    return this.shiftY;
  }
  set offsetY(value: number) {
    if (this.shiftY === value) return;
    this.shiftY = value;
    this.$mark(MOVED);
  }

  /** The own box, before any scale: what the layout gives, else what is set, else the size of the content. */
  get width(): number {
    if (this.$givenWidth === this.$givenWidth) return this.$givenWidth;
    if (this.ownWidth === this.ownWidth) return this.ownWidth;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredWidth;
  }
  set width(value: Length) {
    const width = number(value);
    if (Object.is(this.ownWidth, width)) return;
    this.ownWidth = width;
    this.resized();
  }

  get height(): number {
    if (this.$givenHeight === this.$givenHeight) return this.$givenHeight;
    if (this.ownHeight === this.ownHeight) return this.ownHeight;
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredHeight;
  }
  set height(value: Length) {
    const height = number(value);
    if (Object.is(this.ownHeight, height)) return;
    this.ownHeight = height;
    this.resized();
  }

  /** The width that was set, NaN when none was. */
  get $ownWidth() {
    return this.ownWidth;
  }
  get $ownHeight() {
    return this.ownHeight;
  }

  get left(): number {
    return this.$place?.left ?? NaN;
  }
  set left(value: Length) {
    this.put('left', value);
  }

  get right(): number {
    return this.$place?.right ?? NaN;
  }
  set right(value: Length) {
    this.put('right', value);
  }

  get top(): number {
    return this.$place?.top ?? NaN;
  }
  set top(value: Length) {
    this.put('top', value);
  }

  get bottom(): number {
    return this.$place?.bottom ?? NaN;
  }
  set bottom(value: Length) {
    this.put('bottom', value);
  }

  /** How far its middle lies from the parent's. */
  get midX(): number {
    return this.$place?.midX ?? NaN;
  }
  set midX(value: Length) {
    this.put('midX', value);
  }

  get midY(): number {
    return this.$place?.midY ?? NaN;
  }
  set midY(value: Length) {
    this.put('midY', value);
  }

  /** Its width in hundredths of the parent's. */
  get percentWidth(): number {
    return this.$place?.percentWidth ?? NaN;
  }
  set percentWidth(value: Length) {
    this.put('percentWidth', value);
  }

  get percentHeight(): number {
    return this.$place?.percentHeight ?? NaN;
  }
  set percentHeight(value: Length) {
    this.put('percentHeight', value);
  }

  /** Does the parent's layout count it? An invisible one keeps its room as long as it does. */
  get inLayout() {
    return this.placed;
  }
  set inLayout(value: boolean) {
    if (this.placed === value) return;
    this.placed = value;
    this.$parent?.$childResized();
  }

  get alpha() {
    return this.opacity;
  }
  set alpha(value: number) {
    if (this.opacity === value) return;
    this.opacity = value;
    this.$mark(LOOK);
  }

  get visible() {
    return this.shown;
  }
  set visible(value: boolean) {
    if (this.shown === value) return;
    this.shown = value;
    this.$mark(LOOK);
    this.$visibilityChanged();
  }

  /** Higher ones lie in front, where the parent sorts `byDepth`. */
  get depth() {
    return this.layer;
  }
  set depth(value: number) {
    if (this.layer === value) return;
    this.layer = value;
    this.$parent?.$depthChanged();
  }

  /** Drawn in grey, with all that it holds. Costs nothing. */
  get greyed() {
    return this.grey;
  }
  set greyed(value: boolean) {
    if (this.grey === value) return;
    this.grey = value;
    this.$mark(LOOK);
  }

  /** Its colours and those of all that it holds pass through these, in order. */
  get matrices() {
    return this.colours;
  }
  set matrices(value: readonly ColourMatrix[] | null) {
    this.colours = value?.length ? value : null;
    this.$mark(LOOK);
  }

  /** In pixels; for a single picture of the whole screen, not for many. */
  get blur() {
    return this.blurred;
  }
  set blur(value: number) {
    if (this.blurred === value) return;
    this.blurred = value;
    this.$mark(LOOK);
  }

  /** Shown only inside its own box, inside an area of it, or where another visual is drawn. */
  get clip() {
    return this.clipped;
  }
  set clip(value: Clip) {
    this.clipped = value;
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

  $toParent(p: Point): Point {
    const x = (p.x - this.ax) * (this.flipped ? -this.sx : this.sx);
    const y = (p.y - this.ay) * this.sy;
    const angle = (this.turned * Math.PI) / 180;
    const cos = this.turned ? Math.cos(angle) : 1;
    const sin = this.turned ? Math.sin(angle) : 0;
    p.x = x * cos - y * sin + this.px + this.shiftX - (this.$parent?.scrollX ?? 0);
    p.y = x * sin + y * cos + this.py + this.shiftY - (this.$parent?.scrollY ?? 0);
    return p;
  }

  $fromParent(p: Point): Point {
    const x = p.x - this.px - this.shiftX + (this.$parent?.scrollX ?? 0);
    const y = p.y - this.py - this.shiftY + (this.$parent?.scrollY ?? 0);
    const angle = (this.turned * Math.PI) / 180;
    const cos = this.turned ? Math.cos(angle) : 1;
    const sin = this.turned ? Math.sin(angle) : 0;
    p.x = (x * cos + y * sin) / (this.flipped ? -this.sx : this.sx) + this.ax;
    p.y = (y * cos - x * sin) / this.sy + this.ay;
    return p;
  }

  /** Notes for the next drawing what changed. */
  $mark(what: number) {
    if (this.$changed === 0 && changes.noted && this.$stage) changes.list.push(this);
    this.$changed |= what;
  }

  /** Is that point of its own box on it? */
  $hit(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Writes the size of the content to `$measuredWidth` and `$measuredHeight`. */
  $measure(): void {}

  $measureNow() {
    this.$unmeasured = false;
    this.$measure();
  }

  /** The content may have another size now: the parent hears of it where that changes the box. */
  $askMeasure() {
    if (this.$unmeasured) return;
    this.$unmeasured = true;
    if (!this.$sized) this.$parent?.$childResized();
  }

  /** Does the content have no say in the size of the box? */
  get $sized(): boolean {
    return (
      this.$givenWidth + this.$givenHeight === this.$givenWidth + this.$givenHeight ||
      this.ownWidth + this.ownHeight === this.ownWidth + this.ownHeight
    );
  }

  /** The parent's layout gives it a size; NaN leaves a side to itself. */
  $give(width: number, height: number) {
    if (Object.is(this.$givenWidth, width) && Object.is(this.$givenHeight, height)) return;
    this.$givenWidth = width;
    this.$givenHeight = height;
    this.$boxChanged();
  }

  /** The own box has, or may have, another size. */
  $boxChanged() {
    this.$mark(CONTENT);
  }

  $visibilityChanged() {}

  $enter(stage: Stage, all: Visual[]) {
    this.$stage = stage;
    all.push(this);
  }

  $leave(all: Visual[]) {
    this.$stage = null;
    all.push(this);
  }

  $tellEntered() {
    if (this.$entered || !this.$stage) return;
    this.$entered = true;
    this.enteredStage();
    if (this.hears('entered')) this.raise('entered');
  }

  $tellLeft() {
    if (!this.$entered || this.$stage) return;
    this.$entered = false;
    this.leftStage();
    if (this.hears('left')) this.raise('left');
  }

  private moved() {
    this.$mark(MOVED);
    this.$parent?.$childMoved(this);
  }

  private resized() {
    this.$boxChanged();
    this.$parent?.$childResized();
  }

  private put(side: keyof Place, value: Length) {
    const length = number(value);
    if (Object.is((this.$place?.[side] ?? NaN), length)) return;
    (this.$place ??= new Place())[side] = length;
    this.$parent?.$childResized();
  }
}
