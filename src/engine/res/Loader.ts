import { frames } from '../core/FrameClock';

interface Job {
  readonly key: string;
  priority: number;
  order: number;
  tries: number;
  readonly work: () => Promise<unknown>;
  readonly done: (value: any) => void;
  readonly failed: (error: unknown) => void;
}

/** Does a few pieces of work at a time and the most wanted ones first. */
export class Loader {
  /** How many run side by side. */
  parallel = 4;
  private queue: Job[] = [];
  /** Those that failed and may try again; the oldest first, before all others. */
  private again: Job[] = [];
  private running = 0;
  private orders = 0;

  /** `lasting` tells the errors that another try does not mend. */
  constructor(private readonly lasting: (error: unknown) => boolean) {}

  /** Of equal priority, what was asked for last comes first. */
  add<T>(key: string, priority: number, work: () => Promise<T>): Promise<T> {
    return new Promise<T>((done, failed) => {
      this.queue.push({ key, priority, order: ++this.orders, tries: 0, work, done, failed });
      this.next();
    });
  }

  /** Somebody else wants it too. */
  wantedAgain(key: string, priority: number): void {
    const job = this.queue.find((j) => j.key === key);
    if (!job) return;
    job.priority = Math.max(job.priority, priority);
    job.order = ++this.orders;
  }

  /** Drops all that has not begun. */
  clear(): void {
    this.queue = [];
    this.again = [];
  }

  private next() {
    while (this.running < this.parallel) {
      const job = this.again.shift() ?? this.mostWanted();
      if (!job) return;
      this.running++;
      void this.run(job);
    }
  }

  private mostWanted(): Job | undefined {
    let best = 0;
    this.queue.forEach((job, i) => {
      const { priority, order } = this.queue[best]!;
      if (job.priority > priority || (job.priority === priority && job.order > order)) best = i;
    });
    return this.queue.splice(best, 1)[0];
  }

  private async run(job: Job) {
    try {
      job.done(await job.work());
    } catch (error) {
      if (++job.tries >= 3 || this.lasting(error)) job.failed(error);
      else frames.after(job.tries * 500, () => this.retry(job));
    }
    this.running--;
    this.next();
  }

  private retry(job: Job) {
    this.again.push(job);
    this.next();
  }
}
