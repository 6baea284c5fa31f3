type Step = (ms: number) => void;

interface Entry {
  readonly fn: Step;
  readonly owner: object | undefined;
  gone: boolean;
}

/** Time that can be slowed, held, or run ahead. */
export class Clock {
  /** Milliseconds that have passed on this clock. */
  now = 0;
  speed = 1;
  held = false;
  private entries: Entry[] = [];
  private stepping = 0;

  /** Lets time pass and calls everything that runs on this clock. */
  step(ms: number): void {
    if (this.held) return;
    const passed = ms * this.speed;
    this.now += passed;
    const { entries } = this;
    this.stepping++;
    try {
      for (let i = 0, n = entries.length; i < n; i++) {
        const entry = entries[i]!;
        if (!entry.gone) guard(entry.fn, entry.owner, passed);
      }
    } finally {
      if (--this.stepping === 0) this.sweep();
    }
  }

  /** Calls `fn` at each step with the milliseconds passed; the same pair is kept once. */
  every(fn: Step, owner?: object): void {
    if (!this.entries.some((e) => !e.gone && e.fn === fn && e.owner === owner)) {
      this.entries.push({ fn, owner, gone: false });
    }
  }

  /** Ends what `every` with the same pair began. */
  drop(fn: Step, owner?: object): void {
    const entry = this.entries.find((e) => !e.gone && e.fn === fn && e.owner === owner);
    if (!entry) return;
    entry.gone = true;
    if (!this.stepping) this.sweep();
  }

  /** How many things run on this clock. */
  get load(): number {
    return this.entries.length;
  }

  private sweep() {
    let kept = 0;
    for (const entry of this.entries) if (!entry.gone) this.entries[kept++] = entry;
    this.entries.length = kept;
  }
}

/** Where errors go that must not stop a frame. */
export const trouble = { report: (error: unknown): void => console.error(error) };

/** Calls `fn`; what it throws is reported and stops nobody else. */
export function guard<A extends unknown[]>(fn: (...args: A) => void, owner: object | undefined, ...args: A): void {
  try {
    fn.apply(owner, args);
  } catch (error) {
    trouble.report(error);
  }
}
