import { frames } from '../../engine';
import { MessageCenter } from './MessageCenter';
import { TimerMgr } from './TimerMgr';

type Method = (...args: any[]) => any;

/** A method whose results are announced; it knows its event's name. */
export type Marked = Method & {
  funcallname?: string;
  /** What it announced last. */
  lastValue?: unknown;
};

type Mark<T extends object, M extends Method> = (method: M, context: ClassMethodDecoratorContext<T, M>) => void;

/** The slots that red points are kept in. */
interface Slots {
  sourceArr: unknown[];
  /** Works out whether any of them is lit. */
  postTotal(): unknown;
  /** It was let go of: what is still to come of it comes no more. */
  cleared: boolean;
}

/** The name of an event, given as a name or as the marked method itself. */
export const eventOf = (event: string | Marked): string | undefined =>
  typeof event === 'string' ? event : event.funcallname;

const nameOf = (owner: object, method: string | symbol) =>
  `${owner.constructor.name}${MessageCenter.ins().separator}${String(method)}`;

/** Each instance gets its own marked method, so that the event carries its class and nothing outlives it. */
function own(owner: object, name: string | symbol, make: (body: Method) => Marked) {
  const marked = make((Object.getPrototypeOf(owner) as Record<string | symbol, Method>)[name]!);
  marked.funcallname = nameOf(owner, name);
  Object.defineProperty(owner, name, { value: marked, writable: true, configurable: true });
}

/** Announces what the method returns, unless that is `false`. */
export function post<T extends object, M extends Method>(_method: M, context: ClassMethodDecoratorContext<T, M>): void {
  context.addInitializer(function (this: T) {
    own(this, context.name, (body) => {
      const marked: Marked = (...args) => {
        const value = body.apply(this, args);
        if (value !== false) MessageCenter.ins().dispatch(marked.funcallname!, value);
        return value;
      };
      return marked;
    });
  });
}

const RED_POINT_DELAY = 100;

/** Makes `body` the red point of a slot: worked out once for a burst of calls, announced when it changed. The total follows. */
export function redPoint(owner: Slots, name: string | symbol, slot: number): void {
  own(owner, name, (body) => {
    let waiting = false;
    const marked: Marked = (...args) => {
      if (waiting) return;
      waiting = true;
      frames.after(RED_POINT_DELAY, () => {
        waiting = false;
        if (owner.cleared) return;
        const value = body.apply(owner, args) || false;
        const { sourceArr } = owner;
        if (slot in sourceArr && JSON.stringify(sourceArr[slot]) === JSON.stringify(value)) return;
        sourceArr[slot] = value;
        marked.lastValue = value;
        MessageCenter.ins().dispatch(marked.funcallname!, value);
        if (slot) owner.postTotal();
      });
    };
    return marked;
  });
}

/** The method works out the red point of that slot. */
export const postRedPoint =
  <T extends Slots, M extends Method>(slot: number): Mark<T, M> =>
  (_method, context) => {
    context.addInitializer(function (this: T) {
      redPoint(this, context.name, slot);
    });
  };

/** The method runs some frames after it was called. */
export const delayFrame =
  (count = 3) =>
  <T extends object, A extends unknown[]>(method: (this: T, ...args: A) => void) =>
    function (this: T, ...args: A): void {
      TimerMgr.ins().setDelayFrame(count, method, this, args);
    };
