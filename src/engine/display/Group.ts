import { guard } from '../core/Clock';
import type { Arrange } from './Arrange';
import { CLIP, MOVED, ORDER } from './changes';
import type { Point } from './geometry';
import { arranged, laidOut, reachOf } from './layout';
import type { Stage } from './Stage';
import { Visual } from './Visual';

/** Sizes can hang on each other; what has not come to rest after so many rounds goes on in the next frame. */
const rounds = 10;

/** Holds others. Cannot be hit itself until `touchable` is set; what it holds can. */
export class Group extends Visual {
  /** Can what it holds be hit? Where not, a touch on it hits the group. */
  childrenTouchable = true;
  /** Where it is touchable: do touches go through where nothing lies? */
  passThrough = false;

  /** In the order of the list; the drawing and the touches use `$drawn`. */
  readonly $children: Visual[] = [];
  /** Its children must be placed anew. */
  $unplaced = false;
  /** Something below it must be placed. */
  $unsettled = false;
  /** It or something below it may want its commit. */
  $uncommitted = false;
  $scrollX = 0;
  $scrollY = 0;

  private $sorts = false;
  private $sorted: Visual[] | null = null;
  private $arrange: Arrange | null = null;
  private $placing = false;
  /** The box as `resize` told it last. */
  private $toldWidth = 0;
  private $toldHeight = 0;
  private $contentWidth = 0;
  private $contentHeight = 0;
  private $contentOld = true;
  private $toldContentWidth = 0;
  private $toldContentHeight = 0;

  constructor() {
    super();
    this.touchable = false;
  }

  get count(): number {
    return this.$children.length;
  }

  /** Do the children lie by their `depth`, and only by place in the list where that is equal? */
  get byDepth() {
    return this.$sorts;
  }
  set byDepth(value: boolean) {
    if (this.$sorts === value) return;
    this.$sorts = value;
    this.$sorted = null;
    this.$mark(ORDER);
  }

  /** How the children are lined up; null leaves each where it wants to be. Changing its fields is enough. */
  get arrange() {
    return this.$arrange;
  }
  set arrange(value: Arrange | null) {
    if (this.$arrange === value) return;
    if (this.$arrange) this.$arrange.$group = null;
    this.$arrange = value;
    if (value) value.$group = this;
    this.$childResized();
  }

  /** How far the content is scrolled to the left. */
  get scrollX() {
    return this.$scrollX;
  }
  set scrollX(value: number) {
    if (this.$scrollX === value) return;
    this.$scrollX = value;
    this.$scrolled();
  }

  get scrollY() {
    return this.$scrollY;
  }
  set scrollY(value: number) {
    if (this.$scrollY === value) return;
    this.$scrollY = value;
    this.$scrolled();
  }

  /** How far what it holds reaches, whatever its own box is. */
  get contentWidth(): number {
    if (this.$contentOld) this.$measureContent();
    return this.$contentWidth;
  }
  get contentHeight(): number {
    if (this.$contentOld) this.$measureContent();
    return this.$contentHeight;
  }

  /** Puts it in front, or at a place in the list; past the end means in front. A child already here only moves. */
  add<T extends Visual>(child: T, index = Infinity): T {
    this.$refuseHolder(child);
    if (child.$parent === this) {
      this.$reorder(child, index);
      return child;
    }
    child.$parent?.remove(child);
    if (child.$parent) return child;
    this.$insert(child, index);
    if (this.$stage) {
      const all: Visual[] = [];
      child.$enter(this.$stage, all);
      for (const visual of all) visual.$tellEntered();
    }
    return child;
  }

  /** Takes it over from another parent; where both are on the stage it never leaves it. */
  take<T extends Visual>(child: T, index = Infinity): T {
    const from = child.$parent;
    if (!from || from === this || !this.$stage || !from.$stage) return this.add(child, index);
    this.$refuseHolder(child);
    from.$children.splice(from.$children.indexOf(child), 1);
    from.$childrenChanged();
    this.$insert(child, index);
    return child;
  }

  remove(child: Visual): void {
    if (child.$parent !== this) return;
    this.$children.splice(this.$children.indexOf(child), 1);
    this.$childrenChanged();
    this.$let([child]);
  }

  /** Takes everything out. */
  clear(): void {
    if (!this.$children.length) return;
    const children = this.$children.splice(0);
    this.$childrenChanged();
    this.$let(children);
  }

  at(index: number): Visual | null {
    return this.$children[index] ?? null;
  }

  indexOf(child: Visual): number {
    return this.$children.indexOf(child);
  }

  find(name: string): Visual | null {
    return this.$children.find((child) => child.name === name) ?? null;
  }

  /** Lays out now, for code that reads sizes and places at once. */
  settle(): void {
    this.$parent?.$placeDown();
    for (let i = 0; i < rounds && (this.$unplaced || this.$unsettled || this.$uncommitted); i++) {
      this.$commitAll();
      this.$placeAll();
    }
  }

  /** The children as they lie, back to front. */
  get $drawn(): readonly Visual[] {
    if (!this.$sorts) return this.$children;
    return (this.$sorted ??= [...this.$children].sort((a, b) => a.$depth - b.$depth));
  }

  $depthChanged() {
    if (!this.$sorts) return;
    this.$sorted = null;
    this.$mark(ORDER);
  }

  /** A child, or no particular one, has or wants another size or place in the layout. */
  $childResized(child?: Visual) {
    if (!this.$placing && (this.$arrange || !child || child.$place)) this.$askPlace();
    this.$askMeasure();
  }

  /** The content of a child wants another size. */
  $childWants(child: Visual) {
    if (!this.$placing && !child.$boxed && (this.$arrange || child.$place)) this.$askPlace();
    this.$askMeasure();
  }

