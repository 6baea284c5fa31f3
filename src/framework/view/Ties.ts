/*
 * Records what one view listens to, under that view as owner, so that it can all be undone
 * together. News given to `refreshOn` does not call a handler directly: it marks the handler as
 * due, and the due ones run once before the next draw. Red points of messages skip that queue and
 * change their mark at once. `release` ends every kind of tie and also empties the queue.
 */
import { assets, type Emitter, frames, guard, type Visual } from '../../engine';
import { BaseModel, type ModelEvent } from '../event/BaseModel';
import type { Handler } from '../event/EventTable';
import { eventOf, type Marked } from '../event/marks';
import { MessageCenter } from '../event/MessageCenter';
import type { AllKnown } from '../event/names';
import { tellHeard } from '../event/renew';
import { TimerMgr } from '../event/TimerMgr';

/** What a view can be refreshed on: a marked method, its name, or a model's event. */
export type News<W extends string = string> = Marked | AllKnown<W> | ModelEvent;

type Listening = [target: Emitter, type: string, handler: Handler];

/** The server's red points; filled by their model. */
export const serverRedPoints = {
  update: null as Marked | null,
  // Until another function is put here, a mark that asks is hidden.
  isOn: (_number: number, _isSystem: boolean): boolean => false,
};

/** All that a view listens to, so that it can let go of it at once. */
export class Ties {
  private readonly event = new Set<Listening>();
  private readonly eventModels = new Set<BaseModel>();
  private readonly msgObject = new Set<string>();
  private readonly redObject = new Set<string>();
  /** What the news call, by the handler that it asks for. */
  private readonly asks = new Map<Handler, Handler>();
  /** The handlers that this frame still has to call. */
  private readonly due = new Set<Handler>();

  /** Nothing is refreshed before the owner `isReady`. */
  constructor(private readonly owner: Visual, private readonly isReady = () => true) {}

  add(target: Emitter, type: string, handler: Handler): void {
    const { event, owner } = this, one: Listening = [target, type, handler], isNew = target.on(type, handler, owner);
    event.add(one);
    // Drops the record along with the listener, so `removeEvents` does not take the same one off
    // again.
    const end = () => {
      event.delete(one);
      target.off(type, handler, owner);
    };
    tellHeard(owner, { source: target, name: type, handler, end }, isNew);
  }

  /**
   * Only notes the model, so that `removeModels` can later detach the owner from it; nothing is
   * subscribed here.
   */
  addModel(model: BaseModel): void {
    this.eventModels.add(model);
  }

  observe(method: Marked | string, handler: Handler, now: boolean): void {
    this.hear(this.msgObject, method, handler, now);
  }

  refreshOn(handler: Handler, news: readonly News[]): void {
    // One `ask` is kept per handler, so a handler given again with other news is still queued
    // under one entry.
    const ask = this.asks.get(handler) ?? (() => this.ask(handler));
    this.asks.set(handler, ask);
    for (const one of news) {
      if (typeof one === 'object') one.model.onEv(one.event, ask, this.owner);
      else this.observe(one, ask, false);
    }
    // The first call is immediate and bypasses `guard`. If the owner is not ready it is skipped,
    // not queued.
    if (this.isReady()) handler.call(this.owner);
  }

  observeRedPoint(method: Marked, target: Visual | undefined, path: (number | string)[]): void {
    const mark = this.markOf(target, 'observeRedPoint');
    if (!mark) return;
    // A missing value counts as false, which covers a method that has no last value yet.
    const show = (value: unknown = false) => {
      mark.visible = BaseModel.getRedInArray(value, ...path);
    };
    this.hear(this.redObject, method, show, false);
    show(method.lastValue);
  }

  observeServerRedPoint(target: Visual | undefined, number: number, isSystem: boolean): void {
    const mark = this.markOf(target, 'observeServerRedPoint');
    // Read once per call: with no `update` yet, the mark is set now if the owner is ready, but is
    // tied to no news.
    const { update } = serverRedPoints;
    if (!mark) return;
    const show = () => {
      mark.visible = serverRedPoints.isOn(number, isSystem);
    };
    this.refreshOn(show, update ? [update] : []);
  }

  removeEvents(): void {
    for (const [target, type, handler] of this.event) target.off(type, handler, this.owner);
    this.event.clear();
  }

  removeModels(): void {
    for (const model of this.eventModels) model.removeAll(this.owner);
    this.eventModels.clear();
  }

  removeObserve(): void {
    this.unhear(this.msgObject);
  }

  removeRedObserve(): void {
    this.unhear(this.redObject);
  }

  /** Lets go of everything. */
  release(): void {
    this.removeModels();
    TimerMgr.ins().removeAll(this.owner);
    this.removeEvents();
    this.removeObserve();
    this.removeRedObserve();
    this.asks.clear();
    // A refresh may already be booked for this frame, or be running. With the set empty it finds
    // nothing left to call on the released owner.
    this.due.clear();
  }

  private ask(handler: Handler) {
    // Three news in one frame thus lead to one call of the handler.
    if (this.due.has(handler)) return;
    this.due.add(handler);
    frames.beforeDraw(this.refresh, this);
  }

  /** One that asks again meanwhile is called in the next frame. */
  private refresh() {
    // Runs over a copy, because a set also visits what is added during the loop, and a handler
    // that asks for itself would keep it going.
    for (const handler of [...this.due]) {
      // The deletion comes first for two reasons: the handler can ask again while it runs, and one
      // that an earlier handler released is skipped. If the owner is not ready, the request is
      // dropped.
      if (this.due.delete(handler) && this.isReady()) guard(handler, this.owner);
    }
  }

  private hear(names: Set<string>, method: Marked | string, handler: Handler, now: boolean) {
    const name = eventOf(method);
    if (!name) return;
    names.add(name);
    MessageCenter.ins().addListener(name, handler, this.owner, now);
  }

  private unhear(names: Set<string>) {
    if (names.size) MessageCenter.ins().removeAll(this.owner, names);
    names.clear();
  }

  /**
   * Prefers the `imgRed` part of the target's skin, else takes the target itself. Without a target
   * it reports the error and gives undefined, on which both callers stop.
   */
  private markOf(target: Visual | undefined, operation: string): Visual | undefined {
    if (!target) console.error(`${operation}: ${this.owner.constructor.name} has no such target`);
    return (target as { ui?: { imgRed?: Visual } } | undefined)?.ui?.imgRed ?? target;
  }
}

/** Brings the resource of a name, or of an address. */
export const waitRes = (name: string): Promise<unknown> =>
  name.includes('/') ? assets.fetch(name, 'image') : assets.get(name);
