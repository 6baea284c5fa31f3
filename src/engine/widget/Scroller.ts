import { clamp } from '../core/clamp';
import { frames } from '../core/FrameClock';
import type { Visual } from '../display/Visual';
import { Group } from '../display/Group';
import type { Touch } from '../display/Touch';
import { Axis } from './Axis';
import { List } from './List';
import { Widget } from './Widget';

declare module '../core/Emitter' {
  interface Signals {
    /** A finger begins to scroll. */
    dragStart: Signal<void>;
    /** A finger, or its throw, moved the content. */
    scroll: Signal<void>;
    /** The finger that scrolled is gone. */
    dragEnd: Signal<void>;
    /** After a finger scrolled, nothing moves any more. */
    rest: Signal<void>;
  }
}

/** So far a finger may move before it scrolls. */
const slack = 10;

/**
 * Shows a part of a group that is larger than itself, and moves it by finger. The position are the numbers `scrollX`
 * and `scrollY` of the `view`; code sets and tweens them as it likes, and no signal tells of that.
 */
export class Scroller<S extends object = any> extends Widget<S> {
  scrollsX = true;
  scrollsY = true;
  /** Does the content follow a finger beyond its ends? */
  bounces = true;
  /** How fast a throw is, against the finger; 0 for none. */
  throwSpeed = 1;
  /** Says where a throw shall come to rest; it may lie beyond the ends. */
  landing: ((from: number, to: number, axis: 'x' | 'y') => number) | null = null;

  private $view: Group | null = null;
  private readonly $alongX = new Axis();
  private readonly $alongY = new Axis();
  /** The finger that is on it; NaN for none. */
  private $finger = NaN;
  /** Where that finger was last. */
  private readonly $last = { x: 0, y: 0 };
  /** A finger stopped a throw: its own touch is none for the rows. */
  private $caught = false;
  private $dragged = false;

  constructor() {
    super();
    this.touchable = true;
    this.clip = 'box';
    this.on('down', this.$touched, this, { early: true });
    this.on('down', this.$catch, this);
    this.on('move', this.$follow, this);
    this.on('up', this.$lifted, this);
    this.on('upOutside', this.$lifted, this);
    this.on('lost', this.$lifted, this);
  }

  /** What it scrolls: the first group that is added, or one that is set. */
  get view(): Group | null {
    return this.$view;
  }
  set view(value: Group | null) {
    const old = this.$view;
    if (old === value) return;
    this.halt();
    this.$view = value;
    if (old) {
      old.off('contentResize', this.$limit, this);
      if (old instanceof List) old.$scroller = null;
      this.remove(old);
    }
    if (!value) return;
    if (value instanceof List) value.$scroller = this;
    value.on('contentResize', this.$limit, this);
    value.percentWidth = 100;
    value.percentHeight = 100;
    if (value.parent !== this) super.add(value, 0);
  }

  /** The position of the view, for short. */
  override get scrollX() {
    return this.$view?.scrollX ?? 0;
  }
  override set scrollX(value: number) {
    if (this.$view) this.$view.scrollX = value;
  }
  override get scrollY() {
    return this.$view?.scrollY ?? 0;
  }
  override set scrollY(value: number) {
    if (this.$view) this.$view.scrollY = value;
  }

  /** Stops a throw where it is. */
  halt(): void {
    this.$alongX.stop(this.scrollX);
    this.$alongY.stop(this.scrollY);
    this.$finger = NaN;
    frames.drop(this.$step, this);
  }

  override add<T extends Visual>(child: T, index?: number): T {
    super.add(child, index);
    if (!this.$view && child instanceof Group) this.view = child;
    return child;
  }

  override remove(child: Visual): void {
    if (child === this.$view) this.view = null;
    else super.remove(child);
  }

  /** The list moved its content and its position alike. */
  $shifted(x: number, y: number): void {
    this.$alongX.shift(x);
    this.$alongY.shift(y);
  }

  protected override resized() {
    this.$limit();
  }