  /** A child has another x or y. */
  $childMoved() {
    if (!this.$arrange && !this.$placing) this.$askMeasure();
  }

  override $askMeasure() {
    this.$contentOld = true;
    if (!this.$placing && this.hears('contentResize')) this.$askPlace();
    if (this.$unmeasured) return;
    this.$unmeasured = true;
    if (!this.$boxed) this.$askPlace();
    if (!this.$sized) this.$parent?.$childWants(this);
  }

  $askPlace() {
    if (this.$unplaced) return;
    this.$unplaced = true;
    this.$parent?.$askSettle();
  }

  /** It, or something below it, waits for the next layout. */
  $askSettle() {
    for (let group: Group | null = this; group && !(group.$unsettled && group.$uncommitted); group = group.$parent) {
      group.$unsettled = true;
      group.$uncommitted = true;
    }
  }

  override $boxChanged() {
    super.$boxChanged();
    this.$askPlace();
  }

  override $measure() {
    laidOut(this);
  }

  /** Gives the children their sizes and places. */
  $placeChildren() {
    arranged(this);
  }

  /** Filled by widgets: takes over what was asked for since the last layout. `$askSettle` brings the call. */
  $commit() {}

  /** Parents first; what a commit asks for above it comes in the next round. */
  $commitAll() {
    if (!this.$uncommitted) return;
    this.$uncommitted = false;
    this.$commit();
    for (const child of this.$children) if (child instanceof Group) child.$commitAll();
  }

  $placeAll() {
    if (this.$unplaced) this.$placeNow();
    if (!this.$unsettled) return;
    this.$unsettled = false;
    for (const child of this.$children) if (child instanceof Group) child.$placeAll();
  }

  /** Places what lies above and then itself, so that it has its own size. */
  $placeDown() {
    this.$parent?.$placeDown();
    if (this.$unplaced) this.$placeNow();
  }

  /** The own box has another size since the last layout. */
  $resized() {
    if (this.hears('resize')) guard(() => this.raise('resize'), this);
  }

  $scrolled() {
    this.$mark(MOVED);
  }

  override $pick(x: number, y: number): Visual | null {
    if (!this.$visible || !(this.childrenTouchable || this.touchable) || !this.$unclipped(x, y)) return null;
    const drawn = this.$drawn;
    const point: Point = { x, y };
    for (let i = drawn.length - 1; i >= 0; i--) {
      const child = drawn[i]!;
      if (!child.$visible) continue;
      point.x = x;
      point.y = y;
      child.$fromParent(point);
      const hit = child.$pick(point.x, point.y);
      if (hit) return this.childrenTouchable ? hit : this;
    }
    return this.touchable && !this.passThrough && this.$hit(x, y) ? this : null;
  }

  override $enter(stage: Stage, all: Visual[]) {
    super.$enter(stage, all);
    for (const child of this.$children) child.$enter(stage, all);
  }

  override $leave(all: Visual[]) {
    super.$leave(all);
    for (const child of this.$children) child.$leave(all);
  }

  private $refuseHolder(child: Visual) {
    if (child.holds(this)) throw new Error(`"${child.name}" cannot lie in itself`);
  }

  private $insert(child: Visual, index: number) {
    this.$children.splice(Math.max(0, index), 0, child);
    child.$parent = this;
    this.$childrenChanged();
  }

  private $reorder(child: Visual, index: number) {
    const { $children: children } = this;
    const from = children.indexOf(child);
    const to = Math.min(Math.max(0, index), children.length - 1);
    if (from === to) return;
    children.splice(from, 1);
    children.splice(to, 0, child);
    this.$sorted = null;
    this.$mark(ORDER);
    if (this.$arrange) this.$askPlace();
  }

  /** They are out of the list already. */
  private $let(children: readonly Visual[]) {
    const all: Visual[] = [];
    for (const child of children) {
      child.$parent = null;
      if (child.$stage) child.$leave(all);
      child.$give(NaN, NaN);
    }
    for (const visual of all) visual.$tellLeft();
  }

  /** Marks itself as well, so that a round that is on its way comes back for whom it missed. */
  private $childrenChanged() {
    this.$sorted = null;
    this.$mark(ORDER);
    this.$askSettle();
    this.$childResized();
  }

  /** Once more where a child's new size changed its own. */
  private $placeNow() {
    this.$placing = true;
    for (let i = 0; i < rounds && this.$unplaced; i++) {
      this.$unplaced = false;
      guard(this.$placeChildren, this);
    }
    this.$placing = false;
    this.$contentOld = true;
    const { width, height } = this;
    if (width !== this.$toldWidth || height !== this.$toldHeight) {
      this.$toldWidth = width;
      this.$toldHeight = height;
      if (this.clip === 'box') this.$mark(CLIP);
      this.$resized();
    }
    if (this.hears('contentResize')) this.$tellContent();
  }

  private $tellContent() {
    const { contentWidth, contentHeight } = this;
    if (contentWidth === this.$toldContentWidth && contentHeight === this.$toldContentHeight) return;
    this.$toldContentWidth = contentWidth;
    this.$toldContentHeight = contentHeight;
    guard(() => this.raise('contentResize'), this);
  }

  private $measureContent() {
    this.$contentOld = false;
    const reach = this.$unplaced || this.$arrange?.kind === 'grid' ? null : reachOf(this);
    if (!reach && this.$unmeasured) this.$measureNow();
    this.$contentWidth = reach?.width ?? this.$measuredWidth;
    this.$contentHeight = reach?.height ?? this.$measuredHeight;
  }
}

declare module '../core/Emitter' {
  interface Signals {
    /** What a group holds reaches further or less far than before. */
    contentResize: Signal<void>;
  }
}
