import { guard } from '../core/Clock';
import { Group } from './Group';
import { stage, type Stage } from './Stage';
import { Touch, type TouchType } from './Touch';
import type { Visual } from './Visual';

/** An object and all that hold it, up to the stage. */
function pathOf(visual: Visual): Visual[] {
  const path: Visual[] = [];
  for (let v: Visual | null = visual; v; v = v.$parent) path.push(v);
  return path;
}

/** The first group of a path that takes taps as a whole: one with an empty area that can be hit. */
const wholeOf = (path: readonly Visual[]) =>
  path.find((visual) => visual instanceof Group && visual.touchable && visual !== visual.$stage);

/** A finger that is down. */
export class Press {
  /** Who drags it. */
  owner: Visual | null = null;

  constructor(
    readonly finger: number,
    /** What it was set down on, and all that held that; once it is dragged, the owner and all that hold it. */
    public path: readonly Visual[],
    public x: number,
    public y: number,
  ) {}

  claim(owner: Visual): boolean {
    if (this.owner) return this.owner === owner;
    const { path } = this;
    this.owner = owner;
    this.path = pathOf(owner);
    this.tell('lost', path.filter((visual) => visual !== owner));
    return true;
  }

  /** Tells all objects of a path: first from the stage down who listens early, then upwards. */
  tell(type: TouchType, path: readonly Visual[]) {
    if (!path.length) return;
    const touch = new Touch(type, path[0]!, this.finger, this.x, this.y, this);
    for (let i = path.length - 1; i >= 0; i--) if (!this.hears(path[i]!, touch, true)) return;
    for (const visual of path) if (!this.hears(visual, touch, false)) return;
  }

  /** False when it shall go no further. What left the stage meanwhile hears nothing. */
  private hears(visual: Visual, touch: Touch, early: boolean): boolean {
    if (visual.$stage && visual.hears(touch.type)) guard(visual.$hear, visual, touch, early);
    return !touch.$stopped;
  }
}

/** Turns what fingers do into signals. Fed by the device, and by tests, with points of the stage. */
export class Touches {
  private readonly presses = new Map<number, Press>();

  constructor(private readonly stage: Stage) {}

  down(finger: number, x: number, y: number): void {
    this.cancel(finger);
    const { stage, presses } = this;
    if (!stage.touchesOn) return void stage.raise('ignored');
    if (presses.size >= stage.maxFingers) return;
    const press = new Press(finger, this.pathAt(x, y), x, y);
    presses.set(finger, press);
    press.tell('down', press.path);
  }

  move(finger: number, x: number, y: number): void {
    const press = this.presses.get(finger);
    if (!press || (press.x === x && press.y === y)) return;
    press.x = x;
    press.y = y;
    press.tell('move', press.path);
  }

  up(finger: number, x: number, y: number): void {
    const press = this.presses.get(finger);
    if (!press) return;
    this.presses.delete(finger);
    press.x = x;
    press.y = y;
    // With the touches switched off it lies over nothing.
    const over = this.stage.touchesOn ? this.pathAt(x, y) : [this.stage];
    const tapped = press.owner ? [] : tappedOf(press.path, over);
    press.tell('upOutside', press.path.filter((visual) => !over.includes(visual)));
    press.tell('up', over);
    press.tell('tap', tapped);
  }

  /** The device took the finger away. */
  cancel(finger: number): void {
    const press = this.presses.get(finger);
    if (!press) return;
    this.presses.delete(finger);
    press.tell('lost', press.path);
  }

  /** Forgets all fingers. */
  $reset() {
    this.presses.clear();
  }

  private pathAt(x: number, y: number): Visual[] {
    return pathOf(this.stage.pick(x, y) ?? this.stage);
  }
}

/** Who hears the tap: the object itself, or the group of which two parts were hit, and all that hold it. */
function tappedOf(began: readonly Visual[], over: readonly Visual[]): readonly Visual[] {
  if (began[0] === over[0]) return over;
  const whole = wholeOf(over);
  return whole && wholeOf(began) === whole ? over.slice(over.indexOf(whole)) : [];
}

/** The fingers on the stage. */
export const touches = new Touches(stage);
