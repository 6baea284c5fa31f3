import { guard } from '../core/Clock';
import { frames } from '../core/FrameClock';
import { Group } from '../display/Group';
import type { Stage } from '../display/Stage';
import type { Touch } from '../display/Touch';
import type { Visual } from '../display/Visual';
import { Outfit } from './Outfit';
import type { Moves, States, Ui } from './skin';
import { skins } from './skins';
import { Timeline } from './Timeline';

const noParts = {};
const firstOfAll = { early: true, priority: Infinity };

function swallow(touch: Touch) {
  touch.stopNow();
}

/** A group that gets its parts from a skin. `S` is the skin's type: `class BedView extends Widget<typeof BedSkin>`. */
export class Widget<S extends object = any> extends Group {
  /** The skin of all objects of a class that have none of their own. */
  static skin: object | string | null = null;

  /** The size that the skin gives; one that is set on the widget goes first. */
  private $skinSize = { width: NaN, height: NaN };
  private $skin: object | string | null = null;
  private $outfit: Outfit | null = null;
  private $dressed = false;
  private $state = '';
  /** States that the widget itself is in, besides the one that callers set. */
  private $own: string[] = [];
  private $timelines: Map<string, Timeline> | null = null;
  private $on = true;
  private $commits = false;
  private $committing = false;

  /** A skin, or the name of one; null goes back to that of the class. It can be exchanged at any time. */
  get skin(): object | string | null {
    return this.$skin;
  }
  set skin(value: object | string | null) {
    if (this.$skin === value) return;
    this.$skin = value;
    if (!this.$outfit) return;
    this.$undress();
    this.$dress();
    this.partsReady();
  }

  /** The parts of the skin by name. */
  get ui(): Ui<S> {
    if (!this.$dressed) this.$build();
    return this.$outfit!.ui as Ui<S>;
  }

  /** A part by a name that the compiler cannot know, as that of a numbered one; null where there is none. */
  part<T = any>(name: string): T | null {
    return (this.ui as unknown as Record<string, T>)[name] ?? null;
  }

  /** How the skin shows it; parts that do not know the state stay as they are. Empty for none. */
  get state(): States<S> | '' {
    return this.$state as States<S>;
  }
  set state(value: States<S> | '') {
    if (this.$state === value) return;
    this.$state = value;
    this.$showStates();
  }

  /** A disabled one swallows taps on it and on all that it holds. Grey is a matter of its own. */
  get enabled() {
    return this.$on;
  }
  set enabled(value: boolean) {
    if (this.$on === value) return;
    this.$on = value;
    for (const type of ['down', 'tap'] as const) {
      if (value) this.off(type, swallow, this);
      else this.on(type, swallow, this, firstOfAll);
    }
    this.setOwnState('off', !value);
  }

  /** A movement that the skin describes. */
  timeline(name: Moves<S>): Timeline {
    this.$timelines ??= new Map();
    let timeline = this.$timelines.get(name);
    if (!timeline) {
      timeline = new Timeline(() => {
        if (!this.$dressed) this.$build();
        return this.$outfit!.movesOf(name);
      });
      this.$timelines.set(name, timeline);
    }
    return timeline;
  }

  /** Asks for one call of `commit` before the next layout. */
  askCommit(): void {
    if (this.$commits) return;
    if (this.$committing) {
      frames.nextFrame(this.askCommit, this);
      return;
    }
    this.$commits = true;
    this.$askSettle();
  }

  /** Called once, when the parts are there for the first time. */
  protected built(): void {}

  /** Called whenever the parts are new: before `built`, and after the skin was exchanged. */
  protected partsReady(): void {}

  /** Called before a layout when `askCommit` asked for it. */
  protected commit(): void {}

  /** Called when its own box has another size. */
  protected resized(): void {}

  /** The skin that it wears where none was set on it: the theme's for its class, else the one of the class. */
  protected defaultSkin(): object | string | null {
    const kind = this.constructor as typeof Widget;
    return skins.$ofClass(kind) ?? kind.skin;
  }

  /** Does the skin know a state of that name? */
  protected knows(state: string): boolean {
    return this.$outfit?.knows(state) ?? false;
  }

  /** Enters or ends a state that stands beside `state`. */
  protected setOwnState(state: string, on: boolean): void {
    if (this.$own.includes(state) === on) return;
    this.$own = on ? [...this.$own, state] : this.$own.filter((s) => s !== state);
    this.$showStates();
  }

  get $skinWidth() {
    return this.$skinSize.width;
  }
  set $skinWidth(value: number) {
    this.$skinSize.width = value;
    this.$askMeasure();
  }

  get $skinHeight() {
    return this.$skinSize.height;
  }
  set $skinHeight(value: number) {
    this.$skinSize.height = value;
    this.$askMeasure();
  }

  /** Are the parts there? */
  get $ready(): boolean {
    return this.$dressed;
  }

  /** Makes the parts now, if they are not there yet. */
  $build(): void {
    if (this.$dressed) return;
    this.$dress();
    this.partsReady();
    this.built();
  }

  $stopTimelines(): void {
    if (this.$timelines) for (const timeline of this.$timelines.values()) timeline.stop();
  }

  private $dress() {
    this.$dressed = true;
    const skin = this.$skin ?? this.defaultSkin();
    this.$outfit = new Outfit(this, (typeof skin === 'string' ? this.$named(skin) : skin) ?? noParts);
    this.$outfit.putOn();
    this.$showStates();
  }

  private $undress() {
    this.$stopTimelines();
    this.$outfit!.takeOff();
    this.$skinWidth = NaN;
    this.$skinHeight = NaN;
  }

  /** A name that nobody knows leaves it with the skin of its class. */
  private $named(name: string): object | null {
    const skin = skins.get(name);
    if (skin) return skin;
    const usual = this.defaultSkin();
    return typeof usual === 'string' ? (usual === name ? null : skins.get(usual)) : usual;
  }

  private $showStates() {
    this.$outfit?.show(this.$state ? [this.$state, ...this.$own] : this.$own);
  }

  override $enter(stage: Stage, all: Visual[]) {
    if (!this.$dressed) guard(this.$build, this);
    super.$enter(stage, all);
  }

  override $measure() {
    if (!this.$dressed) guard(this.$build, this);
    super.$measure();
    const { width, height } = this.$skinSize;
    if (width === width) this.$measuredWidth = width;
    if (height === height) this.$measuredHeight = height;
  }

  override settle() {
    if (!this.$dressed) guard(this.$build, this);
    super.settle();
  }

  override $commit() {
    if (!this.$commits) return;
    this.$commits = false;
    this.$committing = true;
    guard(this.commit, this);
    this.$committing = false;
  }

  override $resized() {
    super.$resized();
    guard(this.resized, this);
  }
}
