import { Clock, guard } from './Clock';
import { time } from './time';

interface Task {
  readonly id: number;
  readonly at: number;
  readonly fn: () => void;
  readonly owner: object | undefined;
}

/**
 * The clock of the screen. A frame runs: what is due, what runs every frame, the layout, what waits for the
 * drawing, the drawing.
 */
export class FrameClock extends Clock {
  /** How many frames have run. */
  frames = 0;
  /** When the latest frame began, by `time.exact`. */
  began = 0;
  /** Is the page hidden? Frames are rare then, and nobody waits for them. */
  hidden = false;
  /** Filled by the stage: settles the layout. */
  settle: () => void = () => {};
  /** Filled where there is a screen: draws the stage. */
  draw: () => void = () => {};
  private tasks: Task[] = [];
  private due: Task[] = [];
  private soonest = Infinity;
  private waiting: Task[] = [];
  private lastId = 0;

  /** Runs one frame. */
  frame(ms: number): void {
    this.frames++;
    this.began = time.exact();
    const until = this.now + ms;
    if (this.soonest <= until) this.runDue(until);
    this.step(ms);
    this.settle();
    if (this.waiting.length) {
      const tasks = this.waiting;
      this.waiting = [];
      for (const task of tasks) guard(task.fn, task.owner);
      this.settle();
    }
    this.draw();
  }

  private runDue(until: number) {
    this.due = this.tasks.filter((t) => t.at <= until).sort((a, b) => a.at - b.at || a.id - b.id);
    this.tasks = this.tasks.filter((t) => t.at > until);
    this.soonest = Math.min(Infinity, ...this.tasks.map((t) => t.at));
    for (let task = this.due.shift(); task; task = this.due.shift()) guard(task.fn, task.owner);
  }

  /** Calls `fn` once, after this frame's layout and before its drawing. */
  beforeDraw(fn: () => void, owner?: object): void {
    if (!this.waiting.some((t) => t.fn === fn && t.owner === owner)) this.waiting.push(this.task(0, fn, owner));
  }

  /** Calls `fn` once, when the next frame begins. */
  nextFrame(fn: () => void, owner?: object): number {
    return this.after(0, fn, owner);
  }

  /** Calls `fn` once, that many milliseconds from now, and never in the running frame. */
  after(ms: number, fn: () => void, owner?: object): number {
    const task = this.task(this.now + ms, fn, owner);
    this.tasks.push(task);
    this.soonest = Math.min(this.soonest, task.at);
    return task.id;
  }

  /** Takes back a call that `after` or `nextFrame` promised. */
  cancel(id: number): void {
    this.tasks = this.tasks.filter((t) => t.id !== id);
    this.due = this.due.filter((t) => t.id !== id);
  }

  private task(at: number, fn: () => void, owner: object | undefined): Task {
    return { id: ++this.lastId, at, fn, owner };
  }
}

/** The clock that the whole client runs on. */
export const frames = new FrameClock();
