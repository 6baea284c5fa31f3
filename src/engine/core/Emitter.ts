/** What a listener hears: its type, who raised it, and what came with it. */
export class Signal<T = any> {
  refused = false;
  /** 1: no other object hears it; 2: no other listener either. */
  $stopped = 0;
  /** The object whose listeners are being called. */
  at!: Emitter;

  constructor(
    readonly type: string,
    readonly from: Emitter,
    readonly data: T,
    private readonly refusable = false,
  ) {}

  /** Tells the one who raised it not to go on, where it asked. */
  refuse() {
    if (this.refusable) this.refused = true;
  }

  /** Keeps it from the objects further along the way. */
  stop() {
    this.$stopped = Math.max(this.$stopped, 1);
  }

  /** Keeps it from every listener not yet called. */
  stopNow() {
    this.$stopped = 2;
  }
}

/** The signals by type. A module that raises its own adds them here. */
export interface Signals {
  /** The object and all above it hang on the stage now. */
  entered: Signal<void>;
  /** The object hangs on the stage no more. */
  left: Signal<void>;
  /** The object's own box has another size. */
  resize: Signal<void>;
}

export type Heard<K extends string> = K extends keyof Signals ? Signals[K] : Signal;
type Known = keyof Signals | (string & {});

export interface ListenOptions {
  /** Heard on the way from the stage down, before the object that was hit. */
  early?: boolean;
  /** Higher ones are called first. */
  priority?: number;
  once?: boolean;
}

interface Listener {
  readonly fn: (signal: any) => void;
  readonly owner: object | undefined;
  readonly early: boolean;
  readonly priority: number;
  readonly once: boolean;
  gone: boolean;
}

/** Something that can be listened to. */
export class Emitter {
  /** Lists are replaced, never changed, so that a running call is not disturbed. */
  private $listeners: Map<string, readonly Listener[]> | null = null;

  /** Calls `fn` with `owner` as its `this`; false where the pair is there already. */
  on<K extends Known>(type: K, fn: (signal: Heard<K>) => void, owner?: object, options?: ListenOptions): boolean {
    const early = options?.early ?? false;
    const priority = options?.priority ?? 0;
    this.$listeners ??= new Map();
    const list = this.$listeners.get(type) ?? [];
    if (list.some((l) => l.fn === fn && l.owner === owner && l.early === early)) return false;
    const entry: Listener = { fn, owner, early, priority, once: options?.once ?? false, gone: false };
    let i = list.length;
    while (i > 0 && list[i - 1]!.priority < priority) i--;
    this.$listeners.set(type, [...list.slice(0, i), entry, ...list.slice(i)]);
    return true;
  }

  /** Ends what `on` with the same pair began, early or not. */
  off<K extends Known>(type: K, fn: (signal: Heard<K>) => void, owner?: object): void {
    for (const entry of this.$listeners?.get(type) ?? []) if (entry.fn === fn && entry.owner === owner) this.$drop(type, entry);
  }

  /** Ends every listener of that owner, or every listener at all. */
  offAll(owner?: object): void {
    if (!this.$listeners) return;
    for (const [type, list] of this.$listeners) {
      for (const entry of list) if (!owner || entry.owner === owner) this.$drop(type, entry);
    }
  }

  /** Is anybody listening for this? */
  hears(type: string): boolean {
    return this.$listeners?.has(type) ?? false;
  }

  /** Calls the listeners; false when one refused. */
  raise(type: Known, data?: unknown, refusable = false): boolean {
    if (!this.$listeners?.has(type)) return true;
    const signal = new Signal(type, this, data, refusable);
    this.$hear(signal, false);
    return !signal.refused;
  }

  $hear(signal: Signal, early: boolean) {
    const list = this.$listeners?.get(signal.type);
    if (!list) return;
    signal.at = this;
    for (const entry of list) {
      if (entry.gone || entry.early !== early) continue;
      if (entry.once) this.$drop(signal.type, entry);
      entry.fn.call(entry.owner, signal);
      if (signal.$stopped === 2) return;
    }
  }

  private $drop(type: string, entry: Listener) {
    entry.gone = true;
    const rest = this.$listeners!.get(type)!.filter((l) => l !== entry);
    if (rest.length) this.$listeners!.set(type, rest);
    else this.$listeners!.delete(type);
  }
}