  override $leave(all: Visual[]) {
    super.$leave(all);
    this.halt();
  }

  /** Takes over how far it can go. What lies still stays within that. */
  private $limit() {
    const { $view: view, $alongX: x, $alongY: y } = this;
    if (!view) return;
    x.room = this.width;
    y.room = this.height;
    x.max = Math.max(0, view.contentWidth - x.room);
    y.max = Math.max(0, view.contentHeight - y.room);
    x.bounces = y.bounces = this.bounces;
    if (this.$finger === this.$finger || x.moving || y.moving) return;
    view.scrollX = clamp(view.scrollX, 0, x.max);
    view.scrollY = clamp(view.scrollY, 0, y.max);
  }

  private $touched(touch: Touch) {
    const { $view: view, $alongX: x, $alongY: y } = this;
    if (!view || this.$finger === this.$finger) return;
    this.$caught = x.moving || y.moving;
    this.$dragged = false;
    this.$finger = touch.finger;
    this.fromStage(touch.stageX, touch.stageY, this.$last);
    this.$limit();
    x.hold(view.scrollX, frames.now);
    y.hold(view.scrollY, frames.now);
    frames.every(this.$step, this);
  }

  private $catch(touch: Touch) {
    if (this.$caught && touch.finger === this.$finger) touch.claim(this);
  }

  private $follow(touch: Touch) {
    const { $view: view, $alongX: x, $alongY: y, $last: last } = this;
    if (!view || touch.finger !== this.$finger) return;
    const at = this.fromStage(touch.stageX, touch.stageY);
    const byX = last.x - at.x;
    const byY = last.y - at.y;
    const freeX = this.scrollsX && x.max > 0;
    const freeY = this.scrollsY && y.max > 0;
    if (!this.$dragged) {
      const along = Math.max(freeX ? Math.abs(byX) : 0, freeY ? Math.abs(byY) : 0);
      if (!this.$caught && (along < slack || along < Math.max(Math.abs(byX), Math.abs(byY)))) return;
      if (!touch.claim(this)) {
        this.$letGo(0);
        return;
      }
      this.$dragged = true;
      this.raise('dragStart');
    } else {
      if (freeX) x.pull(byX);
      if (freeY) y.pull(byY);
      this.$write();
    }
    last.x = at.x;
    last.y = at.y;
  }

  private $lifted(touch: Touch) {
    if (touch.finger !== this.$finger) return;
    const dragged = this.$dragged;
    this.$letGo(dragged && touch.type !== 'lost' ? this.throwSpeed : 0);
    if (dragged) this.raise('dragEnd');
    this.$restNow();
  }

  private $letGo(speed: number) {
    const { landing } = this;
    this.$finger = NaN;
    this.$caught ||= this.$dragged;
    this.$alongX.throw(this.scrollX, speed, frames.now, landing && ((from, to) => landing(from, to, 'x')));
    this.$alongY.throw(this.scrollY, speed, frames.now, landing && ((from, to) => landing(from, to, 'y')));
    this.$write();
  }

  private $step(ms: number) {
    const { $view: view, $alongX: x, $alongY: y } = this;
    if (!view) return;
    const free = this.$finger !== this.$finger;
    // Code that sets the position meanwhile has the last word.
    if (free && view.scrollX !== x.position) x.stop(view.scrollX);
    if (free && view.scrollY !== y.position) y.stop(view.scrollY);
    x.step(ms, frames.now);
    y.step(ms, frames.now);
    if (!free) return;
    this.$write();
    this.$restNow();
  }

  private $write() {
    const { $view: view, $alongX: x, $alongY: y } = this;
    if (!view || (view.scrollX === x.position && view.scrollY === y.position)) return;
    view.scrollX = x.position;
    view.scrollY = y.position;
    this.raise('scroll');
  }

  private $restNow() {
    if (this.$alongX.moving || this.$alongY.moving || this.$finger === this.$finger) return;
    frames.drop(this.$step, this);
    if (!this.$caught) return;
    this.$caught = false;
    this.raise('rest');
  }
}
