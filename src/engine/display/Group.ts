import type { Arrange } from './Arrange';
import { arranged, laidOut } from './layout';
import { ORDER, MOVED } from './changes';
import type { Stage } from './Stage';
import { Visual } from './Visual';

/** Holds others. Cannot be hit itself until `touchable` is set; what it holds can. */
export class Group extends Visual {
  /** Can what it holds be hit? */
  childrenTouchable = true;
  /** Where it is touchable: do touches go through where nothing lies? */
  passThrough = false;

  /** Back to front by place in the list; the drawing and the touches use `$drawn`. */
  readonly $children: Visual[] = [];
  /** Its children must be placed anew. */
  $unplaced = false;
  /** Something below it must be placed, or wants its commit. */
  $unsettled = false;

  private sorted: Visual[] | null = null;
  private sorts = false;
  private order: Arrange | null = null;
  private sx0 = 0;
  private sy0 = 0;
  private lastWidth = 0;
  private lastHeight = 0;

  constructor() {
    super();
    this.touchable = false;
  }

  get count(): number {
    return this.$children.length;
  }

  /** Do the children lie by their `depth`, and only by place in the list where that is equal? */
  get byDepth() {
    return this.sorts;
  }
  set byDepth(value: boolean) {
    this.sorts = value;
    this.$depthChanged();
  }

  /** How the children are lined up; null leaves each where it wants to be. Changing its fields is enough. */
  get arrange() {
    return this.order;
  }
  set arrange(value: Arrange | null) {
    if (this.order) this.order.$group = null;
    this.order = value;
    if (value) value.$group = this;
    this.$childResized();
  }

  /** How far the content is scrolled to the left. */
  get scrollX() {
    return this.sx0;
  }
  set scrollX(value: number) {
    if (this.sx0 === value) return;
    this.sx0 = value;
    this.$scrolled();
  }

  get scrollY() {
    return this.sy0;
  }
  set scrollY(value: number) {
    if (this.sy0 === value) return;
    this.sy0 = value;
    this.$scrolled();
  }

  /** The size of all that it holds, whatever its own box is. */
  get contentWidth(): number {
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredWidth;
  }
  get contentHeight(): number {
    if (this.$unmeasured) this.$measureNow();
    return this.$measuredHeight;
  }

  /** Puts it in front, or at a place in the list; past the end means in front. A child already here only moves. */
  add<T extends Visual>(child: T, index = Infinity): T {
    if ((child as Visual) === this || child.holds(this)) throw new Error(`"${child.name}" cannot lie in itself`);
    if (child.$parent === this) {
      this.$children.splice(this.$children.indexOf(child), 1);
      this.insert(child, index);
      return child;
    }
    child.$parent?.remove(child);
    this.insert(child, index);
    child.$parent = this;
    if (child instanceof Group && (child.$unplaced || child.$unsettled)) this.$askSettle();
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
    if (!from || from === this || !this.$stage || from.$stage !== this.$stage) return this.add(child, index);
    if ((child as Visual) === this || child.holds(this)) throw new Error(`"${child.name}" cannot lie in itself`);
    from.pull(child);
    this.insert(child, index);
    child.$parent = this;
    if (child instanceof Group && (child.$unplaced || child.$unsettled)) this.$askSettle();
    return child;
  }

  remove(child: Visual): void {
    if (child.$parent !== this) return;
    this.pull(child);
    child.$parent = null;
    child.$give(NaN, NaN);
    if (child.$stage) {
      const all: Visual[] = [];
      child.$leave(all);
      for (const visual of all) visual.$tellLeft();
    }
  }

  /** Takes everything out. */
  clear(): void {
    while (this.$children.length) this.remove(this.$children[this.$children.length - 1]!);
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
    for (let pass = 0; pass < 10 && (this.$unplaced || this.$unsettled); pass++) {
      this.$commitAll();
      this.$placeAll();
    }
  }

  /** The children as they lie, back to front. */
  get $drawn(): readonly Visual[] {
    if (!this.sorts) return this.$children;
    return (this.sorted ??= [...this.$children].sort((a, b) => a.depth - b.depth));
  }

  $depthChanged() {
    this.sorted = null;
    this.$mark(ORDER);
  }

  $childResized() {
    this.$askPlace();
    this.$askMeasure();
  }

  $childMoved(child: Visual) {
    if (this.order || child.$place) return;
    this.$askMeasure();
  }

  $askPlace() {
    if (this.$unplaced) return;
    this.$unplaced = true;
    this.$parent?.$askSettle();
  }

  /** Something below waits for the next layout. */
  $askSettle() {
    for (let group: Group | null = this; group && !group.$unsettled; group = group.$parent) group.$unsettled = true;
  }

  override $boxChanged() {
    super.$boxChanged();
    this.$askPlace();
  }

  override $measure() {
    laidOut(this);
  }

  $commitAll() {
    if (!this.$unsettled) return;
    for (const child of this.$children) if (child instanceof Group) child.$commitAll();
  }

  $placeAll() {
    if (this.$unplaced) {
      this.$unplaced = false;
      arranged(this);
      const { width, height } = this;
      if (width !== this.lastWidth || height !== this.lastHeight) {
        this.lastWidth = width;
        this.lastHeight = height;
        this.$resized();
      }
    }
    if (!this.$unsettled) return;
    this.$unsettled = false;
    for (const child of this.$children) if (child instanceof Group) child.$placeAll();
  }

  /** The own box has another size since the last layout. */
  $resized() {
    if (this.hears('resize')) this.raise('resize');
  }

  $scrolled() {
    this.$mark(MOVED);
  }

  override $enter(stage: Stage, all: Visual[]) {
    super.$enter(stage, all);
    for (const child of this.$children) child.$enter(stage, all);
  }

  override $leave(all: Visual[]) {
    super.$leave(all);
    for (const child of this.$children) child.$leave(all);
  }

  private insert(child: Visual, index: number) {
    this.$children.splice(Math.max(0, index), 0, child);
    this.changed();
  }

  private pull(child: Visual) {
    this.$children.splice(this.$children.indexOf(child), 1);
    this.changed();
  }

  private changed() {
    this.sorted = null;
    this.$mark(ORDER);
    this.$childResized();
  }
}
