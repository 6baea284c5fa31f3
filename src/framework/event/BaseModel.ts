import { EventTable, type Handler } from './EventTable';
import { MessageCenter } from './MessageCenter';
import { type Marked, redPoint } from './marks';
import { Singleton } from './Singleton';
import { TimerMgr } from './TimerMgr';

/** Another model's event, as a source that a method hangs on. */
export interface ModelEvent {
  model: BaseModel;
  event: string;
}

interface Subscriber {
  setEventModel?(model: BaseModel): void;
}

/** Holds what a feature knows, and announces its changes. */
export class BaseModel extends Singleton {
  /** The red points: 0 is the total, the others belong to the methods marked with their number. */
  readonly sourceArr: unknown[] = [];
  cleared = false;
  private readonly events = new EventTable();

  constructor() {
    super();
    redPoint(this, 'postTotal', 0);
  }

  /** Runs when the controllers are made, and again after a new login. */
  init(): void {}

  /** Runs when a lost connection is back. */
  reset(): void {}

  /** The place for `associated`. */
  onInitAssociatedRP(): void {}

  /** Events of this model, as news that a view is refreshed on. */
  on(...events: string[]): ModelEvent[] {
    return events.map((event) => ({ model: this, event }));
  }

  onEv(event: string, handler: Handler, owner: object & Subscriber): void {
    owner.setEventModel?.(this);
    this.events.add(event, handler, owner);
  }

  offEv(event: string, handler: Handler, owner: object): void {
    this.events.remove(event, handler, owner);
  }

  removeAll(owner: object): void {
    this.events.removeAll(owner);
  }

  dispatch(event: string, ...args: unknown[]): void {
    this.events.callLive(event, args);
  }

  /** Lets go of everything that hears it and that it hears. */
  clear(): void {
    this.cleared = true;
    this.events.clear();
    TimerMgr.ins().removeAll(this);
    MessageCenter.ins().removeAll(this);
  }

  /** Hears a marked method of another model, or of this one. */
  observe(event: Marked | string, handler: Handler): void {
    MessageCenter.ins().addListener(event, handler, this);
  }

  /** Calls the handler after each of these: marked methods or their names, or events of other models. */
  associated(handler: Handler, ...sources: (Marked | ModelEvent | string)[]): void {
    for (const source of sources) {
      if (typeof source === 'function' || typeof source === 'string') this.observe(source, handler);
      else source.model.onEv(source.event, handler, this);
    }
  }

  /** The total: true when any slot holds a true value. */
  postTotal(force: unknown = false): unknown {
    return force === true || holdsTrue(this.sourceArr.slice(1));
  }

  /** Is there a red point at the end of that path through the slots? Without a path: any at all? */
  getRedPoint(...path: (number | string)[]): boolean {
    return path.length ? BaseModel.getRedInArray(this.sourceArr, ...path) : holdsTrue(this.sourceArr[0]);
  }

  static getRedInArray(value: unknown, ...path: (number | string)[]): boolean {
    let at = value;
    for (const step of path) {
      if (!at || typeof at === 'boolean') break;
      at = (at as Record<number | string, unknown>)[step];
    }
    return holdsTrue(at);
  }
}

function holdsTrue(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return value === true;
  return Object.values(value).some(holdsTrue);
}
